/*
 * Packs assets into one zip archive that Package can open. Write sorts the entries, stores each
 * distinct payload once under a name from FreeName, gathers the packages those payloads refer to,
 * and adds the index that maps assets to entries. WriteArchive then puts it all into the file that
 * WholeFile names. Equal output rests on ordinal sorting, a fixed time stamp and stored rather
 * than compressed entries.
 */
using System.IO.Compression;
using System.Numerics;
using System.Security.Cryptography;

namespace Engine;

/// <summary>Writes packages. Equal assets give equal bytes, whatever their order and whenever they are written.</summary>
public static class PackageWriter
{
    private static readonly DateTimeOffset timeStamp = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <param name="name">Relative path of the package in its tree, in lower case.</param>
    public static void Write(string path, string tree, string name, IEnumerable<AssetEntry> entries)
    {
        // Keyed by entry name in ordinal order, which is also the order in the archive; fileOf
        // leads from the hash of a payload to its entry name.
        var files = new SortedDictionary<string, byte[]>(StringComparer.Ordinal);
        var fileOf = new Dictionary<string, string>();
        var dependencies = new SortedSet<string>(StringComparer.Ordinal);
        var assets = new List<PackagedAsset>();
        // The order decides which of several equal payloads names the shared entry and which name
        // gets a number, so it must not depend on the caller or the culture.
        var ordered = entries.OrderBy(e => e.Name, StringComparer.Ordinal).ThenBy(e => e.Type, StringComparer.Ordinal).ThenBy(e => e.Class, StringComparer.Ordinal);
        foreach (var entry in ordered)
        {
            // Letter case is ignored because Package looks names up that way: "Icon" and "icon" of
            // one type clash, while one name with two types is fine.
            if (assets.Exists(a => a.Name.Equals(entry.Name, StringComparison.OrdinalIgnoreCase) && a.Type == entry.Type))
                throw new ArgumentException($"Package {tree}/{name} would hold two assets of type {entry.Type} named {entry.Name}.");
            var content = Convert.ToHexString(SHA256.HashData(entry.Bytes));
            if (!fileOf.TryGetValue(content, out var file))
            {
                file = FreeName(entry, files);
                fileOf.Add(content, file);
                files.Add(file, entry.Bytes);
                dependencies.UnionWith(AssetReference.In(entry.Type, entry.Bytes).Select(reference => reference.Package));
            }
            assets.Add(new PackagedAsset(entry.Name, entry.Type, file, entry.Class is "" ? null : entry.Class, Numbers(entry.Rectangle), Numbers(entry.Border)));
        }
        // References within the package carry its own name, and a package does not depend on
        // itself.
        dependencies.Remove(name);
        // This cannot collide with an asset's entry, since FreeName puts a folder before each
        // name.
        files.Add(PackageIndex.Entry, PackageJson.Write(new PackageIndex(PackageIndex.CurrentFormat, tree, name, [.. dependencies], [.. assets])));
        WholeFile.Write(path, unfinished => WriteArchive(unfinished, files));
    }

    private static void WriteArchive(string path, SortedDictionary<string, byte[]> files)
    {
        using var archive = new ZipArchive(File.Create(path), ZipArchiveMode.Create);
        foreach (var (file, bytes) in files)
        {
            var entry = archive.CreateEntry(file, CompressionLevel.NoCompression);
            // In create mode the time can only be set before the entry is opened.
            entry.LastWriteTime = timeStamp;
            using var stream = entry.Open();
            stream.Write(bytes);
        }
    }

    /// <summary>The asset's name with an ending that lets people open the entry with their usual programs.</summary>
    private static string FreeName(AssetEntry entry, SortedDictionary<string, byte[]> taken)
    {
        // The first bytes decide, not the type. A payload shorter than a pattern does not match
        // it, so an empty one gets no ending.
        var ending = entry.Bytes.AsSpan() switch
        {
            [0x89, (byte)'P', (byte)'N', (byte)'G', ..] => ".png",
            [0xFF, 0xD8, 0xFF, ..] => ".jpg",
            [(byte)'R', (byte)'I', (byte)'F', (byte)'F', ..] => ".wav",
            [(byte)'O', (byte)'g', (byte)'g', (byte)'S', ..] => ".ogg",
            [(byte)'{', ..] => ".json",
            _ => "",
        };
        var folder = entry.Type.ToLowerInvariant() + "/";
        var name = folder + entry.Name + ending;
        // With type "T", a PNG named "x" takes "t/x.png"; an asset named "x.png" without a known
        // beginning then wants the same entry and becomes "t/x.png-2".
        for (var i = 2; taken.ContainsKey(name); i++) name = $"{folder}{entry.Name}-{i}{ending}";
        return name;
    }

    private static float[]? Numbers(Rect? r) => r is { } rect ? [rect.X, rect.Y, rect.Width, rect.Height] : null;

    /// <summary>
    /// A border of four zeros counts as none and is left out of the index.
    /// </summary>
    private static float[]? Numbers(Vector4 v) => v == default ? null : [v.X, v.Y, v.Z, v.W];
}
