namespace Engine;

/// <summary>A graphic or a nested canvas in the drawing order of its canvas, with what it inherits on the way down.</summary>
internal readonly record struct CanvasEntry(Graphic? Graphic, Canvas? Nested, CanvasState State)
{
    public Transform Transform => Graphic?.Transform ?? Nested!.Transform;

    /// <summary>What a nested canvas inherits is its own affair.</summary>
    public bool DrawsLike(in CanvasEntry other) =>
        Graphic == other.Graphic && Nested == other.Nested && (Graphic == null || State == other.State);
}
