using Builder;
using Content.Art;

namespace Content;

/// <summary>Everything that the sample game consists of, package by package.</summary>
internal static class Contents
{
    public static void Build(ContentBuild build)
    {
        build.CopyToProgram("content/deployment.json");
        build.BuiltIn(package =>
        {
            package.File("config", "content/texts/config.json");
            package.File("Version", "content/texts/Version.txt");
            package.File("layers", "content/layers.json");
            package.Picture("sea", NightSea.Draw);
            Widgets.Add(package);
        });
        build.Package("main", "ui/common.qpk", Widgets.Add);
    }
}
