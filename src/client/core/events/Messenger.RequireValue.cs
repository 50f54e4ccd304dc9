/*
 * Asks for a value by an event's name: a script's answer wins, and otherwise the native chain is
 * called and its last result returned. Unlike a broadcast, nothing is caught here, so a listener's
 * exception or a signature mismatch reaches the caller.
 */
namespace zub;

public static partial class Messenger
{
    /// <summary>The last listener's answer, or null when nobody listens.</summary>
    public static object? RequireValue(string eventType)
    {
        if (luaCallback?.Invoke(eventType, []) is { } answer) return answer;
        if (!eventTable.TryGetValue(eventType, out var chain)) return null;
        // Every listener in the chain runs, but the earlier results are dropped: with 5 from the
        // first and null from the second, the caller gets null, the same as when nobody listens.
        return chain is CallbackReturn listeners ? listeners() : throw CreateBroadcastSignatureException(eventType);
    }

    public static object? RequireValue<T>(string eventType, T arg1)
    {
        if (luaCallback?.Invoke(eventType, [arg1]) is { } answer) return answer;
        if (!eventTable.TryGetValue(eventType, out var chain)) return null;
        return chain is CallbackReturn<T> listeners ? listeners(arg1) : throw CreateBroadcastSignatureException(eventType);
    }

    public static object? RequireValue<T, U>(string eventType, T arg1, U arg2)
    {
        if (luaCallback?.Invoke(eventType, [arg1, arg2]) is { } answer) return answer;
        if (!eventTable.TryGetValue(eventType, out var chain)) return null;
        return chain is CallbackReturn<T, U> listeners ? listeners(arg1, arg2) : throw CreateBroadcastSignatureException(eventType);
    }

    public static object? RequireValue<T, U, V>(string eventType, T arg1, U arg2, V arg3)
    {
        if (luaCallback?.Invoke(eventType, [arg1, arg2, arg3]) is { } answer) return answer;
        if (!eventTable.TryGetValue(eventType, out var chain)) return null;
        return chain is CallbackReturn<T, U, V> listeners ? listeners(arg1, arg2, arg3) : throw CreateBroadcastSignatureException(eventType);
    }
}
