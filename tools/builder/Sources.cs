using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Builder;

/// <summary>The files of the project that content is made from.</summary>
internal sealed class Sources(string project)
{
    private static readonly UTF8Encoding utf8 = new(false, throwOnInvalidBytes: true);

    private readonly Dictionary<string, string> hashes = [];
    private readonly Dictionary<string, byte[]> hashesOfFiles = [];

    public string PathOf(string name) => Path.Combine(project, name);

    public bool Exists(string name) => Path.Exists(PathOf(name));

    public byte[] Read(string name) => File.ReadAllBytes(PathOf(name));

    /// <summary>A text, however its lines end.</summary>
    public string Text(string name)
    {
        var bytes = Read(name);
        try
        {
            return utf8.GetString(bytes).TrimStart('\uFEFF').Replace("\r\n", "\n");
        }
        catch (DecoderFallbackException e)
        {
            throw new ContentException(ContentException.At(name, bytes.AsSpan(0, e.Index).Count((byte)'\n') + 1, "this is no UTF-8, in which all texts must be saved"));
        }
    }

    /// <summary>Fails where a file of JSON does not hold what the programs read from it.</summary>
    public T Json<T>(string name)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(Text(name)) ?? throw new JsonException("there is only null");
        }
        catch (JsonException e)
        {
            throw new ContentException(ContentException.At(name, (int)(e.LineNumber ?? 0) + 1, e.Message.Split(" Path: ")[0]));
        }
    }

    public string[] Lines(string name) => Text(name).TrimEnd('\n') is { Length: > 0 } text ? text.Split('\n') : [];

    /// <summary>The cells of a table's line. "\n" in them is a line break; any other backslash is a mistake.</summary>
    public static string[] Cells(string line) => line.Replace(@"\n", "\n").Split('\t');

    /// <summary>Changes with the name or content of any file in the folders. During one build they stay the same.</summary>
    public string Hash(params string[] foldersAndFiles)
    {
        var name = string.Join('|', foldersAndFiles);
        if (hashes.TryGetValue(name, out var known)) return known;
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in foldersAndFiles.SelectMany(Files))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(file + "\n"));
            hash.AppendData(HashOfFile(file));
        }
        return hashes[name] = Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    /// <summary>Relative paths of all files below a folder, in a fixed order.</summary>
    public IEnumerable<string> Files(string folder)
    {
        if (File.Exists(PathOf(folder))) return [folder];
        return Directory.EnumerateFiles(PathOf(folder), "*", SearchOption.AllDirectories)
            .Select(path => Path.GetRelativePath(project, path).Replace('\\', '/'))
            .Order(StringComparer.Ordinal);
    }

    private byte[] HashOfFile(string name) => hashesOfFiles.TryGetValue(name, out var known) ? known : hashesOfFiles[name] = SHA256.HashData(Read(name));
}
