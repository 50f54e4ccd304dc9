namespace Engine;

internal enum TagKind
{
    Bold,
    Italic,
    Size,
    Color,

    /// <summary>An empty place for a picture; it has no closing tag.</summary>
    Quad,
}
