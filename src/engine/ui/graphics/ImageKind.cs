namespace Engine;

public enum ImageKind
{
    /// <summary>The whole picture, stretched.</summary>
    Simple,

    /// <summary>Corners keep their size; edges and middle stretch.</summary>
    Sliced,

    /// <summary>The middle repeats instead of stretching.</summary>
    Tiled,

    /// <summary>Only the share that <see cref="Image.FillAmount"/> tells.</summary>
    Filled,
}
