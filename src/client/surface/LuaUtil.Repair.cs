using Engine;
using zub;
using zub.game.evt;
using zub.res;
using zub.util;

namespace Teskor;

/// <summary>Memory, and the files of the game.</summary>
public static partial class LuaUtil
{
    /// <summary>Forgets which files of the game are here and restarts, which checks and fetches all of them again.</summary>
    [Lua]
    public static void RepairResources()
    {
        SilentDownloader.Instance?.Dispose();
        try
        {
            VersionTable.ForgetAll();
        }
        catch (Exception failure)
        {
            LoggerHelper.Error("delete file error : " + failure.Message, true);
        }
        Messenger.Tell(UIEventType.SWITCH_ACCOUT, true);
    }

    /// <summary>Frees what neither scripts nor native code use any more.</summary>
    [Lua]
    public static void ClearMemory()
    {
        if (LuaManager.Instance.Alive()) LuaManager.Instance.LuaGC();
        UnloadUnusedRes();
        SysGCC();
    }

    [Lua] public static void UnloadUnusedRes() => Package.FreeUnused();

    [Lua] public static void SysGCC() => App.FullCollect();

    [Lua] public static void UnloadAsset(EngineObject obj) => Life.Destroy(obj);
}
