using SkiaSharp;

namespace Client.Tests;

/// <summary>Picture files that are told apart by their width.</summary>
internal static class Pictures
{
    public static byte[] Wide(int width)
    {
        using var bitmap = new SKBitmap(width, 1);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
