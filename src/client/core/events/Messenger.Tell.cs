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
    public static void Tell(string eventType)
    {
        if (TellScripts?.Invoke(eventType, []) == null) TellEach<Callback, int>(eventType, 0, static (listener, _) => listener());
    }

    public static void Tell<T>(string eventType, T arg1)
    {
        if (TellScripts?.Invoke(eventType, [arg1]) == null) TellEach<Callback<T>, T>(eventType, arg1, static (listener, arg1) => listener(arg1));
    }

    public static void Tell<T, U>(string eventType, T arg1, U arg2)
    {
        if (TellScripts?.Invoke(eventType, [arg1, arg2]) != null) return;
        TellEach<Callback<T, U>, (T, U)>(eventType, (arg1, arg2), static (listener, args) => listener(args.Item1, args.Item2));
    }

    public static void Tell<T, U, V>(string eventType, T arg1, U arg2, V arg3)
    {
        if (TellScripts?.Invoke(eventType, [arg1, arg2, arg3]) != null) return;
        TellEach<Callback<T, U, V>, (T, U, V)>(eventType, (arg1, arg2, arg3), static (listener, args) => listener(args.Item1, args.Item2, args.Item3));
    }

    public static void Tell<T, U, V, W>(string eventType, T arg1, U arg2, V arg3, W arg4)
    {
        if (TellScripts?.Invoke(eventType, [arg1, arg2, arg3, arg4]) != null) return;
        TellEach<Callback<T, U, V, W>, (T, U, V, W)>(
            eventType, (arg1, arg2, arg3, arg4), static (listener, args) => listener(args.Item1, args.Item2, args.Item3, args.Item4));
    }

    /// <summary>Logs that a listener failed; the event goes on.</summary>
    internal static void LogFailure(string eventType, Exception failure) =>
        LoggerHelper.Error($"a listener of {eventType} failed: {failure}", true);

    /// <summary>The arguments go along with the call, so that an event that nobody hears leaves no garbage.</summary>
    private static void TellEach<TListener, TArguments>(string eventType, TArguments args, Action<TListener, TArguments> call)
        where TListener : Delegate
    {
        if (!eventTable.TryGetValue(eventType, out var chain)) return;
        if (chain is not TListener listeners)
        {
            LogSignatureError(eventType);
            return;
        }
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                call(listener, args);
            }
            catch (Exception failure)
            {
                LogFailure(eventType, failure);
            }
        }
    }
}
