using System.Numerics;
using Engine;
using zub.skill;
using zub.skill.SkillAnimaShow;

namespace zub;

/// <summary>Walks a unit over the ground, or leads it along an authored way. Times are seconds of the clock that its caller passes.</summary>
public sealed class RoleMoveHelper(Role role)
{
    /// <summary>A walk without its animation.</summary>
    private const int Glide = -1;

    private readonly RoleMove roleMove = new();

    private float startTm;
    private float duration;
    private Vector3 startPos;
    private Vector3 endPos;
    private bool normalMove;
    private bool pause;
    private float pausedTm;
    private float pauseStartTm;
    private float lastTm;

    public Role role { get; } = role;

    /// <summary>A move is under way, be it paused or not.</summary>
    public bool running { get; private set; }

    /// <param name="tp">The authored way by the hash of its name; 0 and less is a straight walk.</param>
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
        (pause, pausedTm, lastTm) = (false, 0, curTime);
        normalMove = tp <= 0;
        if (normalMove)
        {
            if (tp != Glide) role.PlayAnimation(eRoleAnimaState.BATTLEWALK);
            (startPos, endPos, startTm, this.duration) = (here, destPos, curTime, duration);
        }
        else
        {
            if (SkillAnimDataRepo.getAnimData(tp) is not { } way) return;
            if (dir != Vector3.Zero) roleMove.rot = MathX.Look(dir, Vector3.UnitY);
            (roleMove.yMult, roleMove.zMult) = (height, Vector3.Distance(here, destPos));
            roleMove.StartAnim(duration, role, way, curTime);
        }
        running = true;
    }

    /// <summary>False while nothing moves, also during a pause.</summary>
    public bool Update(float tm)
    {
        if (!running || pause) return false;
        // The clock begins anew with each battle.
        if (tm < lastTm) pausedTm += tm - lastTm;
        lastTm = tm;
        if (!normalMove) return running = roleMove.Update(tm - pausedTm);

        var at = Progress.At(tm - pausedTm, startTm, duration);
        role.Position = Vector3.Lerp(startPos, endPos, at);
        if (at < 1) return true;
        running = false;
        role.PlayAnimation(eRoleAnimaState.IDLE);
        return false;
    }

    /// <summary>Ends any move, with the unit on the ground.</summary>
    public void Stop()
    {
        Straighten();
        var at = role.Position;
        role.Position = at with { Y = role.HeightAt(at.X, at.Z) };
        running = false;
    }

    /// <summary>Takes the turn and the size of an authored way off the unit, until it goes on.</summary>
    internal void Straighten()
    {
        if (running && !normalMove) roleMove.Straighten();
    }

    public void OnPause(bool pause, float tm)
    {
        if (this.pause == pause) return;
        this.pause = pause;
        if (pause) pauseStartTm = tm;
        else pausedTm += tm - pauseStartTm;
        lastTm = tm;
    }
}
