using System.Collections;
using CommonLib;
using Engine;
using Teskor;
using zub.game.evt;
using zub.game.service.ModelRes;
using zub.res;
using zub.ui.common;
using zub.util;

namespace zub;

/// <summary>The full restart: every service ends in a fixed order, and a new root object begins again.</summary>
public sealed partial class Loader
{
    private Routine? restart;

    /// <summary>A request during a restart is part of it.</summary>
    private void onRestart()
    {
        if (restart is null or { Done: true }) restart = Run(DoRestart());
    }

    private IEnumerator DoRestart()
    {
        yield return null;
        Clean();
        yield return null;
        SceneHelper.Enter("main", true);
        yield return null;
        Log.Info("load scene end");
        Context.First = null;
        Package.FreeUnused();
        App.FullCollect();
        if (CameraManager.RootCamera is { } camera) camera.CullingMask = mainCameraMask;
        yield return null;
        StartGame();
    }

    private void Clean()
    {
        Log.Info("begin clean");
        Messenger.Tell("server.dispose");
        SceneHelper.RestartGame();
        Messenger.Cleanup();
        LuaMessenger.Cleanup();
        SceneUtil.ClearNoDestroy();
        UGUIUtil.ClearCommonRoot();
        TimerManager.Reset();
        TimerManager2.Reset();
        Messenger.AddListener(UIEventType.RESTART_GAME, onRestart);
        ModelManager.GetInst().ClearPoolModel();
        AudioManager.Instance.clearAudioClipDic();
        TimeScale.Reset();
        CameraManager.Instance.ForgetCovers();
        UIModelPool.GetInst().Clear();
        if (LuaManager.Instance is { } lua)
        {
            Attempt(() => lua.CallFunction("Jaxo_Models.Clear"));
            Attempt(() => lua.CallFunction("Jaxo_Services.Clear"));
            lua.Close();
        }
        SpritePool.instance.Restart();
        AssetLoader2.Instance?.Dispose();
        H5AssetsManager.Clean();
        Package.FreeUnused();
    }

    /// <summary>A script that fails at its end must not leave the player between two games.</summary>
    private static void Attempt(Action ending)
    {
        try
        {
            ending();
        }
        catch (LuaError failure)
        {
            LoggerHelper.Error("restart error:" + failure.Message, true);
        }
    }
}
