using System.Numerics;

namespace Content.Models;

/// <summary>
/// Tells which faces of a lump nobody can ever see, because other forms that follow the same bone enclose them: the ends of
/// limbs in the trunk, the back of an eye.
/// </summary>
internal sealed class Inside
{
    private const int Ways = 90;

    /// <summary>Spread evenly over all directions.</summary>
    private static readonly Vector3[] ways = [.. Enumerable.Range(0, Ways).Select(static i =>
    {
        const float goldenAngle = 2.399963f;
        var height = 1 - (2 * i + 1f) / Ways;
        var (sin, cos) = MathF.SinCos(i * goldenAngle);
        return new Vector3(0, height, 0) + new Vector3(cos, 0, sin) * MathF.Sqrt(1 - height * height);
    })];

    private readonly Dictionary<Bone, Face[]> covers;

    public Inside(Clay clay)
    {
        covers = clay.Corners.Chunk(3).Where(static corners => BoneOf(corners) != null).GroupBy(static corners => BoneOf(corners)!.Value)
            .ToDictionary(static group => group.Key, static group => group.Select(static corners => new Face(corners[0].Point, corners[1].Point, corners[2].Point)).ToArray());
    }

    /// <summary>Whether the triangle of these three corners is hidden from everywhere and in every pose.</summary>
    public bool Hides(ReadOnlySpan<ClayCorner> corners)
    {
        if (BoneOf(corners) is not { } bone) return false;
        var face = new Face(corners[0].Point, corners[1].Point, corners[2].Point);
        var (a, b, c) = (face.A, face.B, face.C);
        var middle = (a + b + c) / 3;
        foreach (var place in (ReadOnlySpan<Vector3>)[middle, a, b, c, (a + b) / 2, (b + c) / 2, (c + a) / 2])
        {
            var from = Vector3.Lerp(place, middle, 0.06f) + face.Front * 1e-4f;
            foreach (var way in ways)
            {
                if (Vector3.Dot(way, face.Front) > 0.01f && !Array.Exists(covers[bone], other => other.Covers(from, way))) return false;
            }
        }
        return true;
    }

    /// <summary>Null for what bends between two bones: it may come into sight, and lay bare what it covered.</summary>
    private static Bone? BoneOf(ReadOnlySpan<ClayCorner> corners)
    {
        var bone = corners[0].Bone;
        foreach (var corner in corners)
        {
            if (corner.Bone != bone || corner.Other != bone) return null;
        }
        return bone;
    }

    private readonly record struct Face(Vector3 A, Vector3 B, Vector3 C)
    {
        public Vector3 Front { get; } = Vector3.Normalize(Vector3.Cross(B - A, C - A));

        /// <summary>Whether somebody who looks from far away against that way sees this face's front before the point.</summary>
        public bool Covers(Vector3 point, Vector3 way)
        {
            var towards = Vector3.Dot(Front, way);
            if (towards < 1e-4f) return false;
            var distance = Vector3.Dot(A - point, Front) / towards;
            if (distance < 1e-4f) return false;
            var at = point + way * distance;
            return IsInside(A, B, at) && IsInside(B, C, at) && IsInside(C, A, at);
        }

        private bool IsInside(Vector3 from, Vector3 to, Vector3 at) => Vector3.Dot(Vector3.Cross(to - from, at - from), Front) >= 0;
    }
}
