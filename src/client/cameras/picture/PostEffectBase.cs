using Engine;

/// <summary>Changes the finished picture of the camera on its object with a shader.</summary>
public abstract class PostEffectBase : Component
{
    public Shader? shader;

    private Material? material;

    /// <summary>Made when first asked for; none without a shader.</summary>
    protected Material? Material => material ??= shader.Alive() ? new Material(shader) : null;

    protected override void WhenDestroyed() => Life.Destroy(material);
}
