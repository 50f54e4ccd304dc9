using Engine;
using zub;
using zub.util;

namespace Teskor;

/// <summary>
/// The scripts' side of the event hub. While a script listens to anything, every event of native code is offered to the
/// scripts first, and an answer other than nil ends it. Events of scripts reach the native listeners first, and nobody
/// when there are none.
/// </summary>
[LuaClass("Teskor.LuaMessenger")]
public static class LuaMessenger
{
    private static Dictionary<string, LuaEventListeners> luaEventFunTable = [];

    /// <summary>Adds a function to the end of an event's list, unless it stands there already.</summary>
    [Lua]
    public static void AddListener(string eventType, LuaFunction? handler)
    {
        if (!IsLive(eventType, handler)) return;
        if (!luaEventFunTable.TryGetValue(eventType, out var listeners)) luaEventFunTable[eventType] = listeners = new LuaEventListeners();
        listeners.Add(handler!);
        (Messenger.luaCallback, Messenger.TellScripts) = (onLuaCallback, TellEach);
    }

    [Lua]
    public static void RemoveListener(string eventType, LuaFunction? handler)
    {
        if (IsLive(eventType, handler)) luaEventFunTable.GetValueOrDefault(eventType)?.Remove(handler!);
    }

    [Lua]
    public static void Broadcast(string eventType, params object?[] args)
    {
        try
        {
            Messenger.LuaBroadcast(eventType, args);
        }
        catch (Exception error)
        {
            LoggerHelper.Error("Broadcast eventType:" + eventType + " error:" + error, true);
        }
    }

    /// <summary>Forgets all listeners of the scripts.</summary>
    [Lua]
    public static void Cleanup()
    {
        luaEventFunTable = [];
        Messenger.luaCallback = Messenger.TellScripts = null;
    }

    /// <summary>Calls every listener and answers with the last result that is not nil.</summary>
    public static object? onLuaCallback(string eventType, object?[] args) => luaEventFunTable.GetValueOrDefault(eventType)?.Call(args);

    /// <summary>The same, but a listener that fails is logged and keeps no other from hearing.</summary>
    private static object? TellEach(string eventType, object?[] args) =>
        luaEventFunTable.GetValueOrDefault(eventType)?.Call(args, failure => Messenger.LogFailure(eventType, failure));

    private static bool IsLive(string eventType, LuaFunction? handler)
    {
        if (handler.Alive()) return true;
        LoggerHelper.Error("handler is null,eventType:" + eventType, true);
        return false;
    }
}
