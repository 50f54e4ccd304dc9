using System.Numerics;
using Engine;
using zub.config;

namespace zub;

/// <summary>Where the model goes and looks. Places are units of the world, the second number is the depth.</summary>
public sealed partial class RoleCtrl
{
    /// <summary>The kind of hero that no blow lifts from the ground.</summary>
    private const int HeavyHero = 5;

    /// <summary>Half of what gravity adds to a fall in a second.</summary>
    private const float Fall = 4.9f;

    private const float BounceHeight = 1.7f;

    private static readonly Vector3 right = Vector3.UnitX;

    /// <summary>Thrown up: the model is held in its pose.</summary>
    private bool m_bFly;

    private Action<RoleCtrl, Vector3>? m_moveEndCallBack;
    private Tween? curTween;

    /// <summary>The size with which it came.</summary>
    public Vector3 heroInitScaleNum { get; private set; }

    /// <summary>Where the walk leads that is shown, or the highest point of a throw.</summary>
    public Vector3 m_targetPos { get; private set; }

    /// <summary>Which way that walk goes, and how fast.</summary>
    public Vector3 moveDir { get; private set; }

    public float moveSpeed { get; private set; }

    /// <summary>Seconds for which a throw rises, and how fast it begins.</summary>
    public float m_fFlyTotalTime { get; private set; }

    public float m_fFlyBeginSpeed { get; private set; }

    /// <summary>It plays a walk. What really moves it is <see cref="RoleMoveHelper"/>.</summary>
    public bool isMoving { get; set; }

    public void WalkToPos(float x, float y, float tm) => parent?.MoveRole(0, x, y, tm, true, 0);

    /// <summary>
    /// Shows a walk until <see cref="StopMove"/>, without moving the model. The end is told once: when the walk is stopped,
    /// when the unit goes, or when another walk takes its place, in which case <see cref="isMoving"/> is true.
    /// </summary>
    public void MoveToPos(Vector2 targetPos, float speed, Action<RoleCtrl, Vector3>? moveBeginCallback, Action<RoleCtrl, Vector3>? moveEndCallback)
    {
        Land();
        play(eRoleAnimaState.BATTLEWALK, null);
        (isMoving, isSkilling) = (true, false);
        Aim(targetPos, speed);
        var replaced = m_moveEndCallBack;
        m_moveEndCallBack = moveEndCallback;
        Tell(replaced);
        Tell(moveBeginCallback);
    }

    /// <summary>Shows the animation of a skill with which the unit moves.</summary>
    public void SkillMove(Vector2 targetPos, float speed, int skillID)
    {
        if (ConfigAsset.Instance.GetById<SkillConfig>(skillID) is not { } skill) return;
        if (ConfigAsset.Instance.GetById<SkillShowConfig>(skill.skillshowid) is not { } show) return;
        logicSkillIndex = show.actidx;
        play(eRoleAnimaState.SKILL, null);
        isMoving = true;
        Aim(targetPos, speed);
    }

    public void StopMove()
    {
        StopAnimation(eRoleAnimaState.BATTLEWALK);
        parent?.StopRun();
        isMoving = false;
        EndWalk();
    }

    /// <summary>Places the unit and ends its walk without a call.</summary>
    public void StopAt(Vector2 pos)
    {
        parent?.Stand(pos.X, pos.Y);
        Land();
        StopAnimation(eRoleAnimaState.BATTLEWALK);
        isMoving = false;
        m_moveEndCallBack = null;
    }

    /// <summary>Holds a unit that is thrown up in its pose, until it walks or is placed somewhere.</summary>
    public void Fly(float fFlyTime, float speed)
    {
        if (parent?.cfg?.tp == HeavyHero || !CanPlayBeatedAnimation()) return;
        isMoving = false;
        m_bFly = true;
        (m_fFlyTotalTime, m_fFlyBeginSpeed) = (fFlyTime, speed + Fall * fFlyTime);
        m_targetPos = trans.Position with { Y = fFlyTime * speed };
        PauseAnimation(true);
    }

    /// <summary>Throws the model up and lets it bounce on the ground, in real time. Motions of a model may call it by name.</summary>
    public void dizzinessAction()
    {
        var ground = parent?.HeightAt(trans.Position.X, trans.Position.Z) ?? 0;
        trans.MoveY(ground + BounceHeight, 0.2f).Ease(EaseKind.OutCubic).RealTime()
            .OnDone(() => trans.MoveY(ground, 0.5f).Ease(EaseKind.OutBounce).RealTime());
    }

    /// <summary>Turns the model; without a direction it stays as it is.</summary>
    public void LookAt(Vector3 dir) => parent?.LookAt(dir);

    public void LookAt(Role target)
    {
        if (target.body is { } other) LookAt((other.Position - trans.Position) with { Y = 0 });
    }

    /// <summary>Turns to a place in the world; the zero point stands for none.</summary>
    public void LookAt2(Vector3 targetPos)
    {
        if (!MathX.Near(targetPos, Vector3.Zero)) LookAt((targetPos - trans.Position) with { Y = 0 });
    }

    public void lookAtRight() => LookAt(right);

    public void lookAtLeft() => LookAt(-right);

    /// <summary>Grows or shrinks it, in real time.</summary>
    /// <param name="bOriginal">Back to the size with which it came.</param>
    public void OnRoleTweenScale(float tm, Vector3 scale, bool bOriginal) =>
        SetTween(trans.Scale(bOriginal ? heroInitScaleNum : scale, tm).RealTime());

    /// <summary>Takes the place of the tween before, which jumps to its end.</summary>
    public void SetTween(Tween? t)
    {
        curTween?.Kill(complete: true);
        curTween = t;
    }

    private void Aim(Vector2 goal, float speed)
    {
        (m_targetPos, moveSpeed) = (new Vector3(goal.X, 0, goal.Y), speed);
        moveDir = MathX.Normalize((m_targetPos - trans.Position) with { Y = 0 });
    }

    private bool CanContinueAnima() => !m_bFly && CanPlayBeatedAnimation();

    /// <summary>Lets go of a unit that was thrown up.</summary>
    internal void Land()
    {
        if (!m_bFly) return;
        m_bFly = false;
        PauseAnimation(false);
    }

    private void EndWalk()
    {
        var end = m_moveEndCallBack;
        m_moveEndCallBack = null;
        Tell(end);
    }

    private void Tell(Action<RoleCtrl, Vector3>? call)
    {
        if (call != null) Role.Tell(() => call(this, trans.Position));
    }
}
