using System.Numerics;

namespace Engine;

/// <summary>An outline that other components test points against.</summary>
public class PolygonShape2D : Component
{
    [Stored] public Vector2[] Points { get; set; } = [];

    [Stored] public Vector2 Offset { get; set; }
}
