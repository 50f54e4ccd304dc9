using Engine;
using zub.util;
using static zub.res.VerData;

namespace zub.res;

/// <summary>Where the file of a package lies.</summary>
public sealed partial class SubAssetLoader
{
    private const string kAssetBundlesPath = "AssetBundles/";

    private readonly Dictionary<string, string> filePathCache = [];

    /// <summary>The entry of a package in the version table, null when no list names it.</summary>
    internal VerData? EntryOf(string assetBundleName)
    {
        if (!filePathCache.TryGetValue(assetBundleName, out var id))
        {
            filePathCache[assetBundleName] = id = CommonUtil.Md5Sum(SubName + "/" + assetBundleName);
        }
        return dbVer?.GetValueOrDefault(id);
    }

    /// <summary>The local file of a package; empty when it is not on this machine, or known to nobody.</summary>
    private string GetLocalPath(string assetBundleName)
    {
        if (AssetLoader2.debugRes && Existing(Folders.Data + "/" + SubName, assetBundleName) is { } own) return own;
        if (!encryptPath) return PlainPath(assetBundleName);

        var entry = EntryOf(assetBundleName);
        return entry?.pos == ResPos.TEST ? Existing(Folders.Data, assetBundleName) ?? "" : GameFiles.PathOf(entry);
    }

    /// <summary>Packages under their own names: downloaded ones before those that came with the application.</summary>
    private string PlainPath(string assetBundleName) =>
        Existing($"{Folders.Data}/res{kAssetBundlesPath}{SubName}", assetBundleName)
        ?? Existing($"{Folders.Packaged}/{kAssetBundlesPath}{SubName}", assetBundleName)
        ?? "";

    /// <summary>A file below a folder; a name that leads out of it finds nothing.</summary>
    private static string? Existing(string folder, string name)
    {
        var path = FileUtilNew.PathInside(folder, name);
        return File.Exists(path) ? path : null;
    }
}
