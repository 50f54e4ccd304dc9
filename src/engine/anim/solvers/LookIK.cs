using System.Numerics;

namespace Engine;

/// <summary>Turns head and upper body of an animated figure towards a point, on top of what its clips do.</summary>
public sealed class LookIK : Component
{
    /// <summary>How far a figure can turn from its object's forward direction, in degrees.</summary>
    private const float Farthest = 80;

    private readonly BoneTurns turns = new();

    public Transform? Target { get; set; }

    public Transform? Head { get; set; }

    /// <summary>The bones below the head, from the lowest on; they share their part of the way.</summary>
    public Transform[] Body { get; set; } = [];

    /// <summary>How much of everything is done, from 0 to 1.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>The body's share of the way.</summary>
    public float BodyWeight { get; set; } = 0.5f;

    /// <summary>The head's share of what the body leaves.</summary>
    public float HeadWeight { get; set; } = 1;

    protected override void WhenDisabled() => turns.TakeBack();

    private protected override void EachGuidance() => turns.TakeBack();

    private protected override void EachCorrection()
    {
        if (Weight <= 0 || !Target.Alive() || !Head.Alive()) return;
        var wanted = Wanted(Target.Position - Head.Position);
        var done = 0f;
        foreach (var bone in Body)
        {
            if (!bone.Alive()) continue;
            var share = BodyWeight * Weight / Body.Length;
            Turn(bone, wanted, share);
            done += share;
        }
        Turn(Head, wanted, (1 - done) * HeadWeight * Weight);
    }

    private Quaternion Wanted(Vector3 way)
    {
        var turn = MathX.Between(Transform.Forward, way);
        var degrees = 2 * MathF.Acos(Math.Clamp(turn.W, -1, 1)) / MathX.Degree;
        return degrees > Farthest ? MathX.Slerp(Quaternion.Identity, turn, Farthest / degrees) : turn;
    }

    /// <summary>Turns a bone by a share of a turn in the world.</summary>
    private void Turn(Transform bone, Quaternion wanted, float share)
    {
        var world = MathX.Slerp(Quaternion.Identity, wanted, share) * bone.Rotation;
        turns.Turn(bone, bone.Parent == null ? world : Quaternion.Inverse(bone.Parent.Rotation) * world);
    }
}
