using SkiaSharp;

namespace Content.Art;

/// <summary>Draws one picture and gives it as PNG. Y points down, one pixel is one unit of the interface.</summary>
internal static class Picture
{
    public static byte[] Draw(int width, int height, Action<SKCanvas> draw)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap)) draw(canvas);
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    public static void Fill(this SKCanvas canvas, SKRect box, float radius, SKColor colour)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        canvas.DrawRoundRect(box, radius, radius, paint);
    }

    /// <summary>From the first colour at the top to the last at the bottom.</summary>
    public static void FillDown(this SKCanvas canvas, SKRect box, float radius, params SKColor[] colours)
    {
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, box.Top), new SKPoint(0, box.Bottom), colours, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawRoundRect(box, radius, radius, paint);
    }

    /// <summary>From the first colour at the left to the last at the right.</summary>
    public static void FillAcross(this SKCanvas canvas, SKRect box, params SKColor[] colours)
    {
        using var shader = SKShader.CreateLinearGradient(new SKPoint(box.Left, 0), new SKPoint(box.Right, 0), colours, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(box, paint);
    }

    /// <summary>A line along the inside of the box's edge, lighter at the top.</summary>
    public static void Rim(this SKCanvas canvas, SKRect box, float radius, float width, SKColor top, SKColor bottom)
    {
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, box.Top), new SKPoint(0, box.Bottom), [top, bottom], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Shader = shader };
        box.Inflate(-width / 2, -width / 2);
        canvas.DrawRoundRect(box, radius - width / 2, radius - width / 2, paint);
    }

    /// <summary>A blurred copy of the box, as its shadow or as the light around it.</summary>
    public static void Haze(this SKCanvas canvas, SKRect box, float radius, float blur, SKColor colour)
    {
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        using var paint = new SKPaint { IsAntialias = true, Color = colour, MaskFilter = filter };
        canvas.DrawRoundRect(box, radius, radius, paint);
    }

    /// <summary>A round light that fades to nothing at its edge.</summary>
    public static void Light(this SKCanvas canvas, float x, float y, float radius, SKColor colour)
    {
        using var shader = SKShader.CreateRadialGradient(new SKPoint(x, y), radius,
            [colour, colour.Fade(colour.Alpha / 255f * 0.35f), colour.Fade(0)], [0, 0.35f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Plus };
        canvas.DrawCircle(x, y, radius, paint);
    }
}
