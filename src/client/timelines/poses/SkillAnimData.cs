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

    public bool TryMove(float at, out Vector3 way) => TryRead(xPos, yPos, zPos, at, 0, out way);

    public bool TryTurn(float at, out Quaternion turn)
    {
        var turns = TryRead(xRot, yRot, zRot, at, 0, out var degrees);
        turn = MathX.FromEuler(degrees);
        return turns;
    }

    /// <summary>An axis without keys gets the factor <paramref name="unkeyed"/>: 1 keeps it, 0 flattens the thing.</summary>
    public bool TryScale(float at, float unkeyed, out Vector3 factors) => TryRead(xScale, yScale, zScale, at, unkeyed, out factors);

    private static bool TryRead(Curve x, Curve y, Curve z, float at, float unkeyed, out Vector3 values)
    {
        values = new Vector3(Value(x), Value(y), Value(z));
        return x.Count + y.Count + z.Count > 0;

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
