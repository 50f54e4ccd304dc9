using SkiaSharp;

namespace Engine;

/// <summary>Turns picture files into plain pixels and back: four bytes each, colours multiplied by alpha, rows from the bottom.</summary>
internal static class Picture
{
    /// <summary>Larger ones no graphics card takes, and a damaged header must not claim all memory.</summary>
    private const int LargestSide = 8192;

    /// <summary>Any thread. Null when the file is damaged or no picture.</summary>
    public static byte[]? Decode(byte[] file, out int width, out int height)
    {
        width = height = 0;
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || codec.Info.Width > LargestSide || codec.Info.Height > LargestSide) return null;

        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = new byte[info.BytesSize];
        unsafe
        {
            fixed (byte* start = pixels)
            {
                if (codec.GetPixels(info, (nint)start) != SKCodecResult.Success) return null;
            }
        }
        (width, height) = (info.Width, info.Height);
        TurnUpsideDown(pixels, info.RowBytes);
        return pixels;
    }

    /// <summary>A PNG file.</summary>
    public static byte[] Encode(ReadOnlySpan<byte> pixels, int width, int height)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        pixels.CopyTo(bitmap.GetPixelSpan());
        TurnUpsideDown(bitmap.GetPixelSpan(), bitmap.RowBytes);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    private static void TurnUpsideDown(Span<byte> pixels, int rowBytes)
    {
        Span<byte> kept = new byte[rowBytes];
        for (int top = 0, bottom = pixels.Length - rowBytes; top < bottom; top += rowBytes, bottom -= rowBytes)
        {
            var upper = pixels.Slice(top, rowBytes);
            var lower = pixels.Slice(bottom, rowBytes);
            upper.CopyTo(kept);
            lower.CopyTo(upper);
            kept.CopyTo(lower);
        }
    }
}
