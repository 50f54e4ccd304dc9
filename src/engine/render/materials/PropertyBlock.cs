/*
 * Collects overrides as id and value pairs: each string overload turns its name into an id through
 * Shader.PropertyId, and setting an id again replaces its earlier value, whatever its kind.
 */
using System.Numerics;

namespace Engine;

/// <summary>Shader values of one renderer, which win over those of its materials.</summary>
public sealed class PropertyBlock
{
    internal PropertyValues Values { get; } = new();

    public void Set(string p, float v) => Set(Shader.PropertyId(p), v);

    /// <summary>
    /// Only X carries the number, as Material.Float reads it.
    /// </summary>
    public void Set(int p, float v) => Values.Set(p, new Vector4(v, 0, 0, 0));

    public void Set(string p, Vector4 v) => Set(Shader.PropertyId(p), v);

    public void Set(int p, Vector4 v) => Values.Set(p, v);

    public void Set(string p, Color v) => Set(Shader.PropertyId(p), v);

    public void Set(int p, Color v) => Values.Set(p, v);

    public void Set(string p, Texture? v) => Set(Shader.PropertyId(p), v);

    public void Set(int p, Texture? v) => Values.Set(p, v);

    public void Clear() => Values.Clear();
}
