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
    private OwnSize size;

    /// <summary>Where it has put its object last. Whoever moves the object meanwhile moves the rest of the way along.</summary>
    private Vector3 shownPos;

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
        (basePos, baseRot, size) = (Transform.LocalPosition, Transform.LocalRotation, new OwnSize(Transform.LocalScale));
        shownPos = basePos;
        started = true;
    }

    /// <summary>Ends a way in the middle. Its object stays where it is, with the turn and the size that it had before.</summary>
    public void BreakOff()
    {
        if (!started || !data.Alive()) return;
        started = false;
        if (data.Turns) Transform.LocalRotation = baseRot;
        if (data.Grows) Transform.LocalScale = size.Of(Transform.LocalScale);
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
        if (!data.Alive() || !data.Shifts) return;
        basePos += Transform.LocalPosition - shownPos;
        var from = basePos with { Y = float.Lerp(basePos.Y, ground ?? basePos.Y, tm) };
        Transform.LocalPosition = shownPos = from + data.ShiftAt(tm, new Vector3(xMult, yMult, zMult), rot);
    }

    public void AdjustRot(float tm)
    {
        if (data.Alive() && data.Turns) Transform.LocalRotation = baseRot * data.TurnAt(tm);
    }

    public void AdjustScale(float tm)
    {
        if (data.Alive() && data.Grows) Transform.LocalScale = size.Grown(Transform.LocalScale, data.FactorsAt(tm, 0));
    }
}
