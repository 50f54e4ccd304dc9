using System.Numerics;
using System.Text;
using System.Text.Json;
using Engine;

namespace Builder;

/// <summary>Collects the assets of one package. What is added first can be used by the screens that are added later.</summary>
internal sealed class PackageDraft(ContentBuild build, string tree, string name)
{
    private readonly List<AssetEntry> entries = [];
    private readonly List<Package> opened = [];
    private int openedEntries;

    /// <summary>The file names by which the client asks for the assets.</summary>
    public List<string> Files { get; } = [];

    /// <summary>The files and folders that it was made from, with their hashes.</summary>
    public SortedDictionary<string, string> Sources { get; } = new(StringComparer.Ordinal);

    /// <summary>The packages whose assets it uses, with their checksums.</summary>
    public SortedDictionary<string, string> Packages { get; } = new(StringComparer.Ordinal);

    public List<string> Warnings { get; } = [];

    /// <summary>What its content names without using it.</summary>
    public List<Need> Needs { get; } = [];

    /// <summary>The game's texts.</summary>
    public Translations Words
    {
        get
        {
            Note(Translations.Source);
            return build.Words;
        }
    }

    /// <summary>Tells of something that players would see, with the line of content that asked for it.</summary>
    public void Warn(string text) => Warnings.Add($"{ContentLines.Asking() ?? name} : warning : {text}");

    /// <summary>
    /// Says that something must be there when the build is complete, with the line of content that asked for it: a table's
    /// row, or a kind of <see cref="References"/>.
    /// </summary>
    public void Need(string kind, string named) => Needs.Add(new(kind, named, ContentLines.Asking() ?? name));

    /// <summary>The text of a file.</summary>
    public void File(string assetName, string source)
    {
        Note(source);
        Add(new AssetEntry(assetName, nameof(TextAsset), Encoding.UTF8.GetBytes(build.Sources.Text(source))), Path.GetExtension(source));
    }

    /// <summary>The text of a file of JSON, from which the client reads a value of this type.</summary>
    public void Json<T>(string assetName, string source)
    {
        _ = build.Sources.Json<T>(source);
        File(assetName, source);
    }

    public void Text(string assetName, string text) => Add(new AssetEntry(assetName, nameof(TextAsset), Encoding.UTF8.GetBytes(text)), ".txt");

    public void Bytes(string assetName, byte[] bytes) => Add(new AssetEntry(assetName, nameof(TextAsset), bytes), ".bytes");

    /// <summary>All shaders of a folder, named by their paths in it.</summary>
    public void Shaders(string folder) => Folder(folder, nameof(Shader), ".shader");

    /// <summary>All materials of a folder, named by their paths in it.</summary>
    public void Materials(string folder) => Folder(folder, nameof(Material), ".mat");

    /// <summary>All animator graphs of a folder, named by their paths in it.</summary>
    public void Motions(string folder) => Folder(folder, nameof(AnimatorGraph), ".controller");

    /// <param name="draw">Draws the picture, which is kept until code that it can use changes.</param>
    /// <param name="border">Width of the edges that never stretch.</param>
    public void Picture(string assetName, Func<byte[]> draw, int border = 0)
    {
        var png = Kept("picture", assetName, draw, draw);
        Add(new AssetEntry(assetName, nameof(Texture), png) { Border = new Vector4(border) }, ".png");
    }

    /// <summary>Sprites that each show a part of a picture of this package, in pixels from its bottom left.</summary>
    public void Parts(string picture, IEnumerable<(string Name, Rect Pixels)> parts)
    {
        var png = entries.Find(entry => entry.Name == picture && entry.Type == nameof(Texture))!.Bytes;
        entries.AddRange(parts.Select(part => new AssetEntry(part.Name, nameof(Sprite), png) { Rectangle = part.Pixels }));
    }

    /// <param name="play">Makes the sound, which is kept until code that it can use changes.</param>
    public void Sound(string assetName, Func<byte[]> play) =>
        Add(new AssetEntry(assetName, nameof(AudioClip), Kept("sound", assetName, play, play)), ".wav");

    public void Mesh(string assetName, Mesh mesh) => Add(AssetEntry.Mesh(assetName, mesh), ".mesh");

    /// <param name="form">Makes a mesh that takes time; it is kept until code that it can use changes.</param>
    public void Mesh(string assetName, Func<Mesh> form) =>
        Add(new AssetEntry(assetName, nameof(Engine.Mesh), Kept("mesh", assetName, form, () => AssetEntry.Mesh(assetName, form()).Bytes, "src/engine")), ".mesh");

    public void Motion(string assetName, AnimatorGraph graph) =>
        Add(new AssetEntry(assetName, nameof(AnimatorGraph), PackageJson.Write(StoredWriter.Plain(graph))), ".controller");

    public void Data(string assetName, DataAsset asset) => Add(AssetEntry.Data(assetName, asset), ".asset");

    public void Template(SceneObject root) => Add(AssetEntry.Template(root), ".prefab");

    public void Scene(string sceneName, params SceneObject[] roots) => Add(AssetEntry.Scene(sceneName, roots), ".scene");

    /// <summary>An asset that this package holds already, or one of the tree's that was built before it.</summary>
    public T Get<T>(string assetName) where T : EngineObject =>
        Own()?.Load(assetName, typeof(T)) as T ?? Other(assetName, typeof(T)) as T
        ?? throw new InvalidOperationException($"there is no {typeof(T).Name} \"{assetName}\" yet");

    /// <summary>A new object that shows a mesh. Mesh and material lie in this package, or in one that was built before it.</summary>
    public SceneObject Shape(string name, SceneObject? parent, string mesh, string material)
    {
        var o = SceneObject.Template(name, parent);
        var renderer = o.Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedAll) = (Get<Mesh>(mesh), [Get<Material>(material)]);
        return o;
    }

    public void Write(string path)
    {
        PackageWriter.Write(path, tree, name, entries);
        foreach (var draft in opened) draft.Unload(withAssets: true);
    }

    private EngineObject? Other(string assetName, Type type)
    {
        if (build.Find(tree, assetName, type) is not var (asset, package)) return null;
        Packages[package] = build.ChecksumOf(tree, package);
        return asset;
    }

    private byte[] Kept(string kind, string assetName, Delegate content, Func<byte[]> make, params string[] others) =>
        build.Kept($"{kind}-{name.Replace('/', '-')}-{assetName}", content, make, others);

    private void Note(string source) => Sources[source] = build.Sources.Hash(source);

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
        Note(folder);
        foreach (var source in build.Sources.Files(folder))
        {
            if (source.EndsWith(".json", StringComparison.Ordinal)) _ = build.Sources.Json<JsonElement>(source);
            Add(new AssetEntry(Path.ChangeExtension(source[(folder.Length + 1)..], null), type, build.Sources.Read(source)), ending);
        }
    }
}
