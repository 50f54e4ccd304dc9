using SkiaSharp;

namespace Content.Art;

/// <summary>The colours of the whole game.</summary>
internal static class Palette
{
    public static readonly SKColor DeepNight = new(0x0B, 0x14, 0x28);
    public static readonly SKColor Night = new(0x12, 0x20, 0x3A);
    public static readonly SKColor Dusk = new(0x1E, 0x33, 0x58);
    public static readonly SKColor Gold = new(0xFF, 0xC8, 0x57);
    public static readonly SKColor Amber = new(0xF2, 0x9B, 0x38);
    public static readonly SKColor Coral = new(0xFF, 0x6B, 0x5E);
    public static readonly SKColor SeaGreen = new(0x4E, 0xCD, 0xC4);
    public static readonly SKColor WarmWhite = new(0xFF, 0xF6, 0xE5);

    /// <summary>Words on gold.</summary>
    public static readonly SKColor Ink = new(0x4A, 0x2A, 0x0C);

    /// <summary>What templates name by number.</summary>
    public static ui.ext.TextAdapter OfTexts() => new() { IndexableColors = [.. new[] { WarmWhite, Gold, Amber, Coral, SeaGreen }.Select(ToUi)] };

    /// <summary>The colour as components of the interface take it.</summary>
    public static Engine.Color ToUi(this SKColor colour) => new(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f, colour.Alpha / 255f);

    /// <param name="share">0 (clear) to 1 (solid).</param>
    public static SKColor Fade(this SKColor colour, float share) => colour.WithAlpha((byte)MathF.Round(255 * share));

    /// <summary>Goes from one colour towards another.</summary>
    public static SKColor Towards(this SKColor from, SKColor to, float share) => new(
        (byte)(from.Red + (to.Red - from.Red) * share),
        (byte)(from.Green + (to.Green - from.Green) * share),
        (byte)(from.Blue + (to.Blue - from.Blue) * share),
        (byte)(from.Alpha + (to.Alpha - from.Alpha) * share));
}
