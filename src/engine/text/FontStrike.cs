using SkiaSharp;

namespace Engine;

/// <summary>A font at one size in pixels and one style, with the glyphs that were asked for.</summary>
internal sealed class FontStrike
{
    /// <summary>Larger glyphs are drawn at this size and enlarged.</summary>
    private const int LargestDrawn = 128;

    /// <summary>Bold letters that the font does not have are drawn thicker by this share of their height.</summary>
    private const float Thickening = 1 / 32f;

    /// <summary>Sideways shift per height of slanted letters.</summary>
    private const float Slant = -0.22f;

    private readonly SKFont font;
    private readonly FontStrike? fallback;
    private readonly Dictionary<int, Glyph?> glyphs = [];

    public FontStrike(SKTypeface face, int size, TextStyle style, FontStrike? fallback)
    {
        this.fallback = fallback;
        font = new SKFont(face, Math.Clamp(size, 1, LargestDrawn))
        {
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.Slight,
            Embolden = style.HasFlag(TextStyle.Bold) && !face.IsBold,
            SkewX = style.HasFlag(TextStyle.Italic) && !face.IsItalic ? Slant : 0,
        };
        Enlarged = Math.Max(size, 1) / font.Size;
        font.GetFontMetrics(out var metrics);
        Ascent = MathF.Round(-metrics.Ascent * Enlarged);
        Height = Ascent + MathF.Round((metrics.Descent + metrics.Leading) * Enlarged);
    }

    public float Enlarged { get; }

    /// <summary>From the baseline to the top of the line, in whole pixels.</summary>
    public float Ascent { get; }

    public float Height { get; }

    /// <summary>Null when no font has the character.</summary>
    public Glyph? Find(int code)
    {
        if (glyphs.TryGetValue(code, out var known)) return known;
        var number = font.GetGlyph(code);
        return glyphs[code] = number != 0 ? Measure(number) : fallback?.Find(code);
    }

    private Glyph Measure(ushort number)
    {
        Span<float> advance = stackalloc float[1];
        Span<SKRect> box = stackalloc SKRect[1];
        font.GetGlyphWidths([number], advance, box);
        if (font.Embolden) advance[0] += font.Size * Thickening;
        return new Glyph(font, number, MathF.Round(advance[0] * Enlarged), SKRectI.Ceiling(box[0], true), Enlarged);
    }
}
