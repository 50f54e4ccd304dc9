using System.Text;
using CommonLib.zlib;
using zub.res;
using zub.util;
using static zub.res.VerData;

namespace Builder.Publishing;

/// <summary>
/// All files of one release, on their three version lists. They go out twice: as the content bases serve them, and as
/// they come with the application, so that a fresh client finds both lists equal and fetches nothing.
/// </summary>
public sealed class Publication
{
    /// <summary>Each list, and the folder of its content base.</summary>
    private static readonly (string List, string Folder)[] bases =
        [(VersionLists.Interface, "ui"), (VersionLists.Resources, "res"), (VersionLists.Database, "db")];

    private readonly SortedDictionary<string, PublishedFile> files = new(StringComparer.Ordinal);

    public IEnumerable<string> Paths => files.Keys;

    /// <summary>Adds a file, or replaces the one of its path.</summary>
    public void Add(string path, ResType kind, byte[] content) => files[path] = new PublishedFile(path, kind, content);

    public void Remove(string path) => files.Remove(path);

    /// <summary>What the content bases serve, by the path below their common folder.</summary>
    public IEnumerable<(string Path, byte[] Content)> Published()
    {
        foreach (var (list, folder) in bases)
        {
            var listed = Listed(list);
            foreach (var (name, content) in Lists(list, listed)) yield return ($"{folder}/{name}", content);
            foreach (var file in listed) yield return ($"{folder}/{file.StoredName}", file.Published);
        }
    }

    /// <summary>What lies in the application's packaged folder.</summary>
    public IEnumerable<(string Path, byte[] Content)> Packaged()
    {
        foreach (var (list, _) in bases)
        {
            var listed = Listed(list);
            foreach (var made in Lists(list, listed)) yield return made;
            foreach (var file in listed)
            {
                if (file.Packaged is { } content) yield return (file.StoredName, content);
            }
        }
    }

    private static string ListOf(PublishedFile file) =>
        ArePacked(file.Kind) ? VersionLists.Database
        : file.Path.StartsWith("main/", StringComparison.Ordinal) ? VersionLists.Interface
        : VersionLists.Resources;

    private static (string Name, byte[] Content)[] Lists(string list, List<PublishedFile> listed)
    {
        var dat = ZlibUtil.Compress(Encoding.UTF8.GetBytes(string.Join('|', listed.Select(file => file.Record))))!;
        return [($"{list}.dat", dat), ($"{list}.info", Encoding.ASCII.GetBytes(CommonUtil.Md5Sum(dat)))];
    }

    private List<PublishedFile> Listed(string list) => [.. files.Values.Where(file => ListOf(file) == list)];
}
