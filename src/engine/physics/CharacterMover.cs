using System.Numerics;

namespace Engine;

/// <summary>Walks an object over the colliders below it.</summary>
public class CharacterMover : Component
{
    private const float Gravity = 9.81f;

    private readonly Hit[] below = new Hit[8];

    private float fallSpeed;

    [Stored] public Vector3 Center { get; set; }

    [Stored] public float Height { get; set; } = 2;

    /// <summary>Moves for this frame; the upward part of the velocity is left to gravity.</summary>
    public void SimpleMove(Vector3 velocity)
    {
        fallSpeed += Gravity * Clock.Step;
        var fall = fallSpeed * Clock.Step;
        Transform.Position += velocity with { Y = 0 } * Clock.Step;

        var middle = Transform.PointToWorld(Center);
        var half = Height / 2 * Transform.WorldScale.Y;
        var count = Physics.RayAll(middle, -Vector3.UnitY, below, half + fall);
        for (var i = 0; i < count; i++)
        {
            if (below[i].Object == Object) continue;
            fallSpeed = 0;
            fall = below[i].Distance - half;
            break;
        }
        Transform.Position -= new Vector3(0, fall, 0);
    }
}
