using Qelix;
using zub.res;

namespace Gallery;

/// <summary>
/// A running asset loader with packages that a scene writes itself, beside the game's own portraits. They lie under
/// their own names in the data folder, where only such scenes look for them.
/// </summary>
public static class OwnPackages
{
    private const string Portraits = "atlas/keepers.qpk";

    /// <summary>Calls back when the interface can be built from these templates.</summary>
    public static void Open(IReadOnlyList<SceneObject> templates, Action ready)
    {
        var index = new PathMap();
        var names = new List<string> { Portraits };
        foreach (var template in templates)
        {
            var name = $"ui/{template.Name}.qpk";
            Write(AssetLoader2.kUIPath, name, AssetEntry.Template(template));
            Life.DestroyNow(template);
            index.Objs.Add(new PathMapObj { Bundle = name, Keys = [template.Name + ".prefab"] });
            names.Add(name);
        }
        Write(AssetLoader2.kUIPath, "db/editorsetting.qpk", AssetEntry.Data("PathMapAsset", index));
        foreach (var tree in (string[])[AssetLoader2.kUIPath, AssetLoader2.kResPath])
        {
            Write(tree, tree, AssetEntry.Data("manifest", new Manifest(names.Select(name => (name, "", (IReadOnlyList<string>)[])))));
        }
        var portraits = PathOf(AssetLoader2.kUIPath, Portraits);
        Directory.CreateDirectory(Path.GetDirectoryName(portraits)!);
        File.Copy(Path.Combine(Folders.Packaged, "../content/main", Portraits), portraits, overwrite: true);

        AssetLoader2.debugRes = true;
        new SceneObject("gameroot").Add<AssetLoader2>().Initialize();
        ResUtil.Init(ready);
    }

    private static void Write(string tree, string name, AssetEntry asset) => PackageWriter.Write(PathOf(tree, name), tree, name, [asset]);

    private static string PathOf(string tree, string name) => Path.Combine(Folders.Data, tree, name);
}
