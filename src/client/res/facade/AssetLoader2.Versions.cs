using Engine;
using zub.util;
using static zub.res.VerData;

namespace zub.res;

/// <summary>What the version table tells of files and packages.</summary>
public sealed partial class AssetLoader2
{
    /// <summary>Begins the paths of files that came with the application.</summary>
    internal const string PackagedScheme = "jar://";

    private Dictionary<string, VerData>? dbVer;
    private int _uiSize;

    /// <summary>
    /// Where a file lies: a full path, "jar://" and a name for one that came with the application, or nothing.
    /// </summary>
    [Lua]
    public string getRealPath(string assetBundleName) => PathOf(EntryOf(assetBundleName));

    /// <summary>What the version table tells of a file, by its published path.</summary>
    internal VerData? EntryOf(string path) => dbVer?.GetValueOrDefault(CommonUtil.Md5Sum(path));

    /// <summary>Where all files of a kind lie that are on this machine.</summary>
    internal string[] PathsOf(ResType kind) => dbVer == null ? [] : [.. dbVer.Values.Where(entry => entry.tp == kind).Select(PathOf).Where(static path => path.Length > 0)];

    private static string PathOf(VerData? entry) => entry?.pos switch
    {
        ResPos.ORIG => PackagedScheme + entry.GetFileName(),
        ResPos.LOCAL => Folders.Data + "/" + entry.GetFileName(),
        _ => "",
    };

    /// <summary>The listed bytes of all data, scripts and interface packages.</summary>
    [Lua]
    public int uiSize()
    {
        if (_uiSize > 0 || dbVer == null) return _uiSize;
        var bytes = dbVer.Values.Where(entry => entry.tp is ResType.DATA or ResType.LUA or ResType.UI).Sum(entry => (long)entry.len);
        return _uiSize = (int)Math.Min(bytes, int.MaxValue);
    }

    /// <summary>The entries of a package and of all that it needs.</summary>
    [Lua]
    public Dictionary<string, resinfo> checkResABInfo(string assetBundleName, Dictionary<string, resinfo>? _rootdependencies = null) =>
        Collect(resLoader, assetBundleName, _rootdependencies);

    [Lua]
    public Dictionary<string, resinfo> checkUiABInfo(string assetBundleName, Dictionary<string, resinfo>? _rootdependencies = null) =>
        Collect(uiLoader, assetBundleName, _rootdependencies);

    /// <summary>The names of all packages that a package needs.</summary>
    [Lua]
    public List<string> checkAB(string assetBundleName, List<string>? _rootdependencies = null)
    {
        var names = _rootdependencies ?? [];
        foreach (var dependency in resLoader.Manifest?.All(assetBundleName) ?? [])
        {
            if (!names.Contains(dependency)) names.Add(dependency);
        }
        return names;
    }

    /// <summary>Writes the names of all listed resource packages, with their sizes, below the persistent folder.</summary>
    [Lua]
    public void checkResAll()
    {
        var lines = (resLoader.Manifest?.Packages ?? []).Select(name => $"{name}    {resLoader.EntryOf(name)?.len ?? 0}");
        File.WriteAllLines(Folders.Data + "/rescfg_size.txt", lines);
    }

    private static Dictionary<string, resinfo> Collect(SubAssetLoader loader, string package, Dictionary<string, resinfo>? into)
    {
        var found = into ?? [];
        foreach (var name in (loader.Manifest?.All(package) ?? []).Prepend(package))
        {
            if (loader.EntryOf(name) is { } entry) found.TryAdd(name, new resinfo(name, entry.clone()));
        }
        return found;
    }
}

/// <summary>A package and its entry in the version table.</summary>
public sealed record resinfo(string Name, VerData vdata);
