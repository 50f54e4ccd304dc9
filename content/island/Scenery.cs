using System.Numerics;
using Content.Art;
using Content.Models;
using Engine;
using SkiaSharp;

namespace Content.Island;

/// <summary>
/// What stands still on the island. The light of an hour never changes, so it is painted into the colours once: sun or moon
/// from the left, the sky from above, and at night the warmth of every lamp near by.
/// </summary>
internal sealed class Scenery(Hour hour)
{
    private static readonly Vector3 lamplight = new(1.15f, 0.74f, 0.34f);

    private readonly List<Lamp> lamps = [];

    public Clay Land { get; } = new();

    public Hour Hour => hour;

    public Spots Spots { get; } = new(hour.HasLamps);

    /// <summary>A light with its halo; what it stands in must be shaped by whoever calls.</summary>
    public void Light(float x, float y, float z, float reach, float strength = 1)
    {
        if (hour.HasLamps) lamps.Add(new(new(x, y, z), reach, strength));
        Spots.Halo(new(x, y, z - 0.3f), 0.35f + reach * 0.3f, Palette.Amber.Fade(0.08f + 0.32f * strength), flicker: 0.12f);
    }

    public Mesh ToMesh() => Land.Bake(Paint);

    public SKColor Paint(Vector3 point, Vector3 front, SKColor colour)
    {
        if (colour.Alpha < 255) return colour.WithAlpha(255);
        var light = hour.Sky * (0.75f + 0.25f * front.Y) + hour.Beam * MathF.Max(0, Vector3.Dot(front, hour.From));
        foreach (var lamp in lamps)
        {
            var way = lamp.At - point;
            var distance = way.Length();
            var towards = 0.35f + 0.65f * MathF.Max(0, Vector3.Dot(front, way / MathF.Max(distance, 0.01f)));
            var share = distance / lamp.Reach;
            light += lamplight * (lamp.Strength * towards / (1 + share * share * share));
        }
        return new SKColor(Lit(colour.Red, light.X), Lit(colour.Green, light.Y), Lit(colour.Blue, light.Z));

        // Bright light fades into white softly instead of being cut off.
        static byte Lit(byte part, float light)
        {
            var bright = part / 255f * light;
            return (byte)(255 * (bright < 0.7f ? bright : 1 - 0.3f * MathF.Exp((0.7f - bright) / 0.3f)));
        }
    }
}
