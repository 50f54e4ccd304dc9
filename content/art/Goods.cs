/*
 * Registers a picture of 192 pixels for each thing in a fixed table, under "goods_" and its name.
 * A thing is a list of parts, each with an outline and two colours, listed from back to front. Add
 * wraps a row's parts in a closure around Draw, which scales the canvas to the outlines' units,
 * lays down a dark haze and then fills the parts one after another. A new thing therefore needs
 * only a new row, with outlines that fit a box of 128 units.
 */
using Builder;
using SkiaSharp;

namespace Content.Art;

/// <summary>Pictures of all that can lie in a bag, lit from above. Their names are those of the table of things.</summary>
internal static class Goods
{
    /// <summary>The outlines' own units, and the picture's points.</summary>
    private const int Units = 128, Size = 192;

    /// <summary>
    /// The colours here and below must stand above the table, which copies them while it is built;
    /// static fields are set from top to bottom, and further down they would still be transparent.
    /// </summary>
    private static readonly SKColor wood = new(0xB9, 0x7A, 0x45), darkWood = new(0x7A, 0x47, 0x28), copper = new(0xE0, 0x8A, 0x50), darkCopper = new(0x9C, 0x4E, 0x2C);
    private static readonly SKColor glass = new(0x9F, 0xE8, 0xDC), deepGlass = new(0x2F, 0x8C, 0x8C), blush = new(0xFF, 0xC9, 0xA8), rose = new(0xE8, 0x7E, 0x72), paper = new(0xF3, 0xDF, 0xB4);
    /// <summary>
    /// Given as both top and bottom colour of a part, which makes the gradient between them one
    /// flat tone for the gleam on oil, float and jar.
    /// </summary>
    private static readonly SKColor shine = Palette.WarmWhite.Fade(0.75f);

    /// <summary>Each part goes from one colour at its top to another at its bottom.</summary>
    private static readonly (string Name, (string Outline, SKColor Top, SKColor Bottom)[] Parts)[] all =
    [
        ("oil",
        [
            ("M64 12 Q102 58 102 82 A38 36 0 0 1 26 82 Q26 58 64 12 Z", new(0xFF, 0xE6, 0xA0), Palette.Amber),
            ("M40 80 Q40 98 58 104 L60 96 Q50 92 49 80 Z", shine, shine),
        ]),
        ("jug",
        [
            ("M96 50 Q124 52 120 80 Q116 102 94 100 L96 90 Q108 90 110 78 Q111 62 94 62 Z", copper, darkCopper),
            ("M34 74 Q16 64 8 36 L20 32 Q28 54 44 58 Z", copper, darkCopper),
            ("M42 42 Q24 62 26 88 Q28 112 50 112 L80 112 Q102 112 104 88 Q106 62 88 42 Z", copper, darkCopper),
            ("M46 28 L84 28 L90 44 L40 44 Z", new(0xFF, 0xB8, 0x7C), copper),
            ("M65 12 a8 8 0 1 0 0.1 0 Z", Palette.Gold, Palette.Amber),
            ("M65 56 Q82 76 82 86 A17 16 0 0 1 48 86 Q48 76 65 56 Z", new(0xFF, 0xE6, 0xA0), Palette.Amber),
        ]),
        ("barrel",
        [
            ("M32 20 Q64 10 96 20 Q114 64 96 108 Q64 118 32 108 Q14 64 32 20 Z", wood, darkWood),
            ("M48 15 L50 15 Q42 64 50 113 L48 113 Q38 64 48 15 Z M78 15 L80 15 Q90 64 80 113 L78 113 Q86 64 78 15 Z", darkWood.Fade(0.5f), darkWood),
            ("M27 34 Q64 44 101 34 L103 44 Q64 54 25 44 Z M25 84 Q64 94 103 84 L101 94 Q64 104 27 94 Z", new(0xFF, 0xDE, 0x8C), Palette.Amber),
            ("M64 48 Q78 64 78 72 A14 13 0 0 1 50 72 Q50 64 64 48 Z", new(0xFF, 0xE6, 0xA0), Palette.Gold),
        ]),
        ("boat",
        [
            ("M60 8 L60 70 L18 70 Q28 34 60 8 Z", Palette.WarmWhite, paper),
            ("M66 16 Q92 38 98 70 L66 70 Z", new(0xFF, 0xDE, 0x8C), Palette.Amber),
            ("M60 6 L66 6 L66 84 L60 84 Z", wood, darkWood),
            ("M72 58 L106 58 L106 84 L72 84 Z", wood, darkWood),
            ("M72 62 L106 62 L106 66 L72 66 Z M72 74 L106 74 L106 78 L72 78 Z", Palette.Gold, Palette.Amber),
            ("M6 80 L122 80 Q114 114 88 116 L40 116 Q14 114 6 80 Z", rose, new(0x8E, 0x3A, 0x42)),
            ("M6 80 L122 80 L120 88 L8 88 Z", Palette.WarmWhite, paper),
        ]),
        ("chest",
        [
            ("M14 60 L114 60 L110 106 Q109 114 102 114 L26 114 Q19 114 18 106 Z", wood, darkWood),
            ("M14 58 Q14 20 44 18 L84 18 Q114 20 114 58 Z", new(0xD6, 0x98, 0x5C), wood),
            ("M28 24 Q36 18 42 18 L42 114 L28 114 Z M86 18 Q94 19 100 24 L100 114 L86 114 Z", Palette.Gold, new(0xB8, 0x66, 0x24)),
            ("M14 54 L114 54 L114 64 L14 64 Z", darkWood, darkWood),
            ("M52 46 L76 46 L76 72 Q64 84 52 72 Z M64 56 a5 5 0 1 0 0.1 0 Z", new(0xFF, 0xE6, 0xA0), Palette.Amber),
        ]),
        ("shell",
        [
            ("M86 40 L120 14 Q118 44 104 62 Z M94 44 L114 28 Q112 42 104 54 Z", blush, rose),
            ("M8 104 Q14 46 46 26 Q84 8 104 40 Q118 74 94 98 Q66 118 8 104 Z", Palette.WarmWhite, blush),
            ("M8 104 Q18 84 44 82 Q62 86 66 100 Q44 114 8 104 Z", rose, new(0xA8, 0x48, 0x58)),
            ("M42 50 Q56 26 80 34 Q102 46 94 72 Q84 90 66 82 Q52 72 60 58 Q68 48 78 56 Q84 62 78 68 L73 65 Q76 62 74 60 Q69 57 65 62 Q61 70 69 76 Q80 81 87 69 Q92 50 77 41 Q60 35 48 54 Z", rose, rose),
        ]),
        ("float",
        [
            ("M64 18 a47 47 0 1 0 0.1 0 Z", glass, deepGlass),
            ("M40 32 Q28 42 26 58 L34 60 Q36 46 46 38 Z", shine, shine),
            ("M60 18 L68 18 Q76 64 68 112 L60 112 Q68 64 60 18 Z M18 58 Q64 76 110 58 L111 66 Q64 84 17 66 Z", paper, wood),
            ("M64 4 a10 10 0 1 0 0.1 0 Z M64 9 a5 5 0 1 0 0.1 0 Z", paper, wood),
            ("M64 62 a9 9 0 1 0 0.1 0 Z", paper, wood),
        ]),
        ("stars",
        [
            ("M46 26 L82 26 L82 40 Q106 54 106 80 Q106 116 78 116 L50 116 Q22 116 22 80 Q22 54 46 40 Z", glass.Fade(0.65f), deepGlass),
            ("M27 76 Q48 64 66 76 Q86 86 101 74 Q104 110 78 111 L50 111 Q24 110 27 76 Z", new(0xFF, 0xE6, 0xA0), Palette.Amber),
            ("M46 8 L82 8 L80 28 L48 28 Z", wood, darkWood),
            ("M50 82 L53 90 L62 90 L55 96 L58 104 L50 99 L42 104 L45 96 L38 90 L47 90 Z M80 86 L82 92 L89 92 L84 96 L86 103 L80 99 L74 103 L76 96 L71 92 L78 92 Z M64 50 L66 56 L73 56 L68 60 L70 67 L64 63 L58 67 L60 60 L55 56 L62 56 Z", Palette.WarmWhite, Palette.WarmWhite),
            ("M36 60 Q30 68 30 80 L36 80 Q36 70 42 62 Z", shine, shine),
        ]),
        ("ticket",
        [
            ("M22 18 L92 8 L96 32 a9 9 0 0 0 3 18 L110 104 L40 116 L34 78 a9 9 0 0 0 -3 -18 Z", Palette.WarmWhite, paper),
            ("M32 26 L84 19 L85 25 L33 32 Z M44 96 L98 88 L99 94 L45 102 Z", wood, wood),
            ("M64 38 L66 66 L44 69 Q48 50 64 38 Z M70 44 Q82 52 86 64 L70 66 Z M42 74 L88 68 Q86 80 78 82 L52 85 Q44 82 42 74 Z", rose, rose),
        ]),
        ("feather",
        [
            ("M112 10 Q122 52 88 84 Q66 102 40 98 L30 112 L22 108 L32 92 Q26 66 48 42 Q76 14 112 10 Z", Palette.WarmWhite, new(0x9C, 0xB8, 0xDA)),
            ("M104 18 Q66 52 26 112 L22 108 Q58 50 104 18 Z", Palette.Gold, Palette.Amber),
            ("M92 62 L70 66 L96 54 Z M78 82 L56 84 L84 74 Z M48 50 L54 66 L54 44 Z", new(0x6E, 0x8E, 0xBC), new(0x6E, 0x8E, 0xBC)),
        ]),
    ];

    public static void Add(PackageDraft package)
    {
        // A foreach makes new variables for each pass, so each closure keeps its own parts even if
        // it runs after the loop has ended.
        foreach (var (name, parts) in all) package.Picture("goods_" + name, () => Draw(parts));
    }

    /// <summary>Parts that lie inside others of the same outline are holes.</summary>
    private static byte[] Draw((string Outline, SKColor Top, SKColor Bottom)[] parts) => Picture.Draw(Size, Size, canvas =>
    {
        // The cast matters: 192 / 128 in whole numbers would give 1, not 1.5, and the thing would
        // fill only the upper left two thirds of each side.
        canvas.Scale((float)Size / Units);
        // Comes after the scaling, so the place is in units: 24 to 104 across and 104 to 118 down,
        // which is 36 to 156 and 156 to 177 in pixels. Being first, it lies under the thing.
        canvas.Haze(SKRect.Create(24, 104, 80, 14), 7, 5, SKColors.Black.Fade(0.4f));
        // The order of the table is the order of painting. The jug's handle and spout come first,
        // so that its body covers their joints; the boat's hull likewise hides the foot of the
        // mast.
        foreach (var (outline, top, bottom) in parts)
        {
            using var path = SKPath.ParseSvgPathData(outline);
            // With this rule the small circle in the chest's lock becomes a keyhole. It also cuts
            // out any spot where two outlines of one part overlap, so shapes that should cover
            // each other belong in separate parts.
            path.FillType = SKPathFillType.EvenOdd;
            // The gradient spans the part's own bounds, so outlines in one part share it: the
            // barrel's upper hoop stays near the top colour and the lower one near the bottom
            // colour. Bounds also count the control points of curves. The two hoops run from 34 to
            // 104 here, though the lowest edge is drawn at 99, so the last colour is not quite
            // reached.
            using var shader = SKShader.CreateLinearGradient(new SKPoint(0, path.Bounds.Top), new SKPoint(0, path.Bounds.Bottom), [top, bottom], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = shader };
            canvas.DrawPath(path, paint);
        }
    });
}
