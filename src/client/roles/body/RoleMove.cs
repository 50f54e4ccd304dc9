using System.Numerics;
using Engine;
using zub.skill;
using zub.skill.SkillAnimaShow;

namespace zub;

/// <summary>Leads a unit along an authored way, from the pose in which it stood at the start.</summary>
public sealed class RoleMove
{
    private SkillAnimData? data;
    private Role? role;
    private float startTm;
    private float duration;
    private Vector3 basePos;
    private Quaternion baseRot;
    private OwnSize size;

    /// <summary>The next of the way's animations to be played.</summary>
    private int nextStatus;

    /// <summary>How far the three curves of the place reach.</summary>
    public float xMult { get; set; } = 1;

    public float yMult { get; set; } = 1;

    public float zMult { get; set; } = 1;

    /// <summary>Which way the curves of the place go.</summary>
    public Quaternion rot { get; set; } = Quaternion.Identity;

    /// <summary>How high the unit stands in the end, if the curves say nothing else.</summary>
    public float ground { get; set; }

    public void StartAnim(float duration, Role role, SkillAnimData data, float tm)
    {
        (this.duration, this.role, this.data, startTm, nextStatus) = (duration, role, data, tm, 0);
        (basePos, baseRot, size) = (role.Position, role.Rotation, new OwnSize(role.Scale));
    }

    /// <summary>Breaks the way off. The unit keeps nothing of it but the pose in which it would have ended.</summary>
    public void Stop()
    {
        if (role == null || !data.Alive()) return;
        AdjustStatus(1);
        if (data.Turns) role.Rotation = baseRot;
        if (data.Grows) role.Scale = size.Of(role.Scale);
        data = null;
    }

    /// <summary>False at the end of the way.</summary>
    public bool Update(float t)
    {
        if (role == null || !data.Alive()) return false;
        var at = Progress.At(t, startTm, duration);
        AdjustStatus(at);
        AdjustPos(at);
        AdjustRot(at);
        AdjustScale(at);
        return at < 1;
    }

    private void AdjustStatus(float tm)
    {
        while (nextStatus < data!.opts.Length && tm >= data.opts[nextStatus].tm) role!.PlayAnimation(data.opts[nextStatus++].status);
    }

    /// <summary>A way without curves for the place holds the unit where it began.</summary>
    private void AdjustPos(float tm)
    {
        if (!data!.Shifts)
        {
            if (tm > 0) role!.Position = basePos;
            return;
        }
        var from = basePos with { Y = float.Lerp(basePos.Y, ground, tm) };
        role!.Position = from + data.ShiftAt(tm, new Vector3(xMult, yMult, zMult), rot);
    }

    private void AdjustRot(float tm)
    {
        if (data!.Turns) role!.Rotation = baseRot * data.TurnAt(tm);
    }

    private void AdjustScale(float tm)
    {
        if (data!.Grows) role!.Scale = size.Grown(role.Scale, data.FactorsAt(tm, 1));
    }
}
