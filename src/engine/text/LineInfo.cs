namespace Engine;

/// <summary>A line of a text, in scaled pixels.</summary>
/// <param name="First">Index of its first character in the text.</param>
/// <param name="Top">Its upper edge, from the pivot.</param>
public readonly record struct LineInfo(int First, float Top, float Height);
