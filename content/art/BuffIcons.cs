/*
 * Registers a 64-pixel picture for each buff in a fixed table, under "buff_" and the buff's name.
 * Add wraps each row's colour and outline in a closure around Draw, which paints the coloured
 * tile, its rim and then the white sign over both.
 */
using Builder;
using SkiaSharp;

namespace Content.Art;

/// <summary>What the bars show for buffs, by the names in the table of their looks: a white sign on a coloured disc.</summary>
internal static class BuffIcons
{
    /// <summary>
    /// These must stand above the table: static fields are set from top to bottom, and the table
    /// copies the colours while it is built.
    /// </summary>
    private static readonly SKColor bad = new(0xC2, 0x3B, 0x52), cold = new(0x3F, 0x8F, 0xD9), hot = new(0xE0, 0x6A, 0x1E), good = new(0x22, 0x92, 0x84), odd = new(0x83, 0x55, 0xC9);

    private static readonly (string Name, SKColor Disc, string Outline)[] all =
    [
        ("stun", bad, "M32 8 L38 25 L56 25 L42 36 L47 54 L32 43 L17 54 L22 36 L8 25 L26 25 Z"),
        ("freeze", cold, "M29 8 L35 8 L35 18 L41 13 L45 18 L35 26 L35 28.5 L37 29.6 L48 25 L51 30 L44 33 L53 38 L50 43 L41 38 L42 46 L36 46 L35 35 L35 56 L29 56 L29 35 L28 46 L22 46 L23 38 L14 43 L11 38 L20 33 L13 30 L16 25 L27 29.6 L29 28.5 L29 26 L19 18 L23 13 L29 18 Z"),
        ("burn", hot, "M34 6 Q36 18 45 26 Q52 33 50 42 Q47 56 32 57 Q16 56 14 42 Q13 32 22 24 Q23 31 28 33 Q26 18 34 6 Z"),
        ("shield", good, "M32 8 L52 15 L52 32 Q51 48 32 57 Q13 48 12 32 L12 15 Z"),
        ("change", odd, "M14 30 Q8 18 20 16 Q24 8 32 11 Q40 8 44 16 Q56 18 50 30 L55 34 L46 38 Q44 55 32 55 Q20 55 18 38 L9 34 Z"),
    ];

    public static void Add(PackageDraft package)
    {
        foreach (var (name, disc, outline) in all) package.Picture("buff_" + name, () => Draw(disc, outline));
    }

    private static byte[] Draw(SKColor disc, string outline) => Picture.Draw(64, 64, canvas =>
    {
        var box = new SKRect(0, 0, 64, 64);
        canvas.FillDown(box, 20, disc.Towards(SKColors.White, 0.2f), disc);
        canvas.Rim(box, 20, 4, Palette.WarmWhite, Palette.WarmWhite.Fade(0.7f));
        using var path = SKPath.ParseSvgPathData(outline);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        // The move comes before the scaling, so it counts in whole pixels: a box of 64 units
        // shrinks to 48 and leaves 8 on each side. Unit 32 lands on 8 + 24 = 32, the middle.
        canvas.Translate(8, 8);
        canvas.Scale(0.75f);
        canvas.DrawPath(path, paint);
    });
}
