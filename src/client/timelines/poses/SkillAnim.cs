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

    /// <summary>Where it has put its object last. Whoever moves the object meanwhile moves the rest of the way along.</summary>
    private Vector3 shownPos;

    /// <summary>The size that it has shown last. Whoever grows the object meanwhile changes its size for the rest of the way.</summary>
    private Vector3 shownScale;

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
        (shownPos, shownScale) = (basePos, baseScale);
        started = true;
    }

    /// <summary>Ends a way in the middle. Its object stays where it is, with the turn and the size that it had before.</summary>
    public void BreakOff()
    {
        if (!started || !data.Alive()) return;
        started = false;
        if (data.TryTurn(0, out _)) Transform.LocalRotation = baseRot;
        if (data.TryScale(0, 1, out _)) Transform.LocalScale = OwnScale();
    }

    /// <summary>Shows how far it has come by now; false once it is over.</summary>
    public bool Play()
    {
        if (!started || !data.Alive()) return false;
        var at = Progress.At(Clock.Now, startTm, duration);
        AdjustPos(at);
        AdjustRot(at);
        AdjustScale(at);
        return started = at < 1;
    }

    protected override void EachFrame() => Play();

    public void AdjustPos(float tm)
    {
        if (!data.Alive() || !data.TryMove(tm, out var way)) return;
        basePos += Transform.LocalPosition - shownPos;
        var from = basePos with { Y = float.Lerp(basePos.Y, ground ?? basePos.Y, tm) };
        Transform.LocalPosition = shownPos = from + Vector3.Transform(way * new Vector3(xMult, yMult, zMult), rot);
    }

    public void AdjustRot(float tm)
    {
        if (data.Alive() && data.TryTurn(tm, out var turn)) Transform.LocalRotation = baseRot * turn;
    }

    public void AdjustScale(float tm)
    {
        if (data.Alive() && data.TryScale(tm, 0, out var factors)) Transform.LocalScale = shownScale = OwnScale() * factors;
    }

    private Vector3 OwnScale() => Transform.LocalScale == shownScale ? baseScale : baseScale = Transform.LocalScale;
}
