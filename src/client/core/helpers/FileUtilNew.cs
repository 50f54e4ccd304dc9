using Engine;

namespace zub.util;

/// <summary>The folder of the player's data, and addresses of files as the loaders want them.</summary>
public static class FileUtilNew
{
    private static string? persistData;

    /// <summary>Files are not kept in a folder of the platform's own.</summary>
    public static string DataPath => "";

    public static string GetPersisitPath() => persistData ??= Folders.Data;

    /// <summary>The address of a file, which is looked for in the packaged folder when it doesn't exist as named.</summary>
    public static string GetFilePath(string fn) => AdjustWWWUrl(File.Exists(fn) ? fn : Folders.Packaged + fn);

    public static string AdjustWWWUrl(string url)
    {
        if (url.Contains("://")) return url;
        return (url.StartsWith('/') ? "file://" : "file:///") + url;
    }

    /// <summary>The path of something in a folder or below it; null when the name leads out of it.</summary>
    public static string? PathInside(string folder, string name)
    {
        var path = Path.GetFullPath(name.TrimStart('/'), folder);
        return path.StartsWith(folder + "/", StringComparison.Ordinal) ? path : null;
    }

    public static void CopyStream(Stream input, Stream output) => input.CopyTo(output, 32768);

    /// <summary>There is no cache of the platform's own.</summary>
    public static bool ChecWXCachePath(string url) => false;

    public static byte[]? ReadFileSyncBytes(string filePath) => null;
}
