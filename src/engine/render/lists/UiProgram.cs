namespace Engine;

/// <summary>
/// How the interface is drawn: canvases fill a <see cref="Geometry"/> of <see cref="CanvasVertex"/> and add its parts to
/// the draw lists. A part without a texture reads the picture array, so everything in it that follows each other with the
/// same material is one part.
/// </summary>
internal static class UiProgram
{
    /// <summary>Queue of everything that a canvas draws.</summary>
    public const int Queue = 3000;

    /// <summary>An empty buffer for one canvas.</summary>
    public static Geometry NewBuffer() => new(VertexLayout.Canvas);
}
