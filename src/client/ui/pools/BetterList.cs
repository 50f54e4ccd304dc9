using System.Collections;

namespace zub.ui.ext;

/// <summary>A growing list whose array can be read directly. Slots from <see cref="size"/> on are not part of the list.</summary>
public sealed class BetterList<T> : IEnumerable<T>
{
    private const int FirstCapacity = 32;

    public T[]? buffer;

    public int size;

    /// <summary>Negative when <paramref name="left"/> comes first.</summary>
    public delegate int CompareFunc(T left, T right);

    public T this[int i]
    {
        get => buffer![i];
        set => buffer![i] = value;
    }

    public IEnumerator<T> GetEnumerator()
    {
        for (var i = 0; i < size; i++) yield return buffer![i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public void Add(T item)
    {
        GrowWhenFull();
        buffer![size++] = item;
    }

    /// <summary>Outside the list it appends.</summary>
    public void Insert(int index, T item)
    {
        GrowWhenFull();
        if (index < 0 || index > size) index = size;
        Array.Copy(buffer!, index, buffer!, index + 1, size - index);
        buffer![index] = item;
        size++;
    }

    public bool Contains(T item) => IndexOf(item) >= 0;

    public int IndexOf(T item) => buffer == null ? -1 : Array.IndexOf(buffer, item, 0, size);

    public bool Remove(T item)
    {
        var index = IndexOf(item);
        RemoveAt(index);
        return index >= 0;
    }

    public void RemoveAt(int index)
    {
        if (buffer == null || index < 0 || index >= size) return;
        size--;
        Array.Copy(buffer, index + 1, buffer, index, size - index);
        buffer[size] = default!;
    }

    /// <summary>Takes the last one off; the default when there is none.</summary>
    public T? Pop()
    {
        if (buffer == null || size == 0) return default;
        var last = buffer[--size];
        buffer[size] = default!;
        return last;
    }

    /// <summary>The array and what it holds stay.</summary>
    public void Clear() => size = 0;

    public void Release()
    {
        buffer = null;
        size = 0;
    }

    /// <summary>Makes the array as long as the list.</summary>
    public void Trim()
    {
        if (size <= 0) buffer = null;
        else if (size < buffer!.Length) Array.Resize(ref buffer, size);
    }

    /// <summary>The list's own array, trimmed: later changes of the list are seen in it.</summary>
    public T[]? ToArray()
    {
        Trim();
        return buffer;
    }

    /// <summary>Equal elements keep their order.</summary>
    public void Sort(CompareFunc compare)
    {
        for (var start = 0; ;)
        {
            var hasSwapped = false;
            var next = 0;
            for (var i = start; i < size - 1; i++)
            {
                if (compare(buffer![i], buffer[i + 1]) > 0)
                {
                    (buffer[i], buffer[i + 1]) = (buffer[i + 1], buffer[i]);
                    hasSwapped = true;
                }
                else if (!hasSwapped)
                {
                    next = Math.Max(i - 1, 0);
                }
            }
            if (!hasSwapped) return;
            start = next;
        }
    }

    private void GrowWhenFull()
    {
        if (buffer == null) buffer = new T[FirstCapacity];
        else if (size == buffer.Length) Array.Resize(ref buffer, Math.Max(buffer.Length * 2, FirstCapacity));
    }
}
