using System.Numerics;
using System.Text;
using Engine;

namespace Builder;

/// <summary>Collects the assets of one package. What is added first can be used by the screens that are added later.</summary>
internal sealed class PackageDraft(ContentBuild build, string tree, string name)
{
    private readonly List<AssetEntry> entries = [];
    private readonly string artSources = build.Sources.Hash("content/art", "content/effects/Marks.cs", "content/models", "Directory.Packages.props");
    private readonly List<Package> opened = [];
    private int openedEntries;

    /// <summary>The file names by which the client asks for the assets.</summary>
    public List<string> Files { get; } = [];

    /// <summary>A file as it is.</summary>
    public void File(string assetName, string source) => Add(new AssetEntry(assetName, nameof(TextAsset), build.Sources.Read(source)), Path.GetExtension(source));

    public void Text(string assetName, string text) => Add(new AssetEntry(assetName, nameof(TextAsset), Encoding.UTF8.GetBytes(text)), ".txt");

    public void Bytes(string assetName, byte[] bytes) => Add(new AssetEntry(assetName, nameof(TextAsset), bytes), ".bytes");

    /// <summary>All shaders of a folder, named by their paths in it.</summary>
    public void Shaders(string folder) => Folder(folder, nameof(Shader), ".shader");

    /// <summary>All materials of a folder, named by their paths in it.</summary>
    public void Materials(string folder) => Folder(folder, nameof(Material), ".mat");

    /// <summary>All animator graphs of a folder, named by their paths in it.</summary>
    public void Motions(string folder) => Folder(folder, nameof(AnimatorGraph), ".controller");

    /// <param name="draw">Draws the picture with what lies in content/art; it is kept until something there changes.</param>
    /// <param name="border">Width of the edges that never stretch.</param>
    public void Picture(string assetName, Func<byte[]> draw, int border = 0)
    {
        var png = build.Cache.Get($"picture-{assetName}", artSources, draw);
        Add(new AssetEntry(assetName, nameof(Texture), png) { Border = new Vector4(border) }, ".png");
    }

    /// <summary>Sprites that each show a part of a picture of this package, in pixels from its bottom left.</summary>
    public void Parts(string picture, IEnumerable<(string Name, Rect Pixels)> parts)
    {
        var png = entries.Find(entry => entry.Name == picture && entry.Type == nameof(Texture))!.Bytes;
        entries.AddRange(parts.Select(part => new AssetEntry(part.Name, nameof(Sprite), png) { Rectangle = part.Pixels }));
    }

    /// <param name="play">Makes the sound with what lies in content/sounds; it is kept until something there changes.</param>
    public void Sound(string assetName, Func<byte[]> play) =>
        Add(new AssetEntry(assetName, nameof(AudioClip), build.Cache.Get($"sound-{assetName}", build.Sources.Hash("content/sounds"), play)), ".wav");

    public void Mesh(string assetName, Mesh mesh) => Add(AssetEntry.Mesh(assetName, mesh), ".mesh");

    public void Motion(string assetName, AnimatorGraph graph) =>
        Add(new AssetEntry(assetName, nameof(AnimatorGraph), PackageJson.Write(StoredWriter.Plain(graph))), ".controller");

    public void Data(string assetName, DataAsset asset) => Add(AssetEntry.Data(assetName, asset), ".asset");

    public void Template(SceneObject root) => Add(AssetEntry.Template(root), ".prefab");

    public void Scene(string sceneName, params SceneObject[] roots) => Add(AssetEntry.Scene(sceneName, roots), ".scene");

    /// <summary>An asset that this package holds already, or one of the tree's that was built before it.</summary>
    public T Get<T>(string assetName) where T : EngineObject =>
        Own()?.Load(assetName, typeof(T)) as T ?? build.Find(tree, assetName, typeof(T)) as T
        ?? throw new InvalidOperationException($"there is no {typeof(T).Name} \"{assetName}\" yet");

    public void Write(string path)
    {
        PackageWriter.Write(path, tree, name, entries);
        foreach (var draft in opened) draft.Unload(withAssets: true);
    }

    private void Add(AssetEntry entry, string ending)
    {
        entries.Add(entry);
        Files.Add(entry.Name + ending);
    }

    private Package? Own()
    {
        if (openedEntries == entries.Count) return opened.LastOrDefault();
        var path = build.Cache.PathOf("draft.qpk");
        PackageWriter.Write(path, tree, name, entries);
        opened.Add(Package.Open(path)!);
        openedEntries = entries.Count;
        return opened[^1];
    }

    private void Folder(string folder, string type, string ending)
    {
        foreach (var source in build.Sources.Files(folder))
            Add(new AssetEntry(Path.ChangeExtension(source[(folder.Length + 1)..], null), type, build.Sources.Read(source)), ending);
    }
}
