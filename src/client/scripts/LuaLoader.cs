using Engine;
using zub.res;
using zub.ui.view;
using zub.util;

/// <summary>Reads scripts where the version table says they lie.</summary>
public sealed class LuaLoader : LuaReader
{
    private const string Extension = ".lua";

    /// <summary>Whether scripts below the persistent folder go before the published ones. Debug clients only.</summary>
    public static bool ReadsOwn { get => field && InitConfig.IsDebug; set; }

    /// <summary>The path of a module's file, with dots or slashes in its name; empty when no list names it.</summary>
    public static string PathOf(string module) => AssetLoader2.Instance?.getRealPath(PublishedName(module)) ?? "";

    /// <summary>A file that came with the application, by its "jar://" path; null when there is none.</summary>
    public static byte[]? ReadPackaged(string path)
    {
        var file = FileUtilNew.PathInside(Folders.Packaged, path.Replace(AssetLoader2.PackagedScheme, ""));
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }

    public override byte[]? ReadFile(string fileName)
    {
        if (ReadsOwn && ReadOwn(fileName) is { } own) return own;
        return ReadAt(PathOf(fileName)) ?? base.ReadFile(fileName);
    }

    public override void WhenUnusable(string fileName) => GameFiles.Refuse(AssetLoader2.Instance?.EntryOf(PublishedName(fileName)));

    /// <summary>Prepares the calls that all scripts make, while the player is still at the login.</summary>
    public static void CompileCalls()
    {
        var paths = AssetLoader2.Instance?.PathsOf(VerData.ResType.LUA) ?? [];
        LuaBindings.CompileAhead(paths.Select(ReadAt).OfType<byte[]>());
    }

    public void AddBundle(string bundleName, Package? bundle)
    {
        if (bundle != null) AddSearchPackage(bundleName.Replace("lua/", "").Replace(AppConst.ExtName, "").ToLowerInvariant(), bundle);
    }

    private static string PublishedName(string module)
    {
        if (module.EndsWith(Extension, StringComparison.OrdinalIgnoreCase)) module = module[..^Extension.Length];
        return "lua/" + module.Replace('.', '/') + Extension;
    }

    /// <summary>What lies at a path of the version table; null when there is nothing.</summary>
    internal static byte[]? ReadAt(string path)
    {
        if (path.StartsWith(AssetLoader2.PackagedScheme, StringComparison.Ordinal)) return ReadPackaged(path);
        return File.Exists(path) ? File.ReadAllBytes(path) : null;
    }

    /// <summary>A script author's own version of a module.</summary>
    private static byte[]? ReadOwn(string fileName)
    {
        var path = FileUtilNew.PathInside(Folders.Data + "/lua", fileName + Extension);
        return File.Exists(path) ? File.ReadAllBytes(path) : null;
    }
}
