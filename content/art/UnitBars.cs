/*
 * Draws the backs, fills and signs of unit bars as PNG pictures. Add registers them by name with
 * delegates, while Combo returns its sign straight to the caller. Fill and Sign hold the shared
 * shapes, and the delegates only choose height, outline and colours. Backs are 192 wide and fills
 * 176, which leaves 8 pixels at each end when a fill is centred.
 */
using Builder;
using SkiaSharp;

namespace Content.Art;

/// <summary>The parts of the bars over the heads of fighting units, drawn at twice their size.</summary>
internal static class UnitBars
{
    /// <summary>
    /// Both outlines are laid out in a square of 64, which Sign then shrinks; a new one should keep
    /// to that square.
    /// </summary>
    private const string Crown = "M6 46 L2 16 L18 28 L32 6 L46 28 L62 16 L58 46 Z M8 50 L56 50 L56 58 L8 58 Z";
    private const string Chain = "M22 20 L30 20 L30 27 L22 27 Q15 27 15 34 Q15 41 22 41 L30 41 L30 48 L22 48 Q8 48 8 34 Q8 20 22 20 Z M34 20 L42 20 Q56 20 56 34 Q56 48 42 48 L34 48 L34 41 L42 41 Q49 41 49 34 Q49 27 42 27 L34 27 Z M22 31 L42 31 L42 37 L22 37 Z";

    private static readonly SKColor ice = new(0xC4, 0xE9, 0xFF);

    public static void Add(PackageDraft package)
    {
        package.Picture("unitbar_back", Back);
        package.Picture("unitbar_shieldback", ShieldBack);
        package.Picture("unitbar_self", () => Fill(18, new(0x9C, 0xF5, 0xE4), Palette.SeaGreen, new(0x2A, 0x9D, 0x95)));
        package.Picture("unitbar_enemy", () => Fill(18, new(0xFF, 0xB0, 0x9C), Palette.Coral, new(0xC9, 0x3F, 0x3A)));
        package.Picture("unitbar_slow", () => Fill(18, Palette.WarmWhite, Palette.WarmWhite.Towards(Palette.Gold, 0.3f)));
        package.Picture("unitbar_lost", () => Fill(18, new(0x5C, 0x5A, 0x6E), new(0x3C, 0x3A, 0x4E)));
        package.Picture("unitbar_anger", () => Fill(8, new(0xFF, 0xE9, 0xA8), Palette.Gold));
        package.Picture("unitbar_shield", () => Fill(10, SKColors.White, ice));
        package.Picture("unitbar_boss", () => Sign(Crown, Palette.Gold));
    }

    /// <summary>Shown on a bar when one unit's skill sets off another's.</summary>
    public static byte[] Combo() => Sign(Chain, Palette.Gold);

    private static byte[] Back() => Picture.Draw(192, 42, canvas =>
    {
        var box = new SKRect(0, 0, 192, 42);
        // The rim repeats this box and radius, and Rim itself moves inwards by half its width
        // (1.25), so the line stays within the dark face.
        canvas.Fill(box, 11, Palette.DeepNight.Fade(0.88f));
        canvas.Rim(box, 11, 2.5f, Palette.Gold.Fade(0.85f), Palette.Gold.Fade(0.5f));
    });

    /// <summary>
    /// A radius of 9 is half the height, so the ends are full half circles.
    /// </summary>
    private static byte[] ShieldBack() => Picture.Draw(192, 18, canvas => canvas.Fill(new SKRect(0, 0, 192, 18), 9, Palette.DeepNight.Fade(0.88f)));

    /// <summary>Cut off at any place, it still looks whole: only its edge is rounded, a little.</summary>
    private static byte[] Fill(int height, params SKColor[] colours) => Picture.Draw(176, height, canvas =>
        canvas.FillDown(new SKRect(0, 0, 176, height), 4, colours));

    /// <summary>With a dark rim, so that it shows on any ground.</summary>
    private static byte[] Sign(string outline, SKColor colour) => Picture.Draw(64, 64, canvas =>
    {
        using var path = SKPath.ParseSvgPathData(outline);
        // Half of the stroke falls outside the outline: 4 units, or 3.5 pixels after scaling.
        // Round joins keep the crown's sharp points from growing spikes.
        using var rim = new SKPaint { IsAntialias = true, Color = Palette.DeepNight, Style = SKPaintStyle.Stroke, StrokeWidth = 8, StrokeJoin = SKStrokeJoin.Round };
        using var face = new SKPaint { IsAntialias = true, Color = colour };
        // The square of 64 shrinks to 56 and sits from 4 to 60, so even an outline touching its
        // edge keeps its rim inside the picture (4 - 3.5 = 0.5).
        canvas.Translate(4, 4);
        canvas.Scale(0.875f);
        // The rim must come first: the face then covers the stroke's inner half and keeps its full
        // shape.
        canvas.DrawPath(path, rim);
        canvas.DrawPath(path, face);
    });
}
