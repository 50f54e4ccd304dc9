namespace zub;

public static partial class Extension
{
    /// <summary>Adds every entry; a key that is there already is an error.</summary>
    public static void AddRange<K, V>(this IDictionary<K, V> map, IDictionary<K, V> values)
    {
        foreach (var (key, value) in values) map.Add(key, value);
    }

    /// <summary>Whether a list has at least this many elements.</summary>
    public static bool ContainKey<T>(this ICollection<T> list, int key) => key >= 0 && list.Count >= key;

    public static T? FindOne<T>(this IEnumerable<T> itor, Func<T, bool> compare) => itor.FirstOrDefault(compare);

    public static T? GetByCondition<T>(this IList<T> list, Func<T, bool> condition) => list.FirstOrDefault(condition);

    public static bool TryMatchOne<T>(this IEnumerable<T> itor, Func<T, bool> compare, out T? result)
    {
        foreach (var element in itor)
        {
            if (!compare(element)) continue;
            result = element;
            return true;
        }
        result = default;
        return false;
    }

    public static T Last<T>(this T[] self) => self[^1];

    /// <summary>
    /// Pairs two lists: the elements of the first, once for each match in the second. What matches nothing stands in
    /// <paramref name="result1"/> for the first list and in <paramref name="result2"/> for the second.
    /// </summary>
    public static List<T> Pick<T>(this IList<T> list1, IList<T> list2, Func<T, T, bool> compare, out List<T> result1, out List<T> result2)
    {
        var matched = new List<T>();
        result1 = [];
        var isMatched = new bool[list2.Count];
        foreach (var element in list1)
        {
            var before = matched.Count;
            for (var i = 0; i < list2.Count; i++)
            {
                if (!compare(element, list2[i])) continue;
                matched.Add(element);
                isMatched[i] = true;
            }
            if (matched.Count == before) result1.Add(element);
        }
        result2 = [.. list2.Where((_, i) => !isMatched[i])];
        return matched;
    }

    /// <summary>Removes the elements at these places, which are sorted from last to first on the way.</summary>
    public static void RemoveRange<T>(this List<T> list, List<int> indexArr)
    {
        indexArr.Sort((a, b) => b.CompareTo(a));
        foreach (var index in indexArr) list.RemoveAt(index);
    }

    public static T[] Slice<T>(this T[] arr, uint startIndex, uint? endIndex = null)
    {
        var end = endIndex ?? (uint)arr.Length;
        if (end < startIndex) throw new ArgumentException("终点索引大于起始索引");
        return arr[(int)startIndex..(int)end];
    }

    /// <summary>The elements' texts with a character between them; empty elements at the end vanish.</summary>
    public static string ToString<T>(this IEnumerable<T> arr, char splitSymbol) => string.Join(splitSymbol, arr).TrimEnd(splitSymbol);

    public static string[] ToStringArray<T>(this IEnumerable<T> itor) => [.. itor.Select(element => element?.ToString() ?? "")];
}
