using System.Numerics;
using Engine;

namespace zub.skill.SkillAnimaShow;

/// <summary>
/// An authored way of moving: how a thing shifts, turns and grows from its start (0) to its end (1). Of each three curves
/// those without keys say nothing; if none has keys, nothing of that kind changes.
/// </summary>
[Stored]
public sealed class SkillAnimData : DataAsset
{
    /// <summary>Sideways, up and forward.</summary>
    public Curve xPos = new([]), yPos = new([]), zPos = new([]);

    /// <summary>Degrees.</summary>
    public Curve xRot = new([]), yRot = new([]), zRot = new([]);

    /// <summary>Factors.</summary>
    public Curve xScale = new([]), yScale = new([]), zScale = new([]);

    /// <summary>What the moving unit plays on its way, in rising time.</summary>
    public AnimOpt[] opts = [];

    public bool Shifts => HasKeys(xPos, yPos, zPos);

    public bool Turns => HasKeys(xRot, yRot, zRot);

    public bool Grows => HasKeys(xScale, yScale, zScale);

    /// <param name="reach">How far the three curves lead.</param>
    /// <param name="forward">Which way they go.</param>
    public Vector3 ShiftAt(float at, Vector3 reach, Quaternion forward) => Vector3.Transform(Read(xPos, yPos, zPos, at, 0) * reach, forward);

    public Quaternion TurnAt(float at) => MathX.FromEuler(Read(xRot, yRot, zRot, at, 0));

    /// <summary>An axis without keys gets the factor <paramref name="unkeyed"/>: 1 keeps it, 0 flattens the thing.</summary>
    public Vector3 FactorsAt(float at, float unkeyed) => Read(xScale, yScale, zScale, at, unkeyed);

    private static bool HasKeys(Curve x, Curve y, Curve z) => x.Count + y.Count + z.Count > 0;

    private static Vector3 Read(Curve x, Curve y, Curve z, float at, float unkeyed)
    {
        return new Vector3(Value(x), Value(y), Value(z));

        float Value(Curve curve) => curve.Count > 0 ? curve.At(at) : unkeyed;
    }

    /// <summary>From <see cref="tm"/> (0 to 1) on, the unit plays the animation state <see cref="status"/>.</summary>
    [Stored]
    public sealed class AnimOpt
    {
        public float tm;
        public int status;
    }
}
