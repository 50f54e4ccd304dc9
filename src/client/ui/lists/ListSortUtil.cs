using System.Reflection;

/// <summary>Sorts a list in place by properties of its elements, the most significant one first.</summary>
public sealed class ListSortUtil<T>(List<T> list, string[] propertyName, bool[] sortBy)
{
    /// <summary>The types that can be sorted, and what stands for a missing value of each.</summary>
    private static readonly Dictionary<Type, Func<IComparable>> missing = new()
    {
        [typeof(bool)] = () => false,
        [typeof(double)] = () => 0d,
        [typeof(DateTime)] = () => DateTime.Now,
        [typeof(short)] = () => (short)0,
        [typeof(uint)] = () => 0u,
        [typeof(int)] = () => 0,
        [typeof(string)] = () => "",
    };

    private List<T> _list = list;
    private string[] _propertyName = propertyName;
    private bool[] _sortBy = sortBy;

    /// <summary>Every property ascending.</summary>
    public ListSortUtil(List<T> list, string[] propertyName)
        : this(list, propertyName, [.. propertyName.Select(_ => true)])
    {
    }

    public List<T> List { get => _list; set => _list = value; }

    public string[] PropertyName { get => _propertyName; set => _propertyName = value; }

    /// <summary>For each property whether small values come first.</summary>
    public bool[] SortBy { get => _sortBy; set => _sortBy = value; }

    /// <summary>Equal elements keep their order.</summary>
    public List<T> Sort()
    {
        for (var from = 1; from < _list.Count; from++)
        {
            var element = _list[from];
            var to = from;
            while (to > 0 && Compare(_list[to - 1], element) < 0) to--;
            if (to == from) continue;
            _list.RemoveAt(from);
            _list.Insert(to, element);
        }
        return _list;
    }

    /// <summary>Below zero when <paramref name="x"/> belongs behind <paramref name="y"/>.</summary>
    public int Compare(T x, T y)
    {
        if (_propertyName.Any(string.IsNullOrEmpty)) throw new ArgumentNullException("没有指字对象的排序字段属性名!");
        var properties = Array.ConvertAll(_propertyName, name => typeof(T).GetProperty(name) ?? throw new ArgumentNullException("在对象中没有找到指定属性!"));
        for (var i = 0; i < properties.Length; i++)
        {
            var order = CompareOne(x, y, properties[i], _sortBy[i]);
            if (order != 0) return order;
        }
        return 0;
    }

    /// <summary>Values of types that cannot be sorted count as equal.</summary>
    public int CompareOne(T x, T y, PropertyInfo property, bool sortBy)
    {
        var type = Nullable.GetUnderlyingType(property.PropertyType) ?? property.PropertyType;
        if (!missing.TryGetValue(type, out var standIn)) return 0;
        var (left, right) = (property.GetValue(x) ?? standIn(), property.GetValue(y) ?? standIn());
        return sortBy ? ((IComparable)right).CompareTo(left) : ((IComparable)left).CompareTo(right);
    }
}
