using Engine;

namespace zub.res;

/// <summary>Who asked for a pooled object, and with which parameters.</summary>
public sealed class ModelLoadHandler(IModelLoadCallback? cb, object?[] param)
{
    public void OnModelSpawn(SceneObject obj) => cb?.OnModelSpawn(obj, param);

    public void OnModelUnSpawn(SceneObject obj) => cb?.OnModelUnSpawn(obj, param);
}
