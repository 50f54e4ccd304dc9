using System.Security.Cryptography;
using System.Text;

namespace Builder;

/// <summary>The files of the project that content is made from.</summary>
internal sealed class Sources(string project)
{
    public string PathOf(string name) => Path.Combine(project, name);

    public byte[] Read(string name) => File.ReadAllBytes(PathOf(name));

    /// <summary>Changes with the name or content of any file in the folders.</summary>
    public string Hash(params string[] foldersAndFiles)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in foldersAndFiles.SelectMany(Files))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(file + "\n"));
            hash.AppendData(SHA256.HashData(Read(file)));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    /// <summary>Relative paths of all files below a folder, in a fixed order.</summary>
    public IEnumerable<string> Files(string folder)
    {
        if (File.Exists(PathOf(folder))) return [folder];
        return Directory.EnumerateFiles(PathOf(folder), "*", SearchOption.AllDirectories)
            .Select(path => Path.GetRelativePath(project, path).Replace('\\', '/'))
            .Order(StringComparer.Ordinal);
    }
}
