using Builder;
using Engine;
using SkiaSharp;

namespace Content.Art;

/// <summary>One painted character and its place on the common picture, in pixels from the top left.</summary>
internal sealed class DigitGlyph
{
    /// <summary>Sideways shift per height.</summary>
    private const float Slant = -0.16f;

    private readonly SKPath letter;

    public DigitGlyph(DigitStyle style, char character)
    {
        (Style, Character) = (style, character);
        var typeface = SystemFonts.Chinese ?? throw new ContentException("the font is missing that tools/install installs");
        using var font = new SKFont(typeface, style.Size) { SkewX = Slant };
        letter = font.GetTextPath(character.ToString(), new SKPoint(0, 0));
        Width = (int)MathF.Round(font.MeasureText(character.ToString())) + 2 * style.Margin + style.Lean;
        Height = (int)MathF.Ceiling(style.Size * 1.1f) + 2 * style.Margin;
    }

    public DigitStyle Style { get; }

    public char Character { get; }

    public string Name => $"{Style.Name}_{(int)Character:x4}";

    public int Left { get; set; }

    public int Top { get; set; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>From the outside: a thin dark line, the golden rim, the dark edge that also fills the letter's holes, the face.</summary>
    public void Draw(SKCanvas canvas)
    {
        canvas.Save();
        canvas.ClipRect(SKRect.Create(Left, Top, Width, Height));
        canvas.Translate(Left + Style.Margin + Style.Lean / 3f, Top + Style.Margin + Style.Size * 0.88f);
        // Chinese letters have many strokes and stay thin, or they would run together.
        var bold = Character < 128 ? 0.035f : 0.012f;
        Paint(canvas, bold + 0.125f, Style.Edge);
        Paint(canvas, bold + 0.095f, new(0xFF, 0xF3, 0xC4), Palette.Gold, new(0xC9, 0x7A, 0x26));
        Paint(canvas, bold + 0.05f, Style.Edge);
        Paint(canvas, bold, Style.Face);
        canvas.Restore();
    }

    /// <param name="reach">How far the colour goes beyond the letter, as a share of its size.</param>
    /// <param name="colours">From top to bottom.</param>
    private void Paint(SKCanvas canvas, float reach, params SKColor[] colours)
    {
        SKColor[] down = colours is [var only] ? [only, only] : colours;
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, -Style.Size * 0.8f), new SKPoint(0, Style.Size * 0.05f), down, SKShaderTileMode.Clamp);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = 2 * reach * Style.Size,
            StrokeJoin = SKStrokeJoin.Round,
            Shader = shader,
        };
        canvas.DrawPath(letter, paint);
    }
}
