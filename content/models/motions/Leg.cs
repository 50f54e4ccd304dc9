using System.Numerics;
using Engine;

namespace Content.Models.Motions;

/// <summary>How a leg bends to reach a place on the ground.</summary>
internal static class Leg
{
    /// <param name="lift">Where the hips are, away from their resting place.</param>
    /// <param name="hips">How they are turned, in degrees.</param>
    /// <param name="step">Where the foot shall be, away from its resting place.</param>
    /// <param name="toes">Degrees by which they point down.</param>
    /// <returns>Degrees for each joint.</returns>
    public static (Vector3 Thigh, Vector3 Calf, Vector3 Foot) Reach(Bone thigh, Vector3 lift, Vector3 hips, Vector3 step, float toes)
    {
        var (hip, knee, ankle) = (Skeleton.PlaceOf(thigh), Skeleton.PlaceOf(thigh + 1), Skeleton.PlaceOf(thigh + 2));
        var (upper, lower) = (hip.Y - knee.Y, knee.Y - ankle.Y);
        var pelvis = Skeleton.PlaceOf(Bone.Pelvis);
        var way = Vector3.Transform(ankle + step - pelvis - lift, Quaternion.Inverse(MathX.FromEuler(hips))) - (hip - pelvis);
        var length = Math.Clamp(way.Length(), 0.05f, upper + lower - 0.0005f);
        var aside = MathF.Asin(Math.Clamp(way.X / way.Length(), -1, 1));
        var ahead = MathF.Atan2(-way.Z, -way.Y);
        var bent = MathF.Acos((upper * upper + length * length - lower * lower) / (2 * upper * length));
        var folded = MathF.PI - MathF.Acos((upper * upper + lower * lower - length * length) / (2 * upper * lower));
        var (x, z) = ((ahead - bent) / MathX.Degree, aside / MathX.Degree);
        return (new(x, 0, z), new(folded / MathX.Degree, 0, 0), new(toes - hips.X - x - folded / MathX.Degree, 0, -z));
    }
}
