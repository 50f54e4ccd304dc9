namespace zub.res;

/// <summary>Which packages still have to be fetched, for the small build.</summary>
public sealed partial class SubAssetLoader
{
    /// <summary>Whether a package's file is on this machine; it can be asked for when it is not.</summary>
    public bool AssetIsReady(string assetBundleName, bool needDownWhenNotReady)
    {
        if (File.Exists(GetLocalPath(assetBundleName))) return true;
        if (needDownWhenNotReady && EntryOf(assetBundleName) is { } entry)
        {
            AssetLoader2.Instance?.DownloadAsset(new DownloadingAsset(entry, assetBundleName, SilentDownloader.GetUrl(entry)));
        }
        return false;
    }

    /// <summary>Whether a package needs another one that is still on a content base.</summary>
    public bool ShowMiniRef(string assetBundleName, string assetName)
    {
        foreach (var dependency in m_Manifest?.Direct(assetBundleName) ?? [])
        {
            if (m_LoadedAssetBundles.ContainsKey(dependency) || toDelAsset.ContainsKey(dependency)) continue;
            if (AssetLoader2.Instance?.CheckAssetBundleRef(SubName + "/" + dependency, assetName) == true) return true;
        }
        return false;
    }
}
