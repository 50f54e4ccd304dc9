using Engine;

namespace zub.res;

/// <summary>
/// Letting go what is out of use: idle objects after a third of the release time, and a template after all of it, counted
/// from when its last object was found gone.
/// </summary>
public sealed partial class CommonObjectPool
{
    private const float DestroyDelay = 0.2f;

    private readonly float gcTime;

    /// <summary>All living objects of a key, out or idle.</summary>
    private readonly Dictionary<string, List<PoolGameObject>> instances = [];

    /// <summary>When an object of the key last went out or came back.</summary>
    private readonly Dictionary<string, float> poolTimes = [];

    /// <summary>Since when a template has no objects.</summary>
    private readonly Dictionary<string, float> prefabTimes = [];

    private readonly List<string> toremove = [];

    /// <summary>Whether anything is let go by time. Battles keep their models.</summary>
    public bool canGC { get; set; } = true;

    private void Track(string id, PoolGameObject made)
    {
        prefabTimes.Remove(id);
        if (!instances.TryGetValue(id, out var living)) living = instances[id] = [];
        living.Add(made);
    }

    private void doGC()
    {
        if (!canGC) return;
        var now = Clock.Now;
        checkPoolTimes(now);
        checkPrefabTimes(now);
        checkInst(now);
    }

    private void checkPoolTimes(float now)
    {
        foreach (var id in Due(poolTimes, now, gcTime / 3))
        {
            poolTimes.Remove(id);
            if (!pools.Remove(id, out var idle)) continue;
            foreach (var po in idle)
            {
                if (!po.Alive()) continue;
                idMaps.Remove(po.Object.Id);
                Life.Destroy(po.Object, DestroyDelay);
            }
        }
    }

    private void checkPrefabTimes(float now)
    {
        foreach (var id in Due(prefabTimes, now, gcTime))
        {
            prefabTimes.Remove(id);
            if (prefabs.Remove(id)) OnReleaseAsset?.Invoke(id);
        }
    }

    private void checkInst(float now)
    {
        toremove.Clear();
        foreach (var (id, living) in instances)
        {
            living.RemoveAll(static po => !po.Alive());
            if (living.Count == 0) toremove.Add(id);
        }
        foreach (var id in toremove)
        {
            instances.Remove(id);
            prefabTimes[id] = now;
        }
    }

    private List<string> Due(Dictionary<string, float> times, float now, float age)
    {
        toremove.Clear();
        foreach (var (id, since) in times)
        {
            if (now - since > age) toremove.Add(id);
        }
        return toremove;
    }
}
