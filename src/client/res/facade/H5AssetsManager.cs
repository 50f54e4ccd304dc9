using Engine;

namespace zub;

/// <summary>Templates that stay ready after they were taken from their packages, by the names of these.</summary>
public static class H5AssetsManager
{
    private static readonly Dictionary<string, SubPrefab> assetDict = [];

    /// <summary>For a panel's package the packages of its parts.</summary>
    public static Dictionary<string, List<string>> prefabSubDict { get; } = [];

    /// <summary>Parts that no panel claims.</summary>
    public static Dictionary<string, int> reservePrefab { get; } = [];

    /// <summary>The first template under a name stays.</summary>
    public static void AddToDict(string assetName, EngineObject? obj, bool isSubPrf)
    {
        var key = assetName.ToLowerInvariant();
        if (!assetDict.TryGetValue(key, out var entry)) assetDict[key] = entry = new SubPrefab(key, obj, isSubPrf);
        if (isSubPrf) entry.waitForRef = true;
    }

    public static EngineObject? GetAssetFromDict(string assetName)
    {
        var template = assetDict.GetValueOrDefault(ResUtil.GetBundleName(assetName + ".prefab"))?.prefabObj;
        return template.Alive() ? template : null;
    }

    public static void AddSubPrefabRef(string assetName)
    {
        if (reservePrefab.ContainsKey(assetName) || !assetDict.TryGetValue(assetName, out var entry) || !entry.isSub) return;
        entry.waitForRef = false;
        entry.AddRef();
    }

    public static void Clean() => assetDict.Clear();
}

/// <summary>A template that is kept ready.</summary>
public sealed class SubPrefab(string assetName, EngineObject? prefabObj, bool isSub)
{
    public string assetName { get; } = assetName;

    public EngineObject? prefabObj { get; } = prefabObj;

    public bool isSub { get; } = isSub;

    /// <summary>Whether no panel has claimed it yet.</summary>
    public bool waitForRef { get; set; }

    public int refCount { get; private set; }

    public void AddRef() => refCount++;
}
