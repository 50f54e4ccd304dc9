using SkiaSharp;

namespace Content.Art;

/// <summary>The paper lantern that stands for the game: in the sky, as emblem and as a sign of light.</summary>
internal static class Lantern
{
    /// <summary>Draws it around the origin, about 72 units wide and 96 high.</summary>
    public static void Draw(SKCanvas canvas)
    {
        canvas.Light(0, 4, 130, Palette.Amber.Fade(0.5f));
        using (var body = SKPath.ParseSvgPathData("M-22 -40 Q-40 -18 -34 14 Q-30 34 -20 40 L20 40 Q30 34 34 14 Q40 -18 22 -40 Z"))
        using (var shader = SKShader.CreateRadialGradient(new SKPoint(0, 16), 62, [new(0xFF, 0xF6, 0xD2), Palette.Gold, new(0xE9, 0x7B, 0x35)], [0, 0.45f, 1], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { IsAntialias = true, Shader = shader })
            canvas.DrawPath(body, paint);

        using var ribs = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1.6f, Color = new SKColor(0xB8, 0x52, 0x22).Fade(0.4f) };
        foreach (var bend in (float[])[-24, 0, 24])
        {
            using var rib = SKPath.ParseSvgPathData(FormattableString.Invariant($"M{bend * 0.7f} -40 Q{bend * 1.5f} 0 {bend * 0.65f} 40"));
            canvas.DrawPath(rib, ribs);
        }
        canvas.Fill(new SKRect(-23, -45, 23, -38), 3, new(0x8A, 0x3F, 0x22));
        canvas.Fill(new SKRect(-21, 37, 21, 43), 3, new(0x8A, 0x3F, 0x22));
        canvas.Light(0, 14, 40, Palette.WarmWhite.Fade(0.6f));
    }
}
