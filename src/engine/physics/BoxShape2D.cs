using System.Numerics;

namespace Engine;

/// <summary>A rectangle that other components test points against.</summary>
public class BoxShape2D : Component
{
    [Stored] public Vector2 Offset { get; set; }

    [Stored] public Vector2 Size { get; set; } = Vector2.One;
}
