using System.Security.Cryptography;
using Engine;

namespace Builder;

/// <summary>
/// One run of the builder. The folder "packaged" gets what the program carries along, the folder "content" what a
/// server hands out: one folder a tree, each with its manifest.
/// </summary>
internal sealed class ContentBuild(Sources sources, string artifacts)
{
    private readonly SortedDictionary<string, List<(string Name, string Hash, IReadOnlyList<string> Direct)>> trees = new(StringComparer.Ordinal);
    private readonly HashSet<string> made = [];

    public Sources Sources => sources;

    /// <summary>Keeps slow results as long as the sources of their step stay the same.</summary>
    public StepCache Cache { get; } = new(Path.Combine(artifacts, "obj", "content"));

    /// <summary>Copies a file into the program's packaged folder.</summary>
    public void CopyToProgram(string source) => File.WriteAllBytes(Made(Path.Combine("packaged", Path.GetFileName(source))), sources.Read(source));

    /// <summary>The resources and scenes that are there before any download.</summary>
    public void BuiltIn(Action<PackageDraft> fill) => Make(Path.Combine("packaged", Engine.BuiltIn.PackageName + ".qpk"), Engine.BuiltIn.PackageName, Engine.BuiltIn.PackageName, fill);

    /// <summary>A package of a tree, by its name with ".qpk".</summary>
    public void Package(string tree, string name, Action<PackageDraft> fill)
    {
        var path = Make(Path.Combine("content", tree, name), tree, name, fill);
        var package = Engine.Package.Open(path)!;
        if (!trees.TryGetValue(tree, out var packages)) trees.Add(tree, packages = []);
        packages.Add((name, Convert.ToHexStringLower(MD5.HashData(File.ReadAllBytes(path))), package.Dependencies));
    }

    /// <summary>Adds the manifests and takes away what is no longer made.</summary>
    public void Finish()
    {
        foreach (var (tree, packages) in trees)
        {
            packages.Sort((a, b) => string.CompareOrdinal(a.Name, b.Name));
            Make(Path.Combine("content", tree, tree), tree, tree, draft => draft.Data("manifest", new Manifest(packages)));
        }
        foreach (var folder in (string[])["packaged", "content"])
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

    private string Made(string file)
    {
        var path = Path.Combine(Path.GetFullPath(artifacts), file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        made.Add(path);
        return path;
    }
}
