/*
 * Paints the white marks of the effects and puts them into a package along with their materials.
 * AddTo passes each drawing to its local Add, which gives it a square canvas and a name that
 * starts with "fx_". EffectDraft asks for its materials by that prefix and the mark's name, so the
 * names here are shared with the effects. Colour comes from the particles, so only the opacity of
 * the white matters.
 */
using Builder;
using Content.Art;
using SkiaSharp;

namespace Content.Effects;

/// <summary>The few soft white pictures that all effects are painted with; particles give them their colours.</summary>
internal static class Marks
{
    /// <summary>
    /// The drawings write their middle as 64 and their radii as plain numbers, so another size here
    /// would leave them off centre.
    /// </summary>
    private const int Size = 128;

    public static void AddTo(PackageDraft package)
    {
        Add("spark", canvas =>
        {
            canvas.Light(64, 64, 40, SKColors.White.Fade(0.8f));
            // Each arm is a round light of radius 62 pressed to 0.09 of its height. Save and
            // Restore keep turn and scale from piling up on the next arm.
            foreach (var turn in (float[])[0, 90])
            {
                canvas.Save();
                canvas.RotateDegrees(turn, 64, 64);
                canvas.Scale(1, 0.09f, 64, 64);
                canvas.Light(64, 64, 62, SKColors.White);
                canvas.Restore();
            }
        });
        Add("ring", canvas =>
        {
            // Clear up to 0.45 of the radius (28), brightest at 0.88 (55), and clear again at the
            // rim, so no hard edge shows.
            using var shader = SKShader.CreateRadialGradient(new SKPoint(64, 64), 63,
                [SKColors.White.Fade(0), SKColors.White.Fade(0.12f), SKColors.White, SKColors.White.Fade(0)], [0.45f, 0.74f, 0.88f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader };
            canvas.DrawCircle(64, 64, 63, paint);
        });
        Add("smoke", canvas =>
        {
            // Each puff lies farther out but is smaller: its outer edge reaches 42 + 1.6 * i, at
            // most 54.8, and so stays within the 64 to the border.
            for (var i = 0; i < 9; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                var away = 6 + i * 2.6f;
                using var shader = SKShader.CreateRadialGradient(new SKPoint(64 + cos * away, 64 + sin * away), 36 - i,
                    [SKColors.White.Fade(0.42f), SKColors.White.Fade(0)], SKShaderTileMode.Clamp);
                using var paint = new SKPaint { Shader = shader };
                canvas.DrawCircle(64 + cos * away, 64 + sin * away, 36 - i, paint);
            }
        });
        Add("beam", canvas =>
        {
            canvas.Scale(0.6f, 1, 64, 64);
            canvas.Light(64, 64, 63, SKColors.White);
            // Multiplies with the scale above: 0.6 * 0.3 = 0.18, a narrow bright core inside the
            // wider glow.
            canvas.Scale(0.3f, 1, 64, 64);
            canvas.Light(64, 64, 63, SKColors.White);
        });
        Add("band", canvas =>
        {
            canvas.FillDown(new SKRect(0, 0, Size, Size), 0, SKColors.White.Fade(0), SKColors.White.Fade(0.25f), SKColors.White, SKColors.White.Fade(0.25f), SKColors.White.Fade(0));
            // Its ends are soft, too.
            using var ends = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(Size, 0),
                [SKColors.White.Fade(0), SKColors.White, SKColors.White, SKColors.White.Fade(0)], [0, 0.08f, 0.92f, 1], SKShaderTileMode.Clamp);
            // DstIn keeps the stripes already drawn and multiplies them by this gradient's
            // opacity, so it has to be painted last.
            using var paint = new SKPaint { Shader = ends, BlendMode = SKBlendMode.DstIn };
            canvas.DrawRect(0, 0, Size, Size, paint);
        });
        Add("shard", canvas =>
        {
            using var path = SKPath.ParseSvgPathData("M64 4 L88 60 L64 124 L40 60 Z");
            canvas.Light(64, 64, 60, SKColors.White.Fade(0.35f));
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.Fade(0.55f) };
            canvas.DrawPath(path, paint);
            // Covers the left half a second time: 0.55 + 0.45 * 0.55 gives about 0.8, which makes
            // one facet brighter.
            using var half = SKPath.ParseSvgPathData("M64 4 L64 124 L40 60 Z");
            canvas.DrawPath(half, paint);
        });
        Add("net", canvas =>
        {
            using var rope = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1.6f, Color = SKColors.White };
            canvas.DrawCircle(64, 64, 61, rope);
            // The clip is set after the rim is drawn, or it would cut off the outer half of that
            // stroke.
            using var inside = new SKRoundRect(SKRect.Create(3, 3, 122, 122), 61);
            canvas.ClipRoundRect(inside, antialias: true);
            for (var at = -120; at <= 248; at += 17)
            {
                canvas.DrawLine(at - 60, 0, at + 68, Size, rope);
                canvas.DrawLine(at + 68, 0, at - 60, Size, rope);
            }
            canvas.Light(64, 64, 64, SKColors.White.Fade(0.25f));
        });
        Add("lantern", canvas =>
        {
            canvas.Translate(64, 62);
            canvas.Scale(0.47f);
            Lantern.Draw(canvas);
        });
        Add("bolt", canvas =>
        {
            using var way = SKPath.ParseSvgPathData("M72 0 L58 22 L74 34 L50 58 L70 66 L54 90 L68 98 L62 128");
            // The strokes add up: 0.12 at the edge, 1 - 0.88 * 0.75 = 0.34 further in, and full
            // white in the core.
            foreach (var (width, share) in ((float, float)[])[(26, 0.12f), (14, 0.25f), (6, 1)])
            {
                using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Color = SKColors.White.Fade(share) };
                canvas.DrawPath(way, paint);
            }
        });
        package.Materials("content/effects/materials");

        void Add(string name, Action<SKCanvas> draw) => package.Picture("fx_" + name, () => Picture.Draw(Size, Size, draw));
    }
}
