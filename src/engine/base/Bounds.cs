using System.Numerics;

namespace Engine;

/// <summary>An axis-aligned box around its centre.</summary>
public record struct Bounds(Vector3 Center, Vector3 Size)
{
    public readonly Vector3 Min => Center - Size / 2;

    public readonly Vector3 Max => Center + Size / 2;

    public static Bounds Between(Vector3 min, Vector3 max) => new((min + max) / 2, max - min);

    /// <summary>The box that holds all points; without any, one without size at zero.</summary>
    public static Bounds Around(ReadOnlySpan<Vector3> points)
    {
        if (points.IsEmpty) return default;
        var (min, max) = (points[0], points[0]);
        foreach (var point in points) (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        return Between(min, max);
    }

    public readonly Vector3 Nearest(Vector3 p) => Vector3.Clamp(p, Min, Max);

    public void Include(Vector3 p) => this = Between(Vector3.Min(Min, p), Vector3.Max(Max, p));

    /// <summary>The upright box around this one where a transform carries it.</summary>
    public readonly Bounds In(in Matrix4x4 place)
    {
        var half = Size / 2;
        var reach = Vector3.Abs(new Vector3(place.M11, place.M12, place.M13)) * half.X
            + Vector3.Abs(new Vector3(place.M21, place.M22, place.M23)) * half.Y
            + Vector3.Abs(new Vector3(place.M31, place.M32, place.M33)) * half.Z;
        return new Bounds(Vector3.Transform(Center, place), reach * 2);
    }
}
