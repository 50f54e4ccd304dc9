using Engine;
using zub.res;
using zub.util;

namespace Teskor;

/// <summary>Where scripts and other published files lie.</summary>
public static partial class LuaUtil
{
    private static readonly List<string> luaPaths = [];

    [Lua] public static bool showDemo { get; set; }

    /// <summary>Whether the debug tools log which interface packages are used.</summary>
    [Lua] public static bool SMALL_PACKAGE_UI { get; set; }

    public static bool SMALL_PACKAGE_RES { get; set; }

    /// <summary>Whether scripts below the persistent folder go before the published ones. Debug clients only.</summary>
    [Lua] public static bool DEBUG_LUA { get => LuaLoader.ReadsOwn; set => LuaLoader.ReadsOwn = value; }

    [Lua] public static string LuaWrapPath => Folders.Application + "/Source/Generate/";

    /// <summary>Adds a folder to those that are searched for scripts.</summary>
    [Lua]
    public static void AddLuaPath(string path)
    {
        if (luaPaths.Contains(path)) return;
        luaPaths.Add(path.EndsWith('/') ? path : path + "/");
    }

    [Lua] public static void RemoveLuaPath(string path) => luaPaths.Remove(path);

    /// <summary>The file in the first folder that has it, otherwise where it would lie in the last.</summary>
    [Lua]
    public static string SearchLuaPath(string fileName)
    {
        var candidate = fileName;
        foreach (var folder in luaPaths)
        {
            candidate = folder + fileName;
            if (ScriptFiles.Exists(candidate)) break;
        }
        return candidate;
    }

    /// <summary>The path of a module's file, with dots or slashes in its name; empty when no list names it.</summary>
    [Lua] public static string LuaPath(string name) => LuaLoader.PathOf(name);

    /// <summary>Where a published file lies: a full path, a "jar://" path for one that came along, or nothing.</summary>
    [Lua] public static string GetRealPath(string file) => AssetLoader2.Instance?.getRealPath(file) ?? "";

    [Lua] public static bool CheckEnvironment() => true;

    public static int CheckRuntimeFile() => 0;

    /// <summary>The bytes of a published file; a missing one is an error of the script.</summary>
    [Lua]
    public static byte[] ReadFile(string file)
    {
        var real = GetRealPath(file);
        if (LuaLoader.ReadAt(real) is { } bytes) return bytes;
        LoggerHelper.Error($"failed to read file:{file},path:{real}", true);
        throw new FileNotFoundException("no file " + file);
    }

    /// <summary>A file that came with the application, by its "jar://" path; null when there is none.</summary>
    [Lua] public static byte[]? GetbytesForStreamingAssets(string path) => LuaLoader.ReadPackaged(path);

    [Lua] public static string GetRelativePath() => "file://" + Folders.Packaged + "/";

    [Lua] public static string AppContentPath() => Folders.Packaged + "/";

    [Lua] public static string GetFileText([GameFile] string path) => File.ReadAllText(path);
}
