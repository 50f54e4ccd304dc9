using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

public sealed partial class Package
{
    // Replaced as a whole, so that workers may look through it.
    private static volatile Package[] open = [];

    internal static int OpenCount => open.Length;

    /// <summary>The package in that file; null when it is missing or damaged.</summary>
    public static Package? Open(string path)
    {
        if (!File.Exists(path)) return null;
        try
        {
            return Read(path).Listed();
        }
        catch (Exception e)
        {
            Log.Error(e.Message);
            return null;
        }
    }

    public static PackageRequest OpenAsync(string path) => new(Task.Run(() => Read(path)));

    public static PackageRequest OpenUrl(string url) => new(Fetch(url, copy: null));

    /// <summary>Fetches the package only when there is no copy yet for this address and hash.</summary>
    public static PackageRequest OpenCached(string url, string hash)
    {
        var copy = Path.Combine(Folders.Data, "packages", Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(url + "\n" + hash))));
        return new(OpenCopy(copy, url));
    }

    /// <summary>Closes the file. What was taken from it stays usable unless <paramref name="withAssets"/> is set.</summary>
    public void Unload(bool withAssets)
    {
        if (withAssets)
        {
            foreach (var slot in slots.Values) Life.DestroyNow(slot.Taken);
        }
        Life.DestroyNow(this);
    }

    /// <summary>Of several open packages of one name the one opened last. Any thread.</summary>
    internal static Package? Find(string tree, string name) => Array.FindLast(open, p => p.index.Tree == tree && p.index.Name == name);

    /// <summary>Lets other packages find this one.</summary>
    internal Package Listed()
    {
        open = [.. open, this];
        return this;
    }

    protected override void WhenFreed()
    {
        open = Array.FindAll(open, package => package != this);
        lock (archive) archive.Dispose();
    }

    private static Package Read(string path) => Read(File.OpenRead(path), path);

    private static Package Read(Stream stream, string origin)
    {
        try
        {
            return new Package(new ZipArchive(stream));
        }
        catch (Exception e)
        {
            stream.Dispose();
            throw new InvalidDataException($"The package {origin} is damaged: {e.Message}", e);
        }
    }

    private static async Task<Package> OpenCopy(string copy, string url)
    {
        try
        {
            return await Task.Run(() => Read(copy));
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            return await Fetch(url, copy);
        }
    }

    private static async Task<Package> Fetch(string url, string? copy)
    {
        using var web = WebRequest.Get(url);
        while (!web.Done) await Task.Yield();
        if (web.Error.Length > 0) throw new IOException($"The package {url} did not arrive: {web.Error}");
        return await Task.Run(() =>
        {
            var package = Read(new MemoryStream(web.Bytes, writable: false), url);
            if (copy != null) Keep(copy, web.Bytes);
            return package;
        });
    }

    /// <summary>Writes to a name of its own first, so that a copy is always complete. Without one the package is there all the same.</summary>
    private static void Keep(string copy, byte[] bytes)
    {
        var unfinished = $"{copy}.{Path.GetRandomFileName()}";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.WriteAllBytes(unfinished, bytes);
            File.Move(unfinished, copy, overwrite: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"A fetched package cannot be kept: {failure.Message}");
            if (File.Exists(unfinished)) File.Delete(unfinished);
        }
    }
}
