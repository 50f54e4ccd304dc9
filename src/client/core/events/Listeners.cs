using zub.util;

namespace zub;

/// <summary>Calls the listeners of native events. Each of them fails alone; the others still hear.</summary>
internal static class Listeners
{
    public static void Tell<T>(Action<T>? listeners, T what)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(what);
            }
            catch (Exception failure)
            {
                LogFailure(failure);
            }
        }
    }

    public static void Tell<T, U>(Action<T, U>? listeners, T first, U second)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(first, second);
            }
            catch (Exception failure)
            {
                LogFailure(failure);
            }
        }
    }

    private static void LogFailure(Exception failure) => LoggerHelper.Error("a listener failed: " + failure, true);
}
