/*
 * Draws a fish as five separate pictures on one sheet and joins them to bones that two animations
 * move. The table of parts drives everything: Add draws each part into its box and names that box
 * as a sprite, and Skeleton makes a slot and a skin part from the same row. A part's name is
 * therefore also the name of its bone and, after fish_, of its sprite. Add registers the sheet,
 * its parts and the skeleton before it builds the template that plays them.
 */
using System.Numerics;
using Builder;
using Content.Art;
using Engine;
using SkiaSharp;
using Picture = Content.Art.Picture;

namespace Content.Models;

/// <summary>The fish of the night sea that carries its own lantern: five pictures on bones. It swims, and it bites.</summary>
internal static class LanternFish
{
    /// <summary>
    /// The body is the tallest part and fills this height; Add also needs it to turn the boxes
    /// upside down.
    /// </summary>
    private const int PictureHeight = 190;

    private static readonly SKColor deep = new(0x1C, 0x6E, 0x7C), shallow = new(0x6F, 0xE0, 0xCE), belly = new(0xFF, 0xE6, 0xB0);

    /// <summary>Where each part lies on the picture, in pixels from the top left, and its middle seen from its bone, in units.</summary>
    private static readonly (string Name, SKRectI Box, Vector2 Place, Action<SKCanvas> Draw)[] parts =
    [
        ("tail", SKRectI.Create(280, 0, 140, 170), new(-0.56f, 0), Tail),
        ("lantern", SKRectI.Create(550, 0, 90, 170), new(0.28f, 0.72f), Lantern),
        ("jaw", SKRectI.Create(420, 90, 130, 80), new(0.5f, -0.24f), Jaw),
        ("body", SKRectI.Create(0, 0, 280, PictureHeight), Vector2.Zero, Body),
        ("fin", SKRectI.Create(420, 0, 100, 90), new(-0.34f, -0.3f), Fin),
    ];

    /// <summary>
    /// Boxes count from the top, while the rectangles of the parts count from the bottom: the jaw
    /// ends at 170, so its rectangle starts at 190 - 170 = 20.
    /// </summary>
    public static void Add(PackageDraft package)
    {
        package.Picture("fish", () => Picture.Draw(640, PictureHeight, canvas =>
        {
            foreach (var part in parts)
            {
                // Moves the origin to the corner of the box, so each part draws from 0, 0. Nothing
                // clips it there: a stroke that leaves its box shows up in a neighbour's sprite.
                canvas.Save();
                canvas.Translate(part.Box.Left, part.Box.Top);
                part.Draw(canvas);
                canvas.Restore();
            }
        }));
        package.Parts("fish", parts.Select(part => ("fish_" + part.Name, new Rect(part.Box.Left, PictureHeight - part.Box.Bottom, part.Box.Width, part.Box.Height))));
        package.Data("fish_skeleton", Skeleton(package));

        var fish = SceneObject.Template("fish");
        var player = fish.Add<SkeletonPlayer>();
        player.Data = package.Get<SkeletonData>("fish_skeleton");
        // The follower finds its bone by name, so the name set below must match the one in
        // Skeleton.
        var mouth = SceneObject.Template("mouth", fish).Add<BoneFollower>();
        (mouth.Player, mouth.Bone) = (player, "gd");
        package.Template(fish);
    }

    /// <summary>
    /// Bones name their parents, and each parent stands before its children. Slots and skin parts
    /// both take their order from the table, so the slot index in the skin fits the slot list;
    /// reordering the table moves both.
    /// </summary>
    private static SkeletonData Skeleton(PackageDraft package) => new()
    {
        Bones =
        [
            new() { Name = "root" },
            new() { Name = "body", Parent = "root" },
            new() { Name = "tail", Parent = "body", Place = new(-1.1f, -0.03f) },
            new() { Name = "lantern", Parent = "body", Place = new(0.3f, 0.68f) },
            new() { Name = "jaw", Parent = "body", Place = new(0.56f, -0.14f) },
            new() { Name = "fin", Parent = "body", Place = new(0.16f, -0.3f) },
            // Where the hook sits.
            new() { Name = "gd", Parent = "body", Place = new(1.34f, -0.08f) },
        ],
        Slots = [.. parts.Select(part => new SkeletonSlot { Name = part.Name, Bone = part.Name, Part = part.Name })],
        Skins =
        [
            new()
            {
                Name = "default",
                Parts = [.. parts.Select((part, slot) => new SkinPart { Slot = slot, Name = part.Name, Part = new() { Sprite = package.Get<Sprite>("fish_" + part.Name), Place = part.Place } })],
            },
        ],
        Animations = [Swim(), Bite()],
    };

    /// <summary>
    /// Each wave starts and ends at its low point: the fin goes from -12 to 24 and back to -12.
    /// Periods of 0.8 fit twice into the length of 1.6, so the loop closes without a jump; a new
    /// period must divide the length too.
    /// </summary>
    private static SkeletonAnimation Swim() => new()
    {
        Name = "swim",
        Length = 1.6f,
        Bones =
        [
            new() { Bone = "body", Y = Wave(1.6f, 0, 0.06f), Turn = Wave(1.6f, 0, 2.5f) },
            new() { Bone = "tail", Turn = Wave(0.8f, 0, 16), Width = Wave(0.8f, 0.9f, 0.12f) },
            new() { Bone = "fin", Turn = Wave(0.8f, 6, 18) },
            new() { Bone = "lantern", Turn = Wave(1.6f, 0, -7) },
            new() { Bone = "jaw", Turn = Wave(1.6f, -4, 4) },
        ],
    };

    /// <summary>
    /// The fish draws back until 0.25 and lunges until 0.45 while its jaw hangs open. The jaw shuts
    /// at 0.48, the moment of the event, so the two times must change together. Curves begin and
    /// end at zero, which brings the fish back to rest.
    /// </summary>
    private static SkeletonAnimation Bite() => new()
    {
        Name = "bite",
        Length = 0.9f,
        Bones =
        [
            new() { Bone = "root", X = Through((0, 0), (0.25f, -0.25f), (0.45f, 0.5f), (0.9f, 0)) },
            new() { Bone = "body", Turn = Through((0, 0), (0.25f, 8), (0.45f, -6), (0.9f, 0)) },
            new() { Bone = "jaw", Turn = Through((0, 0), (0.3f, -34), (0.42f, -30), (0.48f, 3), (0.9f, 0)) },
            new() { Bone = "tail", Turn = Through((0, 0), (0.25f, 20), (0.45f, -24), (0.9f, 0)) },
            new() { Bone = "lantern", Turn = Through((0, 0), (0.25f, -10), (0.5f, 16), (0.9f, 0)) },
        ],
        Events = [new() { Time = 0.48f, Message = "bite" }],
    };

    /// <summary>Swings around a value and back.</summary>
    private static Curve Wave(float length, float middle, float reach) =>
        new(new CurveKey(0, middle - reach), new CurveKey(length / 2, middle + reach), new CurveKey(length, middle - reach)) { Repeats = true };

    /// <summary>
    /// Keys are taken in the order given, so callers list them by rising time; unlike Wave, the
    /// curve does not repeat.
    /// </summary>
    private static Curve Through(params (float Time, float Value)[] points) => new([.. points.Select(point => new CurveKey(point.Time, point.Value))]);

    private static void Body(SKCanvas canvas)
    {
        Shape(canvas, "M12 98 C30 40 100 8 160 12 C220 16 262 56 268 92 C262 104 240 112 214 116 C190 150 130 182 84 172 C46 164 20 130 12 98 Z", shallow, deep);
        Shape(canvas, "M60 150 C90 172 150 166 196 124 C150 138 100 146 60 150 Z", belly, belly, 0);
        foreach (var x in (int[])[70, 104, 138]) Line(canvas, $"M{x} 44 C{x + 14} 70 {x + 14} 100 {x} 126", Palette.Gold.Fade(0.75f), 7);
        Line(canvas, "M176 46 C164 70 164 98 178 118", Palette.DeepNight.Fade(0.5f), 4);
        // The teeth climb with the edge of the mouth: their upper corners start at 114, 109 and
        // 104. Whole numbers also keep the path readable, since a fraction would be written with
        // the decimal sign of the current culture.
        foreach (var x in (int[])[226, 242, 256]) Shape(canvas, $"M{x - 6} {118 - (x - 214) / 3} L{x} {130 - (x - 214) / 3} L{x + 5} {114 - (x - 214) / 3} Z", Palette.WarmWhite, Palette.WarmWhite, 0);
        // Each radius is half the width, which makes circles: the white one leaves a dark rim of
        // 3, and the pupil sits 4 ahead of the middle, towards the mouth.
        canvas.Fill(SKRect.Create(196, 46, 40, 40), 20, Palette.DeepNight);
        canvas.Fill(SKRect.Create(199, 49, 34, 34), 17, Palette.WarmWhite);
        canvas.Fill(SKRect.Create(210, 55, 20, 22), 10, Palette.DeepNight);
        canvas.Fill(SKRect.Create(220, 58, 7, 7), 3.5f, Palette.WarmWhite);
        Line(canvas, "M104 32 C134 20 168 20 194 32", Palette.WarmWhite.Fade(0.55f), 6);
    }

    private static void Tail(SKCanvas canvas)
    {
        Shape(canvas, "M132 85 C100 70 70 20 14 12 C30 50 40 70 44 85 C40 100 30 120 14 158 C70 150 100 100 132 85 Z", Palette.Gold, Palette.Coral);
        Line(canvas, "M100 82 C70 62 50 40 34 28 M96 85 L60 85 M100 90 C70 108 50 130 34 144", Palette.WarmWhite.Fade(0.5f), 4);
    }

    private static void Fin(SKCanvas canvas)
    {
        Shape(canvas, "M90 12 C60 8 24 30 10 74 C40 84 80 60 90 12 Z", Palette.Gold, Palette.Coral);
        Line(canvas, "M78 24 C56 34 38 52 28 68", Palette.WarmWhite.Fade(0.5f), 4);
    }

    private static void Jaw(SKCanvas canvas)
    {
        Shape(canvas, "M10 14 C40 18 84 16 118 6 C118 40 84 70 44 66 C24 62 10 40 10 14 Z", deep.Towards(shallow, 0.5f), belly);
        // The tips lie at 2, above the bases, so these teeth point up against those of the body.
        foreach (var x in (int[])[66, 84, 102]) Shape(canvas, $"M{x - 6} 15 L{x} 2 L{x + 6} 14 Z", Palette.WarmWhite, Palette.WarmWhite, 0);
    }

    private static void Lantern(SKCanvas canvas)
    {
        Line(canvas, "M16 162 C4 90 24 26 58 44", Palette.DeepNight, 10);
        // The narrower stroke on the same path leaves 2.5 pixels of dark edge on each side.
        Line(canvas, "M16 162 C4 90 24 26 58 44", deep, 5);
        // The glow comes before the case and so lies behind it. It reaches 58 + 32 = 90, just the
        // width of the box.
        canvas.Light(58, 72, 32, Palette.Gold.Fade(0.7f));
        canvas.Fill(SKRect.Create(41, 47, 34, 46), 12, Palette.DeepNight);
        canvas.FillDown(SKRect.Create(45, 51, 26, 38), 9, Palette.WarmWhite, Palette.Gold, Palette.Amber);
    }

    /// <summary>
    /// Fills an SVG outline, which must be valid, with colours running from its top to its bottom.
    /// The gradient spans the bounds of the path, and these count control points too: for the body,
    /// 8 to 182.
    /// </summary>
    private static void Shape(SKCanvas canvas, string outline, SKColor top, SKColor bottom, float edge = 6)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        // The edge is drawn first and the fill covers its inner half, so 6 shows as about 3 pixels
        // outside the shape. Zero has to be skipped, because Skia draws a stroke of width zero as
        // a hairline.
        if (edge > 0) Line(canvas, outline, Palette.DeepNight, edge);
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, path.Bounds.Top), new SKPoint(0, path.Bounds.Bottom), [top, bottom], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawPath(path, paint);
    }

    private static void Line(SKCanvas canvas, string way, SKColor colour, float width)
    {
        using var path = SKPath.ParseSvgPathData(way);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, Color = colour };
        canvas.DrawPath(path, paint);
    }
}
