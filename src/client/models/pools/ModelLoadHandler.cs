using Engine;

namespace zub.res;

/// <summary>Who asked for a pooled object, and with which parameters.</summary>
public sealed class ModelLoadHandler(IModelLoadCallback? cb, object?[] param)
{
    public IModelLoadCallback? cb { get; private set; } = cb;

    public object?[] param { get; private set; } = param;

    public void OnModelSpawn(SceneObject obj) => cb?.OnModelSpawn(obj, param);

    public void OnModelUnSpawn(SceneObject obj) => cb?.OnModelUnSpawn(obj, param);

    /// <summary>From now on nobody hears of the object.</summary>
    public void Dispose() => (cb, param) = (null, []);
}
