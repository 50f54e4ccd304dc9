/*
 * Opens the engine without a window, gives the test a temporary folder, and closes and deletes
 * both at the end. Derived classes create packages with Write or Pack and wait for requests with
 * Until.
 */
using System.Text;

namespace Engine.Tests.assets;

/// <summary>A folder for the packages of one test, and an engine without a window.</summary>
public abstract class PackageFixture : IDisposable
{
    protected PackageFixture() => Runner.Open(RunMode.NoWindow, 750, 1334, "");

    protected string Folder { get; } = Directory.CreateTempSubdirectory("packages").FullName;

    protected static AssetEntry Text(string name, string text) => new(name, nameof(TextAsset), Encoding.UTF8.GetBytes(text));

    /// <summary>Writes a package and opens it.</summary>
    protected Package Pack(string tree, string name, params AssetEntry[] entries) => Package.Open(Write(tree, name, entries))!;

    protected string Write(string tree, string name, params AssetEntry[] entries)
    {
        var path = Path.Combine(Folder, tree, name);
        PackageWriter.Write(path, tree, name, entries);
        return path;
    }

    /// <summary>
    /// The wait runs the frames itself, as requests finish while frames pass; the short sleep
    /// leaves time for work in the background.
    /// </summary>
    protected static void Until(IRequest request) => Patience.Until(() => request.Done, static () =>
    {
        Runner.Tick();
        Thread.Sleep(1);
    });

    public virtual void Dispose()
    {
        // The engine closes first, since its packages may still use files in the folder.
        Runner.Close();
        Directory.Delete(Folder, true);
        GC.SuppressFinalize(this);
    }
}
