using System.Numerics;
using System.Runtime.InteropServices;
using Content.Art;
using Engine;
using SkiaSharp;

namespace Content.Models;

/// <summary>Makes meshes of figures: forms that bulge gently become smooth, edges stay sharp, and corners that are alike are one.</summary>
internal static class Skin
{
    /// <summary>Cosine of the angle from which on an edge is sharp.</summary>
    private const float Sharp = 0.6f;

    /// <param name="bends">Whether it follows the bones of a figure.</param>
    public static Mesh Of(Clay clay, bool bends)
    {
        var known = new Dictionary<(Vector3, SKColor, Bone, Bone, float), List<(Vector3 Front, int Place)>>();
        var corners = new List<ClayCorner>();
        var (triangles, all) = (new List<int>(), new List<int>());
        var inside = new Inside(clay);
        for (var i = 0; i < clay.Corners.Count; i += 3)
        {
            var (a, b, c) = (clay.Corners[i].Point, clay.Corners[i + 1].Point, clay.Corners[i + 2].Point);
            var front = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            for (var corner = i; corner < i + 3; corner++) all.Add(PlaceOf(clay.Corners[corner], front));
            if (!inside.Hides(CollectionsMarshal.AsSpan(clay.Corners).Slice(i, 3))) triangles.AddRange(all[^3..]);
        }
        var mesh = new Mesh
        {
            Points = [.. corners.Select(corner => Clay.Rounded(corner.Point))],
            Triangles = [.. triangles],
            Colors = [.. corners.Select(corner => Painted(corner))],
        };
        if (bends)
        {
            mesh.BoneIndices = [.. corners.Select(corner => Strongest(corner, (byte)corner.Bone, (byte)corner.Other))];
            mesh.BoneWeights = [.. corners.Select(corner => Strongest(corner, (byte)(255 - ShareOf(corner)), ShareOf(corner)))];
            mesh.BoneRests = Skeleton.Rests();
        }
        mesh.RoughTriangles = Outline.Of(mesh.Points, all);
        mesh.MakeBounds();
        return mesh;

        int PlaceOf(ClayCorner corner, Vector3 front)
        {
            var key = (Clay.Rounded(corner.Point), corner.Colour, corner.Bone, corner.Other, corner.Share);
            if (!known.TryGetValue(key, out var alike)) known.Add(key, alike = []);
            var found = alike.FindIndex(one => Vector3.Dot(one.Front, front) > Sharp);
            if (found >= 0) return alike[found].Place;
            alike.Add((front, corners.Count));
            corners.Add(corner);
            return corners.Count - 1;
        }
    }

    private static byte ShareOf(ClayCorner corner) => (byte)MathF.Round(corner.Share * 255);

    private static Color32 Strongest(ClayCorner corner, byte own, byte other) => corner.Share > 0.5f ? new(other, own, 0, 0) : new(own, other, 0, 0);

    /// <summary>Darker towards the ground, as if the light came from above.</summary>
    private static Color32 Painted(ClayCorner corner)
    {
        var colour = corner.Colour;
        if (colour.Alpha == 255) colour = colour.Towards(new(0x2A, 0x20, 0x48), Math.Clamp(0.3f - corner.Point.Y * 0.4f, 0, 0.3f));
        return new(colour.Red, colour.Green, colour.Blue, colour.Alpha);
    }
}
