using Engine;

namespace zub.res;

/// <summary>Downloads while the game runs. Only the small build has a downloader; elsewhere nothing happens.</summary>
public sealed partial class AssetLoader2
{
    /// <summary>A service for the whole store, when a build brings one.</summary>
    public ResDownloader? downloader { get; set; }

    [Lua]
    public void StartAutoDownload()
    {
        if (SilentDownloader.Instance is { } downloader && !downloader.init(dbVer)) downloader.Dispose();
    }

    [Lua]
    public void StartSilentDown() => SilentDownloader.Instance?.StartDown();

    [Lua]
    public void DownloadUIAsset(DownloadingAsset asset) => SilentDownloader.Instance?.AddUIToDownload(asset);

    [Lua]
    public void DownloadAsset(DownloadingAsset asset) => SilentDownloader.Instance?.AddToDownload(asset);

    [Lua]
    public void DownloadSceneAsset(DownloadingAsset asset) => SilentDownloader.Instance?.AddSceneToDownload(asset);

    [Lua]
    public void InitDownloadSceneAsset() => SilentDownloader.Instance?.InitSceneDownload();

    [Lua]
    public void DownloadAssetByBundleName(string bundle, string assetName) =>
        SilentDownloader.Instance?.AddToDownloadByBundle(bundle, assetName);

    /// <summary>Whether a package, named with its tree, still has to be fetched.</summary>
    [Lua]
    public bool CheckAssetBundleRef(string bundle, string assetName) =>
        SilentDownloader.Instance?.ShowDownloadBundle(bundle, assetName) ?? false;

    /// <summary>Whether a package is on this machine; it can be asked for when it is not.</summary>
    [Lua]
    public bool CheckAssetDownReady(string bundle, bool downWhenNotReady)
    {
        var name = bundle.ToLowerInvariant();
        return (name.Contains("uinew/atlas") ? uiLoader : resLoader).AssetIsReady(name, downWhenNotReady);
    }

    [Lua]
    public uint GetSilentDownTotal() => SilentDownloader.Instance?.GetSilentDownTotal() ?? 0;

    [Lua]
    public uint GetSilentDownCur() => SilentDownloader.Instance?.GetSilentDownCur() ?? 0;

    [Lua]
    public bool IsSilentDownPaused() => SilentDownloader.Instance?.IsSilentDownPause() ?? true;

    [Lua]
    public void SetSilentDownPause(bool pause) => SilentDownloader.Instance?.SetSilentDownPause(pause);

    /// <summary>Fetches everything that is still on the content bases.</summary>
    [Lua]
    public void DownloadAll() => downloader?.DownAll();
}
