using SkiaSharp;

namespace Engine;

/// <summary>A font for texts. Characters that it lacks come from the system's Chinese font.</summary>
public sealed class Font : EngineObject
{
    private readonly SKTypeface? face;
    private readonly Dictionary<(int Size, TextStyle Style), FontStrike> strikes = [];

    private Font(SKTypeface? face) => this.face = face;

    /// <summary>The system's Chinese font, for texts without a font of their own.</summary>
    public static Font System { get; } = new(SystemFonts.Chinese) { Name = "system" };

    /// <summary>Prepares characters, so that the first text with them does not have to.</summary>
    public void Request(string text, int size, TextStyle s)
    {
        if (Strike(size, s) is not { } strike) return;
        foreach (var rune in text.EnumerateRunes()) strike.Find(rune.Value)?.TakePlace();
    }

    /// <summary>Way to the next character in pixels; false when no font has it.</summary>
    public bool TryAdvance(char c, int size, TextStyle s, out float advance)
    {
        var glyph = Strike(size, s)?.Find(c);
        advance = glyph?.Advance ?? 0;
        return glyph != null;
    }

    /// <summary>The font at one size and style; null when there is no font at all.</summary>
    internal FontStrike? Strike(int size, TextStyle style)
    {
        if (strikes.TryGetValue((size, style), out var strike)) return strike;
        if (face == null) return null;
        var fallback = this == System ? null : System.Strike(size, style);
        return strikes[(size, style)] = new FontStrike(face, size, style, fallback);
    }

    /// <summary>An entry without a payload stands for the system's Chinese font.</summary>
    [AssetReader(AnyThread = true)]
    internal static Font Read(AssetSource source)
    {
        if (source.Bytes.Length == 0) return new Font(SystemFonts.Chinese) { Name = source.Name };
        using var data = SKData.CreateCopy(source.Bytes);
        return SKTypeface.FromData(data) is { } face ? new Font(face) { Name = source.Name } : throw new InvalidDataException("no font");
    }
}
