namespace Engine;

/// <summary>A value that a shader takes: its type as the shader writes it, and what it is when nobody sets it.</summary>
internal sealed record ShaderProperty(string Name, string Type, PropertyValue Default);
