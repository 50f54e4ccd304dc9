using System.Text;
using Engine;
using zub.res;
using zub.util;
using static zub.res.VerData;

namespace Client.Tests.res;

/// <summary>
/// A client with stored packages of its own and a running asset loader. Unless an asset is given, each package holds the
/// text "name"; it needs the packages that were named with it. Both trees hold the same.
/// </summary>
internal sealed class Store : IDisposable
{
    private readonly Headless frames = new();

    public Store(params (string Name, string[] Needs)[] packages)
        : this([.. packages.Select(package => (package.Name, package.Needs, (Func<AssetEntry>)(() => Text("name", package.Name))))])
    {
    }

    /// <summary>The assets are made while the engine runs. A package that is named again holds one more.</summary>
    public Store(params (string Name, string[] Needs, Func<AssetEntry> Asset)[] packages)
    {
        File.Delete(VersionTable.DefaultPath);
        using (var table = new VersionTable(VersionTable.DefaultPath))
        {
            foreach (var tree in (string[])["res", "main"])
            {
                var kept = packages.ToLookup(static package => package.Name);
                foreach (var package in kept) Keep(table, tree, package.Key, [.. package.Select(static one => one.Asset())]);
                Keep(table, tree, tree, AssetEntry.Data("manifest", new Manifest(kept.Select(static package => (package.Key, "", (IReadOnlyList<string>)package.First().Needs)))));
            }
        }
        Loader = new SceneObject("gameroot").Add<AssetLoader2>();
        Loader.Initialize();
        Until(() => Loader.resLoader.Manifest != null && Loader.uiLoader.Manifest != null);
    }

    public AssetLoader2 Loader { get; }

    /// <summary>Steps frames until something holds; working threads get time in between.</summary>
    /// <param name="frameMs">Some waits of the client end after a number of frames; those need frames that last.</param>
    public static void Until(Func<bool> holds, int frameMs = 1) => Patience.Until(holds, () =>
    {
        Runner.Tick();
        Thread.Sleep(frameMs);
    });

    /// <summary>The packages that are open, without the manifests'.</summary>
    public string Open(params string[] names) => string.Join(' ', names.Where(name => Loader.resLoader.GetLoadedAssetBundle(name) != null));

    public void Dispose()
    {
        frames.Dispose();
        GameFiles.Examination.Wait();
        File.Delete(VersionTable.DefaultPath);
    }

    public static AssetEntry Text(string name, string text) => new(name, nameof(TextAsset), Encoding.UTF8.GetBytes(text));

    private static void Keep(VersionTable table, string tree, string name, params AssetEntry[] assets)
    {
        var id = CommonUtil.Md5Sum(tree + "/" + name);
        PackageWriter.Write(Folders.Data + "/" + StoredName(id), tree, name, assets);
        table.updateVerDb(new VerData { id = id, pos = ResPos.LOCAL, tp = ResType.MODEL_INIT });
    }
}
