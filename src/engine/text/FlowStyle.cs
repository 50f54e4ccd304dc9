namespace Engine;

/// <summary>What the tags around a character say.</summary>
internal readonly record struct FlowStyle(FontStrike Strike, int Size, TextStyle Style, Color32 Color);
