/*
 * Builds the sample content twice into separate folders and demands the same files with the same
 * bytes. Build returns the output as a map from relative path to content, so the two folders can
 * be compared.
 */
using Builder;
using Content;

namespace Engine.Tests.Assets;

[Collection("engine")]
public sealed class ContentBuilds : PackageFixture
{
    [Fact]
    public void The_sample_game_is_the_same_after_every_clean_build()
    {
        var first = Build("first");
        var second = Build("second");

        // Equal keys come first, so the lookup by path in the next line cannot miss.
        Assert.Equal(first.Keys, second.Keys);
        Assert.All(first, file => Assert.Equal(file.Value, second[file.Key]));
    }

    private SortedDictionary<string, byte[]> Build(string folder)
    {
        var output = Path.Combine(Folder, folder);
        var build = new ContentBuild(new Sources(Project()), output);
        Contents.Build(build);
        build.Finish();
        return new(new[] { "packaged", "content" }
            .SelectMany(part => Directory.EnumerateFiles(Path.Combine(output, part), "*", SearchOption.AllDirectories))
            .ToDictionary(path => Path.GetRelativePath(output, path), File.ReadAllBytes), StringComparer.Ordinal);
    }

    private static string Project()
    {
        // Climbs from the test binaries to the nearest folder that holds Lantern.slnx.
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Lantern.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
