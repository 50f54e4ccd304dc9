namespace Engine;

/// <summary>Writes files that are there whole or not at all, whenever the process ends. What was there before stays until then.</summary>
public static class WholeFile
{
    public static void Write(string path, byte[] content) => Write(path, unfinished => File.WriteAllBytes(unfinished, content));

    /// <param name="fill">Writes the file of the name that it is given.</param>
    public static void Write(string path, Action<string> fill)
    {
        var unfinished = path + ".new";
        MakeWay(path);
        MakeWay(unfinished);
        try
        {
            fill(unfinished);
        }
        catch
        {
            File.Delete(unfinished);
            throw;
        }
        File.Move(unfinished, path, overwrite: true);
    }

    /// <summary>
    /// Makes the folder of a file. Among what the program keeps for the player, a folder of the file's name goes, and a file
    /// where its folder belongs.
    /// </summary>
    public static void MakeWay(string path)
    {
        var folder = Path.GetDirectoryName(Path.GetFullPath(path))!;
        if (IsKept(folder) && File.Exists(folder)) File.Delete(folder);
        Directory.CreateDirectory(folder);
        if (IsKept(path) && Directory.Exists(path)) Directory.Delete(path, true);
    }

    /// <summary>Deletes what has the name of a file, be it a folder.</summary>
    public static void Delete(string path)
    {
        if (Directory.Exists(path)) Directory.Delete(path, true);
        else File.Delete(path);
    }

    private static bool IsKept(string path) => path.StartsWith(Folders.Data + "/", StringComparison.Ordinal);
}
