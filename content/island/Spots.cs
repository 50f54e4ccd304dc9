using System.Numerics;
using Engine;
using SkiaSharp;

namespace Content.Island;

/// <summary>All soft round spots of the scene in one mesh: shadows on the ground first, then lights, halos and stars.</summary>
/// <param name="isNight">By day there are only shadows.</param>
internal sealed class Spots(bool isNight = true)
{
    /// <summary>Stars and other spots of a few pixels are not worth more than four corners.</summary>
    private const float Small = 0.5f;

    private static readonly Vector2[] quad = Outline(4, 1), octagon = Outline(8, 0.95f);

    private readonly List<Spot> shadows = [], lights = [];

    private readonly record struct Spot(Vector3 At, Vector3 Right, Vector3 Up, SKColor Colour, Vector2 Nature);

    /// <summary>Darkens the ground around something that stands there.</summary>
    public void Shadow(float x, float y, float z, float width, float depth, byte strength = 120) =>
        shadows.Add(new(new(x, y + 0.012f, z), Vector3.UnitX * width, Vector3.UnitZ * depth, new SKColor(0x06, 0x0A, 0x1C, strength), Vector2.UnitX));

    /// <summary>Light that lies on the ground.</summary>
    public void Pool(Vector3 at, float size, SKColor colour) => lights.Add(new(at, Vector3.UnitX * size, Vector3.UnitZ * size, colour, default));

    /// <summary>A halo that looks at the viewer.</summary>
    /// <param name="flicker">0 = steady, 1 = goes out now and then.</param>
    public void Halo(Vector3 at, float size, SKColor colour, float flicker = 0) =>
        lights.Add(new(at, Vector3.UnitX * size, Vector3.UnitY * size, colour, new(0, flicker)));

    public Mesh ToMesh()
    {
        Spot[] all = isNight ? [.. shadows, .. lights] : [.. shadows];
        var outlines = all.Select(static spot => spot.Right.Length() < Small ? quad : octagon).ToArray();
        var first = 0;
        return new Mesh
        {
            Points = Each(static (spot, corner) => spot.At + corner.X * spot.Right + corner.Y * spot.Up),
            Uv = Each(static (_, corner) => corner),
            LightUv = Each(static (spot, _) => spot.Nature),
            Colors = Each(static (spot, _) => new Color32(spot.Colour.Red, spot.Colour.Green, spot.Colour.Blue, spot.Colour.Alpha)),
            Triangles = [.. outlines.SelectMany(outline =>
            {
                var start = first;
                first += outline.Length;
                return Enumerable.Range(1, outline.Length - 2).SelectMany(i => (int[])[start, start + i, start + i + 1]);
            })],
        };

        T[] Each<T>(Func<Spot, Vector2, T> give) => [.. all.Zip(outlines).SelectMany(pair => pair.Second.Select(corner => give(pair.First, corner)))];
    }

    /// <summary>An even outline around a circle, clockwise. The outermost ring of a spot is too faint to be seen.</summary>
    private static Vector2[] Outline(int sides, float radius) =>
        [.. Enumerable.Range(0, sides).Select(i => -MathF.Tau * (i + 0.5f) / sides).Select(angle => new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius / MathF.Cos(MathF.PI / sides))];
}
