/*
 * Registers a white sign of 64 pixels for each row of a fixed table, under "icon_" and its name,
 * and also paints a golden medal on demand. Both ways end in DrawOutline, which fills an outline
 * in one colour on whatever transform the canvas has. Add goes through Draw, which sets none;
 * Medal shrinks the canvas first and takes its outline from the same table.
 */
using Builder;
using SkiaSharp;

namespace Content.Art;

/// <summary>Small signs of 64 units, white, to be tinted.</summary>
internal static class Icons
{
    /// <summary>
    /// Both the box of the outlines and the side of the picture, which is why Draw needs no
    /// scaling. Medal divides by it to shrink a sign.
    /// </summary>
    private const int Size = 64;

    /// <summary>
    /// The name makes the picture's name and is also how Medal finds its drop: without a row called
    /// "oil", First throws.
    /// </summary>
    private static readonly (string Name, string Outline)[] all =
    [
        ("keepers", "M24 14 a11 11 0 1 0 0.1 0 Z M2 56 Q2 39 24 39 Q46 39 46 56 Z M46 18 a9 9 0 1 0 0.1 0 Z M50 56 L62 56 Q62 40 46 39 Q43 39 41 40 Q50 45 50 56 Z"),
        ("notice", "M12 8 Q6 8 6 14 L6 20 L14 20 L14 50 Q14 58 22 58 L50 58 Q58 58 58 50 L58 46 L50 46 L50 14 Q50 8 44 8 Z M22 20 L42 20 L42 24 L22 24 Z M22 30 L42 30 L42 34 L22 34 Z M22 40 L36 40 L36 44 L22 44 Z"),
        ("chat", "M10 8 L54 8 Q60 8 60 14 L60 40 Q60 46 54 46 L30 46 L16 58 L16 46 L10 46 Q4 46 4 40 L4 14 Q4 8 10 8 Z M18 23 a4 4 0 1 0 0.1 0 Z M32 23 a4 4 0 1 0 0.1 0 Z M46 23 a4 4 0 1 0 0.1 0 Z"),
        ("settings", "M27 4 L37 4 L39 12 L45 15 L53 11 L59 19 L54 26 L55 33 L61 38 L57 47 L49 47 L44 52 L43 60 L33 61 L29 54 L22 52 L14 55 L8 47 L12 40 L11 33 L4 28 L7 19 L15 19 L20 14 Z M32 22 a10.5 10.5 0 1 0 0.1 0 Z"),
        ("oil", "M32 4 Q52 30 52 42 A20 20 0 0 1 12 42 Q12 30 32 4 Z M22 42 Q22 52 32 53 L32 49 Q26 48 26 42 Z"),
        ("sound", "M6 24 L18 24 L34 10 L34 54 L18 40 L6 40 Z M41 22 Q50 32 41 42 L45 46 Q58 32 45 18 Z"),
        ("music", "M24 10 L54 4 L54 42 A9 8 0 1 1 48 35 L48 17 L30 21 L30 50 A9 8 0 1 1 24 43 Z"),
        ("quality", "M32 4 L38 26 L60 32 L38 38 L32 60 L26 38 L4 32 L26 26 Z"),
        ("language", "M32 4 a28 28 0 1 0 0.1 0 Z M32 10 Q40 18 41 29 L23 29 Q24 18 32 10 Z M23 35 L41 35 Q40 46 32 54 Q24 46 23 35 Z M11 29 Q13 18 22 13 Q17 20 17 29 Z M53 29 Q51 18 42 13 Q47 20 47 29 Z M11 35 L17 35 Q17 44 22 51 Q13 46 11 35 Z M53 35 L47 35 Q47 44 42 51 Q51 46 53 35 Z"),
        ("account", "M32 6 a13 13 0 1 0 0.1 0 Z M8 58 Q8 36 32 36 Q56 36 56 58 Z"),
        ("dot", "M32 14 a18 18 0 1 0 0.1 0 Z"),
        ("back", "M38 10 L46 18 L32 32 L46 46 L38 54 L16 32 Z"),
        ("next", "M26 10 L18 18 L32 32 L18 46 L26 54 L48 32 Z"),
        ("check", "M6 34 L14 26 L25 37 L50 12 L58 20 L25 53 Z"),
        ("cross", "M14 6 L32 24 L50 6 L58 14 L40 32 L58 50 L50 58 L32 40 L14 58 L6 50 L24 32 L6 14 Z"),
        ("plus", "M26 6 L38 6 L38 26 L58 26 L58 38 L38 38 L38 58 L26 58 L26 38 L6 38 L6 26 L26 26 Z"),
        ("star", "M32 4 L40 23 L61 25 L45 39 L50 60 L32 49 L14 60 L19 39 L3 25 L24 23 Z"),
        ("bag", "M24 16 L24 12 Q24 4 32 4 Q40 4 40 12 L40 16 L46 16 Q54 18 55 26 L58 52 Q58 60 50 60 L14 60 Q6 60 6 52 L9 26 Q10 18 18 16 Z M29 16 L35 16 L35 12 Q35 9 32 9 Q29 9 29 12 Z M16 34 L48 34 L48 39 L16 39 Z"),
        ("letter", "M8 12 L56 12 Q60 12 60 16 L32 38 L4 16 Q4 12 8 12 Z M4 23 L32 45 L60 23 L60 50 Q60 54 56 54 L8 54 Q4 54 4 50 Z"),
        ("shop", "M10 6 L54 6 L62 24 Q62 32 54.5 32 Q47 32 47 26 Q47 32 39.5 32 Q32 32 32 26 Q32 32 24.5 32 Q17 32 17 26 Q17 32 9.5 32 Q2 32 2 24 Z M8 36 L56 36 L56 58 L8 58 Z M16 42 L16 52 L30 52 L30 42 Z M38 42 L38 58 L50 58 L50 42 Z"),
        ("pause", "M14 8 L26 8 L26 56 L14 56 Z M38 8 L50 8 L50 56 L38 56 Z"),
        ("speed", "M6 10 L32 32 L6 54 Z M32 10 L58 32 L32 54 Z"),
        ("sail", "M34 4 L34 44 L8 44 Q16 22 34 4 Z M38 14 Q52 28 54 44 L38 44 Z M4 48 L60 48 Q56 60 46 60 L18 60 Q8 60 4 48 Z"),
        ("dice", "M16 6 L48 6 Q58 6 58 16 L58 48 Q58 58 48 58 L16 58 Q6 58 6 48 L6 16 Q6 6 16 6 Z M20 14 a6 6 0 1 0 0.1 0 Z M44 38 a6 6 0 1 0 0.1 0 Z M32 26 a6 6 0 1 0 0.1 0 Z M44 14 a6 6 0 1 0 0.1 0 Z M20 38 a6 6 0 1 0 0.1 0 Z"),
    ];

    public static void Add(PackageDraft package)
    {
        foreach (var (name, outline) in all) package.Picture("icon_" + name, () => Draw(outline));
    }

    /// <summary>A drop of oil in its own light, for what rises over the world.</summary>
    public static byte[] Medal() => Picture.Draw(96, 96, canvas =>
    {
        // The light comes first, so that the disc covers its middle and only the glow around it
        // remains.
        canvas.Light(48, 48, 48, Palette.Gold);
        // 68 wide from 14 leaves 14 on each side of the 96. Fill and rim both take 34, half the
        // side, and must change together with it.
        var box = SKRect.Create(14, 14, 68, 68);
        canvas.FillDown(box, 34, new(0x37, 0x54, 0x88), new(0x22, 0x39, 0x63));
        canvas.Rim(box, 34, 4, new(0xFF, 0xE6, 0xA6), Palette.Gold);
        // Moves and scales only now, since the disc is given in picture pixels. The box of 64
        // units becomes 42 wide, from 27 to 69 and so centred on 48. The drop reaches from 4 to 62
        // in units; its middle, 33, lands at 26 + 21.7, also close to 48.
        canvas.Translate(27, 26);
        // The f keeps the fraction; in whole numbers 42 / 64 would be 0 and the drop would vanish.
        canvas.Scale(42f / Size);
        DrawOutline(canvas, all.First(icon => icon.Name == "oil").Outline, Palette.Gold);
    });

    private static byte[] Draw(string outline) => Picture.Draw(Size, Size, canvas => DrawOutline(canvas, outline, SKColors.White));

    /// <summary>Parts that lie inside others are holes.</summary>
    private static void DrawOutline(SKCanvas canvas, string outline, SKColor colour)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        // Counts how many outlines surround a spot: the dice's pips lie inside its square and are
        // cut out, while the two bars of "pause" lie side by side and both stay filled.
        path.FillType = SKPathFillType.EvenOdd;
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        canvas.DrawPath(path, paint);
    }
}
