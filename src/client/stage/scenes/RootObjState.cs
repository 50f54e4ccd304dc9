using Engine;

namespace zub;

/// <summary>Remembers which root objects of a hidden scene were active.</summary>
internal readonly struct RootObjState(IReadOnlyList<SceneObject> roots)
{
    private readonly Dictionary<string, bool>? ObjShow =
        roots.GroupBy(KeyOf).ToDictionary(same => same.Key, same => same.Last().ActiveSelf);

    /// <summary>Objects that are not known were active.</summary>
    public bool Get(string key) => ObjShow == null || !ObjShow.TryGetValue(key, out var shown) || shown;

    public static string KeyOf(SceneObject root) => $"{root.Name}_{root.Layer}";
}
