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
        Copy($"{GameContent.Folder}/main/{Portraits}", PathOf(AssetLoader2.kUIPath, Portraits));
        Start(ready);
    }

    /// <summary>Opens the game's own packages and tables instead.</summary>
    public static void OpenGame(Action ready)
    {
        var content = GameContent.Folder;
        foreach (var file in Directory.EnumerateFiles(content, "*.qpk", SearchOption.AllDirectories).Concat([content + "/main/main", content + "/res/res"]))
        {
            Copy(file, Folders.Data + file[content.Length..]);
        }
        GameContent.OpenTables();
        Start(ready);
    }

    private static void Start(Action ready)
    {
        var loader = new SceneObject("gameroot");
        loader.Add<Preference>();
        loader.Add<AssetLoader2>().Initialize();
        ResUtil.Init(ready);
    }

    /// <summary>Somebody may still read what lies there: it goes, and is not written over.</summary>
    private static void Copy(string from, string to)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(to)!);
        File.Delete(to);
        File.Copy(from, to);
    }

    private static void Write(string tree, string name, AssetEntry asset) => PackageWriter.Write(PathOf(tree, name), tree, name, [asset]);

    private static string PathOf(string tree, string name) => Path.Combine(Folders.Data, tree, name);

    /// <summary>Ends with the scene: whoever opens a loader next finds other packages.</summary>
    private sealed class Preference : Component
    {
        protected override void WhenCreated() => AssetLoader2.debugRes = true;

        protected override void WhenDestroyed() => AssetLoader2.debugRes = false;
    }
}
