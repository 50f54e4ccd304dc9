namespace Qelix;

/// <summary>
/// A growing list whose items keep their slot until they are removed; the next item fills the lowest hole. It has one
/// enumerator, so it cannot be walked twice at the same time.
/// </summary>
public sealed class UnSortList<T>
    where T : class
{
    private readonly UnSortListEnumerator<T> _enumerator = new();
    private T?[] _data;
    private int _maxValidIndex = -1;
    private int _minEmptyIndex;

    public UnSortList(int capacity = 4) => _data = new T?[capacity];

    public int Count { get; private set; }

    public int Capacity => _data.Length;

    /// <summary>Adds an item and answers its slot.</summary>
    public int Add(T item)
    {
        var slot = _minEmptyIndex;
        if (slot == _data.Length) Array.Resize(ref _data, Math.Max(4, _data.Length * 2));
        _data[slot] = item;
        _maxValidIndex = Math.Max(_maxValidIndex, slot);
        while (_minEmptyIndex < _data.Length && _data[_minEmptyIndex] != null) _minEmptyIndex++;
        Count++;
        return slot;
    }

    /// <summary>Removes the item wherever it stands.</summary>
    public void Remove(T item) => RemoveIf(item.Equals);

    public T[] RemoveIf(Func<T, bool> compare)
    {
        var removed = new List<T>();
        for (var slot = 0; slot <= _maxValidIndex; slot++)
        {
            if (_data[slot] is not { } item || !compare(item)) continue;
            removed.Add(item);
            _data[slot] = null;
            _minEmptyIndex = Math.Min(_minEmptyIndex, slot);
            Count--;
        }
        while (_maxValidIndex >= 0 && _data[_maxValidIndex] == null) _maxValidIndex--;
        return [.. removed];
    }

    public T[] FindIf(Func<T, bool> compare) => [.. _data.OfType<T>().Where(compare)];

    public T[] ToArray() => [.. _data.OfType<T>()];

    public void Clear()
    {
        Array.Clear(_data, 0, _maxValidIndex + 1);
        _maxValidIndex = -1;
        _minEmptyIndex = 0;
        Count = 0;
    }

    public UnSortListEnumerator<T> GetEnumerator() => _enumerator.Begin(_data, _maxValidIndex);
}
