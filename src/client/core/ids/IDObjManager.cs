using zub;

namespace Qelix;

/// <summary>Finds marked objects by their key.</summary>
public sealed class IDObjManager : Singleton<IDObjManager>
{
    private readonly Dictionary<string, List<IDObj>> _map = [];

    public void Add(IDObj obj)
    {
        if (!_map.TryGetValue(obj.key, out var marked)) _map[obj.key] = marked = [];
        marked.Add(obj);
    }

    public void Remove(IDObj obj)
    {
        if (_map.TryGetValue(obj.key, out var marked)) marked.Remove(obj);
    }

    /// <summary>The objects of a key in the order of their registration; null for one that was never registered.</summary>
    public IDObj[]? Get(string key) => _map.TryGetValue(key, out var marked) ? [.. marked] : null;
}
