using System.Numerics;
using Engine;

namespace Content.Effects;

/// <summary>The few bodies that effects have besides particles.</summary>
internal static class Bodies
{
    /// <summary>A ball around a whole figure.</summary>
    public static Mesh Dome()
    {
        const int Sides = 20, Rings = 12;
        var (points, triangles) = (new List<Vector3>(), new List<int>());
        for (var ring = 0; ring <= Rings; ring++)
        {
            var (flat, up) = MathF.SinCos(MathF.PI * ring / Rings);
            for (var side = 0; side < Sides; side++)
            {
                var (z, x) = MathF.SinCos(MathF.Tau * side / Sides);
                points.Add(Vector3.Round(new Vector3(x * flat, up, z * flat) * 1150) / 1000);
                if (ring == Rings) continue;
                var (a, b) = (ring * Sides + side, ring * Sides + (side + 1) % Sides);
                triangles.AddRange([a, b, a + Sides, b, b + Sides, a + Sides]);
            }
        }
        return new Mesh { Points = [.. points], Triangles = [.. triangles] };
    }

    /// <summary>Two crossed bands, one unit long along x, so that the battle can stretch them to their target.</summary>
    public static Mesh Ray() => new()
    {
        Points = [new(0, -0.35f, 0), new(0, 0.35f, 0), new(1, 0.35f, 0), new(1, -0.35f, 0), new(0, 0, -0.35f), new(0, 0, 0.35f), new(1, 0, 0.35f), new(1, 0, -0.35f)],
        Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0), new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
        Triangles = [0, 1, 2, 2, 3, 0, 4, 5, 6, 6, 7, 4],
    };
}
