using System.Numerics;
using Engine;
using SkiaSharp;

namespace Content.Island;

/// <summary>All soft round spots of the scene in one mesh: shadows on the ground first, then lights, halos and stars.</summary>
/// <param name="isNight">By day there are only shadows.</param>
internal sealed class Spots(bool isNight = true)
{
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
        return new Mesh
        {
            Points = [.. all.SelectMany(s => (Vector3[])[s.At - s.Right - s.Up, s.At - s.Right + s.Up, s.At + s.Right + s.Up, s.At + s.Right - s.Up])],
            Uv = [.. all.SelectMany(_ => (Vector2[])[new(-1, -1), new(-1, 1), new(1, 1), new(1, -1)])],
            LightUv = [.. all.SelectMany(s => Enumerable.Repeat(s.Nature, 4))],
            Colors = [.. all.SelectMany(s => Enumerable.Repeat(new Color32(s.Colour.Red, s.Colour.Green, s.Colour.Blue, s.Colour.Alpha), 4))],
            Triangles = [.. Enumerable.Range(0, all.Length).SelectMany(i => (int[])[4 * i, 4 * i + 1, 4 * i + 2, 4 * i + 2, 4 * i + 3, 4 * i])],
        };
    }
}
