using Engine;

namespace zub;

/// <summary>Short forms for the components of an object.</summary>
public static class GameObjectExtensions
{
    /// <summary>The object's component of this type, added when there is none.</summary>
    public static T GetOrAddComponent<T>(this SceneObject gameObject)
        where T : Component, new() => gameObject.Get<T>() ?? gameObject.Add<T>();
}
