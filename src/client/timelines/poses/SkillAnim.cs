using System.Numerics;
using Engine;

namespace zub.skill.SkillAnimaShow;

/// <summary>Moves its object as <see cref="data"/> says, from the pose in which it stood at the start.</summary>
public sealed class SkillAnim : Component
{
    private float startTm;
    private float duration;
    private bool started;
    private Vector3 basePos;
    private Quaternion baseRot;
    private Vector3 baseScale;

    public SkillAnimData? data { get; set; }

    /// <summary>How far the three curves of the place reach.</summary>
    public float xMult { get; set; } = 1;

    public float yMult { get; set; } = 1;

    public float zMult { get; set; } = 1;

    /// <summary>Which way the curves of the place go.</summary>
    public Quaternion rot { get; set; } = Quaternion.Identity;

    /// <summary>How high its object stands in the end, if the curves say nothing else; null for as high as it began.</summary>
    public float? ground { get; set; }

    /// <summary>Starts from the pose in which its object is.</summary>
    public void StartAnim(float duration)
    {
        startTm = Clock.Now;
        this.duration = duration;
        (basePos, baseRot, baseScale) = (Transform.LocalPosition, Transform.LocalRotation, Transform.LocalScale);
        started = true;
    }

    /// <summary>Ends a way in the middle. Its object comes down where it is, and keeps nothing else of the way.</summary>
    public void BreakOff()
    {
        if (!started || !data.Alive()) return;
        started = false;
        if (data.TryMove(0, out _)) Transform.LocalPosition = Transform.LocalPosition with { Y = ground ?? basePos.Y };
        if (data.TryTurn(0, out _)) Transform.LocalRotation = baseRot;
        if (data.TryScale(0, 1, out _)) Transform.LocalScale = baseScale;
    }

    protected override void EachFrame()
    {
        if (!started || !data.Alive()) return;
        var at = Progress.At(Clock.Now, startTm, duration);
        AdjustPos(at);
        AdjustRot(at);
        AdjustScale(at);
        if (at >= 1) started = false;
    }

    private void AdjustPos(float tm)
    {
        if (!data!.TryMove(tm, out var way)) return;
        var from = basePos with { Y = float.Lerp(basePos.Y, ground ?? basePos.Y, tm) };
        Transform.LocalPosition = from + Vector3.Transform(way * new Vector3(xMult, yMult, zMult), rot);
    }

    private void AdjustRot(float tm)
    {
        if (data!.TryTurn(tm, out var turn)) Transform.LocalRotation = baseRot * turn;
    }

    private void AdjustScale(float tm)
    {
        if (data!.TryScale(tm, 0, out var factors)) Transform.LocalScale = baseScale * factors;
    }
}
