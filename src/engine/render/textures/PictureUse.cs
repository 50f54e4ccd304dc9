namespace Engine;

/// <summary>What a layer of the picture array holds; the two are never mixed, so that glyphs can be thrown away alone.</summary>
internal enum PictureUse
{
    Pictures,
    Glyphs,
}
