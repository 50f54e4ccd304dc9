using Engine;

/// <summary>Keeps shaders loaded as long as its template.</summary>
public sealed class ShaderRef : Component
{
    public Shader?[] shader = [];
}
