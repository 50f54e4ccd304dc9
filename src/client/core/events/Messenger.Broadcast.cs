/*
 * Raises an event by its name, with the number and types of the arguments choosing the overload.
 * Each overload offers the event to the scripts first, then looks up the chain in eventTable and
 * calls it as one multicast delegate. The first native listener that throws therefore keeps those
 * behind it from hearing, and the error is logged here instead of reaching the caller. A chain of
 * another delegate type is logged and not called.
 */
using zub.util;

namespace zub;

public static partial class Messenger
{
    public static void Broadcast(string eventType)
    {
        // This stands before the try, so an error that a script callback lets through reaches the
        // caller and no native listener is called. Any answer but null ends the event, even false.
        if (luaCallback?.Invoke(eventType, []) != null) return;
        if (!eventTable.TryGetValue(eventType, out var chain)) return;
        try
        {
            if (chain is Callback listeners) listeners();
            else LogSignatureError(eventType);
        }
        catch (Exception error)
        {
            LoggerHelper.Error("broadcast error:" + error, true);
        }
    }

    public static void Broadcast<T>(string eventType, T arg1)
    {
        if (luaCallback?.Invoke(eventType, [arg1]) != null) return;
        if (!eventTable.TryGetValue(eventType, out var chain)) return;
        try
        {
            // The type must match the argument as the compiler sees it: with a Callback<int>
            // registered, passing a byte variable makes T byte, and the signature error is logged
            // instead.
            if (chain is Callback<T> listeners) listeners(arg1);
            else LogSignatureError(eventType);
        }
        catch (Exception error)
        {
            LoggerHelper.Error("broadcast error:" + error, true);
        }
    }

    public static void Broadcast<T, U>(string eventType, T arg1, U arg2)
    {
        if (luaCallback?.Invoke(eventType, [arg1, arg2]) != null) return;
        if (!eventTable.TryGetValue(eventType, out var chain)) return;
        try
        {
            if (chain is Callback<T, U> listeners) listeners(arg1, arg2);
            else LogSignatureError(eventType, chain);
        }
        catch (Exception error)
        {
            LoggerHelper.Error("broadcast error:" + error, true);
        }
    }

    public static void Broadcast<T, U, V>(string eventType, T arg1, U arg2, V arg3)
    {
        if (luaCallback?.Invoke(eventType, [arg1, arg2, arg3]) != null) return;
        if (!eventTable.TryGetValue(eventType, out var chain)) return;
        try
        {
            if (chain is Callback<T, U, V> listeners) listeners(arg1, arg2, arg3);
            else LogSignatureError(eventType);
        }
        catch (Exception error)
        {
            LoggerHelper.Error("broadcast error:" + error, true);
        }
    }

    public static void Broadcast<T, U, V, W>(string eventType, T arg1, U arg2, V arg3, W arg4)
    {
        if (luaCallback?.Invoke(eventType, [arg1, arg2, arg3, arg4]) != null) return;
        if (!eventTable.TryGetValue(eventType, out var chain)) return;
        try
        {
            if (chain is Callback<T, U, V, W> listeners) listeners(arg1, arg2, arg3, arg4);
            else LogSignatureError(eventType);
        }
        catch (Exception error)
        {
            LoggerHelper.Error("broadcast error:" + error, true);
        }
    }

    private static void LogSignatureError(string eventType) => LoggerHelper.Error("Signature error:" + eventType, true);

    /// <summary>
    /// For a chain of several listeners, Target and Method are those of the last one; Target is
    /// empty for a static method.
    /// </summary>
    private static void LogSignatureError(string eventType, Delegate chain) =>
        LoggerHelper.Error($"监听类型错误：{eventType}  {chain.Target}.{chain.Method}", true);
}
