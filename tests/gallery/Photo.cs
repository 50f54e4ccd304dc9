using SkiaSharp;

namespace Gallery;

/// <summary>Turns pictures of the engine into picture files.</summary>
public static class Photo
{
    public static void Save(Texture picture, string file)
    {
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(file, Png(picture));
    }

    public static byte[] Png(Texture picture)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var rowBytes = picture.Width * 4;
        for (var y = 0; y < picture.Height; y++)
        {
            picture.Pixels.Slice((picture.Height - 1 - y) * rowBytes, rowBytes).CopyTo(bitmap.GetPixelSpan()[(y * rowBytes)..]);
        }
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
