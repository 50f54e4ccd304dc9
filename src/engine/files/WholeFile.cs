namespace Engine;

/// <summary>Writes files that are there whole or not at all, whenever the process ends. What was there before stays until then.</summary>
public static class WholeFile
{
    public static void Write(string path, byte[] content) => Write(path, unfinished => File.WriteAllBytes(unfinished, content));

    /// <param name="fill">Writes the file of the name that it is given.</param>
    public static void Write(string path, Action<string> fill)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var unfinished = path + ".new";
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
}
