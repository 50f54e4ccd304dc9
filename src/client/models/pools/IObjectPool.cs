using Engine;

namespace zub.res;

/// <summary>Gives scene objects out by key and takes them back.</summary>
public interface IObjectPool
{
    /// <summary>Hears of every object that goes out, with its key.</summary>
    Action<string, SceneObject>? OnSpawned { set; }

    Action<string, SceneObject>? OnDespawned { set; }

    /// <summary>An object of that key, always active; null when the key has neither an idle object nor a template.</summary>
    SceneObject? Spawn(string id, ModelLoadHandler? h, Transform? parent, bool isActive);

    void AddPrefab(string id, SceneObject template);

    void Despawn(PoolGameObject? obj);

    /// <summary>Forgets an object that is destroyed.</summary>
    void OnDestroy(SceneObject obj);

    void Clear();
}
