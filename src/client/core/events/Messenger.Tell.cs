using zub.util;

namespace zub;

public static partial class Messenger
{
    /// <summary>Like <see cref="luaCallback"/>, but it logs what a script fails with and goes on with the next.</summary>
    internal static LuaCallback? TellScripts { get; set; }

    /// <summary>
    /// Raises an event like <see cref="Broadcast(string)"/>, but a listener that fails, in a script or here, is logged, and all
    /// others still hear.
    /// </summary>
    public static void Tell(string eventType) => TellEach<Callback>(eventType, [], static listener => listener());

    public static void Tell<T>(string eventType, T arg1) => TellEach<Callback<T>>(eventType, [arg1], listener => listener(arg1));

    public static void Tell<T, U>(string eventType, T arg1, U arg2) =>
        TellEach<Callback<T, U>>(eventType, [arg1, arg2], listener => listener(arg1, arg2));

    public static void Tell<T, U, V>(string eventType, T arg1, U arg2, V arg3) =>
        TellEach<Callback<T, U, V>>(eventType, [arg1, arg2, arg3], listener => listener(arg1, arg2, arg3));

    public static void Tell<T, U, V, W>(string eventType, T arg1, U arg2, V arg3, W arg4) =>
        TellEach<Callback<T, U, V, W>>(eventType, [arg1, arg2, arg3, arg4], listener => listener(arg1, arg2, arg3, arg4));

    /// <summary>Logs that a listener failed; the event goes on.</summary>
    internal static void LogFailure(string eventType, Exception failure) =>
        LoggerHelper.Error($"a listener of {eventType} failed: {failure}", true);

    private static void TellEach<TListener>(string eventType, object?[] args, Action<TListener> call)
        where TListener : Delegate
    {
        if (TellScripts?.Invoke(eventType, args) != null || !eventTable.TryGetValue(eventType, out var chain)) return;
        if (chain is not TListener listeners)
        {
            LogSignatureError(eventType);
            return;
        }
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                call(listener);
            }
            catch (Exception failure)
            {
                LogFailure(eventType, failure);
            }
        }
    }
}
