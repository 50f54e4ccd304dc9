using Engine;
using zub.util;

namespace zub.res;

/// <summary>Opening packages, with all that they need.</summary>
public sealed partial class SubAssetLoader
{
    /// <summary>Packages that get their sub-templates attached anew with every request.</summary>
    private const string ModulePackages = "ui/module/";

    /// <summary>Begins to open a package unless it is there.</summary>
    public void LoadAssetBundle(string assetBundleName, bool isLoadingAssetBundleManifest) =>
        Request(assetBundleName, null, isLoadingAssetBundleManifest);

    /// <summary>The package, opened within the call; null when it is not on this machine.</summary>
    public Package? LoadAssetBundleSync(string assetBundleName) => RequestNow(assetBundleName, null)?.m_AssetBundle;

    /// <summary>The package when it is loaded or has failed, with all that it needs.</summary>
    public LoadedAssetBundle? GetLoadedAssetBundle(string assetBundleName) =>
        m_LoadedAssetBundles.TryGetValue(assetBundleName, out var record) && record.IsReady ? record : null;

    public bool AssetBundleIsReady(string assetBundleName) =>
        GetLoadedAssetBundle(assetBundleName) is { m_AssetBundle: not null } record
        && record.deps.TrueForAll(dependency => dependency.m_AssetBundle != null);

    /// <summary>Whether the package will be there or fail; otherwise waiting for it is in vain.</summary>
    internal bool IsOnItsWay(string assetBundleName) =>
        m_LoadedAssetBundles.ContainsKey(assetBundleName) || pendingLoad.Contains(assetBundleName);

    private void Request(string name, LoadedAssetBundle? parent, bool isManifest)
    {
        var record = Known(name);
        if (record == null)
        {
            record = Open(name);
            if (record == null) return;
            if (!isManifest) LoadDependencies(record, Request);
        }
        else if (!isManifest && record.deps.Count > 0)
        {
            Recover(record, Request);
            // Not those of its needs: two such packages may need each other.
            if (parent == null && name.StartsWith(ModulePackages, StringComparison.Ordinal)) LoadDependencies(record, Request);
        }
        parent?.Attach(record);
    }

    private void Request(string name, LoadedAssetBundle parent) => Request(name, parent, false);

    private LoadedAssetBundle? RequestNow(string name, LoadedAssetBundle? parent)
    {
        var record = Known(name);
        var hasNeeds = record is { deps.Count: > 0 };
        if (record?.m_AssetBundle == null)
        {
            var path = GetLocalPath(name);
            var package = path.Length > 0 ? Package.Open(path) : null;
            if (package == null)
            {
                if (name.Length > 0) LoggerHelper.Error($"failed to load assetbundle from file:{path} assetBundleName: {name}", true);
                GameFiles.Refuse(EntryOf(name));
                // It may have come by the next request.
                if (EntryOf(name) != null) parent?.Attach(record ?? new LoadedAssetBundle(name) { status = LoadedAssetBundle.Status.ERROR });
                return null;
            }
            // Those who wait for the package that is on its way get this one.
            record ??= m_LoadedAssetBundles[name] = new LoadedAssetBundle(name);
            record.Opening?.Dispose();
            record.Opening = null;
            record.m_AssetBundle = package;
            record.status = LoadedAssetBundle.Status.READY;
            if (!hasNeeds) LoadDependencies(record, OpenNow);
        }
        if (hasNeeds) Recover(record, OpenNow);
        OpenNeeds(record, []);
        parent?.Attach(record);
        return record;
    }

    private void OpenNow(string name, LoadedAssetBundle parent) => RequestNow(name, parent);

    /// <summary>What the package needs may still be on its way for somebody else. Packages may need each other.</summary>
    private void OpenNeeds(LoadedAssetBundle record, HashSet<LoadedAssetBundle> seen)
    {
        if (!seen.Add(record)) return;
        foreach (var dependency in record.deps.ToArray())
        {
            if (dependency.status is LoadedAssetBundle.Status.READY) OpenNeeds(dependency, seen);
            else if (dependency.status is not LoadedAssetBundle.Status.ERROR) RequestNow(dependency.m_assetBundleName, null);
        }
    }

    /// <summary>
    /// Loads needs again that have failed, since they may be there now, and those that somebody has let go too often.
    /// </summary>
    private static void Recover(LoadedAssetBundle record, Action<string, LoadedAssetBundle> load)
    {
        foreach (var lost in record.deps.Where(static need => need.disposed || need.status == LoadedAssetBundle.Status.ERROR).ToArray())
        {
            if (lost is { disposed: true, status: LoadedAssetBundle.Status.READY })
            {
                LoggerHelper.Error($" assetBundleName = {record.m_assetBundleName}   deps m_assetBundleName = {lost.m_assetBundleName} unload false", true);
            }
            record.deps.Remove(lost);
            lost.m_ReferencedCount--;
            load(lost.m_assetBundleName, record);
        }
    }

    /// <summary>A package in use, or one that waits to be closed and is now wanted again. A failed one is tried anew.</summary>
    private LoadedAssetBundle? Known(string name)
    {
        if (toDelAsset.Remove(name, out var waiting)) m_LoadedAssetBundles[name] = waiting;
        if (!m_LoadedAssetBundles.TryGetValue(name, out var record)) return null;
        if (record.status != LoadedAssetBundle.Status.ERROR || IsAwaited(name)) return record;
        Close(record);
        m_LoadedAssetBundles.Remove(name);
        return null;
    }

    private LoadedAssetBundle? Open(string name)
    {
        var path = GetLocalPath(name);
        var entry = EntryOf(name);
        if (path.Length == 0 && (entry == null || ContentBases.Of(entry.pos) == null))
        {
            if (name.Length > 0) TellOnce("failed to get url:", name);
            return null;
        }
        var record = new LoadedAssetBundle(name);
        if (path.Length > 0) record.Opening = Package.OpenAsync(path);
        else record.Download = WantedFiles.Fetch(entry!, SilentDownloader.GetUrl(entry!));
        m_LoadedAssetBundles[name] = record;
        loadingBundles.Add(record);
        return record;
    }

    private void OpenDownloaded(LoadedAssetBundle record) =>
        record.Opening = Package.OpenAsync(Folders.Data + "/" + EntryOf(record.m_assetBundleName)!.GetFileName());

    private void LoadDependencies(LoadedAssetBundle record, Action<string, LoadedAssetBundle> load)
    {
        var name = record.m_assetBundleName;
        if (m_Manifest == null)
        {
            Log.Error($"{name} needs the manifest, which is not loaded.");
            return;
        }
        foreach (var dependency in m_Manifest.Direct(name).Concat(H5AssetsManager.prefabSubDict.GetValueOrDefault(name) ?? []))
        {
            if (dependency != name) load(dependency, record);
        }
    }
}
