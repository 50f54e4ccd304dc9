using System.Numerics;
using Engine;
using SkiaSharp;

namespace Content.Models;

/// <summary>
/// What bodies are shaped from: simple coloured forms with flat faces, put together at any place. <see cref="At"/>,
/// <see cref="Turned"/> and <see cref="Sized"/> give a hand that works on the same lump somewhere else; every form stands
/// on its own zero point. Figures look towards z; <see cref="On"/> and <see cref="Joins"/> say which bones a form follows.
/// </summary>
internal sealed class Clay
{
    private readonly Matrix4x4 place;
    private readonly Bone bone;
    private readonly Bone other;

    public Clay() : this([], Matrix4x4.Identity, default, default)
    {
    }

    private Clay(List<ClayCorner> corners, Matrix4x4 place, Bone bone, Bone other) => (Corners, this.place, this.bone, this.other) = (corners, place, bone, other);

    /// <summary>Three a triangle, clockwise as seen from outside.</summary>
    public List<ClayCorner> Corners { get; }

    /// <summary>What follows one bone.</summary>
    public Clay On(Bone bone) => new(Corners, place, bone, bone);

    /// <summary>What follows one bone up to the joint of the next, and that one from there on.</summary>
    public Clay Joins(Bone bone, Bone next) => new(Corners, place, bone, next);

    /// <summary>What follows one bone and is shaped as it looks on the standing figure.</summary>
    public Clay HeldBy(Bone bone)
    {
        Matrix4x4.Invert(Motions.Stance.Places[(int)bone], out var toRest);
        return new(Corners, place * toRest, bone, bone);
    }

    public Clay At(float x, float y, float z) => Placed(Matrix4x4.CreateTranslation(x, y, z));

    /// <summary>Turned about the own axes by degrees.</summary>
    public Clay Turned(float x = 0, float y = 0, float z = 0) => Placed(Matrix4x4.CreateFromQuaternion(MathX.FromEuler(new(x, y, z))));

    public Clay Sized(float x, float y, float z) => Placed(Matrix4x4.CreateScale(x, y, z));

    public Clay Sized(float all) => Sized(all, all, all);

    /// <summary>A round body as from a potter's wheel: its outline from the bottom to the top, closed at both ends.</summary>
    public Clay Lathe(SKColor colour, int sides, params ReadOnlySpan<(float Radius, float Height)> outline)
    {
        for (var i = 0; i + 1 < outline.Length; i++) Ring(colour, sides, outline[i], outline[i + 1]);
        Ring(colour, sides, (0, outline[0].Height), outline[0]);
        Ring(colour, sides, outline[^1], (0, outline[^1].Height));
        return this;
    }

    /// <summary>A ball around the zero point.</summary>
    public Clay Ball(SKColor colour, float radius, int sides = 10)
    {
        var outline = new (float, float)[sides / 2 + 1];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / (outline.Length - 1));
            outline[i] = (i == 0 || i == outline.Length - 1 ? 0 : sin * radius, -cos * radius);
        }
        return Lathe(colour, sides, outline);
    }

    /// <param name="top">How wide the upper end is, as a share of the foot.</param>
    public Clay Box(SKColor colour, float width, float height, float depth, float top = 1)
    {
        var (x, z) = (width / 2, depth / 2);
        Vector3[] foot = [new(-x, 0, -z), new(-x, 0, z), new(x, 0, z), new(x, 0, -z)];
        return Between(colour, foot, Array.ConvertAll(foot, p => new Vector3(p.X * top, height, p.Z * top)));
    }

    /// <summary>A flat piece with that outline, which must bulge everywhere; it is as thick to the front as to the back.</summary>
    public Clay Plate(SKColor colour, float thickness, params ReadOnlySpan<(float X, float Y)> outline)
    {
        var (back, front) = (new Vector3[outline.Length], new Vector3[outline.Length]);
        for (var i = 0; i < outline.Length; i++)
        {
            back[i] = new Vector3(outline[i].X, outline[i].Y, -thickness / 2);
            front[i] = back[i] with { Z = thickness / 2 };
        }
        return Between(colour, back, front);
    }

    /// <summary>A straight stick from one point to another.</summary>
    public Clay Rod(SKColor colour, float radius, Vector3 from, Vector3 to, int sides = 6)
    {
        if (to.Y < from.Y) (from, to) = (to, from);
        var way = to - from;
        var upright = Vector3.Normalize(way);
        var turn = Vector3.Cross(Vector3.UnitY, upright);
        var rotation = turn.Length() < 1e-4f
            ? Matrix4x4.Identity
            : Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(turn), MathF.Acos(Math.Clamp(upright.Y, -1, 1)));
        Placed(rotation * Matrix4x4.CreateTranslation(from)).Lathe(colour, sides, (radius, 0), (radius, way.Length()));
        return this;
    }

    /// <summary>A round limb through points that lie one above the other, from the top down.</summary>
    public Clay Limb(SKColor colour, int sides, params ReadOnlySpan<(Vector3 Middle, float Radius)> rings)
    {
        for (var ring = 0; ring + 1 < rings.Length; ring++)
        {
            for (var i = 0; i < sides; i++)
            {
                var (a, b, c, d) = (On(rings[ring + 1], i), On(rings[ring], i), On(rings[ring + 1], i + 1), On(rings[ring], i + 1));
                Triangle(colour, a, b, c);
                Triangle(colour, c, b, d);
            }
        }
        return this;

        Vector3 On((Vector3 Middle, float Radius) ring, int side)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (side % sides + 0.5f) / sides);
            return ring.Middle + new Vector3(cos * ring.Radius, 0, sin * ring.Radius);
        }
    }

    /// <summary>A single triangle, clockwise as seen from its front.</summary>
    public void Triangle(SKColor colour, Vector3 a, Vector3 b, Vector3 c)
    {
        if (Vector3.Cross(b - a, c - a).LengthSquared() < 1e-12f) return;
        // A mirrored place turns faces around.
        if (place.GetDeterminant() < 0) (b, c) = (c, b);
        Corners.Add(Corner(a, colour));
        Corners.Add(Corner(b, colour));
        Corners.Add(Corner(c, colour));
    }

    /// <summary>A mesh in its final colours; corners that are alike are one.</summary>
    /// <param name="paint">Gives a corner its final colour from its place, the way its face looks, and its clay.</param>
    public Mesh Bake(Func<Vector3, Vector3, SKColor, SKColor> paint)
    {
        var faces = new Mesh
        {
            Points = [.. Corners.Select(corner => Rounded(corner.Point))],
            Triangles = [.. Enumerable.Range(0, Corners.Count)],
        };
        faces.MakeNormals();
        var corners = Corners.Select((corner, i) => (Point: faces.Points[i], Colour: Painted(paint(corner.Point, faces.Normals[i], corner.Colour)))).ToArray();
        var places = corners.Distinct().Select((corner, place) => (corner, place)).ToDictionary();
        return new Mesh
        {
            Points = [.. places.Keys.Select(corner => corner.Point)],
            Colors = [.. places.Keys.Select(corner => corner.Colour)],
            Triangles = [.. corners.Select(corner => places[corner])],
        };

        static Color32 Painted(SKColor colour) => new(colour.Red, colour.Green, colour.Blue, colour.Alpha);
    }

    /// <summary>Corners that were worked out apart, and meet, are the same to a thousandth.</summary>
    public static Vector3 Rounded(Vector3 p) => new(MathF.Round(p.X, 3), MathF.Round(p.Y, 3), MathF.Round(p.Z, 3));

    private Clay Placed(Matrix4x4 inThis) => new(Corners, inThis * place, bone, other);

    private ClayCorner Corner(Vector3 at, SKColor colour)
    {
        const float softness = 0.12f;
        var point = Vector3.Transform(at, place);
        if (bone == other) return new(point, colour, bone, other, 0);
        var joint = Skeleton.PlaceOf(other);
        var along = Vector3.Dot(point - joint, Vector3.Normalize(joint - Skeleton.PlaceOf(bone)));
        return new(point, colour, bone, other, Math.Clamp(0.5f + along / softness, 0, 1));
    }

    private void Ring(SKColor colour, int sides, (float Radius, float Height) low, (float Radius, float Height) high)
    {
        for (var i = 0; i < sides; i++)
        {
            Triangle(colour, On(low, i), On(high, i), On(low, i + 1));
            Triangle(colour, On(low, i + 1), On(high, i), On(high, i + 1));
        }

        Vector3 On((float Radius, float Height) ring, int side)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (side % sides + 0.5f) / sides);
            return new Vector3(cos * ring.Radius, ring.Height, sin * ring.Radius);
        }
    }

    /// <summary>The body between two outlines of equally many corners.</summary>
    private Clay Between(SKColor colour, Vector3[] low, Vector3[] high)
    {
        var inside = (low.Aggregate(Vector3.Add) / low.Length + high.Aggregate(Vector3.Add) / high.Length) / 2;
        for (var i = 1; i + 1 < low.Length; i++)
        {
            Outwards(low[0], low[i], low[i + 1]);
            Outwards(high[0], high[i], high[i + 1]);
        }
        for (var i = 0; i < low.Length; i++)
        {
            var next = (i + 1) % low.Length;
            Outwards(low[i], high[i], low[next]);
            Outwards(low[next], high[i], high[next]);
        }
        return this;

        void Outwards(Vector3 a, Vector3 b, Vector3 c)
        {
            if (Vector3.Dot(Vector3.Cross(b - a, c - a), a - inside) < 0) (b, c) = (c, b);
            Triangle(colour, a, b, c);
        }
    }
}
