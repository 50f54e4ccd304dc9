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
    private Vector3 baseScale;

    /// <summary>The size that it has shown last. Whoever grows the unit meanwhile changes its size for the rest of the way.</summary>
    private Vector3 shownScale;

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
        (basePos, baseRot, baseScale) = (role.Position, role.Rotation, role.Scale);
        shownScale = baseScale;
    }

    /// <summary>Breaks the way off. The unit keeps nothing of it but the pose in which it would have ended.</summary>
    public void Stop()
    {
        if (role == null || !data.Alive()) return;
        AdjustStatus(1);
        if (data.TryTurn(0, out _)) role.Rotation = baseRot;
        if (data.TryScale(0, 1, out _)) role.Scale = OwnScale();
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
        if (!data!.TryMove(tm, out var way))
        {
            if (tm > 0) role!.Position = basePos;
            return;
        }
        var from = basePos with { Y = float.Lerp(basePos.Y, ground, tm) };
        role!.Position = from + Vector3.Transform(way * new Vector3(xMult, yMult, zMult), rot);
    }

    private void AdjustRot(float tm)
    {
        if (data!.TryTurn(tm, out var turn)) role!.Rotation = baseRot * turn;
    }

    private void AdjustScale(float tm)
    {
        if (data!.TryScale(tm, 1, out var factors)) role!.Scale = shownScale = OwnScale() * factors;
    }

    private Vector3 OwnScale() => role!.Scale == shownScale ? baseScale : baseScale = role.Scale;
}
