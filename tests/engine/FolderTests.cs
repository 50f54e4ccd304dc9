using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Engine.Tests;

/// <summary>
/// The engine's folders share one namespace, so the compiler lets each use all. Here every folder is compiled with
/// just those that it may use, which keeps the dependencies pointing one way.
/// </summary>
public sealed class FolderTests
{
    /// <summary>Each folder with those that it may use, and through them theirs.</summary>
    private static readonly Dictionary<string, string[]> uses = new()
    {
        ["base"] = [],
        ["files"] = ["base"],
        ["scene"] = ["base"],
        ["context"] = ["base", "scene"],
        ["host"] = ["base", "scene"],
        ["assets"] = ["base", "files", "scene"],
        ["input"] = ["base"],
        ["physics"] = ["base", "scene", "assets"],
        ["audio"] = ["base", "scene", "assets"],
        ["tween"] = ["base", "scene"],
        ["render"] = ["base", "scene", "assets", "tween"],
        ["anim"] = ["base", "scene", "assets", "tween", "render"],
        ["text"] = ["base", "scene", "assets", "render"],
        ["ui"] = ["base", "scene", "assets", "input", "physics", "tween", "render", "anim", "text"],
        ["gui"] = ["base", "scene", "render", "input", "text"],
        ["lua"] = ["base", "files", "scene", "assets"],
        ["expose"] = ["context", "host", "audio", "ui", "gui", "lua"],
        ["run"] = ["expose"],
    };

    private const string ImplicitUsings =
        "global using System; global using System.Collections.Generic; global using System.IO; global using System.Linq; "
        + "global using System.Net.Http; global using System.Threading; global using System.Threading.Tasks;";

    [Fact]
    public void Every_folder_compiles_with_just_the_folders_that_it_may_use()
    {
        var sources = EngineSources();
        var parsed = uses.Keys.AsParallel().ToDictionary(folder => folder, folder => Parse(Path.Combine(sources, folder)));
        var folders = Directory.GetDirectories(sources).Select(path => Path.GetFileName(path)!).Except(["bin", "obj"]);
        Assert.Subset(uses.Keys.ToHashSet(), folders.ToHashSet());

        var libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(':')
            .Where(path => Path.GetFileName(path) != "Engine.dll")
            .Select(path => MetadataReference.CreateFromFile(path)).ToList();
        var options = new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary, allowUnsafe: true);
        var globals = CSharpSyntaxTree.ParseText(ImplicitUsings, cancellationToken: TestContext.Current.CancellationToken);

        var errors = parsed.AsParallel().SelectMany(folder =>
        {
            var trees = WithTheirs(folder.Key).SelectMany(used => parsed[used]).Append(globals);
            var compilation = CSharpCompilation.Create(folder.Key, trees, libraries, options);
            return folder.Value.SelectMany(tree => compilation.GetSemanticModel(tree).GetDiagnostics())
                .Where(found => found.Severity == DiagnosticSeverity.Error)
                .Select(found => $"{Path.GetRelativePath(sources, found.Location.GetLineSpan().Path)}: {found.GetMessage()}");
        }).Distinct().Order().Take(20).ToList();
        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }

    private static HashSet<string> WithTheirs(string folder)
    {
        HashSet<string> found = [folder];
        foreach (var used in uses[folder]) found.UnionWith(WithTheirs(used));
        return found;
    }

    private static List<SyntaxTree> Parse(string folder) => !Directory.Exists(folder)
        ? []
        : [.. Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories).Select(file => CSharpSyntaxTree.ParseText(File.ReadAllText(file), path: file))];

    private static string EngineSources()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Lantern.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "src", "engine");
    }
}
