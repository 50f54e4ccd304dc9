/*
 * Derives both its bounds and its ray test from the one box that Center and Size give, a unit cube
 * unless set.
 */
using System.Numerics;

namespace Engine;

public class BoxCollider : Collider
{
    [Stored] public Vector3 Center { get; set; }

    [Stored] public Vector3 Size { get; set; } = Vector3.One;

    private protected override Bounds OwnBounds => new(Center, Size);

    private protected override bool MeetsOwn(Vector3 from, Vector3 direction, out float at) => Meeting.Box(from, direction, OwnBounds, out at);
}
