using System.Text;
using System.Text.RegularExpressions;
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
internal sealed partial class ContentBuild(Sources sources, string artifacts)
{
    /// <summary>What packages are made with besides the content's own code.</summary>
    private readonly string programs = sources.Hash("tools/builder", "src/engine", "src/client", "Directory.Packages.props");

    private readonly SortedDictionary<string, List<(string Name, string Hash, IReadOnlyList<string> Direct)>> trees = new(StringComparer.Ordinal);
    private readonly List<Package> finished = [];
    private readonly HashSet<string> made = [];
    private readonly Publication publication = new();
    private readonly PathMap whereInMain = new();
    private readonly List<(string Name, DataAsset Values)> settings = [];
    private readonly List<string> mistakes = [];
    private readonly List<Need> needs = [];
    private List<AuthoredTable> tables = [];

    public Sources Sources => sources;

    /// <summary>Keeps slow results as long as the sources of their step stay the same.</summary>
    public StepCache Cache { get; } = new(Path.Combine(artifacts, "obj", "content"));

    /// <summary>The game's texts. Packages take them from their drafts, which note that they did.</summary>
    public Translations Words { get; } = new(Translations.Source, sources.Text(Translations.Source));

    /// <summary>What must be mended, and stops the build at its end.</summary>
    public void Tell(string mistake) => mistakes.Add(mistake);

    /// <summary>Copies the installation's settings into the program's packaged folder.</summary>
    /// <param name="needed">Settings without which the game does not start.</param>
    public void Deployment(string source, params string[] needed)
    {
        var settings = sources.Json<Dictionary<string, string>>(source);
        foreach (var name in needed.Where(name => settings.GetValueOrDefault(name, "") == "")) Tell(ContentException.At(source, $"there is no \"{name}\""));
        Write(Path.Combine("packaged", Path.GetFileName(source)), sources.Read(source));
    }

    /// <summary>The resources and scenes that are there before any download.</summary>
    public void BuiltIn(Action<PackageDraft> fill) => Keep(Path.Combine("packaged", Engine.BuiltIn.PackageName + ".qpk"), Engine.BuiltIn.PackageName, Engine.BuiltIn.PackageName, fill);

    /// <summary>A package of a tree, by its name with ".qpk".</summary>
    /// <param name="fill">Called only where the package from an earlier build is not the same, so it changes nothing else.</param>
    public void Package(string tree, string name, Action<PackageDraft> fill)
    {
        if (HasPackage(tree, name)) throw new ContentException(ContentException.At($"{tree}/{name}", "there are two packages of this name"));
        var recipe = Keep(Path.Combine("content", tree, name), tree, name, fill);
        if (tree == "main") whereInMain.Objs.Add(new PathMapObj { Bundle = name, Keys = recipe.Files });
        Add(tree, name, recipe.Checksum);
    }

    /// <summary>A picture of an activity, which players see without an update.</summary>
    public void ActivityPicture(string name, Func<byte[]> draw) => Write(Path.Combine("published", "activity", name + ".png"), Kept("activity-" + name, draw, draw));

    /// <summary>What a slow step makes. It is kept until code changes that the content's own method can use.</summary>
    public byte[] Kept(string step, Delegate content, Func<byte[]> make, params string[] others) =>
        Cache.Get(step, sources.Hash([.. Rooms.SourcesOf(content), .. others, "Directory.Packages.props"]), make);

    /// <summary>All scripts below a folder; a module's name is its path there.</summary>
    public void Scripts(string folder)
    {
        using var scripts = new LuaState(new LuaReader());
        var names = new ScriptNames(sources.Files(folder).ToDictionary(source => source, sources.Text), [.. whereInMain.Objs.SelectMany(package => package.Keys)]);
        foreach (var source in sources.Files(folder))
        {
            var text = sources.Read(source);
            if (scripts.MistakeIn(text, source) is { } mistake) mistakes.Add(Located(source, mistake));
            mistakes.AddRange(names.Mistakes(source));
            foreach (var warning in names.Warnings(source).Concat(names.Untranslated(source, Words))) Console.Error.WriteLine(warning);
            publication.Add("lua/" + Path.GetRelativePath(folder, source), ResType.LUA, text);
        }
    }

    /// <summary>A script that the builder has written.</summary>
    public void Script(string module, string text) => publication.Add($"lua/{module}.lua", ResType.LUA, Encoding.UTF8.GetBytes(text));

    /// <summary>The configuration database, with the rows that lie in a folder, one file a table.</summary>
    public void Tables(string folder)
    {
        try
        {
            tables = AuthoredTable.ReadAll(sources, folder, ConfigTables.All);
            publication.Add("data/data.db", ResType.DATA, Database.Make(tables));
        }
        catch (ContentException e)
        {
            mistakes.Add(e.Message);
        }
    }

    /// <summary>The database in which the client finds what its tables say in other languages.</summary>
    public void Texts()
    {
        const string Path = "data/language.db";
        publication.Add(Path, ResType.DATA, Database.Make(Words));
        whereInMain.Objs.Add(new PathMapObj { Bundle = Path, Keys = ["language.db"] });
    }

    /// <summary>Values that the client reads when it starts.</summary>
    public void Setting(string name, DataAsset values) => settings.Add((name, values));

    /// <summary>An asset of a package of the tree that was built before, with that package's name.</summary>
    public (EngineObject Asset, string Package)? Find(string tree, string assetName, Type type)
    {
        foreach (var package in finished)
        {
            if (package.Tree == tree && package.Load(assetName, type) is { } asset) return (asset, package.Name);
        }
        return null;
    }

    public string ChecksumOf(string tree, string package) => trees[tree].Find(known => known.Name == package).Hash;

    /// <summary>Adds the lists of what there is, and takes away what is no longer made.</summary>
    public void Finish()
    {
        IEnumerable<string> files = [.. publication.Paths, .. whereInMain.Objs.SelectMany(package => package.Keys), .. Words.LanguageNames.Select(name => "language/" + name)];
        mistakes.AddRange(new References(tables, files, needs).Mistakes());
        if (mistakes.Count > 0) throw new ContentException(mistakes);

        // This one gathers from others, so no recipe could tell what it is made from.
        Gather("main", "db/editorsetting.qpk", draft =>
        {
            draft.Data("PathMapAsset", whereInMain);
            foreach (var (name, values) in settings) draft.Data(name, values);
        });
        foreach (var (tree, packages) in trees)
        {
            packages.Sort((a, b) => string.CompareOrdinal(a.Name, b.Name));
            var manifest = Made(Path.Combine("content", tree, tree));
            Make(manifest, tree, tree, draft => draft.Data("manifest", new Manifest(packages)));
            Publish(tree, tree);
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

    private bool HasPackage(string tree, string name) => trees.TryGetValue(tree, out var packages) && packages.Exists(other => other.Name == name);

    /// <summary>Makes a package, unless the one from an earlier build would come out the same.</summary>
    private Recipe Keep(string file, string tree, string name, Action<PackageDraft> fill)
    {
        var path = Made(file);
        var notes = Cache.PathOf($"{tree}/{name}.json");
        var code = sources.Hash([.. Rooms.SourcesOf(fill)]) + programs;
        var recipe = Recipe.Read(notes);
        if (recipe == null || !Holds(recipe))
        {
            var draft = Make(path, tree, name, fill);
            recipe = new Recipe(code, draft.Sources, draft.Packages, draft.Files, draft.Warnings, draft.Needs, Recipe.ChecksumOf(path));
            recipe.Write(notes);
        }
        foreach (var warning in recipe.Warnings) Console.Error.WriteLine(warning);
        needs.AddRange(recipe.Needs);
        return recipe;

        bool Holds(Recipe last) =>
            last.Code == code && File.Exists(path) && last.Checksum == Recipe.ChecksumOf(path)
            && last.Packages.All(used => HasPackage(tree, used.Key) && ChecksumOf(tree, used.Key) == used.Value)
            && last.Sources.All(source => sources.Exists(source.Key) && sources.Hash(source.Key) == source.Value);
    }

    private void Gather(string tree, string name, Action<PackageDraft> fill)
    {
        var path = Made(Path.Combine("content", tree, name));
        Make(path, tree, name, fill);
        Add(tree, name, Recipe.ChecksumOf(path));
    }

    private PackageDraft Make(string path, string tree, string name, Action<PackageDraft> fill)
    {
        var draft = new PackageDraft(this, tree, name);
        try
        {
            fill(draft);
            draft.Write(path);
        }
        catch (Exception e)
        {
            throw ContentException.Of($"{tree}/{name}", e);
        }
        return draft;
    }

    private void Add(string tree, string name, string checksum)
    {
        var package = Engine.Package.Open(PathOf(tree, name))!;
        finished.Add(package);
        if (!trees.TryGetValue(tree, out var packages)) trees.Add(tree, packages = []);
        packages.Add((name, checksum, package.Dependencies));
        Publish(tree, name);
    }

    private void Publish(string tree, string name) =>
        publication.Add($"{tree}/{name}", tree == "main" ? ResType.UI : ResType.MODEL_INIT, File.ReadAllBytes(PathOf(tree, name)));

    /// <summary>Most files are the same as last time, and reading takes a fraction of writing.</summary>
    private void Write(string file, byte[] content)
    {
        var path = Made(file);
        if (!File.Exists(path) || !File.ReadAllBytes(path).AsSpan().SequenceEqual(content)) File.WriteAllBytes(path, content);
    }

    private string PathOf(string tree, string name) => Path.Combine(Path.GetFullPath(artifacts), "content", tree, name);

    private string Made(string file)
    {
        var path = Path.Combine(Path.GetFullPath(artifacts), file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        made.Add(path);
        return path;
    }

    /// <summary>Lua names its place as "file:line:", and shortens long file names.</summary>
    private static string Located(string source, string mistake) => LuaPlace().Match(mistake) is { Success: true } place
        ? ContentException.At(source, int.Parse(place.Groups[1].Value), mistake[(place.Index + place.Length)..])
        : ContentException.At(source, mistake);

    [GeneratedRegex(@":(\d+): ")]
    private static partial Regex LuaPlace();
}
