using Engine;
using zub.evt;
using zub.game.evt;
using zub.game.service.effect;
using zub.res;
using zub.sdk;
using zub.util;

namespace zub;

/// <summary>What the root does each frame, in the background, and at its end.</summary>
public sealed partial class ProjectRoot
{
    private const uint LongestAbsenceSeconds = 300;

    private uint m_leaveTime;
    private bool hasEnded;

    internal static TimeProvider Time { get; set; } = TimeProvider.System;

    protected override void EachFrame()
    {
        if (initOver)
        {
            manager?.Update();
            EffectManager.GetInst().Update();
        }
        if (GameFiles.TakeLoss()) OfferRestart();
        LoggerHelper.PostReportData();
        if (Input.Down(Key.Escape)) AndroidUtil.getActivity().Call("onBackPressed", []);
    }

    protected override void EachLateFrame()
    {
        if (initOver) EffectManager.GetInst().LateUpdate();
    }

    protected override void WhenPaused(bool paused)
    {
        Log.Error("Game Pause: " + paused);
        TimeScale.IsHalted = GamePause = paused;
        if (paused)
        {
            Messenger.Tell(BattleEventType.BATTLE_BACK_STAGE_PAUSE, true);
            m_leaveTime = SDKFactory.getInterface.IsSdkPause() == 0 ? GetUnixTime() : 0;
            return;
        }
        Messenger.Tell(BattleEventType.BATTLE_BACK_STAGE_PAUSE, false);
        // A clock that was set back in the meantime tells of no absence, and during the update there is no game to enter anew.
        if (m_leaveTime > 0 && GetUnixTime() > m_leaveTime + LongestAbsenceSeconds && !versionCheck.Alive())
        {
            Messenger.Tell(UIEventType.FORCE_HIDE_ALL_DIALOGS);
            MessageBox.ShowOK("您已经离开超过5分钟了，是否重新进入游戏？", onOK);
        }
        m_leaveTime = 0;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        End();
    }

    /// <summary>Ends the game, once: a restart does it before the root goes, the closing window with it.</summary>
    internal void End()
    {
        if (hasEnded) return;
        hasEnded = true;
        GameEnd.Run();
        // A script may have kept the session from hearing of the end.
        serverHandler?.Dispose();
    }

    public static uint GetUnixTime() => (uint)Time.GetUtcNow().ToUnixTimeSeconds();

    private void onOK(object? parameter) => Messenger.Tell(UIEventType.SWITCH_ACCOUT, false);
}
