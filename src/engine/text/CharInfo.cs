namespace Engine;

/// <summary>Where one UTF-16 unit of a text stands, in scaled pixels.</summary>
/// <param name="X">The pen before it, from the pivot.</param>
/// <param name="Quad">Its quad in the mesh; -1: none, as for tags and for what was cut off.</param>
public readonly record struct CharInfo(float X, float Advance, int Quad, int Line);
