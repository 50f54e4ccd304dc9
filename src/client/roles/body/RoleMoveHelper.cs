using System.Numerics;
using Engine;
using zub.skill;
using zub.skill.SkillAnimaShow;

namespace zub;

/// <summary>
/// Walks a unit over the ground, or leads it along an authored way. Times are seconds of the clock that its caller passes;
/// the unit's own time rests while the unit does.
/// </summary>
public sealed class RoleMoveHelper(Role role)
{
    /// <summary>A walk without its animation.</summary>
    private const int Glide = -1;

    private readonly RoleMove roleMove = new();

    /// <summary>What the clock told last.</summary>
    private float clock;

    /// <summary>The unit's own time, from the beginning of its move on.</summary>
    private float time;

    /// <summary>The authored way by the hash of its name; 0 and less is a walk.</summary>
    private int way;

    private Vector3 endPos;

    /// <summary>What a walk has left of its time.</summary>
    private float timeLeft;

    public Role role { get; } = role;

    /// <summary>A move is under way, be it paused or not.</summary>
    public bool running { get; private set; }

    public bool pause { get; private set; }

    /// <summary>Nothing moves the unit: it is paused, or everything on its model is.</summary>
    internal bool IsHeld => pause || role.ctrl is { m_bPauseCtrl: true };

    /// <summary>What a model shows that arrives in the middle of a move.</summary>
    internal int LastingState => running && way is <= 0 and not Glide ? eRoleAnimaState.BATTLEWALK : eRoleAnimaState.IDLE;

    /// <param name="tp">The authored way by the hash of its name; 0 and less is a straight walk, -1 one without its animation.</param>
    /// <param name="height">How high an authored way may lead.</param>
    public void StartMove(float curTime, int tp, float duration, Vector3 destPos, bool changeDir, float height)
    {
        if (running) Stop();
        // A unit has one authored way at a time.
        if (tp > 0) role.ctrl?.EndThrow();
        if (duration <= 0)
        {
            role.Position = destPos;
            return;
        }
        var here = role.Position;
        var dir = MathX.Normalize(destPos - here with { Y = destPos.Y });
        if (changeDir) role.LookAt(dir);
        role.ctrl?.OnContinue();
        (pause, clock, time) = (false, curTime, 0);
        way = tp;
        if (way <= 0)
        {
            if (tp != Glide) role.PlayAnimation(eRoleAnimaState.BATTLEWALK);
            (endPos, timeLeft) = (destPos, duration);
        }
        else
        {
            if (SkillAnimDataRepo.getAnimData(tp) is not { } data) return;
            if (dir != Vector3.Zero) roleMove.rot = MathX.Look(dir, Vector3.UnitY);
            (roleMove.yMult, roleMove.zMult) = (height, Vector3.Distance(here, destPos));
            roleMove.StartAnim(duration, role, data, time);
        }
        running = true;
    }

    /// <summary>False while nothing moves, also during a pause.</summary>
    public bool Update(float tm)
    {
        // The clock begins anew with each battle.
        var step = Math.Max(tm - clock, 0);
        clock = tm;
        if (!running || IsHeld) return false;
        time += step;
        running = way <= 0 ? Walk(step) : roleMove.Update(time);
        if (!running && way <= 0) role.PlayAnimation(eRoleAnimaState.IDLE);
        return running;
    }

    /// <summary>Ends any move, with the unit on the ground.</summary>
    public void Stop()
    {
        if (running && way > 0) roleMove.Stop();
        var at = role.Position;
        role.Position = at with { Y = role.HeightAt(at.X, at.Z) };
        running = false;
    }

    /// <summary>Takes the turn and the size of an authored way off the unit, until it goes on.</summary>
    internal void Straighten()
    {
        if (running && way > 0) roleMove.Straighten();
    }

    public void OnPause(bool pause, float tm)
    {
        Update(tm);
        this.pause = pause;
    }

    /// <summary>
    /// The rest of the way in the rest of the time, from wherever others have put the unit. It sets out with its model; without
    /// one only the time passes. False at the end.
    /// </summary>
    private bool Walk(float step)
    {
        var share = Progress.At(step, 0, timeLeft);
        if (role.body != null || share == 1) role.Position = Vector3.Lerp(role.Position, endPos, share);
        timeLeft -= step;
        return share < 1;
    }
}
