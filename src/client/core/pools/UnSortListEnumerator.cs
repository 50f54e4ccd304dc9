namespace Qelix;

/// <summary>Walks the filled slots of a list; the item it stands on may be replaced.</summary>
public sealed class UnSortListEnumerator<T>
    where T : class
{
    private T?[] _data = [];
    private int _curIndex;
    private int _max;

    public T Current { get => _data[_curIndex]!; set => _data[_curIndex] = value; }

    public bool MoveNext()
    {
        do _curIndex++;
        while (_curIndex <= _max && _data[_curIndex] == null);
        return _curIndex <= _max;
    }

    internal UnSortListEnumerator<T> Begin(T?[] data, int max)
    {
        _data = data;
        _curIndex = -1;
        _max = max;
        return this;
    }
}
