/*
 * Creates, deletes, reads and writes whole files by path, with missing files handled quietly:
 * reading gives an empty text, deleting does nothing, and writing first goes through the creating
 * method so that the folder exists.
 */
using Engine;

namespace zub;

public static partial class Extension
{
    /// <summary>Makes an empty file, with its folder, where none exists.</summary>
    [Lua]
    public static void CreateFile([GameFile(Writes = true)] this string path)
    {
        var folder = Path.GetDirectoryName(path);
        if (string.IsNullOrEmpty(folder))
        {
            Log.Error("创建文件夹失败：未能获取文件夹路径; " + path);
            return;
        }
        Directory.CreateDirectory(folder);
        // The new file's stream is closed at once; left open, it would block the write that
        // follows.
        if (!File.Exists(path)) File.Create(path).Dispose();
    }

    [Lua]
    public static void DeleteFile([GameFile(Writes = true)] this string path)
    {
        if (File.Exists(path)) File.Delete(path);
    }

    [Lua]
    public static string ReadAllText([GameFile] this string path) => File.Exists(path) ? File.ReadAllText(path) : "";

    [Lua]
    public static void WriteAllText([GameFile(Writes = true)] this string path, string content)
    {
        CreateFile(path);
        File.WriteAllText(path, content);
    }
}
