/*
 * Holds a rectangle as a corner and a size, and works out its other points, hits and overlaps from
 * those four numbers on each call.
 */
using System.Numerics;

namespace Engine;

/// <summary>A rectangle from its lower left corner.</summary>
public struct Rect(float x, float y, float width, float height) : IEquatable<Rect>
{
    public float X { readonly get; set; } = x;

    public float Y { readonly get; set; } = y;

    public float Width { readonly get; set; } = width;

    public float Height { readonly get; set; } = height;

    public readonly Vector2 Min => new(X, Y);

    public readonly Vector2 Max => new(X + Width, Y + Height);

    public readonly Vector2 Size => new(Width, Height);

    public readonly Vector2 Center => new(X + Width / 2, Y + Height / 2);

    /// <summary>
    /// The left and lower edges belong to it, the right and upper ones do not: with X 0 and Width
    /// 10, 0 is inside and 10 is outside. Rectangles side by side thus do not both claim a point on
    /// their border.
    /// </summary>
    public readonly bool Contains(Vector2 p) => p.X >= X && p.X < X + Width && p.Y >= Y && p.Y < Y + Height;

    /// <summary>Whether both share an area; one without a size shares none.</summary>
    public readonly bool Overlaps(in Rect r) =>
        Math.Min(X + Width, r.X + r.Width) > Math.Max(X, r.X) && Math.Min(Y + Height, r.Y + r.Height) > Math.Max(Y, r.Y);

    /// <summary>
    /// Compares exactly, without a tolerance.
    /// </summary>
    public readonly bool Equals(Rect other) =>
        X == other.X && Y == other.Y && Width == other.Width && Height == other.Height;

    public override readonly bool Equals(object? obj) => obj is Rect other && Equals(other);

    public override readonly int GetHashCode() => HashCode.Combine(X, Y, Width, Height);

    public override readonly string ToString() => FormattableString.Invariant($"({X}, {Y}, {Width}, {Height})");
}
