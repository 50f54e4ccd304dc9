/*
 * Paints one wide view in a single coordinate system, from -1100 to 1850 across, and cuts pictures
 * out of it: the middle, a coast on either side, and the middle with the moon in place. Draw
 * repeats the whole painting for each cut, from far to near: sky, moon if asked for, islands, sea,
 * lanterns, shade. Sky and sea take their chance values from the same two seeded generators, so
 * each cut must make the same draws in the same order. The moon is also a picture of its own, and
 * "sea" is painted without it.
 */
using Builder;
using SkiaSharp;

namespace Content.Art;

/// <summary>
/// The warm night sea with its towers and drifting lanterns, behind the version check and the login. Drawn tall enough
/// for the longest phones; what matters lies in the middle 1334 rows. Wide windows show the coast on both sides, too.
/// </summary>
internal static class NightSea
{
    public const int Width = 750;
    /// <summary>
    /// The middle 1334 rows are those from 145 to 1479.
    /// </summary>
    public const int Height = 1624;

    /// <summary>Width of the coast on either side.</summary>
    public const int Side = 1100;

    /// <summary>
    /// Sky, sea and shade follow these bounds, but the outlines of the land end at -1100 and 1850
    /// in plain numbers and must be redrawn if Side changes.
    /// </summary>
    private const int Left = -Side, Right = Width + Side;
    private const float Horizon = 940;
    /// <summary>
    /// The middle of the moon in the coordinates of the view. A separate moon picture must have its
    /// centre here to match DrawWithMoon and the reflection in the sea.
    /// </summary>
    public const float MoonX = 636, MoonY = 318;
    public const int MoonSize = 400;

    public static void Add(PackageDraft package)
    {
        package.Picture("sea", static () => Draw(0, Width));
        package.Picture("moon", static () => Picture.Draw(MoonSize, MoonSize, static canvas => DrawMoon(canvas, MoonSize / 2, MoonSize / 2)));
        package.Picture("coast_left", static () => Draw(Left, Side));
        package.Picture("coast_right", static () => Draw(Width, Side));
    }

    public static byte[] DrawWithMoon() => Draw(0, Width, static canvas => DrawMoon(canvas, MoonX, MoonY));

    /// <summary>A part of the whole view, which is painted anew for each, so that they meet without a seam.</summary>
    private static byte[] Draw(int from, int width, Action<SKCanvas>? drawMoon = null) => Picture.Draw(width, Height, canvas =>
    {
        // Shifts the view so that column from becomes the picture's left edge; what lies outside
        // the picture is clipped. The left coast moves by 1100 to the right.
        canvas.Translate(-from, 0);
        // Fixed seeds, made anew for each cut, give the same stars and glints every time. The
        // second generator serves only the coasts, so changing their stars or glints leaves the
        // middle as it is. One more star from the first would shift every later glint drawn with
        // it.
        var (random, beside) = (new Random(7), new Random(11));
        DrawSky(canvas, random, beside);
        drawMoon?.Invoke(canvas);
        DrawIslands(canvas);
        DrawSea(canvas, random, beside);
        DrawLanterns(canvas);
        DrawShade(canvas);
    });

    private static void DrawSky(SKCanvas canvas, Random random, Random beside)
    {
        // Six colours need six stops. The last three are crowded into the lowest 17 percent, which
        // keeps the sunset glow close to the horizon.
        using (var shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, Horizon),
            [new(0x08, 0x0F, 0x22), Palette.Night, new(0x24, 0x3A, 0x66), new(0x4A, 0x4A, 0x72), new(0xA8, 0x6A, 0x62), new(0xE8, 0xA2, 0x62)],
            [0, 0.35f, 0.66f, 0.83f, 0.95f, 1], SKShaderTileMode.Clamp))
        {
            using var paint = new SKPaint { Shader = shader };
            canvas.DrawRect(Left, 0, Right - Left, Horizon, paint);
        }
        DrawStars(canvas, random, 190, 0, Width);
        // 280 stars on 1100 columns are about as dense as 190 on 750, roughly one for every four
        // columns, so the sky does not change at the seam.
        DrawStars(canvas, beside, 280, Left, 0);
        DrawStars(canvas, beside, 280, Width, Right);
    }

    private static void DrawStars(SKCanvas canvas, Random random, int count, int from, int to)
    {
        for (var i = 0; i < count; i++)
        {
            // The power pulls stars upwards: a draw of 0.5 gives about 285, not 376, and none lies
            // below 752. The sixth power below keeps most near the smallest radius of 0.5, with
            // 2.4 as the limit.
            var y = MathF.Pow(random.NextSingle(), 1.4f) * Horizon * 0.8f;
            var size = 0.5f + MathF.Pow(random.NextSingle(), 6) * 1.9f;
            // Stars also grow fainter towards the horizon: the last factor falls from 1 at the top
            // to 0.2 at 752.
            using var paint = new SKPaint { IsAntialias = true, Color = Palette.WarmWhite.Fade((0.2f + 0.7f * random.NextSingle()) * (1 - y / Horizon)) };
            canvas.DrawCircle(from + random.NextSingle() * (to - from), y, size, paint);
        }
    }

    private static void DrawMoon(SKCanvas canvas, float x, float y)
    {
        const float radius = MoonSize / 10f;
        canvas.Light(x, y, MoonSize / 2, new SKColor(0xFF, 0xD9, 0x9E).Fade(0.32f));
        // The gradient's centre sits 12 up and to the left of the moon's, so the lower right edge
        // is the warmest. Its radius of 64 reaches past the whole disc of 40.
        using var shader = SKShader.CreateRadialGradient(new SKPoint(x - radius * 0.3f, y - radius * 0.3f), radius * 1.6f,
            [new(0xFF, 0xFB, 0xF0), new(0xFF, 0xE7, 0xBC)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawCircle(x, y, radius, paint);
    }

    private static void DrawIslands(SKCanvas canvas)
    {
        // Painted from far to near: the pale ridge along the whole view, the middle islands with
        // their towers, then the near coast and its large tower.
        Land(canvas, new(0x6A, 0x54, 0x70), "M-1100 940 L-1100 904 Q-1010 868 -920 888 T-740 902 Q-640 850 -540 884 T-330 896 Q-200 850 -90 876 Q-40 888 0 872 "
            + "Q70 838 150 868 T300 900 Q360 880 430 902 T600 886 Q680 850 750 880 Q830 912 920 886 T1100 900 Q1200 862 1300 890 T1520 898 Q1640 866 1730 888 L1850 902 L1850 940 Z");
        Land(canvas, new(0x3B, 0x3C, 0x62), "M-310 940 Q-260 926 -200 894 Q-140 862 -80 868 Q-30 870 0 846 Q50 800 118 822 Q170 838 214 880 Q260 914 330 926 L380 940 Z");
        Land(canvas, new(0x3B, 0x3C, 0x62), "M-960 940 Q-900 930 -860 900 Q-800 862 -730 872 Q-650 884 -610 916 Q-580 934 -540 940 Z");
        Land(canvas, new(0x3B, 0x3C, 0x62), "M1410 940 Q1470 926 1520 896 Q1590 856 1670 866 Q1750 878 1800 912 L1850 930 L1850 940 Z");
        Tower(canvas, -768, 874, 0.44f, new(0x33, 0x35, 0x5A));
        Tower(canvas, 1630, 866, 0.54f, new(0x33, 0x35, 0x5A));
        Tower(canvas, 96, 826, 0.62f, new(0x33, 0x35, 0x5A));
        Tower(canvas, 172, 852, 0.4f, new(0x33, 0x35, 0x5A));
        Tower(canvas, 388, 912, 0.26f, new(0x5A, 0x4B, 0x6B));
        // Runs down to 948, eight rows past the horizon; the sea is painted later and trims it to
        // a straight shore.
        Land(canvas, new(0x1B, 0x27, 0x48), "M1270 948 Q1200 930 1150 896 Q1090 856 1010 850 Q930 842 880 806 Q820 772 750 760 Q700 742 660 776 Q628 806 600 812 Q560 824 530 872 Q500 916 430 934 L410 948 Z");
        Tower(canvas, 636, 798, 1.35f, new(0x17, 0x21, 0x3F));
    }

    private static void Land(SKCanvas canvas, SKColor colour, string outline)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        // The gradient is tied to the view and not to the outline, so all land takes on the haze
        // at the same height. Above 780 the plain colour holds.
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, 780), new SKPoint(0, Horizon), [colour, colour.Towards(new(0x8A, 0x5F, 0x66), 0.28f)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawPath(path, paint);
    }

    /// <summary>A keeper's tower with its lit lantern room; <paramref name="y"/> is its foot.</summary>
    private static void Tower(SKCanvas canvas, float x, float y, float size, SKColor colour)
    {
        // Save and Restore keep the move and scale from reaching the next land or tower, which are
        // placed in the view's own coordinates.
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        canvas.Light(0, -172, 190, Palette.Gold.Fade(0.55f));
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        // Leaves a gap between the gallery at -158 and the roof at -190, which the lit room fills
        // next. At size 1.35 and foot 798 that is about 541 to 585 in the view.
        using (var body = SKPath.ParseSvgPathData("M-26 12 L-15 -150 L15 -150 L26 12 Z M-24 -150 L24 -150 L20 -158 L-20 -158 Z M-24 -190 Q0 -204 0 -226 Q0 -204 24 -190 Z"))
            canvas.DrawPath(body, paint);
        canvas.FillDown(new SKRect(-13, -190, 13, -158), 2, new(0xFF, 0xF3, 0xC8), Palette.Gold);
        canvas.Fill(new SKRect(-1.2f, -190, 1.2f, -158), 0, colour);
        canvas.Fill(new SKRect(-4, -112, 4, -98), 4, Palette.Gold.Fade(0.85f));
        canvas.Fill(new SKRect(-4, -62, 4, -48), 4, Palette.Gold.Fade(0.6f));
        canvas.Light(0, -174, 46, Palette.WarmWhite.Fade(0.7f));
        canvas.Restore();
    }

    private static void DrawSea(SKCanvas canvas, Random random, Random beside)
    {
        canvas.FillDown(new SKRect(Left, Horizon, Right, Height), 0, new(0xB8, 0x7C, 0x62), new(0x4C, 0x4B, 0x72), new(0x24, 0x3A, 0x64), new(0x16, 0x28, 0x48), Palette.Night, new(0x0B, 0x14, 0x28));
        // The narrow paths belong to lights above them and repeat their columns: the moon, then
        // the towers at 636, 96, 172, -768 and 1630. Move a tower and its path must move too. The
        // wide, faint ones spread the glow of the sky.
        Path(canvas, random, MoonX, 110, Palette.WarmWhite, 0.5f);
        Path(canvas, random, 636, 70, Palette.Gold, 0.75f);
        Path(canvas, random, 96, 60, Palette.Gold, 0.55f);
        Path(canvas, random, 172, 34, Palette.Gold, 0.4f);
        Path(canvas, random, 375, 380, new(0xE8, 0xA2, 0x62), 0.16f);
        foreach (var x in (float[])[-880, -360, 1120, 1600]) Path(canvas, beside, x, 420, new(0xE8, 0xA2, 0x62), 0.16f);
        Path(canvas, beside, -768, 40, Palette.Gold, 0.45f);
        Path(canvas, beside, 1630, 46, Palette.Gold, 0.5f);
    }

    /// <summary>The broken reflection of a light: short strokes that grow and scatter towards the viewer.</summary>
    private static void Path(SKCanvas canvas, Random random, float x, float spread, SKColor colour, float strength)
    {
        for (var i = 0; i < 150; i++)
        {
            // The power gathers strokes near the horizon: a draw of 0.25 gives 0.125 and so y =
            // 940 + 4 + 65 = 1009. Strokes start between 944 and 1464.
            var near = MathF.Pow(random.NextSingle(), 1.5f);
            var y = Horizon + 4 + near * 520;
            var width = (5 + 34 * near) * (0.5f + random.NextSingle());
            // Two draws added, less 1, lie between -1 and 1 and mostly near 0, so strokes crowd
            // around the light's column. The moon's path can stray 148 to the side, past column
            // 750, which is why the coast must paint it too.
            var at = x + (random.NextSingle() + random.NextSingle() - 1) * spread * (0.35f + near);
            var height = 1.1f + 2.6f * near;
            canvas.Fill(new SKRect(at - width / 2, y, at + width / 2, y + height), height / 2, colour.Fade(strength * MathF.Pow(1 - near, 1.6f) * (0.3f + 0.7f * random.NextSingle())));
        }
    }

    private static void DrawLanterns(SKCanvas canvas)
    {
        (float X, float Y, float Size, float Turn)[] lanterns =
        [
            (160, 606, 1.05f, -5), (286, 752, 0.5f, 4), (256, 512, 0.62f, 3), (410, 640, 0.74f, -3), (368, 544, 0.34f, -4),
            (470, 546, 0.46f, 5), (74, 350, 0.44f, 4), (708, 470, 0.46f, -6), (500, 770, 0.34f, 2), (330, 830, 0.26f, 0),
            (-140, 560, 0.6f, 4), (-310, 706, 0.42f, -3), (-430, 480, 0.84f, 5), (-570, 640, 0.5f, -4), (-690, 530, 0.34f, 3), (-840, 610, 0.7f, -5), (-960, 460, 0.4f, 2), (-1040, 730, 0.46f, 4),
            (880, 610, 0.58f, 4), (1000, 490, 0.8f, -4), (1130, 700, 0.4f, 3), (1270, 550, 0.5f, -5), (1400, 640, 0.72f, 4), (1530, 470, 0.4f, -2), (1670, 600, 0.52f, 5), (1790, 710, 0.36f, -3),
        ];
        foreach (var (x, y, size, turn) in lanterns)
        {
            canvas.Save();
            // Moving first makes each lantern turn and shrink around its own middle, since Lantern
            // draws around the origin.
            canvas.Translate(x, y);
            canvas.RotateDegrees(turn);
            canvas.Scale(size);
            Lantern.Draw(canvas);
            canvas.Restore();
        }
    }

    /// <summary>Darkens the upper and lower end, where texts stand.</summary>
    private static void DrawShade(SKCanvas canvas)
    {
        // Comes last, so it dims lanterns and sea as well. Rows 420 to 1120 stay untouched, and
        // both bands span the full view so that the cuts match.
        canvas.FillDown(new SKRect(Left, 0, Right, 420), 0, Palette.DeepNight.Fade(0.55f), Palette.DeepNight.Fade(0));
        canvas.FillDown(new SKRect(Left, 1120, Right, Height), 0, Palette.DeepNight.Fade(0), Palette.DeepNight.Fade(0.75f));
    }
}
