using Builder;
using Content;

// usage: Builder PROJECT ARTIFACTS: turns the project's content into what the programs read.
var sources = new Sources(args[0]);
using var stamp = new Stamp(Path.Combine(args[1], "content.stamp"), sources.Hash("content", "tools/builder", "src/engine", "src/client", "Directory.Packages.props"));
if (stamp.IsCurrent) return 0;

stamp.Begin();
try
{
    var build = new ContentBuild(sources, args[1]);
    Contents.Build(build);
    build.Finish();
    stamp.End();
    return 0;
}
catch (ContentException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
