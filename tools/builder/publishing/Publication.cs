using System.Security.Cryptography;
using System.Text;
using static zub.res.VerData;

namespace Builder.publishing;

/// <summary>
/// All files of one release, on their three version lists. It is written twice: as the content bases serve it, and as
/// it comes with the application, so that a fresh client finds both lists equal and fetches nothing.
/// </summary>
public sealed class Publication
{
    private const string Interface = "ver_data", Resources = "ver_res", Database = "ver_db";

    /// <summary>The folder of each content base below the published folder.</summary>
    private static readonly (string List, string Folder)[] bases = [(Interface, "ui"), (Resources, "res"), (Database, "db")];

    private readonly SortedDictionary<string, PublishedFile> files = new(StringComparer.Ordinal);

    /// <summary>Adds a file, or replaces the one of its path.</summary>
    public void Add(string path, ResType kind, byte[] content) => files[path] = new PublishedFile(path, kind, content);

    public void WritePublished(string folder)
    {
        foreach (var (list, name) in bases)
        {
            var listed = Listed(list);
            WriteList($"{folder}/{name}", list, listed);
            foreach (var file in listed) Write($"{folder}/{name}/{file.StoredName}", file.Published);
        }
    }

    public void WritePackaged(string folder)
    {
        foreach (var (list, _) in bases)
        {
            var listed = Listed(list);
            WriteList(folder, list, listed);
            foreach (var file in listed)
            {
                if (file.Packaged is { } content) Write($"{folder}/{file.StoredName}", content);
            }
        }
    }

    private static string ListOf(PublishedFile file) => file.Kind switch
    {
        ResType.DATA or ResType.LUA or ResType.DATA_UPDATE => Database,
        _ => file.Path.StartsWith("main/", StringComparison.Ordinal) ? Interface : Resources,
    };

    private static void WriteList(string folder, string list, List<PublishedFile> listed)
    {
        var dat = Zlib.Pack(Encoding.UTF8.GetBytes(string.Join('|', listed.Select(file => file.Record))));
        Write($"{folder}/{list}.dat", dat);
        Write($"{folder}/{list}.info", Encoding.ASCII.GetBytes(Convert.ToHexStringLower(MD5.HashData(dat))));
    }

    private static void Write(string path, byte[] content)
    {
        if (File.Exists(path) && new FileInfo(path).Length == content.Length && File.ReadAllBytes(path).AsSpan().SequenceEqual(content)) return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, content);
    }

    private List<PublishedFile> Listed(string list) => [.. files.Values.Where(file => ListOf(file) == list)];
}
