using Engine;
using ProtoCmd;
using zub;
using zub.game;
using zub.util;

namespace Teskor;

/// <summary>Calls of script functions by name, commands for the game server, and log lines.</summary>
public static partial class LuaUtil
{
    /// <summary>The first result of a module's function; null without such a function, or without scripts.</summary>
    [Lua]
    public static object? CallMethod(string module, string func, params object?[] args) => LuaManager.CallMethod(module, func, args);

    /// <summary>All results.</summary>
    [Lua]
    public static object?[]? CallMethodArr(string module, string func, params object?[] args) => LuaManager.CallMethodArr(module, func, args);

    /// <summary>Whoever sends what can't be sent hears of it here: the event keeps its listeners' errors to itself.</summary>
    [Lua]
    public static void SendCmd(ByteCmd cmd)
    {
        ArgumentNullException.ThrowIfNull(cmd);
        FrameCodec.RequireFit(cmd);
        Messenger.Broadcast<BaseCmd>(ServerHandler.SEND_CMD, cmd);
    }

    /// <summary>Hands a command to native code as if the server had sent it.</summary>
    [Lua]
    public static void ReceiveLuaMsg(ByteCmd cmd) => Messenger.Broadcast<BaseCmd>(ServerHandler.LOOPBACK_CMD, cmd);

    [Lua]
    public static void Log(string str) => LoggerHelper.Debug(str, false);

    [Lua]
    public static void LogWarning(string str) => LoggerHelper.Warning(str, true);

    [Lua]
    public static void LogError(string str, bool showStack = true) => LoggerHelper.Error(str, true);

    /// <summary>A line of the battle log.</summary>
    [Lua]
    public static void CombatLog(string str) => CombatLoggerHelper.Debug(str, false);

    /// <summary>Starts a new battle log.</summary>
    [Lua]
    public static void InitCombatLog(string str) => CombatLoggerHelper.InitLogWriter(str);
}
