using System.Numerics;
using Engine;
using zub.AnimStateMachine;

namespace zub.view;

/// <summary>Movements made elsewhere: authored clips, and those that run frame by frame.</summary>
public sealed partial class CameraCtrl
{
    /// <summary>Where movements seen from the side begin.</summary>
    private static readonly Vector3 fieldDir = Vector3.UnitX;

    private ICameraAnim? customAnim;

    /// <summary>Whoever waits for the end of the clip.</summary>
    private Action? stateExit;

    private bool IsPlayingClip => animator is { Enabled: true, Graph: not null } player && player.Alive();

    /// <summary>Plays an authored clip on the rig; its end is told once, even if there is nothing to play.</summary>
    public void SetAnim(string bundleName, string ctrlName, Action? onEnd)
    {
        Take();
        stateExit = onEnd;
        if (animator is { } player && player.Alive() && AssetBundleHelper.LoadRes<AnimatorGraph>(bundleName + ".qpk", ctrlName) is { } clip)
        {
            (player.Enabled, player.Graph) = (true, clip);
            player.SetBool("start", true);
            if (player.Behaviour<CameraBehaviour>() is { } state)
            {
                state.stateExit = onAnimEnd;
                return;
            }
        }
        onAnimEnd();
    }

    public void onAnimEnd() => EndClip();

    /// <summary>Starts a movement that runs frame by frame; it returns to where the one before it began. Null only ends that.</summary>
    public void SetCustomAnim(ICameraAnim? anim)
    {
        var replaced = customAnim;
        Take();
        if (anim == null) return;
        ReadPose();
        anim.SetOrigDist(_curDist);
        anim.SetOrigPos(replaced?.GetOrigPos() ?? _center);
        customAnim = anim;
        anim.Init(this, Transform.Position, _center, Transform.Rotation, fieldDir);
        if (bBattlePause) anim.Stop(Clock.Now);
    }

    public void StopCustomAnim()
    {
        customAnim?.Break();
        customAnim = null;
    }

    public void CustomAnimBreak(int skillid)
    {
        if (customAnim?.GetCurCameraAnimSkillId() == skillid) StopCustomAnim();
    }

    public void setCustomAnimPause(bool pause)
    {
        if (pause) customAnim?.Stop(Clock.Now);
        else customAnim?.Continue(Clock.Now);
    }

    /// <summary>The camera stays where the clip has led it.</summary>
    private void EndClip()
    {
        StopClip();
        var waiting = stateExit;
        stateExit = null;
        waiting?.Invoke();
    }

    private void StopClip()
    {
        if (animator is { Graph: not null } player && player.Alive() && main is { } lens)
        {
            var (place, turn, view) = (Transform.LocalPosition, Transform.LocalRotation, lens.FieldOfView);
            player.Graph = null;
            (Transform.LocalPosition, Transform.LocalRotation, lens.FieldOfView) = (place, turn, view);
        }
        if (animator.Alive()) animator.Enabled = false;
    }
}
