using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>A character's picture: its measures, and its place among the glyphs on the graphics card once it was shown.</summary>
/// <param name="advance">Way to the next character in whole pixels.</param>
/// <param name="box">The pixels that it covers, from the pen on the baseline, y down.</param>
internal sealed class Glyph(SKFont font, ushort number, float advance, SKRectI box, float enlarged)
{
    private PicturePlace place;
    private int version = -1;

    /// <summary>Counts the glyphs drawn so far.</summary>
    public static int DrawnCount { get; private set; }

    public float Advance => advance;

    /// <summary>Blanks show nothing, and neither does what is far larger than its letters, as in damaged fonts.</summary>
    public bool IsEmpty => box.Width is <= 0 or > PictureArray.LargestPicture || box.Height is <= 0 or > PictureArray.LargestPicture;

    /// <summary>From the pen, y up.</summary>
    public Rect Box => new(box.Left * enlarged, -box.Bottom * enlarged, box.Width * enlarged, box.Height * enlarged);

    /// <summary>Where it lies in the picture array; it is drawn there the first time.</summary>
    public PicturePlace TakePlace()
    {
        if (IsEmpty || version == PictureArray.GlyphVersion) return place;
        place = PictureArray.Reserve(box.Width, box.Height, PictureUse.Glyphs)!.Value;
        version = PictureArray.GlyphVersion;
        PictureArray.UploadAlpha(place, Paint());
        DrawnCount++;
        return place;
    }

    /// <summary>One byte of alpha a pixel, rows from the bottom.</summary>
    private byte[] Paint()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(box.Width, box.Height, SKColorType.Alpha8, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var text = SKTextBlob.Create(MemoryMarshal.AsBytes<ushort>([number]), SKTextEncoding.GlyphId, font)!;
        canvas.Clear(SKColors.Transparent);
        canvas.DrawText(text, -box.Left, -box.Top, paint);
        canvas.Flush();

        var alpha = new byte[box.Width * box.Height];
        var pixels = bitmap.GetPixelSpan();
        for (var y = 0; y < box.Height; y++)
        {
            pixels.Slice(y * bitmap.RowBytes, box.Width).CopyTo(alpha.AsSpan((box.Height - 1 - y) * box.Width));
        }
        return alpha;
    }
}
