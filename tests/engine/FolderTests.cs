/*
 * Guards the layering of the engine's folders: the table says what each folder may use,
 * FolderRules checks the sources against it, and the test fails with the breaches it lists.
 * Permission passes on, so audio, which names assets, may also use web and files. Each entry names
 * only folders listed above it, which keeps the table free of cycles; a new folder needs its own
 * row below those it uses.
 */
namespace Engine.Tests;

/// <summary>The rooms of the engine layer, and what each may use.</summary>
public sealed class FolderTests
{
    /// <summary>Each folder with those that it may use, and through them theirs.</summary>
    private static readonly Dictionary<string, string[]> uses = new()
    {
        ["base"] = [],
        ["files"] = ["base"],
        ["web"] = ["base", "files"],
        ["scene"] = ["base"],
        ["context"] = ["base", "scene"],
        ["host"] = ["base", "scene"],
        ["assets"] = ["base", "files", "web", "scene"],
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

    [Fact]
    public void Every_folder_compiles_with_just_the_folders_that_it_may_use()
    {
        var broken = new FolderRules("Engine", uses).Broken();
        // The message shows at most 20 breaches, so one wrong dependency does not flood the
        // output.
        Assert.True(broken.Count == 0, string.Join('\n', broken.Take(20)));
    }
}
