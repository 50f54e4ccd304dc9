using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Tests;

/// <summary>
/// All folders of a project are compiled together, so the compiler lets each use all. Here every folder is compiled
/// with just those that it may use, which keeps the dependencies pointing one way.
/// </summary>
/// <param name="assembly">The project's assembly; its sources lie in the folder of that name, in lower case.</param>
/// <param name="uses">Each folder with those that it may use, and through them theirs.</param>
internal sealed class FolderRules(string assembly, IReadOnlyDictionary<string, string[]> uses)
{
    private const string ImplicitUsings =
        "global using System; global using System.Collections.Generic; global using System.IO; global using System.Linq; "
        + "global using System.Net.Http; global using System.Threading; global using System.Threading.Tasks;";

    /// <summary>What the compiler says where generators of .NET write the bodies of partial members: none, and nothing assigned.</summary>
    private static readonly string[] withoutBodies = ["CS8795", "CS9248", "CS0165", "CS0177"];

    public string Sources { get; } = Path.Combine(Repository(), "src", assembly.ToLowerInvariant());

    /// <summary>What breaks the rules, each with its file. Generated sources count for no folder: all may use them.</summary>
    public List<string> Broken(IEnumerable<SyntaxTree> generated)
    {
        var unknown = Directory.GetDirectories(Sources).Select(path => Path.GetFileName(path)!).Except(["bin", "obj", .. uses.Keys]);
        var parsed = uses.Keys.AsParallel().ToDictionary(folder => folder, folder => Parse(Path.Combine(Sources, folder)));
        var libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(':')
            .Where(path => Path.GetFileName(path) != assembly + ".dll")
            .Select(path => MetadataReference.CreateFromFile(path)).ToList();
        var options = new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary, allowUnsafe: true);
        SyntaxTree[] common = [CSharpSyntaxTree.ParseText(ImplicitUsings), .. generated];

        var errors = parsed.AsParallel().SelectMany(folder =>
        {
            var trees = WithTheirs(folder.Key).SelectMany(used => parsed[used]).Concat(common);
            var compilation = CSharpCompilation.Create(folder.Key, trees, libraries, options);
            return folder.Value.SelectMany(tree => compilation.GetSemanticModel(tree).GetDiagnostics())
                .Where(found => found.Severity == DiagnosticSeverity.Error && !withoutBodies.Contains(found.Id))
                .Select(found => $"{Path.GetRelativePath(Sources, found.Location.GetLineSpan().Path)}: {found.GetMessage()}");
        });
        return [.. unknown.Select(folder => folder + ": no rule names this folder"), .. errors.Distinct().Order()];
    }

    private HashSet<string> WithTheirs(string folder)
    {
        HashSet<string> found = [folder];
        foreach (var used in uses[folder]) found.UnionWith(WithTheirs(used));
        return found;
    }

    private static List<SyntaxTree> Parse(string folder) => !Directory.Exists(folder)
        ? []
        : [.. Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories).Select(file => CSharpSyntaxTree.ParseText(File.ReadAllText(file), path: file))];

    private static string Repository()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Lantern.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
