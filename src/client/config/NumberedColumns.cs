using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace zub.config;

/// <summary>
/// The values of columns that share a stem and end in a number, such as mec1 to mec10, under that number. It holds
/// only the columns that the table has.
/// </summary>
internal sealed class NumberedColumns<T>(int first, int last) : IReadOnlyDictionary<int, T>
{
    private T[]? values;
    private uint present;

    public int Count => int.PopCount((int)present);

    public IEnumerable<int> Keys => Enumerable.Range(first, last - first + 1).Where(ContainsKey);

    public IEnumerable<T> Values => Keys.Select(key => this[key]);

    public T this[int key] => TryGetValue(key, out var value) ? value : throw new KeyNotFoundException();

    public void Set(int key, T value)
    {
        values ??= new T[last - first + 1];
        values[key - first] = value;
        present |= 1u << (key - first);
    }

    public bool ContainsKey(int key) => key >= first && key <= last && (present & 1u << (key - first)) != 0;

    public bool TryGetValue(int key, [MaybeNullWhen(false)] out T value)
    {
        var found = ContainsKey(key);
        value = found ? values![key - first] : default;
        return found;
    }

    public IEnumerator<KeyValuePair<int, T>> GetEnumerator() =>
        Keys.Select(key => KeyValuePair.Create(key, this[key])).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
