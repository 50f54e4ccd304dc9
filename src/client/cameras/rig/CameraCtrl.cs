using System.Numerics;
using Engine;
using zub.evt;
using zub.util;

namespace zub.view;

/// <summary>
/// The rig that moves the battle's camera outside of authored skill shots: around a centre, to a place, by an authored clip
/// or by the player's hand. It sits on the camera; the camera's parent is its base.
/// </summary>
public sealed partial class CameraCtrl : Component, ICameraMover
{
    /// <summary>The layers on which the ground lies.</summary>
    public const int HeightMask = 1 << BattleLayers.Ground;

    /// <summary>Shorter and lower moves of the base are jumps.</summary>
    private const float LeastBaseMove = 0.1f;

    private CameraEffect? _cameraEffect;
    private Vector3 curRot;
    private Vector3 _center;
    private float _curDist;
    private Tween? curTween;
    private Tween? curBaseTween;
    private bool bBattlePause;

    /// <summary>The rig switched on last; what stands above the cameras finds it here.</summary>
    public static CameraCtrl? Current { get; set; }

    /// <summary>Lets the player swing the camera.</summary>
    public bool dragable;

    /// <summary>Plays authored clips.</summary>
    public Animator? animator;

    /// <summary>Scripts use the rig before its object has ever been active.</summary>
    public Camera? main => field.Alive() ? field : field = Object.Get<Camera>();

    public Transform trans => Transform;

    /// <summary>The rig's base, which carries the camera along.</summary>
    public Transform? baseTrans => Transform.Parent;

    /// <summary>The field of view for which battles are made.</summary>
    public float battleFov { get; set; } = 45;

    /// <summary>The turn and the place of the last <see cref="Reset"/>.</summary>
    public float rotateX { get; private set; } = 30;

    public float rotateY { get; private set; }

    public float posX { get; private set; }

    public float posY { get; private set; }

    public float posZ { get; private set; }

    /// <summary>The place that the camera looks at, in the space of the rig's base.</summary>
    public Vector3 center
    {
        get => _center;
        set => PutInOrbit(value, _curDist);
    }

    public float curDist
    {
        get => _curDist;
        set => PutInOrbit(_center, value);
    }

    public bool HasCamera => curTween is { IsOver: false } || customAnim != null || IsPlayingClip;

    /// <summary>Called when a movement of the rig has ended.</summary>
    public Action? tweenEnd { get; set; }

    /// <summary>The picture effects of the camera, if it has them.</summary>
    public CameraEffect? cameraEffect => _cameraEffect.Alive() ? _cameraEffect : _cameraEffect = Object.Get<CameraEffect>();

    private Vector3 OrbitPlace => _center - Vector3.Transform(Vector3.UnitZ, MathX.FromEuler(curRot)) * _curDist;

    /// <summary>Places the camera at a distance around a centre; a field of view of 0 or less stays as it is.</summary>
    public void SetPos(Vector3 rot, Vector3 center, float dist, bool bTween, float tweenTime, int orthographic, float fov)
    {
        Take();
        (curRot, _center, _curDist) = (rot, center, dist);
        if (bTween)
        {
            Play(Move(rot, OrbitPlace, tweenTime, fov));
            return;
        }
        PlaceInOrbit();
        if (main is not { } lens) return;
        lens.Orthographic = orthographic == 1;
        if (fov <= 0) return;
        if (lens.Orthographic) lens.OrthoSize = fov;
        else lens.FieldOfView = fov;
    }

    /// <summary>Only a movement that also changes the field of view has an ease and a delay.</summary>
    public void DirectlySetPos(Vector3 rot, Vector3 pos, float fov, bool bTween, float tweenTime, int EaseType, float DelayTime)
    {
        Take();
        curRot = rot;
        if (bTween)
        {
            var move = Move(rot, pos, tweenTime, fov);
            Play(fov > 0 ? move.Delay(DelayTime).Ease(EaseType) : move);
            return;
        }
        (Transform.LocalPosition, Transform.LocalEuler) = (pos, rot);
        if (fov > 0 && main is { } lens) lens.FieldOfView = fov;
    }

    /// <summary>Moves the camera by this tween from now on, or by none.</summary>
    public void SetTween(Tween? t)
    {
        if (t != null)
        {
            Take();
            Play(t);
            return;
        }
        curTween?.Kill();
        curTween = null;
    }

    public void OnTweenEnd()
    {
        curTween?.Kill();
        curTween = null;
        tweenEnd?.Invoke();
    }

    public void SetTweenEnd(Action? act) => tweenEnd = act;

    /// <summary>Moves the base to a place on the ground, which lies at height 0. Only its height takes time.</summary>
    public void SetBasePos(Vector3 pos, float tweenTime)
    {
        curBaseTween?.Kill();
        curBaseTween = null;
        AdjustCenter(ref pos);
        if (baseTrans is not { } holder) return;
        var height = holder.Position.Y;
        if (tweenTime <= LeastBaseMove || MathF.Abs(height - pos.Y) <= LeastBaseMove)
        {
            holder.Position = pos;
            return;
        }
        holder.Position = pos with { Y = height };
        curBaseTween = holder.MoveY(pos.Y, tweenTime);
    }

    /// <summary>Brings the base to its place at once if it is still on its way.</summary>
    public void SettleBase()
    {
        curBaseTween?.Kill(complete: true);
        curBaseTween = null;
    }

    public void AdjustCenter(ref Vector3 center) => center.Y = 0;

    /// <summary>Ends all movement and places the camera. The player may swing it from now on, whatever is asked.</summary>
    public void Reset(float posX, float posY, float posZ, float rotateX, float rotateY, float rotateZ, float fov, int dragType)
    {
        Take();
        (this.posX, this.posY, this.posZ, this.rotateX, this.rotateY) = (posX, posY, posZ, rotateX, rotateY);
        if (main is { } lens) lens.FieldOfView = fov;
        curRot = new Vector3(rotateX, rotateY, rotateZ);
        (Transform.LocalPosition, Transform.LocalEuler) = (new Vector3(posX, posY, posZ), curRot);
        this.dragType = 1;
        bBattlePause = false;
    }

    public void SetCameraMask(int mask)
    {
        if (main is { } lens) lens.CullingMask = mask;
    }

    public void SetCameraEnable(bool enabled)
    {
        if (main is { } lens) CameraManager.Instance.Switch(lens, enabled);
    }

    public void battlePause()
    {
        bBattlePause = true;
        curTween?.Pause();
        setCustomAnimPause(true);
    }

    public void battleContinue()
    {
        bBattlePause = false;
        curTween?.Play();
        setCustomAnimPause(false);
    }

    /// <summary>
    /// Whoever waits for the end of a clip hears it now. What that call begins on the rig ends, too: this wish is newer.
    /// </summary>
    public void LoseCamera()
    {
        EndClip();
        StopClip();
        SetTween(null);
        // Stages may have led the camera nearer; whatever comes next has the distance from before.
        if (customAnim is { } stages) _curDist = stages.GetOrigDist();
        (stateExit, customAnim) = (null, null);
    }

    /// <summary>It hears of pauses also while a dialog hides the scene and the camera is off.</summary>
    protected override void WhenCreated()
    {
        Messenger.AddListener(BattleEventType.BATTLE_PAUSE, battlePause);
        Messenger.AddListener(BattleEventType.BATTLE_CONTINUE, battleContinue);
    }

    protected override void WhenEnabled()
    {
        Current = this;
        curRot = Transform.LocalEuler;
        _curDist = Vector3.Distance(Transform.LocalPosition, _center);
    }

    /// <summary>A clip ends with the camera's picture: whoever waits for it goes on.</summary>
    protected override void WhenDisabled()
    {
        StopDrag();
        EndClip();
    }

    protected override void EachFrame()
    {
        if (dragType > 0) handleDrag();
        if (!bBattlePause && customAnim is { } played && !played.Update(Clock.Now) && customAnim == played) customAnim = null;
    }

    protected override void WhenDestroyed()
    {
        Messenger.RemoveListener(BattleEventType.BATTLE_PAUSE, battlePause);
        Messenger.RemoveListener(BattleEventType.BATTLE_CONTINUE, battleContinue);
        curTween?.Kill();
        curBaseTween?.Kill();
        if (Current == this) Current = null;
    }

    /// <summary>Ends whatever moves the camera, be it the rig itself or the player's hand.</summary>
    private void Take()
    {
        StopDrag();
        if (main is { } lens) CameraOwner.Of(lens).Take(this);
        else LoseCamera();
    }

    private void Play(Tween move)
    {
        curTween = move;
        move.OnDone(() =>
        {
            if (curTween == move) OnTweenEnd();
        });
        move.Play();
    }

    /// <summary>Also the way in which a movement that runs frame by frame leads the camera.</summary>
    private void PutInOrbit(Vector3 center, float dist)
    {
        if (customAnim == null) Take();
        (_center, _curDist) = (center, dist);
        PlaceInOrbit();
        if (main is { } lens) lens.Orthographic = false;
    }

    private void PlaceInOrbit() => (Transform.LocalPosition, Transform.LocalEuler) = (OrbitPlace, curRot);

    private Sequence Move(Vector3 rot, Vector3 pos, float seconds, float fov)
    {
        var move = new Sequence().Insert(0, Transform.LocalRotate(rot, seconds)).Insert(0, Transform.LocalMove(pos, seconds));
        return fov > 0 && main is { } lens ? move.Insert(0, lens.FieldOfView(fov, seconds)) : move;
    }
}
