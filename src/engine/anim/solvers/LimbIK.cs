using System.Numerics;

namespace Engine;

/// <summary>Puts a foot of an animated figure on a point by bending hip and knee; the foot keeps its direction.</summary>
public sealed class LimbIK : Component
{
    private readonly BoneTurns turns = new();

    public Transform? Target { get; set; }

    /// <summary>The figure: knees bend the way it faces.</summary>
    public Transform? Root { get; set; }

    public Transform? Thigh { get; set; }

    public Transform? Calf { get; set; }

    public Transform? Foot { get; set; }

    /// <summary>Which way the knee gives when the leg is stretched straight ahead.</summary>
    public bool IsLeft { get; set; }

    /// <summary>From 0, the pose of the clips, to 1, the foot on the point.</summary>
    public float Weight { get; set; } = 1;

    protected override void WhenDisabled() => turns.TakeBack();

    private protected override void EachGuidance() => turns.TakeBack();

    private protected override void EachCorrection()
    {
        if (Weight <= 0 || !Target.Alive() || !Root.Alive() || !Thigh.Alive() || !Calf.Alive() || !Foot.Alive()) return;
        var (hip, animatedKnee, animatedFoot) = (Thigh.Position, Calf.Position, Foot.Position);
        var (upper, lower) = (Vector3.Distance(hip, animatedKnee), Vector3.Distance(animatedKnee, animatedFoot));
        var way = MathX.Normalize(Target.Position - hip);
        if (upper * lower == 0 || way == Vector3.Zero) return;

        var reach = Math.Clamp(Vector3.Distance(hip, Target.Position), MathF.Abs(upper - lower), upper + lower);
        var along = reach > 0 ? (upper * upper - lower * lower + reach * reach) / (2 * reach) : 0;
        var aside = MathF.Sqrt(MathF.Max(0, upper * upper - along * along));
        var knee = hip + way * along + Bend(way) * aside;
        var foot = hip + way * reach;

        var (thigh, calf, direction) = (Thigh.LocalRotation, Calf.LocalRotation, Foot.Rotation);
        Thigh.Rotation = MathX.Between(animatedKnee - hip, knee - hip) * Thigh.Rotation;
        Calf.Rotation = MathX.Between(Foot.Position - knee, foot - knee) * Calf.Rotation;
        var (solvedThigh, solvedCalf) = (Thigh.LocalRotation, Calf.LocalRotation);
        (Thigh.LocalRotation, Calf.LocalRotation) = (thigh, calf);
        turns.Turn(Thigh, MathX.Slerp(thigh, solvedThigh, Weight));
        turns.Turn(Calf, MathX.Slerp(calf, solvedCalf, Weight));
        turns.Turn(Foot, Foot.Parent == null ? direction : Quaternion.Inverse(Foot.Parent.Rotation) * direction);
    }

    /// <summary>The direction across the leg in which the knee goes.</summary>
    private Vector3 Bend(Vector3 way)
    {
        var ahead = Across(Root!.Forward, way);
        return ahead != Vector3.Zero ? ahead : Across(IsLeft ? -Root.Right : Root.Right, way);
    }

    private static Vector3 Across(Vector3 direction, Vector3 way) => MathX.Normalize(direction - way * Vector3.Dot(direction, way));
}
