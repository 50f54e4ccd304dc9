namespace Gallery;

/// <summary>What pictures show at their points, which count from the upper left.</summary>
public static class PicturePoints
{
    private const float Noticeable = 0.05f;

    public static Color At(this Texture picture, int x, int y) => picture.Pixel(x, picture.Height - 1 - y);

    /// <summary>What the window shows there now.</summary>
    public static Color Point(int x, int y)
    {
        Runner.Ticks(2);
        return Runner.Picture().At(x, y);
    }

    /// <summary>Tells where a picture is not as it should be.</summary>
    /// <param name="points">What belongs there, and the colour.</param>
    public static IEnumerable<string> Wrong(Texture picture, params ReadOnlySpan<(string What, int X, int Y, Color Color)> points)
    {
        var wrong = new List<string>();
        foreach (var (what, x, y, color) in points)
        {
            var seen = picture.At(x, y);
            if (!IsNear(seen, color)) wrong.Add($"{what}: {seen} instead of {color}");
        }
        return wrong;
    }

    public static bool IsNear(Color a, Color b) => Distance(a, b) < Noticeable;

    public static float Distance(Color a, Color b) => MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B);
}
