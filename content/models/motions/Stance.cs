using System.Numerics;

namespace Content.Models.Motions;

/// <summary>How figures stand: what every motion starts from and comes back to.</summary>
internal static class Stance
{
    /// <summary>How far the hips are below their resting place, so that the knees are a little bent.</summary>
    public static readonly Vector3 Lift = new(0, -0.012f, 0);

    /// <summary>From the resting body to the standing one.</summary>
    public static Matrix4x4[] Places { get; } = Skeleton.Pose(TurnOf, Lift);

    /// <summary>Degrees.</summary>
    public static Vector3 TurnOf(Bone bone) => bone switch
    {
        Bone.Spine => new(2, 0, 0),
        Bone.Head => new(-2, 0, 0),
        Bone.RightArm => new(-14, 0, 12),
        Bone.RightForearm => new(-56, 0, -6),
        Bone.LeftArm => new(6, 0, -6),
        Bone.LeftForearm => new(-24, 0, 10),
        Bone.RightThigh or Bone.LeftThigh => Leg.Reach(bone, Lift, default, default, 0).Thigh,
        Bone.RightCalf or Bone.LeftCalf => Leg.Reach(bone - 1, Lift, default, default, 0).Calf,
        Bone.RightFoot or Bone.LeftFoot => Leg.Reach(bone - 2, Lift, default, default, 0).Foot,
        _ => default,
    };
}
