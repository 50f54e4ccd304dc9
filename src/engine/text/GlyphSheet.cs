namespace Engine;

/// <summary>Characters that were painted beforehand, for instance golden digits: each code has a sprite on one picture.</summary>
[Stored]
public sealed class GlyphSheet : DataAsset
{
    [Stored] public Texture? Texture { get; set; }

    /// <summary>Null: the one that all plain graphics share.</summary>
    [Stored] public Material? Material { get; set; }

    [Stored] public GlyphCode[] Codes { get; set; } = [];

    [Stored] public Sprite?[] Glyphs { get; set; } = [];

    /// <summary>The sprite of the first entry with that code; null when there is none.</summary>
    /// <param name="code">A UTF-16 unit.</param>
    public Sprite? Find(int code)
    {
        foreach (var entry in Codes)
        {
            if (entry.Code == code) return entry.Glyph >= 0 && entry.Glyph < Glyphs.Length ? Glyphs[entry.Glyph] : null;
        }
        return null;
    }
}
