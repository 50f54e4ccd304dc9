using System.Numerics;
using Content.Art;
using SkiaSharp;

namespace Content.Island;

/// <summary>A time of the day on the island. Its light is painted into the colours of everything that stands still.</summary>
/// <param name="From">Where sun or moon stands.</param>
/// <param name="Beam">The light of sun or moon, and <paramref name="Sky"/> what comes from everywhere.</param>
/// <param name="Air">The sky's colours by height, <paramref name="Water"/> the sea's by distance.</param>
/// <param name="Haze">What far isles fade into.</param>
internal sealed record Hour(
    string Name, bool HasLamps, Vector3 From, Vector3 Beam, Vector3 Sky, (float At, SKColor Colour)[] Air, (float At, SKColor Colour)[] Water, SKColor Haze, SKColor Isles)
{
    private const float Far = 170;

    public static readonly Hour Night = new(
        "night", true, Vector3.Normalize(new(-0.5f, 0.85f, -0.5f)), new(0.5f, 0.55f, 0.72f), new(0.27f, 0.31f, 0.5f),
        [(-3, new(0xE8, 0xA2, 0x62)), (1, new(0xD0, 0x8A, 0x62)), (6, new(0x8E, 0x62, 0x70)), (13, new(0x4C, 0x4C, 0x76)), (26, new(0x26, 0x3C, 0x69)), (46, Palette.Night), (120, new(0x08, 0x0F, 0x22))],
        [(-60, new(0x0C, 0x18, 0x32)), (-14, new(0x12, 0x26, 0x4A)), (10, new(0x1C, 0x38, 0x66)), (40, new(0x2E, 0x42, 0x70)), (90, new(0x5C, 0x50, 0x72)), (Far, new(0xC0, 0x82, 0x62))],
        new(0x7A, 0x5E, 0x78), new(0x3F, 0x54, 0x80));

    public static readonly Hour Day = new(
        "day", false, Vector3.Normalize(new(-0.45f, 0.8f, -0.6f)), new(0.86f, 0.79f, 0.62f), new(0.48f, 0.53f, 0.6f),
        [(-3, new(0xF4, 0xF0, 0xDE)), (2, new(0xDF, 0xEE, 0xEA)), (9, new(0xB4, 0xDE, 0xEC)), (22, new(0x84, 0xC4, 0xE8)), (46, new(0x5C, 0xA6, 0xDC)), (120, new(0x3E, 0x84, 0xC8))],
        [(-60, new(0x1C, 0x6C, 0x9E)), (-14, new(0x24, 0x82, 0xAE)), (10, new(0x32, 0x96, 0xBC)), (40, new(0x58, 0xAE, 0xCC)), (90, new(0x8E, 0xCA, 0xDA)), (Far, new(0xD4, 0xEA, 0xE6))],
        new(0xBC, 0xDC, 0xE6), new(0x6E, 0xB0, 0xA2));
}
