namespace zub.util;

/// <summary>Gives the same objects out again; the one that has been idle longest comes first.</summary>
public class TypeObjectPool<T>
    where T : class, IPoolObj, new()
{
    private readonly Queue<T> pools = new();

    public T Get(params object?[] setupParameters)
    {
        if (!pools.TryDequeue(out var obj)) obj = new T { DisposeHandler = DisposeHandler };
        obj.SetupObject(setupParameters);
        return obj;
    }

    /// <summary>Takes an object back.</summary>
    public void DisposeHandler(IPoolObj obj)
    {
        if (obj is not T idle) return;
        Park(idle);
        pools.Enqueue(idle);
    }

    protected virtual void Park(T idle)
    {
    }
}
