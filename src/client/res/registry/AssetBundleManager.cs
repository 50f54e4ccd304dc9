using Engine;
using zub.util;

/// <summary>
/// Packages opened from files or addresses outside of the version table. One is closed when its last user lets it go, or
/// with the scene that it was opened for.
/// </summary>
public sealed partial class AssetBundleManager
{
    private Dictionary<string, AssetBundleRef> assetBundleMaps_ = [];

    /// <summary>Hears the name of a package that begins to load.</summary>
    public delegate void ProgressFunc(string name);

    public AssetBundleData CreateAssetBundle(string path, ProgressFunc? func = null) => createAssetBundle(path, func, ClearOnSceneSwitch.Yes);

    public AssetBundleData CreateAssetBundleThatDoNotClearOnSceneSwitch(string path, ProgressFunc? func = null) =>
        createAssetBundle(path, func, ClearOnSceneSwitch.No);

    /// <summary>Packages of the registry are opened by their request alone.</summary>
    public void loadAssetBundle(string path, out PackageRequest? request, out Package? package) => (request, package) = (null, null);

    public void loadAssetBundle(AssetBundleData data, string path, out PackageRequest? request, out Package? package) => loadAssetBundle(path, out request, out package);

    /// <summary>Lets a package go once.</summary>
    public void DestoryAssetBundle(string path)
    {
        if (!assetBundleMaps_.TryGetValue(path, out var bundle)) return;
        bundle.refCount_--;
        if (bundle.IsHeld) return;
        bundle.Unload(UnloadInstances.No);
        assetBundleMaps_.Remove(path);
    }

    /// <summary>
    /// Closes the packages of a scene that ends. With their instances everything goes, which only the end of the program
    /// can bear.
    /// </summary>
    public void Clear(UnloadInstances unloadInstances)
    {
        var survivors = new Dictionary<string, AssetBundleRef>();
        foreach (var (path, bundle) in assetBundleMaps_)
        {
            if (unloadInstances == UnloadInstances.Yes || bundle is { clearOnSceneSwitch_: ClearOnSceneSwitch.Yes, IsHeld: false })
            {
                bundle.Unload(unloadInstances);
                continue;
            }
            if (bundle.clearOnSceneSwitch_ == ClearOnSceneSwitch.Yes) LoggerHelper.Error("Bundle ref not 1" + path, true);
            survivors[path] = bundle;
        }
        assetBundleMaps_ = survivors;
    }

    private AssetBundleData createAssetBundle(string path, ProgressFunc? func, ClearOnSceneSwitch clearOnSceneSwitch)
    {
        if (!assetBundleMaps_.TryGetValue(path, out var bundle))
        {
            assetBundleMaps_[path] = bundle = new AssetBundleRef(path, clearOnSceneSwitch);
            func?.Invoke(path[(path.LastIndexOf('/') + 1)..]);
        }
        bundle.refCount_++;
        return new AssetBundleData(bundle);
    }
}
