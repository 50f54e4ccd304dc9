namespace Engine;

/// <summary>
/// An event of a widget. What a template connects runs first, then the listeners in the order of adding. One that fails
/// is logged and does not keep the others from running.
/// </summary>
public class UiEvent : WiredEvent
{
    private Action[] listeners = [];

    public void Add(Action a) => listeners = [.. listeners, a];

    public void Remove(Action a)
    {
        var at = Array.IndexOf(listeners, a);
        if (at >= 0) listeners = [.. listeners[..at], .. listeners[(at + 1)..]];
    }

    public void Invoke()
    {
        if (HasWired) RunWired(null);
        foreach (var listener in listeners)
        {
            try
            {
                listener();
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }
    }
}
