/*
 * Shapes the island's ground as a function of x and z and builds it from coloured triangles.
 * Inland gives the outline, Height turns it into sea bed, shore, hill and bumps, and Add samples
 * Height on a shaken grid. Face then picks each triangle's colour from its height, slope and
 * place. Landmarks stand on the same Height, so a change there moves houses and trees as well.
 */
using System.Numerics;
using Content.Art;
using Content.Models;
using Engine;
using SkiaSharp;

namespace Content.Island;

/// <summary>
/// The shape of the island: a flat place at height 0 where keepers walk, the tower's hill behind it, cliffs around, and a
/// beach in front at the left.
/// </summary>
internal static class Ground
{
    public const float SeaLevel = -1.1f;
    private const float Cell = 0.62f;

    private static readonly SKColor grass = new(0x4F, 0xA0, 0x86), meadow = new(0x6D, 0xB8, 0x8A), rock = new(0x82, 0x76, 0x94), sand = new(0xE6, 0xC4, 0x94), paving = new(0xC9, 0xA9, 0x8C);

    /// <summary>Where the tower stands.</summary>
    public static readonly Vector3 Hill = new(1.2f, 1.5f, 5f);

    /// <summary>How far inland a place lies: 0 at the shore, 1 in the middle.</summary>
    public static float Inland(float x, float z)
    {
        var (across, deep) = (x / 10.4f, (z - 0.8f) / 7.4f);
        // An ellipse around (0, 0.8) whose edge is shifted by noise. Beyond the shore the result
        // falls below 0.
        return 1 - MathF.Sqrt(across * across + deep * deep) + 0.16f * (MathX.Noise(x * 0.33f + 9, z * 0.33f + 4) - 0.5f);
    }

    public static float Height(float x, float z)
    {
        var beach = z < 0 ? MathF.Exp(-(x + 2.3f) * (x + 2.3f) / 6) : 0;
        // On the beach, around x = -2.3, the rise is spread up to 0.29 instead of 0.07, which
        // makes the slope gentle.
        var shore = Smooth(-0.06f, 0.07f + 0.22f * beach, Inland(x, z));
        // The bounds run backwards on purpose: 1 within 2.1 of the hill's middle, 0 beyond 4.6.
        var hill = Hill.Y * Smooth(4.6f, 2.1f, Distance(x - Hill.X, z - Hill.Z));
        var bumps = 0.5f * MathX.Noise(x * 0.5f, z * 0.5f) * Smooth(1, 1.5f, Distance(x / 7.4f, (z + 0.4f) / 3.5f));
        // Out at sea shore is 0 and leaves the bed at -2.4; on the flat place it is 1 and gives
        // exactly 0; on the hill it gives 1.5.
        return -2.4f + shore * (2.4f + MathF.Max(hill, bumps));
    }

    public static void Add(Clay clay)
    {
        // The fixed seed gives day and night the same ground, as Add runs once for each.
        var random = new Random(3);
        const int columns = 38, rows = 28;
        var points = new Vector3[columns + 1, rows + 1];
        for (var column = 0; column <= columns; column++)
        {
            for (var row = 0; row <= rows; row++)
            {
                // A point moves at most 0.3 of a cell, so neighbours stay at least 0.4 apart and
                // no triangle folds over.
                var x = (column - columns / 2f + (random.NextSingle() - 0.5f) * 0.6f) * Cell;
                var z = (row - 11.5f + (random.NextSingle() - 0.5f) * 0.6f) * Cell;
                points[column, row] = new Vector3(x, Height(x, z), z);
            }
        }
        for (var column = 0; column < columns; column++)
        {
            for (var row = 0; row < rows; row++)
            {
                var (a, b, c, d) = (points[column, row], points[column, row + 1], points[column + 1, row], points[column + 1, row + 1]);
                Face(clay, a, b, c);
                Face(clay, c, b, d);
            }
        }
    }

    public static float Smooth(float from, float to, float value)
    {
        // The two bounds may come in either order but must differ, or this divides by zero.
        var share = Math.Clamp((value - from) / (to - from), 0, 1);
        return share * share * (3 - 2 * share);
    }

    private static void Face(Clay clay, Vector3 a, Vector3 b, Vector3 c)
    {
        var middle = (a + b + c) / 3;
        if (middle.Y < SeaLevel - 0.8f) return;
        // This is the upward part of the normal, so a larger value means flatter: 1 is level, 0.72
        // about 44 degrees.
        var steep = Vector3.Normalize(Vector3.Cross(b - a, c - a)).Y;
        // The order decides: low flat ground is sand even where the paved way crosses it, and
        // steep ground is rock before paving is asked for.
        var colour = (middle, steep) switch
        {
            ({ Y: < -0.35f }, > 0.8f) => sand,
            (_, < 0.72f) => rock.Towards(new(0x4C, 0x48, 0x74), 0.7f * MathX.Noise(middle.X * 0.9f, middle.Z * 0.9f) - 0.35f * middle.Y),
            _ when IsPaved(middle) => paving,
            _ => grass.Towards(meadow, MathX.Noise(middle.X * 1.3f, middle.Z * 1.3f)),
        };
        clay.Triangle(colour, a, b, c);
    }

    /// <summary>The round place in the middle and the way down to the jetty.</summary>
    private static bool IsPaved(Vector3 at) =>
        Distance(at.X / 4.4f, (at.Z + 0.3f) / 2.5f) < 1 || (at.Z < 0 && MathF.Abs(at.X + 2.3f) < 0.85f) || (at.Z > 1 && MathF.Abs(at.X - Hill.X) < 0.8f && at.Z < 3.4f);

    private static float Distance(float x, float z) => MathF.Sqrt(x * x + z * z);
}
