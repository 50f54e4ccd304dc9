using Engine;

namespace zub;

/// <summary>Lets a model look at a moving point, and shakes it when it is hit.</summary>
public sealed class IKBehaviour : Component
{
    public enum IKType
    {
        HeroDisplay,
        IKShake,
    }

    /// <summary>The model.</summary>
    public SceneObject? Target { get; set; }

    public Role? m_role { get; set; }

    public bool Pause { set { } }

    public static IKBehaviour Create(IKType type) => new SceneObject("__IK").Add<IKBehaviour>();

    public void Shake(string key)
    {
    }

    public void Dispose() => Life.Destroy(Object);
}
