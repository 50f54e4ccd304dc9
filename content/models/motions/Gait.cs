using System.Numerics;

namespace Content.Models.Motions;

/// <summary>A way to walk: two steps a round, with feet that stand still on the ground while the body moves on.</summary>
/// <param name="Seconds">Length of a round.</param>
/// <param name="Stride">How far a foot is carried while it stands.</param>
/// <param name="Standing">Which share of the round a foot stands.</param>
/// <param name="Rise">How high it swings.</param>
internal sealed record Gait(float Seconds, float Stride, float Standing, float Rise)
{
    /// <summary>Units a second at which nothing slides.</summary>
    public float Speed => Stride / (Standing * Seconds);

    /// <param name="lean">Degrees by which the body leans forward.</param>
    /// <param name="swing">Degrees by which the arms swing to either side.</param>
    /// <param name="bounce">How far the hips go up and down.</param>
    public Motion Walk(string name, float lean, float swing, float bounce)
    {
        var (quarter, half) = (Seconds / 4, Seconds / 2);
        var (arm, free, low) = (Stance.TurnOf(Bone.RightArm), Stance.TurnOf(Bone.LeftArm), Stance.Lift.Y - bounce);
        return new Motion(name, Seconds, loops: true)
            .Weapon((0, lean * 0.5f, 0, 2), (half, lean * 0.5f - 3, 0, -2))
            .Step(Bone.RightFoot, time => FootAt(time / Seconds))
            .Step(Bone.LeftFoot, time => FootAt(time / Seconds + 0.5f))
            .Lift((0, 0.006f, low, 0), (quarter, 0.014f, low + bounce, 0), (half, -0.006f, low, 0), (half + quarter, -0.014f, low + bounce, 0))
            .Turn(Bone.Pelvis, (0, lean * 0.3f, -9, -2), (half, lean * 0.3f, 9, 2))
            .Turn(Bone.Spine, (0, lean, 16, 2), (quarter, lean - 2, 0, 0), (half, lean, -16, -2), (half + quarter, lean - 2, 0, 0))
            .Turn(Bone.Head, (0, -lean, -7, 2), (quarter, 3 - lean, 0, 0), (half, -lean, 7, -2), (half + quarter, 3 - lean, 0, 0))
            .Turn(Bone.RightArm, (0, arm.X + swing * 0.5f, 0, 16), (half, arm.X - swing * 0.5f, 0, 10))
            .Turn(Bone.LeftArm, (0, free.X - swing, 0, -4), (half, free.X + swing, 0, -12))
            .Turn(Bone.LeftForearm, (0, -24 - swing * 0.8f, 0, 10), (half, -24, 0, 10))
            .Turn(Bone.Tail, (0, 6 + lean, 0, 4), (quarter, 12 + lean, 0, 0), (half, 6 + lean, 0, -4), (half + quarter, 12 + lean, 0, 0))
            .Turn(Bone.Crest, (0, -3, 0, -4), (quarter, -9, 0, 0), (half, -3, 0, 4), (half + quarter, -9, 0, 0));
    }

    /// <summary>The way of a foot; at 0 it has just come down before the body.</summary>
    private Vector4 FootAt(float round)
    {
        round -= MathF.Floor(round);
        if (round < Standing)
        {
            var share = round / Standing;
            var heel = Math.Clamp((share - 0.7f) / 0.3f, 0, 1);
            return new(0, 0.03f * heel, Stride * (0.5f - share), 24 * heel - 14 * Math.Clamp(1 - share * 6, 0, 1));
        }
        var swung = (round - Standing) / (1 - Standing);
        var ahead = swung * swung * (3 - 2 * swung);
        return new(0, 0.03f * (1 - swung) + Rise * MathF.Sin(MathF.PI * swung), Stride * (ahead - 0.5f), 24 - 38 * ahead);
    }
}
