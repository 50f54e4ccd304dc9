using Engine;
using Teskor;
using zub.util;

/// <summary>Reads scripts where the version table says they lie.</summary>
public sealed class LuaLoader : LuaReader
{
    private const string PackagedScheme = "jar://";

    public override byte[]? ReadFile(string fileName)
    {
        if (LuaUtil.DEBUG_LUA && ReadOwn(fileName) is { } own) return own;
        var real = LuaUtil.LuaPath(fileName);
        if (real.StartsWith(PackagedScheme, StringComparison.Ordinal)) return LuaUtil.GetbytesForStreamingAssets(real);
        return File.Exists(real) ? File.ReadAllBytes(real) : base.ReadFile(fileName);
    }

    public void AddBundle(string bundleName, Package? bundle)
    {
        if (bundle != null) AddSearchPackage(bundleName.Replace("lua/", "").Replace(AppConst.ExtName, "").ToLowerInvariant(), bundle);
    }

    /// <summary>A script author's own version of a module.</summary>
    private static byte[]? ReadOwn(string fileName)
    {
        var path = FileUtilNew.PathInside(Folders.Data + "/lua", fileName + ".lua");
        return File.Exists(path) ? File.ReadAllBytes(path) : null;
    }
}
