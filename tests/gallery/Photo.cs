using SkiaSharp;

namespace Gallery;

/// <summary>Keeps what the window shows as a picture file.</summary>
public static class Photo
{
    public static void Save(Texture picture, string file)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        for (var y = 0; y < picture.Height; y++)
        {
            for (var x = 0; x < picture.Width; x++)
            {
                Color32 pixel = picture.Pixel(x, picture.Height - 1 - y);
                bitmap.SetPixel(x, y, new SKColor(pixel.R, pixel.G, pixel.B));
            }
        }
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, png.ToArray());
    }
}
