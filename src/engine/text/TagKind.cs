namespace Engine;

public enum TagKind
{
    Bold,
    Italic,
    Size,
    Color,

    /// <summary>An empty place for a picture; it has no closing tag.</summary>
    Quad,

    /// <summary>Means something to one kind of text only, as a link does.</summary>
    Own,
}
