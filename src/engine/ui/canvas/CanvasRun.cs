namespace Engine;

/// <summary>Graphics that follow each other and are drawn in one call; or, between two such runs, a nested canvas.</summary>
internal readonly record struct CanvasRun(Material? Material, Texture? Texture, bool Repeats, int First, int Count, bool HasGrey, Canvas? Nested = null)
{
    /// <summary>Takes in what follows, if one call can draw both.</summary>
    public bool TryJoin(in CanvasRun next, out CanvasRun both)
    {
        both = this with { Count = Count + next.Count, HasGrey = HasGrey || next.HasGrey };
        return Nested == null && Material == next.Material && Texture == next.Texture && Repeats == next.Repeats;
    }
}
