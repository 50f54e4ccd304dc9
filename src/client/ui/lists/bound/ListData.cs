/*
 * Keeps the elements and, at the same indices, a flag for each that says whether it changed.
 * Changes mark the elements they touch and the list as a whole. ListView.Rebuild fills the items
 * of marked elements again and then writes false to IsDirty, which clears the marks. The two inner
 * lists must stay equally long, as the view reads both with one index.
 */
using System.Collections;

namespace zub.ui.component;

/// <summary>The elements of a <see cref="ListView"/>, and which of them changed since it showed them last.</summary>
public sealed class ListData : IList
{
    private readonly List<object?> _data = [];
    private readonly List<bool> modifyFlag = [];
    /// <summary>
    /// True from the start, so that even a list without elements gets a rebuild, which drops the
    /// items left from other data.
    /// </summary>
    private bool isDirty = true;

    public ListData()
    {
    }

    public ListData(IList list)
    {
        foreach (var element in list) Add(element);
    }

    /// <summary>
    /// The cast picks the constructor for IList; without it this one would refer to itself.
    /// </summary>
    public ListData(object?[] elements) : this((IList)elements)
    {
    }

    /// <summary>One flag for every element.</summary>
    public IReadOnlyList<bool> ModifyFlag => modifyFlag;

    /// <summary>Whether some element changed. Writing false forgets all changes.</summary>
    public bool IsDirty
    {
        get => isDirty;
        set
        {
            isDirty = value;
            if (!value) Flag(0, modifyFlag.Count, false);
        }
    }

    public int Count => _data.Count;

    public bool IsFixedSize => false;

    public bool IsReadOnly => throw new NotImplementedException();

    public bool IsSynchronized => throw new NotImplementedException();

    public object SyncRoot => throw new NotImplementedException();

    public object? this[int index]
    {
        get => _data[index];
        set
        {
            _data[index] = value;
            Flag(index, index + 1, true);
        }
    }

    public int Add(object? value)
    {
        Insert(_data.Count, value);
        return _data.Count - 1;
    }

    public void Insert(int index, object? value)
    {
        _data.Insert(index, value);
        // The new flag can go to the end because FlagFrom marks everything from the index on:
        // three unmarked elements and an insert at 1 give false, true, true, true.
        modifyFlag.Add(true);
        FlagFrom(index);
    }

    public void RemoveAt(int index)
    {
        _data.RemoveAt(index);
        modifyFlag.RemoveAt(index);
        // When the last element goes, no flag is left to set, but Flag still makes the list dirty,
        // so that the view drops its surplus item.
        FlagFrom(index);
    }

    public void Remove(object? value)
    {
        var index = _data.IndexOf(value);
        if (index >= 0) RemoveAt(index);
    }

    public void Clear()
    {
        _data.Clear();
        modifyFlag.Clear();
        isDirty = true;
    }

    public int IndexOf(object? value) => _data.IndexOf(value);

    public bool Contains(object? value) => _data.Contains(value);

    public void CopyTo(Array array, int index) => throw new NotImplementedException();

    public IEnumerator GetEnumerator() => throw new NotImplementedException();

    /// <summary>Marks an element and all behind it: they moved.</summary>
    internal void FlagFrom(int index) => Flag(index, modifyFlag.Count, true);

    private void Flag(int from, int to, bool isChanged)
    {
        for (var i = from; i < to; i++) modifyFlag[i] = isChanged;
        isDirty |= isChanged;
    }
}
