using Builder;
using Engine;
using SkiaSharp;

namespace Content.Art;

/// <summary>
/// The numbers and words that float over the units of a battle, painted once for each style: a bright face with a golden
/// rim and a dark edge, readable on snow and at night. Each style is a sheet "digits_" + its name.
/// </summary>
internal static class Digits
{
    private const string PictureName = "digits";
    private const int PictureWidth = 1024;

    private const string Numbers = "0123456789+-%";

    /// <summary>Any English word can be written, and these Chinese ones.</summary>
    private const string Words = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz! 闪避格挡免疫吸收抵抗眩晕沉默冰冻中毒灼烧护盾复活击杀反怒气";

    private static readonly DigitStyle[] styles =
    [
        new("damage", 46, Numbers, [SKColors.White, new(0xFF, 0xEC, 0xB8), new(0xFF, 0xC0, 0x62)], new(0x43, 0x1C, 0x0E)),
        new("critical", 56, Numbers + "暴击Critical!", [new(0xFF, 0xF7, 0xB0), new(0xFF, 0xB0, 0x38), new(0xF4, 0x3B, 0x24)], new(0x4E, 0x0A, 0x0C)),
        new("healing", 46, Numbers + "治疗Heal", [new(0xF6, 0xFF, 0xDC), new(0xA6, 0xF0, 0x8C), new(0x35, 0xBE, 0x70)], new(0x08, 0x3A, 0x2C)),
        new("status", 46, Numbers + Words, [SKColors.White, new(0xC6, 0xEE, 0xFF), new(0x64, 0xB4, 0xF0)], new(0x0B, 0x1A, 0x3C)),
    ];

    public static void Add(PackageDraft package)
    {
        var glyphs = styles.SelectMany(style => style.Characters.Distinct().Select(character => new DigitGlyph(style, character))).ToList();
        var height = Arrange(glyphs);
        package.Picture(PictureName, () => Picture.Draw(PictureWidth, height, canvas => glyphs.ForEach(glyph => glyph.Draw(canvas))));
        package.Parts(PictureName, glyphs.Select(glyph => (glyph.Name, new Rect(glyph.Left, height - glyph.Top - glyph.Height, glyph.Width, glyph.Height))));
        foreach (var group in glyphs.GroupBy(glyph => glyph.Style))
        {
            package.Data("digits_" + group.Key.Name, new GlyphSheet
            {
                Texture = package.Get<Texture>(PictureName),
                Codes = [.. group.Select((glyph, place) => new GlyphCode { Code = glyph.Character, Glyph = place })],
                Glyphs = [.. group.Select(glyph => package.Get<Sprite>(glyph.Name))],
            });
        }
    }

    /// <summary>Places the characters in rows and returns the height of the picture that holds them.</summary>
    private static int Arrange(List<DigitGlyph> glyphs)
    {
        var (x, y, row) = (0, 0, 0);
        foreach (var glyph in glyphs)
        {
            if (x + glyph.Width > PictureWidth) (x, y, row) = (0, y + row, 0);
            (glyph.Left, glyph.Top) = (x, y);
            x += glyph.Width;
            row = Math.Max(row, glyph.Height);
        }
        return y + row;
    }
}
