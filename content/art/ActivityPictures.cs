/*
 * Paints three banners of 640 by 280 and registers each with the build under a numbered name.
 * `Draw` cuts a piece out of the moonlit sea, scales it to the banner, sets lanterns on it and
 * finishes with a golden rim.
 */
using Builder;
using SkiaSharp;

namespace Content.Art;

/// <summary>Wide pictures of what is going on, which the server offers beside the packages.</summary>
internal static class ActivityPictures
{
    private const int Width = 640;
    private const int Height = 280;

    public static void Add(ContentBuild build)
    {
        build.ActivityPicture("1-lantern-night", () => Draw(60, 470, 1, (222, 190, 0.75f, -6), (488, 150, 1.05f, 5)));
        build.ActivityPicture("2-far-towers", () => Draw(0, 679, 1.076f, (470, 120, 0.9f, 4)));
        build.ActivityPicture("3-moonrise", () => Draw(110, 210, 1, (130, 180, 1.2f, -4), (250, 110, 0.5f, 3)));
    }

    /// <summary>A part of the night sea with more lanterns on it: their places, sizes and tilts.</summary>
    private static byte[] Draw(float left, float top, float zoom, params (float X, float Y, float Size, float Tilt)[] lanterns) => Picture.Draw(Width, Height, canvas =>
    {
        using var sea = SKImage.FromEncodedData(NightSea.DrawWithMoon());
        var frame = SKRect.Create(Width, Height);
        canvas.Save();
        using (var corners = new SKRoundRect(frame, 24)) canvas.ClipRoundRect(corners, antialias: true);
        // A larger zoom takes a smaller piece: at 1.076 about 595 by 260 pixels of the sea are
        // stretched to the full banner.
        canvas.DrawImage(sea, SKRect.Create(left, top, Width / zoom, Height / zoom), frame, new SKSamplingOptions(SKCubicResampler.Mitchell));
        foreach (var (x, y, size, tilt) in lanterns)
        {
            canvas.Save();
            // Moving comes before turning and scaling, so x and y stay in banner pixels whatever
            // the size and tilt.
            canvas.Translate(x, y);
            canvas.RotateDegrees(tilt);
            canvas.Scale(size);
            Lantern.Draw(canvas);
            canvas.Restore();
        }
        canvas.Restore();
        // Drawn after the restore, so the rounded clip does not cut into the rim.
        canvas.Rim(frame, 24, 2, Palette.Gold.Fade(0.8f), Palette.Gold.Fade(0.4f));
    });
}
