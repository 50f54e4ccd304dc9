using System.Numerics;

namespace Engine;

/// <summary>A tag inside a text, from its "&lt;" up to <paramref name="End"/>, the character after its "&gt;".</summary>
/// <param name="Size">Of "size" and "quad"; 0 = the size around it.</param>
/// <param name="Shape">Width and height of a quad in sizes.</param>
public readonly record struct TextTag(int Start, int End, TagKind Kind, bool Closes = false, Color32 Color = default, int Size = 0, Vector2 Shape = default);
