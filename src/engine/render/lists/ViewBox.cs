/*
 * Tests boxes against the six sides of a camera's view and measures depth, both by dot products
 * with matrix columns taken out once.
 */
using System.Numerics;

namespace Engine;

/// <summary>The part of the world that a camera sees.</summary>
internal readonly struct ViewBox(in Matrix4x4 toCamera, in Matrix4x4 toPicture)
{
    /// <summary>
    /// Points are rows multiplied from the left, so each column yields one coordinate.
    /// </summary>
    private readonly Vector4 depth = new(toCamera.M13, toCamera.M23, toCamera.M33, toCamera.M43);
    private readonly Vector4 x = new(toPicture.M11, toPicture.M21, toPicture.M31, toPicture.M41);
    private readonly Vector4 y = new(toPicture.M12, toPicture.M22, toPicture.M32, toPicture.M42);
    private readonly Vector4 z = new(toPicture.M13, toPicture.M23, toPicture.M33, toPicture.M43);
    private readonly Vector4 w = new(toPicture.M14, toPicture.M24, toPicture.M34, toPicture.M44);

    public float DistanceTo(Vector3 point) => Vector4.Dot(depth, new Vector4(point, 1));

    /// <summary>False only when the whole box lies beyond one of the six sides.</summary>
    public bool Sees(in Bounds box)
    {
        var center = new Vector4(box.Center, 1);
        var half = new Vector4(box.Size / 2, 0);
        return Reaches(w + x) && Reaches(w - x) && Reaches(w + y) && Reaches(w - y) && Reaches(w + z) && Reaches(w - z);

        // Takes the corner farthest inward: for side (1, 0, 0, 0), a center x of -3 and a half of
        // 2 give -1, wholly beyond; a half of 4 gives 1.
        bool Reaches(Vector4 side) => Vector4.Dot(side, center) + Vector4.Dot(Vector4.Abs(side), half) >= 0;
    }
}
