using System.Collections;
using Engine;

namespace zub.res;

/// <summary>Loads assets out of the packages of one tree.</summary>
public sealed class SubAssetLoader(Component host, string tree)
{
    /// <summary>Answers later, with null when the package or the asset is missing.</summary>
    public void LoadAsset(string assetBundleName, string assetName, Type type, LoadAssetCallback callback, object?[] param) =>
        host.Run(Load(assetBundleName, assetName, type, callback, param));

    internal EngineObject? LoadNow(string assetBundleName, string assetName, Type type) =>
        Package.Open(PathOf(assetBundleName))?.Load(assetName, type);

    /// <summary>A downloaded package takes the place of the one that came with the application.</summary>
    internal string PathOf(string assetBundleName)
    {
        var downloaded = Folders.Data + "/" + tree + "/" + assetBundleName;
        return File.Exists(downloaded) ? downloaded : Folders.Packaged + "/" + tree + "/" + assetBundleName;
    }

    private IEnumerator Load(string assetBundleName, string assetName, Type type, LoadAssetCallback callback, object?[] param)
    {
        var opening = Package.OpenAsync(PathOf(assetBundleName));
        yield return opening;
        if (opening.Package is not { } package)
        {
            callback(null, param);
            yield break;
        }
        var loading = package.LoadAsync(assetName, type);
        yield return loading;
        callback(loading.Asset, param);
    }
}
