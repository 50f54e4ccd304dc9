using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// Which files scripts reach: those of the data folder, except the program's own, whose names begin with a dot. What was
/// installed there, and what came with the application, they only read.
/// </summary>
public static partial class ScriptFiles
{
    /// <summary>The full path, for scripts that name one; a relative path lies in the data folder. What they do not reach is an error.</summary>
    public static string Reach(string path, bool writes = false) =>
        Find(path, writes) ?? throw new UnauthorizedAccessException("scripts do not reach " + path);

    /// <summary>Whether a file exists that scripts may read. Of others they learn nothing.</summary>
    public static bool Exists(string path) => File.Exists(Find(path, writes: false));

    /// <summary>Null for a path that scripts do not reach.</summary>
    internal static string? Find(string path, bool writes)
    {
        var full = Path.GetFullPath(path, Folders.Data);
        var isReached = Holds(Folders.Data, full) && !IsOwn(full) && !HasLink(full) && !(writes && IsInstalled(full)) || !writes && Holds(Folders.Packaged, full);
        return isReached ? full : null;
    }

    private static bool Holds(string folder, string path) => path == folder || path.StartsWith(folder + "/", StringComparison.Ordinal);

    private static bool IsOwn(string path) => path.AsSpan(Folders.Data.Length).StartsWith("/.");

    /// <summary>
    /// The version lists and their table, the folders of stored files, and those files with all that has a longer name. The
    /// name alone counts: an update would take over a file that a script has made and still holds open.
    /// </summary>
    private static bool IsInstalled(string path) => Installed().IsMatch(path.AsSpan(Folders.Data.Length));

    /// <summary>Some disks do not tell capital letters from small ones.</summary>
    [GeneratedRegex(@"^/(ver[._]|[0-9a-f](/?\z|/[0-9a-f]{32}))", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Installed();

    /// <summary>A link below the data folder could lead anywhere.</summary>
    private static bool HasLink(string path)
    {
        for (; path.Length > Folders.Data.Length; path = Path.GetDirectoryName(path)!)
        {
            if (new FileInfo(path).LinkTarget != null) return true;
        }
        return false;
    }
}
