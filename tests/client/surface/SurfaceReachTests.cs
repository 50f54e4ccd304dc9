/*
 * Runs short scripts that try to read, write, unpack or create things beyond the player's own
 * folder, or to build scene objects past a limit, and checks how they are refused. The constructor
 * puts a secret in a folder outside the game and gives the scripts its path as a global; Dispose
 * removes that folder again. The two theories hand a snippet to Failure, look for the expected
 * text in the error and then look at the disk, because a refusal that left a file behind would
 * still be wrong. Globals such as stored and deep must be set before the snippet that names them
 * runs.
 */
using System.IO.Compression;
using Client.Tests.res;
using Engine;

namespace Client.Tests.surface;

/// <summary>Scripts that try to get out of the game through what the client offers them, each in one way.</summary>
public sealed class SurfaceReachTests : ScriptSurface
{
    private readonly string outside = Directory.CreateTempSubdirectory("outside").FullName;

    /// <summary>
    /// The base constructor and the initialiser of outside have run before this body, so it can use
    /// both State and the new folder.
    /// </summary>
    public SurfaceReachTests()
    {
        File.WriteAllText(outside + "/secret", "secret");
        File.WriteAllText(Folders.Data + "/own", "own");
        State.Set("outside", outside);
        State.Set("own", Folders.Data + "/own");
        // Assigned without local, so that the snippets, which run later as chunks of their own,
        // can use the two short names.
        State.DoString("zlib, file = CommonLib.zlib.ZlibUtil, zub.Extension");
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(outside, true);
    }

    /// <summary>
    /// A call that reports its refusal as a result is wrapped in assert: when the condition is
    /// false, Lua raises the given word as an error, and the same check covers both kinds.
    /// </summary>
    [Theory]
    [InlineData("U.GetFileText(outside .. '/secret')", "scripts do not reach")]
    [InlineData("U.GetFileText('../../etc/hostname')", "scripts do not reach")]
    [InlineData("U.md5file(outside .. '/secret')", "scripts do not reach")]
    [InlineData("file.ReadAllText(outside .. '/secret')", "scripts do not reach")]
    [InlineData("file.WriteAllText(outside .. '/new', 'x')", "scripts do not reach")]
    [InlineData("file.CreateFile(outside .. '/new')", "scripts do not reach")]
    [InlineData("file.DeleteFile(outside .. '/secret')", "scripts do not reach")]
    [InlineData("file.WriteAllText(U.AppContentPath() .. 'new', 'x')", "scripts do not reach")]
    [InlineData("zlib.Decompress(outside .. '/secret', 'new')", "scripts do not reach")]
    [InlineData("zlib.Decompress('own', outside .. '/new')", "scripts do not reach")]
    [InlineData("assert(zlib.Unpack(outside .. '/secret', 'new', print, true).Result, 'refused')", "refused")]
    [InlineData("assert(U.CreateDir('../../new') ~= '', 'refused')", "refused")]
    [InlineData("assert(U.GetVideoPlayerUrl('/../../etc/hostname'):find(U.AppContentPath(), 1, true) ~= 1, 'unknown')", "unknown")]
    [InlineData("U.AddComponent(Engine.SceneObject.New('a'), 'System.Diagnostics', 'Process')", "There is no component")]
    [InlineData("deep(function(new, tree) new.Transform:SetParent(tree.Transform) return new end)", "too deep")]
    [InlineData("deep(function(new, tree) tree.Transform:SetParent(new.Transform) return new end)", "too deep")]
    public void Scripts_stay_in_the_game(string call, string refusal)
    {
        // One hundred thousand steps would end without an error if depth had no limit. One case
        // hangs the new object below the tree, the other hangs the whole tree below the new
        // object, so the depth has to be noticed from both ends.
        State.DoString("""
            function deep(grow)
                local tree = Engine.SceneObject.New('root')
                for i = 1, 1e5 do tree = grow(Engine.SceneObject.New('new'), tree) end
            end
            """);
        Assert.Contains(refusal, Failure(call));
        // Comparing the whole list catches a deleted secret as well as a file newly made beside
        // it.
        Assert.Equal(["secret"], Directory.GetFiles(outside).Select(Path.GetFileName));
    }

    [Theory]
    [InlineData("file.WriteAllText('ver.ini', 'x')", "scripts do not reach")]
    [InlineData("file.DeleteFile(stored)", "scripts do not reach")]
    [InlineData("zlib.Decompress('own', stored)", "scripts do not reach")]
    [InlineData("assert(zlib.Unpack('new.zip', '', print, false).Result, 'refused')", "refused")]
    [InlineData("assert(zlib.Unpack('new.zip', 'made/..', print, false).Result, 'refused')", "refused")]
    [InlineData("assert(U.CreateDir(stored) ~= '', 'refused')", "refused")]
    [InlineData("assert(U.CreateDir('/ver.ini/') ~= '', 'refused')", "refused")]
    public void Scripts_put_nothing_among_the_installed_files(string call, string refusal)
    {
        const string stored = "a0000000000000000000000000000000";
        State.Set("stored", "a/" + stored);
        // The using closes the archive before the script runs; a zip gets its directory of entries
        // only on closing and could not be read earlier.
        using (var archive = ZipFile.Open(Folders.Data + "/new.zip", ZipArchiveMode.Create)) archive.CreateEntry("any/" + stored);
        Assert.Contains(refusal, Failure(call));
        // Opening with Create fails if the file exists, so the archive must not be left for
        // another case.
        File.Delete(Folders.Data + "/new.zip");
        // Path.Exists is true for folders too, which the CreateDir cases need.
        Assert.False(Path.Exists($"{Folders.Data}/a/{stored}") || Path.Exists(Folders.Data + "/ver.ini"));
    }

    [Fact]
    public void Scripts_fetch_no_files_of_the_player()
    {
        State.DoString("""
            for _, path in ipairs {outside .. '/secret', U.GetRelativePath():sub(8) .. '../secret', own} do
                zub.util.WWWUtil.GetUrl('file://' .. path, function(text) add(text) end)
            end
            """);
        // Waits for all three callbacks, since a check made earlier could miss a text that arrives
        // late.
        Store.Until(() => Run("#log") == "3");
        // With the separators taken out only own remains, so the other two requests delivered no
        // text, in whatever order the answers came.
        Assert.Equal("own", Log.Replace(", ", ""));
    }
}
