using zub.config;

namespace zub.cfgutil;

/// <summary>Looks up the game's tunable single values, and remembers each answer while the database is open.</summary>
public static class ConstantsConfigUtil
{
    private static readonly Dictionary<int, string> strCache = [];
    private static readonly Dictionary<int, int> intCache = [];
    private static readonly Dictionary<int, float> floatCache = [];

    /// <summary>The reader that the remembered answers came from.</summary>
    private static ConfigAsset? source;

    /// <summary>The value, empty when there is none.</summary>
    public static string GetVal(int key) => Remember(strCache, key, static val => val);

    public static int GetIntVal(int key) => Remember(intCache, key, static val => SqlUtil.SafeGetInt(val));

    public static float GetFloatVal(int key) => Remember(floatCache, key, static val => SqlUtil.SafeGetFloat(val));

    /// <summary>One item of a list; 0 where the value is no list or has no such item.</summary>
    public static int GetIntValByIndex(int key, int index)
    {
        var val = GetVal(key);
        if (!val.Contains('|')) return 0;
        var items = val.Split('|');
        return index >= 0 && index < items.Length ? int.Parse(items[index]) : 0;
    }

    private static T Remember<T>(Dictionary<int, T> cache, int key, Func<string, T> convert)
    {
        var reader = ConfigAsset.Instance;
        if (source != reader) Forget(reader);
        if (cache.TryGetValue(key, out var known)) return known;

        var value = convert(reader.GetById<ConstantsConfig>(key)?.val ?? "");
        if (reader.ready) cache[key] = value;
        return value;
    }

    private static void Forget(ConfigAsset reader)
    {
        source = reader;
        strCache.Clear();
        intCache.Clear();
        floatCache.Clear();
    }
}
