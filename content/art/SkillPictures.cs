using Builder;
using SkiaSharp;

namespace Content.Art;

/// <summary>Round signs of the special skills, by the names in the table of skills.</summary>
internal static class SkillPictures
{
    private const int Size = 128;

    public static void Add(PackageDraft package) => package.Picture("skill_lanterns", Lanterns);

    /// <summary>A thousand lanterns return to the sea; three stand for them.</summary>
    private static byte[] Lanterns() => Picture.Draw(Size, Size, canvas =>
    {
        var disc = SKRect.Create(4, 4, Size - 8, Size - 8);
        var radius = disc.Width / 2;
        canvas.FillDown(disc, radius, new(0x2A, 0x3C, 0x78), new(0x6A, 0x4E, 0x86), new(0xE0, 0x8A, 0x50));
        canvas.Save();
        using (var inside = new SKRoundRect(disc, radius)) canvas.ClipRoundRect(inside, antialias: true);
        canvas.FillDown(SKRect.Create(0, 94, Size, 34), 0, new(0x2F, 0x6C, 0x8C), new(0x1C, 0x34, 0x5E));
        ReadOnlySpan<(float X, float Y, float Scale)> places = [(36, 44, 0.42f), (94, 52, 0.5f), (62, 68, 0.8f)];
        foreach (var (x, y, scale) in places)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(scale);
            Lantern.Draw(canvas);
            canvas.Restore();
        }
        canvas.Restore();
        canvas.Rim(disc, radius, 6, new(0xFF, 0xE6, 0xA6), Palette.Gold);
    });
}
