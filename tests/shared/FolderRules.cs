using System.Collections.Concurrent;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Tests;

/// <summary>
/// All folders of a project are compiled together, so the compiler lets each use all. Here every folder is compiled
/// with just those that it may use, which keeps the dependencies pointing one way.
/// </summary>
/// <param name="assembly">The project's assembly.</param>
/// <param name="uses">Each folder with those that it may use, and through them theirs.</param>
/// <param name="generated">What generators write from the sources' folder, or what else counts for no folder: all may use it.</param>
/// <param name="home">Where the folders lie, if not in the folder of "src" that has the assembly's name in lower case.</param>
internal sealed class FolderRules(
    string assembly, IReadOnlyDictionary<string, string[]> uses, Func<string, IEnumerable<SyntaxTree>>? generated = null, string? home = null)
{
    private const string ImplicitUsings =
        "global using System; global using System.Collections.Generic; global using System.IO; global using System.Linq; "
        + "global using System.Net.Http; global using System.Threading; global using System.Threading.Tasks;";

    /// <summary>What the compiler says where generators of .NET write the bodies of partial members: none, and nothing assigned.</summary>
    private static readonly string[] withoutBodies = ["CS8795", "CS9248", "CS0165", "CS0177"];

    private readonly string sources = Path.Combine(Repository(), home ?? "src/" + assembly.ToLowerInvariant());
    private readonly List<PortableExecutableReference> libraries = [.. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(':')
        .Where(path => Path.GetFileName(path) != assembly + ".dll")
        .Select(path => MetadataReference.CreateFromFile(path))];
    private readonly ConcurrentDictionary<string, List<SyntaxTree>> parsed = [];

    /// <summary>What breaks the rules, each with its file.</summary>
    public List<string> Broken()
    {
        var unknown = Directory.GetDirectories(sources).Where(path => Directory.EnumerateFiles(path, "*.cs", SearchOption.AllDirectories).Any())
            .Select(path => Path.GetFileName(path)!).Except(["bin", "obj", .. uses.Keys]);
        var errors = uses.Keys.AsParallel().SelectMany(folder =>
        {
            var compilation = Compile(folder);
            return Parse(folder).SelectMany(tree => compilation.GetSemanticModel(tree).GetDiagnostics())
                .Where(found => found.Severity == DiagnosticSeverity.Error && !withoutBodies.Contains(found.Id))
                .Select(found => $"{Place(found.Location)}: {found.GetMessage()}");
        });
        return [.. unknown.Select(folder => folder + ": no rule names this folder"), .. errors.Distinct().Order()];
    }

    /// <summary>A folder with all that it may use.</summary>
    public CSharpCompilation Compile(string folder)
    {
        var trees = WithTheirs(folder).SelectMany(Parse).Append(CSharpSyntaxTree.ParseText(ImplicitUsings)).Concat(generated?.Invoke(sources) ?? []);
        return CSharpCompilation.Create(assembly, trees, libraries, new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary, allowUnsafe: true));
    }

    /// <summary>File and line as people look for them.</summary>
    public string Place(Location location) =>
        $"{Path.GetRelativePath(sources, location.GetLineSpan().Path)}:{location.GetLineSpan().StartLinePosition.Line + 1}";

    private HashSet<string> WithTheirs(string folder)
    {
        HashSet<string> found = [folder];
        foreach (var used in uses[folder]) found.UnionWith(WithTheirs(used));
        return found;
    }

    private List<SyntaxTree> Parse(string folder) => parsed.GetOrAdd(folder, _ =>
    {
        var path = Path.Combine(sources, folder);
        return !Directory.Exists(path)
            ? []
            : [.. Directory.GetFiles(path, "*.cs", SearchOption.AllDirectories).Select(file => CSharpSyntaxTree.ParseText(File.ReadAllText(file), path: file))];
    });

    public static string Repository()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Lantern.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
