using System.Numerics;
using Engine;
using zub.skill;
using zub.util;

namespace zub;

/// <summary>Its ways over the ground. Places are units of the world, times are seconds.</summary>
public sealed partial class Role
{
    /// <summary>How often a unit that nobody sees goes on with its move.</summary>
    private const int UnseenStepMs = 100;

    private Action? m_moveEndCallBack;

    /// <summary>
    /// Walks to a place. The callback comes once, whatever becomes of the walk: at its end, or when another one with a
    /// callback takes its place, or when the unit goes.
    /// </summary>
    [Lua]
    public void WalkToPos(float x, float y, float tm, Action? moveEndCallBack)
    {
        var replaced = moveEndCallBack == null ? null : m_moveEndCallBack;
        if (moveEndCallBack != null) m_moveEndCallBack = moveEndCallBack;
        MoveRole(0, x, y, tm, true, 0);
        Tell(replaced);
    }

    [Lua]
    public void WalkToPos(float x, float y, float tm) => WalkToPos(x, y, tm, null);

    /// <summary>Moves along the authored way <paramref name="tp"/>; 0 is a plain walk, -1 one without its animation.</summary>
    [Lua]
    public void MoveRole(int tp, float x, float y, float tm, bool changedir, float height)
    {
        MindUnseen();
        if (isDispose) return;
        moveHelper.StartMove(CombatTime.animTime, tp, tm, new Vector3(x, HeightAt(x, y), y), changedir, height);
        // A new move lets go of a unit that rests, but not out of a pause of the whole fight.
        if (battleScene is { Status.IsAllPaused: true }) OnPause(true);
    }

    /// <summary>Places it on the ground, whatever has moved it before.</summary>
    public void Stand(float x, float y) => MoveRole(0, x, y, 0, false, 0);

    [Lua]
    public void UpdateMove()
    {
        moveHelper.Update(CombatTime.animTime);
        if (!moveHelper.running && (isDispose || !moveHelper.IsHeld)) EndWalk();
    }

    [Lua]
    public void StopMove()
    {
        moveHelper.Land();
        moveHelper.Stop();
        StopAnimation(eRoleAnimaState.BATTLEWALK);
    }

    [Lua]
    public void StopRun()
    {
        moveHelper.Stop();
        StopAnimation(eRoleAnimaState.WALK);
    }

    internal float HeightAt(float x, float z) => battleScene?.HeightAt(x, z) ?? 0;

    /// <summary>A unit without a visible model gets no frames, but comes to where it was sent or thrown like any other.</summary>
    internal void MindUnseen() => TimerManager2.AddTimer(UnseenStepMs, UnseenStepMs, MoveUnseen);

    /// <summary>Whoever waited may fail; the unit goes on with what it does.</summary>
    internal static void Tell(Action? end)
    {
        try
        {
            end?.Invoke();
        }
        catch (Exception failure)
        {
            LoggerHelper.Except(failure, "the end of a walk was told to");
        }
    }

    private void EndWalk()
    {
        var end = m_moveEndCallBack;
        m_moveEndCallBack = null;
        Tell(end);
    }

    private void MoveUnseen()
    {
        if (!moveHelper.IsMoving && m_moveEndCallBack == null) TimerManager2.DelTimer(MoveUnseen);
        else if (ctrl == null || !ctrl.IsActive()) UpdateMove();
    }
}
