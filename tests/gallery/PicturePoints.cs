namespace Gallery;

/// <summary>Tells where a picture of the gallery is not as it should be.</summary>
public static class PicturePoints
{
    private const float Noticeable = 0.05f;

    /// <param name="points">What belongs there, pixels from the upper left, and the colour.</param>
    public static IEnumerable<string> Wrong(Texture picture, params ReadOnlySpan<(string What, int X, int Y, Color Color)> points)
    {
        var wrong = new List<string>();
        foreach (var (what, x, y, color) in points)
        {
            var seen = picture.Pixel(x, picture.Height - 1 - y);
            if (!IsNear(seen, color)) wrong.Add($"{what}: {seen} instead of {color}");
        }
        return wrong;
    }

    public static bool IsNear(Color a, Color b) => MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B) < Noticeable;
}
