namespace Engine;

/// <summary>What the last frame cost.</summary>
public readonly record struct DrawStats(int DrawCalls, int CanvasesRebuilt);
