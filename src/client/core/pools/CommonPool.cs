using Engine;
using zub.util;

namespace zub.Common;

/// <summary>
/// Keeps objects by key and releases those that nobody has used for a while. A shared object stays as long as it has
/// users.
/// </summary>
public sealed class CommonPool : IDisposable
{
    private const int CheckMs = 5000;

    private readonly List<string> toDelObjs = [];
    private Dictionary<string, PoolItem>? _dict = [];
    private float _gcTm = 60;

    /// <summary>Seconds without use after which an object is released.</summary>
    public float gcTm { set => _gcTm = value; }

    /// <summary>The type of the objects made for unknown keys; null makes none.</summary>
    public Type? proto { get; set; }

    public void add(string key, object obj)
    {
        _dict![key] = new PoolItem(obj, Clock.Now);
        startGC();
    }

    /// <summary>The object of a key, which stays here, or a fresh one that is not kept.</summary>
    public object? getData(string key)
    {
        if (_dict!.TryGetValue(key, out var item)) return item.data;
        return proto == null ? null : Activator.CreateInstance(proto);
    }

    public void Dispose()
    {
        TimerManager2.DelTimer(checkGC);
        foreach (var item in _dict!.Values) disposeItem(item);
        _dict = null;
    }

    /// <summary>The timer service knows the check by its handler, so asking again after a restart arms it anew.</summary>
    private void startGC()
    {
        if (!TimerManager2.HasTimer(checkGC)) TimerManager2.AddTimer(CheckMs, CheckMs, checkGC);
    }

    private void checkGC()
    {
        if (_dict!.Count == 0)
        {
            TimerManager2.DelTimer(checkGC);
            return;
        }
        foreach (var (key, item) in _dict)
        {
            if (IsIdle(item)) toDelObjs.Add(key);
        }
        foreach (var key in toDelObjs)
        {
            if (_dict.Remove(key, out var item)) disposeItem(item);
        }
        toDelObjs.Clear();
    }

    private bool IsIdle(PoolItem item) => item.data is IRefObject shared
        ? shared.refCount == 0 && Clock.Now - shared.idleTime > _gcTm
        : Clock.Now - item.tm > _gcTm;

    private static void disposeItem(PoolItem item) => (item.data as IDisposable)?.Dispose();

    private readonly record struct PoolItem(object data, float tm);
}
