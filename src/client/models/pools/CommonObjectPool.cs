using System.Numerics;
using Engine;
using zub.util;

namespace zub.res;

/// <summary>
/// Keeps scene objects by key, so that they are made once and used again and again. Its owner loads the templates, and
/// hears when one is taken in and when it is let go.
/// </summary>
public sealed partial class CommonObjectPool : IObjectPool
{
    /// <summary>Where idle objects wait, and where new ones come to life, out of every camera's sight.</summary>
    private static readonly Vector3 holderPlace = new(10000, 10000, 10000);
    private static readonly Vector3 birthPlace = new(0, -10000, 0);

    private readonly Dictionary<string, List<PoolGameObject>> pools = [];
    private readonly Dictionary<string, SceneObject> prefabs = [];

    /// <summary>The keys of all objects that are out or idle, by the objects' numbers.</summary>
    private readonly Dictionary<int, string> idMaps = [];

    private readonly SceneObject root;

    /// <param name="gcTime">Seconds after which unused templates are let go; 0 keeps everything until it is cleared.</param>
    public CommonObjectPool(string name, float gcTime)
    {
        this.gcTime = gcTime;
        root = new SceneObject("poolroot_" + name);
        root.Transform.LocalPosition = holderPlace;
        root.KeepAcrossScenes();
        if (gcTime > 0) root.Transform.Later(doGC, gcTime / 2, gcTime / 2);
    }

    /// <summary>Makes a used object like a fresh one, before it wakes.</summary>
    public Action<string, SceneObject>? Renew { private get; set; }

    public Action<string, SceneObject>? OnSpawned { private get; set; }

    public Action<string, SceneObject>? OnDespawned { private get; set; }

    /// <summary>Hears the key of every template that is taken in.</summary>
    public Action<string>? OnRefAsset { private get; set; }

    /// <summary>Hears the key of every template that is let go.</summary>
    public Action<string>? OnReleaseAsset { private get; set; }

    /// <summary>False once the engine has ended the objects that were kept across scenes.</summary>
    internal bool IsOpen => root.Alive();

    public bool havePrefab(string id) => prefabs.ContainsKey(id);

    /// <summary>Whether the key has a template and an object of it has been given back lately.</summary>
    public bool IsEnterPool(string id) => pools.ContainsKey(id) && havePrefab(id);

    public void AddPrefab(string id, SceneObject template)
    {
        var isNew = !havePrefab(id);
        prefabs[id] = template;
        if (isNew) OnRefAsset?.Invoke(id);
    }

    public SceneObject? Spawn(string id, ModelLoadHandler? h, Transform? parent, bool isActive)
    {
        if ((TakeIdle(id) ?? Make(id)) is not { } pooled) return null;

        var obj = pooled.Object;
        pooled.pool = this;
        if (parent != null) obj.Transform.SetParent(parent, keepWorld: false);
        obj.SetActive(true);
        obj.SendDown("OnSpawn");
        pooled.GoOut(h);
        idMaps[obj.Id] = id;
        try
        {
            OnSpawned?.Invoke(id, obj);
        }
        catch (Exception failure)
        {
            LoggerHelper.Except(failure, "on spawn :" + id);
        }
        h?.OnModelSpawn(obj);
        poolTimes[id] = Clock.Now;
        return obj;
    }

    /// <summary>
    /// Takes an object back with all pooled objects on it, and ends their tweens: those would move the next user's. One that
    /// is not from here is destroyed.
    /// </summary>
    public void Despawn(PoolGameObject? po)
    {
        if (!po.Alive()) return;
        var obj = po.Object;
        po.h?.OnModelUnSpawn(obj);
        if (!IsOpen || !idMaps.TryGetValue(obj.Id, out var id))
        {
            Life.Destroy(obj);
            return;
        }
        OnDespawned?.Invoke(id, obj);
        if (!pools.TryGetValue(id, out var idle)) idle = pools[id] = [];
        if (idle.Contains(po)) return;

        po.ComeBack();
        Tweens.Settle(obj);
        obj.SendToAll("OnDespawn");
        obj.SetActive(false);
        obj.Transform.SetParent(root.Transform, keepWorld: false);
        idle.Add(po);
        po.idleTm = poolTimes[id] = Clock.Now;
    }

    public void OnDestroy(SceneObject obj) => idMaps.Remove(obj.Id);

    /// <summary>Destroys all idle objects and lets all templates go. Objects that are out end when they come back.</summary>
    public void Clear()
    {
        foreach (var po in pools.Values.SelectMany(idle => idle).Where(po => po.Alive())) Life.Destroy(po.Object);
        pools.Clear();
        var released = prefabs.Keys.ToArray();
        prefabs.Clear();
        foreach (var id in released) OnReleaseAsset?.Invoke(id);
        idMaps.Clear();
    }

    /// <summary>The idle object that came back last; those that somebody destroyed are passed over.</summary>
    private PoolGameObject? TakeIdle(string id)
    {
        if (!pools.TryGetValue(id, out var idle)) return null;
        while (idle.Count > 0)
        {
            var last = idle[^1];
            idle.RemoveAt(idle.Count - 1);
            if (!last.Alive()) continue;
            Renew?.Invoke(id, last.Object);
            return last;
        }
        return null;
    }

    private PoolGameObject? Make(string id)
    {
        if (!prefabs.TryGetValue(id, out var template) || !template.Alive()) return null;
        var obj = template.Copy();
        obj.Transform.LocalPosition = birthPlace;
        obj.Transform.LocalRotation = Quaternion.Identity;
        var pooled = obj.GetOrAddComponent<PoolGameObject>();
        pooled.AutoDisposeAtFirst = pooled.autoDispose;
        Track(id, pooled);
        return pooled;
    }
}
