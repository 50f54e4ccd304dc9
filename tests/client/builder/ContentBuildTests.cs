/*
 * Builds the repository's content into temporary folders and checks that the results can be
 * repeated, that kept packages stay right and that mistakes are told. Build runs Contents.Build
 * and then Finish, and hands back the written files as bytes by path, which two tests compare
 * between runs. The others drive ContentBuild, Stamp, Sources or FolderRules directly with small
 * inputs.
 */
using Builder;
using Content;
using Content.Screens;
using Content.Stories;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using zub.Story;

namespace Client.Tests.builder;

[Collection("engine")]
public sealed class ContentBuildTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so each has an engine and a results folder of its
    /// own.
    /// </summary>
    private readonly Headless engine = new();
    private readonly string results = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose()
    {
        engine.Dispose();
        Directory.Delete(results, recursive: true);
    }

    [Fact]
    public void Each_room_of_the_content_compiles_with_just_the_rooms_that_it_may_use()
    {
        var broken = new FolderRules("Builder", Rooms.Uses, builder, "content").Broken();
        // An empty list is the pass; the message shows at most the first 20 breaches.
        Assert.True(broken.Count == 0, string.Join('\n', broken.Take(20)));

        // The content's own part of the builder stands above its rooms.
        static IEnumerable<SyntaxTree> builder(string content) => Directory
            .EnumerateFiles(Path.Combine(content, "..", "tools", "builder"), "*.cs", SearchOption.AllDirectories)
            .Where(file => Path.GetFileName(file) != "Program.cs")
            .Select(file => CSharpSyntaxTree.ParseText(File.ReadAllText(file), path: file));
    }

    [Fact]
    public void The_sample_game_is_the_same_after_every_clean_build()
    {
        var first = Build("first");
        var second = Build("second");

        // The keys are compared first, so the lookup in the next line cannot miss a file.
        Assert.Equal(first.Keys, second.Keys);
        Assert.All(first, file => Assert.Equal(file.Value, second[file.Key]));
    }

    [Fact]
    public void A_build_that_keeps_packages_makes_the_same_as_a_clean_one()
    {
        var clean = Build("kept");
        // The same folder is used again, so this build finds the packages of the first one in
        // place.
        Assert.Equal(clean, Build("kept"));

        // What was damaged or lost since is made anew.
        var packages = Path.Combine(results, "kept", "content", "main", "ui");
        File.Delete(Path.Combine(packages, "chat.qpk"));
        // The emptied file still exists, so a build that looked just for its presence would keep
        // it.
        File.WriteAllText(Path.Combine(packages, "common.qpk"), "");
        Assert.Equal(clean, Build("kept"));
    }

    /// <summary>The second build keeps the package, and what it names may have gone since the first.</summary>
    [Fact]
    public void What_a_package_names_in_vain_is_told_by_each_build()
    {
        foreach (var _ in (int[])[1, 2])
        {
            // Both rounds write to the same folder but with a new ContentBuild, so the second
            // cannot take the mistakes from the build object of the first.
            var build = new ContentBuild(new Sources(FolderRules.Repository()), Path.Combine(results, "names"));
            build.Package("main", "page.qpk", static package =>
            {
                var blocks = new Blocks(package);
                var page = Blocks.Screen("page");
                // A missing template does not throw here. It is told by Finish, together with the
                // other mistakes.
                blocks.ListOf(page, "rol_line");
                package.Template(page.ItemOf(blocks, "keepers/Rol").LedBy(blocks, "keepers/KeeperPage"));
            });
            build.Package("res", "story.qpk", static package =>
            {
                var story = new StoryDraft(package, "story");
                story.Speak("Englsh", 901, [(0, 1)]);
                // A wrong way or shake target throws at the call itself, unlike the wrong language
                // in Speak. The draft must stay usable after that, as Write follows.
                Assert.Throws<InvalidOperationException>(() => story.Way("Camra"));
                Assert.Throws<InvalidOperationException>(() => story.Play(StoryDraft.Track(StoryDraft.At(0, 1, new PlayableShake { target = "evrything" }))));
                story.Write();
            });
            build.Scripts("content/lua");
            build.Tables("content/tables");

            // Finish throws one exception whose message holds all the mistakes. The misspelt
            // Englsh counts twice: as an unknown language and as missing speech in English.
            var told = Assert.Throws<ContentException>(build.Finish).Message;
            Assert.All(
                ["no template rol_line", "no script Jaxo/item/keepers/Rol", "no language Englsh", "no speech in English", "no PangBaiConfig 901"],
                mistake => Assert.Contains(": error : there is " + mistake, told));
            // LedBy names keepers/KeeperPage above, and that must not be told as a missing dialog.
            Assert.DoesNotContain("there is no dialog keepers", told);
        }
    }

    [Fact]
    public void A_build_that_was_stopped_leaves_no_results_that_count_for_the_sources_before_it()
    {
        // Nothing is on the disk at first, so "before" is built, and then it is current. "changed"
        // begins but never ends, which must also take the mark from "before": otherwise the
        // half-made results of "changed" would pass for it in the last call.
        Assert.False(IsBuilt("before", ends: true));
        Assert.True(IsBuilt("before", ends: true));
        Assert.False(IsBuilt("changed", ends: false));
        Assert.False(IsBuilt("before", ends: true));

        bool IsBuilt(string state, bool ends)
        {
            // The using closes the stamp before the next call, so what one call knows of another
            // comes through the file alone.
            using var stamp = new Stamp(Path.Combine(results, "stamp"), state);
            if (stamp.IsCurrent) return true;
            stamp.Begin();
            if (ends) stamp.End();
            return false;
        }
    }

    [Theory]
    [InlineData("{\n  \"4\": \"Water\"\n  \"5\": \"UI\"\n}", 3)]
    [InlineData("{\n  \"Water\": \"4\"\n}", 2)]
    [InlineData("", 1)]
    public void A_damaged_file_of_settings_is_named_with_its_line(string text, int line)
    {
        File.WriteAllText(Path.Combine(results, "layers.json"), text);
        var told = Assert.Throws<ContentException>(() => new Sources(results).Json<Dictionary<int, string>>("layers.json")).Message;
        Assert.StartsWith($"layers.json({line}): error : ", told);
    }

    /// <summary>
    /// Paths are relative to the output folder, so that builds in "first" and "second" have equal
    /// keys, and the ordinal order is the same on each machine. Finish must come before the files
    /// are read.
    /// </summary>
    private SortedDictionary<string, byte[]> Build(string folder)
    {
        var output = Path.Combine(results, folder);
        var build = new ContentBuild(new Sources(FolderRules.Repository()), output);
        Contents.Build(build);
        build.Finish();
        return new(new[] { "packaged", "content" }
            .SelectMany(part => Directory.EnumerateFiles(Path.Combine(output, part), "*", SearchOption.AllDirectories))
            .ToDictionary(path => Path.GetRelativePath(output, path), File.ReadAllBytes), StringComparer.Ordinal);
    }
}
