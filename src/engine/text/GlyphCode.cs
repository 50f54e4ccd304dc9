namespace Engine;

/// <summary>Which glyph of a <see cref="GlyphSheet"/> shows a character.</summary>
[Stored]
public sealed class GlyphCode
{
    public int Code;

    /// <summary>Its place among the sheet's glyphs.</summary>
    public int Glyph;
}
