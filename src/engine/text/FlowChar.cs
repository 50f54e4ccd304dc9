using System.Numerics;

namespace Engine;

/// <summary>A character on its way into a line: one outside of tags, or a quad tag as a whole.</summary>
/// <param name="Index">Its first UTF-16 unit in the text.</param>
/// <param name="Code">Its character number.</param>
/// <param name="Glyph">Null when it shows nothing.</param>
/// <param name="Ascent">Height of its font above the baseline.</param>
/// <param name="Shape">Size of a quad tag in pixels.</param>
internal readonly record struct FlowChar(int Index, int Code, Glyph? Glyph, float Advance, float Ascent, float Height, Color32 Color, Vector2 Shape = default);
