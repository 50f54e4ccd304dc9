/*
 * Hands one value to the wired calls and then to each listener; Add and Remove replace the
 * listener array, so an Invoke under way finishes over the array it began with.
 */
namespace Engine;

/// <summary>A <see cref="UiEvent"/> that tells a value.</summary>
public class UiEvent<T> : WiredEvent
{
    private Action<T>[] listeners = [];

    public void Add(Action<T> a) => listeners = [.. listeners, a];

    public void Remove(Action<T> a)
    {
        var at = Array.IndexOf(listeners, a);
        if (at >= 0) listeners = [.. listeners[..at], .. listeners[(at + 1)..]];
    }

    public void Invoke(T value)
    {
        if (HasWired) RunWired(value);
        foreach (var listener in listeners)
        {
            try
            {
                listener(value);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }
    }
}
