using Engine;

namespace zub.res;

/// <summary>Marks an object that belongs to a pool.</summary>
public sealed class PoolGameObject : Component
{
    /// <summary>Whether the object is back in its pool.</summary>
    public bool disposed { get; set; }

    /// <summary>Takes the object back; without one it is destroyed.</summary>
    internal Action<PoolGameObject>? Pool { get; set; }

    public void Dispose()
    {
        if (disposed) return;
        disposed = true;
        if (Pool != null) Pool(this);
        else Life.Destroy(Object);
    }
}
