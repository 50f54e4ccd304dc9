using System.Security.Cryptography;
using System.Text;
using Builder.Publishing;
using Engine;
using Qelix;
using zub.config;
using static zub.res.VerData;

namespace Builder;

/// <summary>
/// One run of the builder. The folder "packaged" gets what the program carries along, the folder "published" what a
/// server hands out; the folder "content" holds the packages under their own names, one folder a tree.
/// </summary>
internal sealed class ContentBuild(Sources sources, string artifacts)
{
    private readonly SortedDictionary<string, List<(string Name, string Hash, IReadOnlyList<string> Direct)>> trees = new(StringComparer.Ordinal);
    private readonly List<Package> finished = [];
    private readonly HashSet<string> made = [];
    private readonly Publication publication = new();
    private readonly PathMap whereInMain = new();
    private readonly List<(string Name, DataAsset Values)> settings = [];

    public Sources Sources => sources;

    /// <summary>Keeps slow results as long as the sources of their step stay the same.</summary>
    public StepCache Cache { get; } = new(Path.Combine(artifacts, "obj", "content"));

    /// <summary>Copies a file into the program's packaged folder.</summary>
    public void CopyToProgram(string source) => Write(Path.Combine("packaged", Path.GetFileName(source)), sources.Read(source));

    /// <summary>The resources and scenes that are there before any download.</summary>
    public void BuiltIn(Action<PackageDraft> fill) => Make(Path.Combine("packaged", Engine.BuiltIn.PackageName + ".qpk"), Engine.BuiltIn.PackageName, Engine.BuiltIn.PackageName, fill);

    /// <summary>A package of a tree, by its name with ".qpk".</summary>
    public void Package(string tree, string name, Action<PackageDraft> fill)
    {
        if (trees.TryGetValue(tree, out var others) && others.Exists(other => other.Name == name)) throw new ContentException($"there are two packages {tree}/{name}");
        var path = Make(Path.Combine("content", tree, name), tree, name, draft =>
        {
            fill(draft);
            if (tree == "main") whereInMain.Objs.Add(new PathMapObj { Bundle = name, Keys = draft.Files });
        });
        var package = Engine.Package.Open(path)!;
        finished.Add(package);
        if (!trees.TryGetValue(tree, out var packages)) trees.Add(tree, packages = []);
        var content = File.ReadAllBytes(path);
        packages.Add((name, Convert.ToHexStringLower(MD5.HashData(content)), package.Dependencies));
        Publish(tree, name, content);
    }

    /// <summary>A picture of an activity, which players see without an update.</summary>
    public void ActivityPicture(string name, byte[] png) => Write(Path.Combine("published", "activity", name + ".png"), png);

    /// <summary>All scripts below a folder; a module's name is its path there.</summary>
    public void Scripts(string folder)
    {
        using var scripts = new LuaState(new LuaReader());
        foreach (var source in sources.Files(folder))
        {
            var text = sources.Read(source);
            if (scripts.MistakeIn(text, source) is { } mistake) throw new ContentException(mistake);
            publication.Add("lua/" + Path.GetRelativePath(folder, source), ResType.LUA, text);
        }
    }

    /// <summary>A script that the builder has written.</summary>
    public void Script(string module, string text) => publication.Add($"lua/{module}.lua", ResType.LUA, Encoding.UTF8.GetBytes(text));

    /// <summary>The configuration database, with the rows that lie in a folder, one file a table.</summary>
    public void Tables(string folder) => publication.Add("data/data.db", ResType.DATA, Database.Make(sources, folder, ConfigTables.All));

    /// <summary>The database in which the client finds what its tables say in other languages.</summary>
    public void Texts(Translations words)
    {
        const string Path = "data/language.db";
        publication.Add(Path, ResType.DATA, Database.Make(words));
        whereInMain.Objs.Add(new PathMapObj { Bundle = Path, Keys = ["language.db"] });
    }

    /// <summary>Values that the client reads when it starts.</summary>
    public void Setting(string name, DataAsset values) => settings.Add((name, values));

    /// <summary>An asset of a package of the tree that was built before.</summary>
    public EngineObject? Find(string tree, string assetName, Type type) =>
        finished.Where(package => package.Tree == tree).Select(package => package.Load(assetName, type)).FirstOrDefault(asset => asset != null);

    /// <summary>Adds the lists of what there is, and takes away what is no longer made.</summary>
    public void Finish()
    {
        Package("main", "db/editorsetting.qpk", draft =>
        {
            draft.Data("PathMapAsset", whereInMain);
            foreach (var (name, values) in settings) draft.Data(name, values);
        });
        foreach (var (tree, packages) in trees)
        {
            packages.Sort((a, b) => string.CompareOrdinal(a.Name, b.Name));
            var manifest = Make(Path.Combine("content", tree, tree), tree, tree, draft => draft.Data("manifest", new Manifest(packages)));
            Publish(tree, tree, File.ReadAllBytes(manifest));
        }
        foreach (var (path, content) in publication.Published()) Write(Path.Combine("published", path), content);
        foreach (var (path, content) in publication.Packaged()) Write(Path.Combine("packaged", path), content);
        foreach (var folder in (string[])["packaged", "published", "content"])
        {
            foreach (var path in Directory.EnumerateFiles(Directory.CreateDirectory(Path.Combine(artifacts, folder)).FullName, "*", SearchOption.AllDirectories))
            {
                if (!made.Contains(path)) File.Delete(path);
            }
        }
    }

    private string Make(string file, string tree, string name, Action<PackageDraft> fill)
    {
        var path = Made(file);
        var draft = new PackageDraft(this, tree, name);
        try
        {
            fill(draft);
            draft.Write(path);
        }
        catch (Exception e)
        {
            throw new ContentException($"package {tree}/{name}: {e.GetBaseException()}", e);
        }
        return path;
    }

    private void Publish(string tree, string name, byte[] content) =>
        publication.Add($"{tree}/{name}", tree == "main" ? ResType.UI : ResType.MODEL_INIT, content);

    private void Write(string file, byte[] content) => File.WriteAllBytes(Made(file), content);

    private string Made(string file)
    {
        var path = Path.Combine(Path.GetFullPath(artifacts), file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        made.Add(path);
        return path;
    }
}
