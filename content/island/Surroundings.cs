using System.Numerics;
using Builder;
using Content.Art;
using Content.Models;
using Engine;
using SkiaSharp;

namespace Content.Island;

/// <summary>Sky, sea and the other isles: everything that the keepers look out on.</summary>
internal static class Surroundings
{
    /// <summary>How far one sees, ahead and to each side: wide windows see much when the camera turns.</summary>
    private const float Far = 170, Side = 300;
    private static readonly Vector3 moon = new(27.5f, 11, Far - 2);

    /// <summary>The sky's gradient and the far isles, in their final colours.</summary>
    public static Mesh Horizon(Scenery scenery)
    {
        var clay = new Clay();
        var (air, isles) = (scenery.Hour.Air, scenery.Hour.Isles);
        for (var i = 0; i + 1 < air.Length; i++)
        {
            Vector3 a = new(-Side, air[i].At, Far), b = a with { Y = air[i + 1].At };
            clay.Triangle(SKColors.White, a, b, a with { X = Side });
            clay.Triangle(SKColors.White, a with { X = Side }, b, b with { X = Side });
        }
        clay.At(moon.X, moon.Y, moon.Z).Turned(x: -90).Lathe(new(0xF4, 0xE0, 0xBE), 32, (2.7f, 0), (2.7f, 0.01f));
        ReadOnlySpan<(float X, float Z, float Size)> places = [(-30, 62, 1.7f), (31, 84, 1.9f), (-9, 128, 1.6f), (62, 120, 2.4f), (-70, 110, 2.6f)];
        foreach (var (x, z, size) in places)
        {
            var isle = clay.At(x, Ground.SeaLevel - 0.4f, z).Sized(size);
            isle.Sized(1.7f, 1, 1).Lathe(isles, 9, (4.4f, 0), (3.6f, 1), (2, 1.7f), (0, 2.1f));
            isle.At(4.2f, 0, 0.5f).Lathe(isles, 7, (2.6f, 0), (1.6f, 0.8f), (0, 1));
            Landmarks.Tower(isle.At(-1, 1.7f, -0.4f).Sized(0.6f), isFar: true);
            scenery.Spots.Halo(new(x - size, Ground.SeaLevel + 4.9f * size, z - 4), 4.5f * size, Palette.Gold.Fade(0.55f), flicker: 0.2f);
        }
        AddStars(scenery.Spots);
        return clay.Bake((point, front, colour) => point switch
        {
            { Z: Far } => Between(air, point.Y),
            { Z: > Far - 3 } => colour,
            _ when colour.Alpha < 255 => colour.WithAlpha(255),
            _ => scenery.Paint(point, front, colour).Towards(scenery.Hour.Haze, Ground.Smooth(20, 150, point.Z)),
        });
    }

    /// <summary>The sea: shallow and bright at the shore, with a glittering path below sun or moon and each lamp.</summary>
    /// <param name="inland">Tells of a place how far inland it lies: 0 at the shore, less in the water.</param>
    /// <param name="glitter">How much of it there is; from high above its strokes are large.</param>
    public static Mesh Sea(Hour hour, Func<float, float, float> inland, float glitter = 1)
    {
        // Fine around the island, where the colours change quickly.
        float[] columns = [-Side, -90, -55, -35, -24, -18, .. Enumerable.Range(-14, 29), 18, 24, 35, 55, 90, Side];
        float[] rows = [-60, -40, -28, -20, -16, .. Enumerable.Range(-13, 25), 14, 19, 26, 35, 47, 62, 82, 108, 138, Far];

        Vector3[] points = [.. rows.SelectMany(z => columns.Select(x => new Vector3(x, Ground.SeaLevel, z)))];
        var mesh = new Mesh
        {
            Points = points,
            Triangles = [.. Enumerable.Range(0, (rows.Length - 1) * (columns.Length - 1)).SelectMany(cell =>
            {
                var first = cell / (columns.Length - 1) * columns.Length + cell % (columns.Length - 1);
                int[] corners = [first, first + columns.Length, first + 1, first + 1, first + columns.Length, first + columns.Length + 1];
                // Nobody sees the water inside the land.
                return Array.TrueForAll(corners, corner => inland(points[corner].X, points[corner].Z) > 0.3f) ? [] : corners;
            })],
        };
        mesh.Colors = [.. mesh.Points.Select(point => Water(hour, point.X, point.Z, inland(point.X, point.Z), glitter))];
        return mesh;
    }

    /// <summary>Paper lanterns that people set adrift, on the water or into the sky: their mesh, and that of their light.</summary>
    public static void AddDrifters(PackageDraft package, string name, ReadOnlySpan<Vector3> places, float size)
    {
        var (paper, glow) = (new Clay(), new Spots());
        SKColor[] colours = [Palette.Gold, new(0xFF, 0xA8, 0x5E), new(0xFF, 0xD8, 0x86)];
        for (var i = 0; i < places.Length; i++)
        {
            var (x, y, z) = (places[i].X, places[i].Y, places[i].Z);
            var own = size * (0.85f + 0.3f * (i % 3) / 2);
            paper.At(x, y, z).Sized(own).Lathe(new(0xA8, 0x5A, 0x3C), 7, (0.3f, -0.06f), (0.34f, 0));
            paper.At(x, y, z).Sized(own).Lathe(colours[i % colours.Length], 7, (0.24f, 0), (0.3f, 0.3f), (0.24f, 0.62f));
            var floats = y == Ground.SeaLevel;
            glow.Halo(new(x, y + (floats ? 0.7f : 0.3f) * own, z - 0.4f * own), (floats ? 0.72f : 1.25f) * own, Palette.Amber.Fade(0.5f), flicker: 0.25f);
            if (floats) glow.Pool(new(x, y + 0.03f, z - 0.4f * own), 1.5f * own, Palette.Amber.Fade(0.5f));
        }
        package.Mesh(name, paper.Bake(static (_, _, colour) => colour));
        package.Mesh(name + "_glow", glow.ToMesh());
    }

    private static Color32 Water(Hour hour, float x, float z, float inland, float most)
    {
        var colour = Between(hour.Water, z);
        var shallow = Ground.Smooth(-0.42f, 0.02f, inland);
        colour = colour.Towards(new(0x3E, 0xA8, 0xAE), 0.75f * shallow);
        // It mirrors itself on the way from the viewer to it.
        var share = (z + 24) / (moon.Z + 24);
        var aside = (x - moon.X * share) / (1.5f + 12 * share);
        var glitter = 0.62f * most * MathF.Exp(-aside * aside) * Ground.Smooth(-30, 30, z);
        return new Color32(colour.Red, colour.Green, colour.Blue, (byte)(255 * (1 - Math.Min(0.8f, glitter))));
    }

    private static void AddStars(Spots spots)
    {
        spots.Halo(moon with { Z = Far - 4 }, 15, new SKColor(0xFF, 0xC9, 0x8E).Fade(0.3f));
        var random = new Random(5);
        for (var i = 0; i < 240; i++)
        {
            var height = 16 + 84 * MathF.Pow(random.NextSingle(), 0.8f);
            var size = 0.3f + 0.45f * MathF.Pow(random.NextSingle(), 4);
            spots.Halo(new(180 * random.NextSingle() - 90, height, Far - 1), size, Palette.WarmWhite.Fade(0.45f + 0.55f * random.NextSingle()), flicker: 0.7f * random.NextSingle());
        }
    }

    private static SKColor Between((float At, SKColor Colour)[] stops, float at)
    {
        var next = Math.Clamp(Array.FindIndex(stops, stop => stop.At > at), 1, stops.Length - 1);
        if (at >= stops[^1].At) return stops[^1].Colour;
        var (from, to) = (stops[next - 1], stops[next]);
        return from.Colour.Towards(to.Colour, Math.Clamp((at - from.At) / (to.At - from.At), 0, 1));
    }
}
