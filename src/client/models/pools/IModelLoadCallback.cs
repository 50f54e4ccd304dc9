using Engine;

namespace zub.res;

/// <summary>Hears when a model that it asked for goes out of its pool, and when it comes back.</summary>
public interface IModelLoadCallback
{
    void OnModelSpawn(SceneObject obj, object?[] param);

    void OnModelUnSpawn(SceneObject obj, object?[] param);
}
