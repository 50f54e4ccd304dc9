using System.Numerics;

namespace Engine;

/// <summary>Colours as the vectors that shaders take.</summary>
internal static class ColorVectors
{
    public static Vector4 ToVector(this Color c) => new(c.R, c.G, c.B, c.A);

    public static Color ToColor(this Vector4 v) => new(v.X, v.Y, v.Z, v.W);
}
