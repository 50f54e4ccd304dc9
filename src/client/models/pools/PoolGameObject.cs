using Engine;

namespace zub.res;

/// <summary>The way of a pooled object back into the pool that gave it out.</summary>
[Stored("zub.res.PoolGameObject")]
public sealed class PoolGameObject : Component
{
    /// <summary>Whether it goes back by itself when an object around it does.</summary>
    public bool autoDispose = true;

    /// <summary>What its template says of that.</summary>
    internal bool AutoDisposeAtFirst { private get; set; } = true;

    /// <summary>Whether the object is idle in its pool.</summary>
    public bool disposed { get; set; }

    /// <summary>Game time at which it last came back.</summary>
    public float idleTm { get; internal set; }

    /// <summary>The layer on which it was made.</summary>
    public int origLayer { get; private set; }

    /// <summary>How often it has gone out.</summary>
    internal int Uses { get; private set; }

    internal IObjectPool? pool { get; set; }

    /// <summary>Who asked for the object in its present use.</summary>
    internal ModelLoadHandler? h { get; private set; }

    /// <summary>Begins a use of the object.</summary>
    internal void GoOut(ModelLoadHandler? handler)
    {
        (disposed, h) = (false, handler);
        Uses++;
    }

    /// <summary>Ends a use. An idle object keeps nothing of whoever had it.</summary>
    internal void ComeBack() => (disposed, h, autoDispose) = (true, null, AutoDisposeAtFirst);

    /// <summary>Gives the object back; one without a pool is destroyed.</summary>
    public void Dispose()
    {
        if (disposed) return;
        if (pool != null) pool.Despawn(this);
        else Life.Destroy(Object);
    }

    /// <summary>A message that anybody may send to the object.</summary>
    public void DoDispose() => Dispose();

    /// <summary>A message of the pool that takes back an object around this one.</summary>
    public void OnDespawn()
    {
        if (autoDispose) Dispose();
    }

    protected override void WhenCreated() => origLayer = Object.Layer;

    protected override void WhenDestroyed() => pool?.OnDestroy(Object);
}
