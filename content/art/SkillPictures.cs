/*
 * Registers a round 128-pixel sign for each of seven special skills. Add hands the package a name
 * and a delegate for each; the delegate has Picture.Draw lay a sky gradient, run one motif method
 * under a round clip, and then draw a gold rim. The motif methods paint back to front with literal
 * coordinates of the whole square, so they rely on that clip to trim what runs past the disc.
 * Whatever transform they set they also undo with Save and Restore.
 */
using Builder;
using SkiaSharp;

namespace Content.Art;

/// <summary>Round signs of the special skills, by the names in the table of skills.</summary>
internal static class SkillPictures
{
    /// <summary>
    /// The motifs write their coordinates as plain numbers for a square of 128, with its middle at
    /// 64, so changing this alone moves the disc and rim but not the drawings.
    /// </summary>
    private const int Size = 128;

    private static readonly SKColor steel = new(0xC8, 0xD2, 0xE4), wood = new(0x8A, 0x4E, 0x2C), ice = new(0xB8, 0xE8, 0xFF);

    public static void Add(PackageDraft package)
    {
        Add("lanterns", [new(0x2A, 0x3C, 0x78), new(0x6A, 0x4E, 0x86), new(0xE0, 0x8A, 0x50)], Lanterns);
        Add("hammer", [new(0x7A, 0x2E, 0x26), new(0xD0, 0x6A, 0x2E)], Hammer);
        Add("drum", [new(0x14, 0x4E, 0x66), new(0x2E, 0x9C, 0x94)], Drum);
        Add("darkness", [new(0x14, 0x0E, 0x2C), new(0x5A, 0x22, 0x52)], Darkness);
        Add("net", [new(0x1C, 0x4A, 0x86), new(0x3A, 0x86, 0xB8)], Net);
        Add("stars", [new(0x10, 0x18, 0x40), new(0x3E, 0x46, 0x9A)], Stars);
        Add("storm", [new(0x2C, 0x38, 0x5C), new(0x6E, 0x86, 0xB0)], Storm);

        void Add(string name, SKColor[] sky, Action<SKCanvas> draw) => package.Picture("skill_" + name, () => Picture.Draw(Size, Size, canvas =>
        {
            // Leaves 4 pixels free on each side: the disc runs from 4 to 124, and its radius is
            // 60.
            var disc = SKRect.Create(4, 4, Size - 8, Size - 8);
            var radius = disc.Width / 2;
            canvas.FillDown(disc, radius, sky);
            // The clip lasts until Restore. The rim comes after that, uncut, and covers the edge
            // where the motif was trimmed.
            canvas.Save();
            using (var inside = new SKRoundRect(disc, radius)) canvas.ClipRoundRect(inside, antialias: true);
            draw(canvas);
            canvas.Restore();
            canvas.Rim(disc, radius, 6, new(0xFF, 0xE6, 0xA6), Palette.Gold);
        }));
    }

    /// <summary>A thousand lanterns return to the sea; three stand for them.</summary>
    private static void Lanterns(SKCanvas canvas)
    {
        canvas.FillDown(SKRect.Create(0, 94, Size, 34), 0, new(0x2F, 0x6C, 0x8C), new(0x1C, 0x34, 0x5E));
        // The largest lantern comes last, so it lies in front where they overlap.
        ReadOnlySpan<(float X, float Y, float Scale)> places = [(36, 44, 0.42f), (94, 52, 0.5f), (62, 68, 0.8f)];
        foreach (var (x, y, scale) in places)
        {
            canvas.Save();
            // Moving before scaling keeps the place in picture pixels; the other way round, (36,
            // 44) at 0.42 would land near (15, 18).
            canvas.Translate(x, y);
            canvas.Scale(scale);
            Lantern.Draw(canvas);
            canvas.Restore();
        }
    }

    /// <summary>It comes down, and stones fly.</summary>
    private static void Hammer(SKCanvas canvas)
    {
        canvas.Light(52, 92, 60, Palette.Gold);
        Paint(canvas, "M14 112 L30 78 L40 112 Z M44 112 L56 86 L70 112 Z M74 112 L92 90 L108 112 Z", Palette.Gold);
        canvas.Save();
        // Handle and head are drawn upright and turned together, clockwise, about (64, 56). The
        // head follows the handle to hide its upper end, and the gold bands follow the head.
        canvas.RotateDegrees(36, 64, 56);
        canvas.Fill(SKRect.Create(58, 28, 12, 76), 5, wood);
        canvas.Fill(SKRect.Create(32, 20, 64, 36), 7, steel);
        canvas.Fill(SKRect.Create(32, 20, 12, 36), 5, Palette.Gold);
        canvas.Fill(SKRect.Create(84, 20, 12, 36), 5, Palette.Gold);
        canvas.Restore();
    }

    private static void Drum(SKCanvas canvas)
    {
        // The rings go first, so that the drum covers their middle and they seem to spread from
        // behind it.
        foreach (var (radius, share) in ((float, float)[])[(54, 0.35f), (44, 0.6f)]) Ring(canvas, 64, 70, radius, 4, Palette.WarmWhite.Fade(share));
        Paint(canvas, "M32 56 L36 92 Q64 108 92 92 L96 56 Z", Palette.Coral);
        Paint(canvas, "M34 76 L48 62 L64 80 L80 62 L94 76 L93 83 L80 70 L64 88 L48 70 L35 83 Z", Palette.Gold);
        using var skin = new SKPaint { IsAntialias = true, Color = Palette.WarmWhite };
        // Reaches from x 31 to 97, just past the body's straight top edge (32 to 96), and hides
        // that edge and the upper tips of the zigzag.
        canvas.DrawOval(64, 56, 33, 13, skin);
        canvas.Save();
        canvas.RotateDegrees(38, 84, 34);
        canvas.Fill(SKRect.Create(80, 12, 7, 44), 3, wood);
        canvas.Restore();
        // Drawn after Restore, so it is not turned with the stick. Its place is matched by hand to
        // the stick's lower end, near (70, 51), and must move if the angle or pivot changes.
        canvas.Fill(SKRect.Create(62, 42, 16, 14), 7, wood);
    }

    /// <summary>A wave with eyes.</summary>
    private static void Darkness(SKCanvas canvas)
    {
        canvas.Light(64, 40, 70, Palette.Coral.Fade(0.5f));
        // Its lower corners are those of the square; the clip rounds them. Painted over the light,
        // it leaves the glow only above its crest.
        Paint(canvas, "M0 128 L0 74 Q18 30 62 26 Q98 26 104 54 Q88 40 76 52 Q66 64 82 78 Q104 92 128 78 L128 128 Z", new(0x1E, 0x14, 0x3A));
        Paint(canvas, "M28 78 Q40 66 52 80 Q40 88 28 78 Z M60 88 Q72 78 82 92 Q70 98 60 88 Z", Palette.Coral);
    }

    private static void Net(SKCanvas canvas)
    {
        using var rope = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 5, Color = Palette.Gold };
        canvas.Light(64, 60, 60, Palette.Gold.Fade(0.5f));
        // Seven pairs of ropes, 26 pixels apart. Each rope goes 88 across and 88 down, hence at 45
        // degrees; the pair for 0 crosses at (64, 64), and the outer ones run off the disc.
        for (var i = -3; i <= 3; i++)
        {
            canvas.DrawLine(64 + i * 26 - 44, 20, 64 + i * 26 + 44, 108, rope);
            canvas.DrawLine(64 + i * 26 + 44, 20, 64 + i * 26 - 44, 108, rope);
        }
        Paint(canvas, "M34 66 Q58 40 84 62 L100 48 L98 84 L84 70 Q58 92 34 66 Z", Palette.WarmWhite);
        canvas.Fill(SKRect.Create(46, 58, 8, 8), 4, Palette.Night);
    }

    private static void Stars(SKCanvas canvas)
    {
        ReadOnlySpan<(float X, float Y, float Size)> stars = [(44, 76, 1), (84, 48, 0.66f), (90, 96, 0.5f)];
        foreach (var (x, y, size) in stars)
        {
            canvas.Save();
            canvas.Translate(x, y);
            // Scales trail, glow and star alike: at 0.5 the glow's radius of 46 becomes 23. The
            // first star's trail would end at (106, 6), outside the disc, and is clipped.
            canvas.Scale(size);
            Paint(canvas, "M-4 8 L62 -70 L14 12 Z", ice.Fade(0.5f));
            canvas.Light(0, 0, 46, Palette.Gold.Fade(0.8f));
            Paint(canvas, "M0 -30 L8 -9 L29 -9 L13 5 L18 26 L0 14 L-18 26 L-13 5 L-29 -9 L-8 -9 Z", Palette.WarmWhite);
            canvas.Restore();
        }
    }

    /// <summary>The kite has fetched a cloud.</summary>
    private static void Storm(SKCanvas canvas)
    {
        canvas.Light(66, 84, 54, ice.Fade(0.8f));
        // The bolt starts at y 50, while the cloud painted next reaches down to 66, so the bolt
        // seems to come out of it.
        Paint(canvas, "M72 50 L44 90 L62 90 L52 120 L90 76 L70 76 L84 50 Z", Palette.Gold);
        Paint(canvas, "M28 66 Q12 64 16 48 Q20 36 34 38 Q38 20 58 22 Q72 22 78 34 Q92 28 102 38 Q116 42 112 56 Q108 66 94 66 Z", Palette.WarmWhite);
    }

    private static void Paint(SKCanvas canvas, string outline, SKColor colour)
    {
        // The outline is SVG path data, read in the canvas's current transform; one string may
        // hold several closed shapes, as the two eyes do.
        using var path = SKPath.ParseSvgPathData(outline);
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        canvas.DrawPath(path, paint);
    }

    private static void Ring(SKCanvas canvas, float x, float y, float radius, float width, SKColor colour)
    {
        // The stroke straddles the radius, unlike Rim, which stays inside its box: radius 54 and
        // width 4 cover 52 to 56.
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Color = colour };
        canvas.DrawCircle(x, y, radius, paint);
    }
}
