namespace Engine;

/// <summary>Graphics that follow each other and are drawn in one call; or, between two such runs, a nested canvas.</summary>
internal readonly record struct CanvasRun(Material? Material, Texture? Texture, bool Repeats, int First, int Count, Canvas? Nested = null);
