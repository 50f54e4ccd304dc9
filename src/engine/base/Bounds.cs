using System.Numerics;

namespace Engine;

/// <summary>An axis-aligned box around its centre.</summary>
public record struct Bounds(Vector3 Center, Vector3 Size)
{
    public readonly Vector3 Min => Center - Size / 2;

    public readonly Vector3 Max => Center + Size / 2;

    public static Bounds Between(Vector3 min, Vector3 max) => new((min + max) / 2, max - min);

    public readonly Vector3 Nearest(Vector3 p) => Vector3.Clamp(p, Min, Max);

    public void Include(Vector3 p) => this = Between(Vector3.Min(Min, p), Vector3.Max(Max, p));
}
