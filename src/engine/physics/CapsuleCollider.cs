/*
 * Keeps bounds and ray test in step when Height is below twice the Radius: both then treat the
 * shape as a sphere.
 */
using System.Numerics;

namespace Engine;

/// <summary>An upright cylinder with round ends.</summary>
public class CapsuleCollider : Collider
{
    [Stored] public Vector3 Center { get; set; }

    [Stored] public float Radius { get; set; } = 0.5f;

    /// <summary>From end to end.</summary>
    [Stored] public float Height { get; set; } = 2;

    private protected override Bounds OwnBounds => new(Center, new Vector3(2 * Radius, Math.Max(Height, 2 * Radius), 2 * Radius));

    /// <summary>
    /// Passes half the length of the straight part: 2 / 2 - 0.5 = 0.5 by default.
    /// </summary>
    private protected override bool MeetsOwn(Vector3 from, Vector3 direction, out float at) =>
        Meeting.Capsule(from - Center, direction, Radius, Math.Max(Height / 2 - Radius, 0), out at);
}
