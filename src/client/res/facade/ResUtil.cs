using Engine;
using Qelix;
using zub.res;

/// <summary>Knows in which package every asset file of the interface lies.</summary>
[LuaClass("ResUtil")]
public static class ResUtil
{
    /// <summary>Where the index lies in an editor.</summary>
    public const string MappingDataPath = "Assets/db/EditorSetting/PathMapAsset.asset";

    private static readonly Dictionary<string, string> _name2Bundle = [];

    /// <summary>Reads the index from its package, and tells when that has ended, one way or the other.</summary>
    public static void Init(Action? action) =>
        AssetLoader2.Instance?.LoadUIAsync("db/editorsetting.qpk", "PathMapAsset", typeof(PathMap), (asset, _) =>
        {
            foreach (var entry in (asset as PathMap)?.Objs ?? [])
            {
                foreach (var key in entry.Keys) _name2Bundle[key.ToLowerInvariant()] = entry.Bundle;
            }
            action?.Invoke();
        }, []);

    /// <summary>The package of an asset file with its extension; empty when it is not listed.</summary>
    [Lua]
    public static string GetBundleName(string name) => _name2Bundle.GetValueOrDefault(name.ToLowerInvariant(), "");
}
