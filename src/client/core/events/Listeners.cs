/*
 * Packs the arguments of a native event into one value and walks its listeners one at a time, so
 * that the exception of one is logged and the next is still called.
 */
using zub.util;

namespace zub;

/// <summary>Calls the listeners of native events. Each of them fails alone; the others still hear.</summary>
internal static class Listeners
{
    public static void Tell(Action? listeners) => Each(listeners, 0, static (listener, _) => listener());

    public static void Tell<T>(Action<T>? listeners, T what) => Each(listeners, what, static (listener, what) => listener(what));

    public static void Tell<T, U>(Action<T, U>? listeners, T first, U second) =>
        Each(listeners, (first, second), static (listener, both) => listener(both.first, both.second));

    private static void Each<TListener, TNews>(TListener? listeners, TNews news, Action<TListener, TNews> tell) where TListener : Delegate
    {
        // The enumeration yields nothing for null, so an event without listeners needs no check. A
        // listener that unsubscribes meanwhile doesn't disturb it, because delegates are
        // immutable.
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                tell(listener, news);
            }
            catch (Exception failure)
            {
                LoggerHelper.Error("a listener failed: " + failure, true);
            }
        }
    }
}
