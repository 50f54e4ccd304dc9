using System.Numerics;
using Engine;
using zub.skill;
using zub.skill.SkillAnimaShow;

namespace zub;

/// <summary>
/// Decides what moves a unit: a walk over the ground, an authored way or a blow. What comes last acts; only a walk outlasts a
/// blow, and goes on from where the unit lands. Times are seconds of the clock that its caller passes; the unit's own time rests
/// while the unit does and while a blow moves it.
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

    /// <summary>The blow whose way the model follows, by game time.</summary>
    private SkillAnim? blow;

    /// <summary>The blow moves the unit; others only shake it.</summary>
    private bool isThrown;

    public Role role { get; } = role;

    /// <summary>A move is under way, be it paused or not.</summary>
    public bool running { get; private set; }

    /// <summary>A move is under way, or a blow.</summary>
    internal bool IsMoving => running || blow.Alive();

    public bool pause { get; private set; }

    /// <summary>Nothing moves the unit: it is paused, or everything on its model is.</summary>
    internal bool IsHeld => pause || role.ctrl is { m_bPauseCtrl: true };

    /// <summary>What a model shows that arrives in the middle of a move.</summary>
    internal int LastingState => running && way is <= 0 and not Glide ? eRoleAnimaState.BATTLEWALK : eRoleAnimaState.IDLE;

    /// <param name="tp">The authored way by the hash of its name; 0 and less is a straight walk, -1 one without its animation.</param>
    /// <param name="height">How high an authored way may lead.</param>
    public void StartMove(float curTime, int tp, float duration, Vector3 destPos, bool changeDir, float height)
    {
        Land();
        // A walk that follows another one goes on in step.
        if (running && (tp > 0 || duration <= 0)) role.StopAnimation(eRoleAnimaState.BATTLEWALK);
        if (running) Stop();
        if (duration <= 0)
        {
            role.Position = destPos;
            return;
        }
        var here = role.Position;
        var reach = destPos - here with { Y = destPos.Y };
        var dir = MathX.Normalize(reach);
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
            (roleMove.yMult, roleMove.zMult) = (height, reach.Length());
            roleMove.ground = HeightAtEnd(data, here, roleMove.zMult, roleMove.rot);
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
        if (Fly()) return true;
        if (!running || IsHeld) return false;
        time += step;
        running = way <= 0 ? Walk(step) : roleMove.Update(time);
        if (!running && way <= 0)
        {
            role.StopAnimation(eRoleAnimaState.BATTLEWALK); // the stunned refuse to rest
            role.PlayAnimation(eRoleAnimaState.IDLE);
        }
        return running;
    }

    /// <summary>Ends any move, with the unit on the ground. A blow carries on: it may be the one that has killed the unit.</summary>
    public void Stop()
    {
        if (running && way > 0) roleMove.Stop();
        running = false;
        if (!Fly()) ComeDown();
    }

    /// <summary>Throws the unit back along an authored way.</summary>
    /// <param name="source">From where the blow came; null for where the last one did.</param>
    /// <param name="height">How high the way may lead, and <paramref name="dist"/> how far.</param>
    public void Throw(SkillAnimData way, float duration, Vector3? source, float dist, float height)
    {
        if (role.body is not { } body) return;
        // Hit in the air, by the next blow of the same skill or in a leap, it goes on from there, but lands on its feet.
        Fly();
        var place = role.Position;
        Land();
        if (running && this.way > 0) Stop();
        isThrown = way.Shifts;
        if (isThrown) role.Position = place;

        blow = body.Object.GetOrAddComponent<SkillAnim>();
        (blow.data, blow.yMult, blow.zMult) = (way, height, dist);
        if (source is { } from) blow.rot = MathX.Look((place - from) with { Y = 0 }, Vector3.UnitY);
        blow.ground = HeightAtEnd(way, place, dist, blow.rot);
        blow.StartAnim(duration);
        role.MindUnseen();
        // Hit in its last instant, a walk would have no time for the way back.
        if (isThrown) timeLeft += duration;
    }

    /// <summary>Ends a blow, with the unit on the ground where it is.</summary>
    public void Land()
    {
        var wasFlying = Fly();
        if (blow.Alive()) blow.BreakOff();
        blow = null;
        if (wasFlying) ComeDown();
    }

    public void OnPause(bool pause, float tm)
    {
        Update(tm);
        this.pause = pause;
    }

    /// <summary>Follows a blow, also on a hidden model, which gets no frames. False while none moves the unit.</summary>
    private bool Fly()
    {
        if (!blow.Alive()) return false;
        var goesOn = blow.Play();
        role.Position = blow.Transform.LocalPosition;
        if (!goesOn) blow = null;
        return goesOn && isThrown;
    }

    /// <summary>How high the ground is where an authored way will end.</summary>
    private float HeightAtEnd(SkillAnimData way, Vector3 start, float dist, Quaternion rot)
    {
        var end = start + way.ShiftAt(1, new Vector3(1, 0, dist), rot);
        return role.HeightAt(end.X, end.Z);
    }

    private void ComeDown()
    {
        var at = role.Position;
        role.Position = at with { Y = role.HeightAt(at.X, at.Z) };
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
