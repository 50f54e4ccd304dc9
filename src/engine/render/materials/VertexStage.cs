namespace Engine;

/// <summary>What the corners come from, and with it where the main texture lies.</summary>
internal enum VertexStage
{
    Mesh,

    /// <summary>A mesh that bends with its bones.</summary>
    Skinned,

    /// <summary>A canvas whose pictures lie in the <see cref="PictureArray"/>.</summary>
    CanvasArray,

    /// <summary>A canvas that shows a texture of its own.</summary>
    CanvasTexture,

    /// <summary>The four corners of the whole picture.</summary>
    Screen,
}
