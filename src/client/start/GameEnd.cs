/*
 * Runs a fixed list of clean-up actions from top to bottom in one synchronous call. The order
 * carries the dependencies: the dispose message goes out before the messenger is cleaned up, Lua
 * functions are called before the Lua manager is closed, and the logger goes last because failures
 * are reported through it. Nothing is remembered between runs, so the same list serves each
 * restart.
 */
using Engine;
using Qelix;
using Teskor;
using ui.ext;
using uiext;
using zub.anim;
using zub.BattleScene;
using zub.config;
using zub.game;
using zub.game.service;
using zub.game.service.effect;
using zub.game.service.ModelRes;
using zub.res;
using zub.ui.common;
using zub.ui.ext;
using zub.ui.view;
using zub.util;

namespace zub;

/// <summary>
/// The one end of a game, for restarts and for the closing window. What outlives the game's objects, or must end before
/// or after them, has its line here from its first day.
/// </summary>
internal static class GameEnd
{
    /// <summary>
    /// A new step belongs after whatever still needs its target and before whatever it needs
    /// itself. The lambdas look up their instances only when the step runs, so they find the
    /// current ones, and "?." skips those that are null. Clearing the persistent root and the
    /// common root also resets their fields, so the next game builds new ones on first use.
    /// </summary>
    private static readonly Action[] steps =
    [
        static () => Messenger.Tell(ServerHandler.DISPOSE),
        static () => FightUtil.curScene?.QuitScene(true),
        static () => UIEffectLayer.instance?.Clear(),
        ProjectRoot.ShowKeptObjects,
        SceneHelper.RestartGame,
        Messenger.Cleanup,
        LuaMessenger.Cleanup,
        static () => EffectManager.GetInst().clearAllEffectPool(),
        static () => CameraAnimationManager.Instance.Clear(),
        SceneUtil.ClearNoDestroy,
        ModelImageManager.Clear,
        UGUIUtil.ClearCommonRoot,
        TimerManager.Reset,
        TimerManager2.Reset,
        DebugWindowTools.ReleaseTime,
        SkillTimeAnim.Restart,
        UICameraEffect.Restart,
        TouchUIEffect.Restart,
        TimeScale.Reset,
        static () => CameraManager.Instance.ForgetCovers(),
        static () => InputComponent.Instance.Clear(),
        static () => UGUIUtil.EnableEventSystem(true),
        static () => EventSystem.Current?.ForgetShown(),
        static () => PanelMotion.CanTween = true,
        PreFightManager.Forget,
        SLGMapData.Forget,
        IKSettings.Forget,
        static () => ModelManager.GetInst().ClearPoolModel(),
        static () => AudioManager.Instance.clearAudioClipDic(),
        static () => SceneObject.Find("poptexroot")?.Get<PopTextAnimationPlayer>()?.Forget(),
        MessageBox.Forget,
        MessageBox2.Forget,
        TextDecorator.Forget,
        static () => UIModelPool.GetInst().Clear(),
        static () => SuperSkillResManager.GetInst().ClearPreLoadRes(),
        static () => LuaManager.Instance?.CallFunction("Jaxo_Models.Clear"),
        static () => LuaManager.Instance?.CallFunction("Jaxo_Services.Clear"),
        static () => LuaManager.Instance?.CallFunction("ConfigAsset.Destory"),
        static () => LuaManager.Instance?.Close(),
        static () => ConfigAsset.Instance.Dispose(),
        static () => SpritePool.instance.Restart(),
        static () => AssetLoader2.Instance?.Dispose(),
        H5AssetsManager.Clean,
        Package.FreeUnused,
        Mistakes.Forget,
        LoggerHelper.Dispose,
    ];

    /// <summary>Takes every step, whichever fails: nothing may leave the player between two games.</summary>
    public static void Run()
    {
        foreach (var step in steps)
        {
            // The try lies inside the loop, so a failure ends only its own step: if the third
            // throws, the fourth still runs.
            try
            {
                step();
            }
            catch (Exception failure)
            {
                // A Lua error is logged by its message alone, any other exception in full with its
                // type and stack trace.
                LoggerHelper.Error("restart error:" + (failure is LuaError ? failure.Message : failure), true);
            }
        }
    }
}
