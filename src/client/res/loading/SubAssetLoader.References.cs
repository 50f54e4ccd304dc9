using Engine;

namespace zub.res;

/// <summary>
/// Counting who holds a package, and closing it a while after the last one let go. A running load holds its package too.
/// </summary>
public sealed partial class SubAssetLoader
{
    private const float UNLOAD_DELAY = 30f;

    private readonly Dictionary<string, LoadedAssetBundle> toDelAsset = [];

    /// <summary>Packages that are never closed.</summary>
    private readonly HashSet<string> noUnloadAssetBundleDic = [];

    private float lastUnloadTm;

    public void AddAssetRef(string assetBundleName)
    {
        if (m_LoadedAssetBundles.TryGetValue(assetBundleName, out var record)) record.m_ReferencedCount++;
    }

    public void ReleaseAssetRef(string assetBundleName) => UnloadAssetBundle(assetBundleName, true);

    /// <summary>Holds the packages that a package needs directly.</summary>
    public void AddDepAssetRef(string assetBundleName)
    {
        foreach (var dependency in m_Manifest?.Direct(assetBundleName) ?? [])
        {
            if (toDelAsset.Remove(dependency, out var waiting)) m_LoadedAssetBundles[dependency] = waiting;
            AddAssetRef(dependency);
        }
    }

    public void AddUIDepAssetRef(string assetBundleName) => AddDepAssetRef(assetBundleName);

    public void ReleaseDepAssetRef(string assetBundleName)
    {
        foreach (var dependency in m_Manifest?.Direct(assetBundleName.ToLowerInvariant()) ?? []) ReleaseAssetRef(dependency);
    }

    /// <summary>Takes one hold away; without a hold the package is closed, at once or after a while.</summary>
    public void UnloadAssetBundle(string assetBundleName, bool delay)
    {
        if (!m_LoadedAssetBundles.TryGetValue(assetBundleName, out var record)) return;
        if (record.m_ReferencedCount > 0) record.m_ReferencedCount--;
        LetGo(record, delay);
    }

    /// <summary>Keeps packages open for good; their names are separated by commas.</summary>
    public void PreUnloadAssetBundload(string names)
    {
        foreach (var name in names.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            LoadAsset(name, "", typeof(Package), (package, _) =>
            {
                if (package != null) noUnloadAssetBundleDic.Add(name);
            }, []);
        }
    }

    /// <summary>Lets a package wait for its end, unless somebody still holds or loads from it.</summary>
    private void LetGo(LoadedAssetBundle record, bool delay)
    {
        if (record.m_ReferencedCount > 0 || IsInUse(record.m_assetBundleName)) return;
        // One that failed may have a successor under its name.
        if (m_LoadedAssetBundles.GetValueOrDefault(record.m_assetBundleName) != record) return;
        m_LoadedAssetBundles.Remove(record.m_assetBundleName);
        record.unloadTm = delay ? Clock.Now + UNLOAD_DELAY : Clock.Now;
        toDelAsset[record.m_assetBundleName] = record;
    }

    private void CheckUnloadAssetBundle(float now)
    {
        if (toDelAsset.Count == 0) return;
        foreach (var record in toDelAsset.Values.Where(record => record.unloadTm <= now && !noUnloadAssetBundleDic.Contains(record.m_assetBundleName)).ToList())
        {
            toDelAsset.Remove(record.m_assetBundleName);
            Close(record);
        }
    }

    /// <summary>Closes a package and lets go what it held.</summary>
    private void Close(LoadedAssetBundle record)
    {
        var held = record.deps.ToArray();
        // What is still on its way is not opened any more when it arrives.
        loadingBundles.Remove(record);
        record.Dispose();
        foreach (var dependency in held)
        {
            if (dependency.m_ReferencedCount > 0) dependency.m_ReferencedCount--;
            if (!dependency.disposed) LetGo(dependency, true);
        }
    }
}
