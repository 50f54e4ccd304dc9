using System.IO.Compression;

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

    public static PackageRequest OpenUrl(string url) => new(Fetch(url));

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

    private static async Task<Package> Fetch(string url)
    {
        using var web = WebRequest.Get(url);
        while (!web.Done) await Task.Yield();
        if (web.Error.Length > 0) throw new IOException($"The package {url} did not arrive: {web.Error}");
        return await Task.Run(() => Read(new MemoryStream(web.Bytes, writable: false), url));
    }
}
