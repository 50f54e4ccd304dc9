/*
 * Checks that a Lua script can wait for an asynchronous C# call. The script starts a step that
 * calls UnpackAsync and pauses in Steps.done, while the test runs frames until the global "result"
 * is set. LuaLooper is the component through which the frames reach the waiting steps.
 */
using System.IO.Compression;
using Client.Tests.res;
using Engine;

namespace Client.Tests.core;

[Collection("engine")]
public sealed class UnpackTests
{
    [Fact]
    public void A_script_waits_for_an_archive_and_hears_of_its_progress()
    {
        using var frames = new Headless();
        using var scripts = new LuaState(new LuaReader());
        scripts.Register();
        scripts.Start();
        scripts.BridgeSteps(new SceneObject("host").Add<LuaLooper>());
        var archive = Folders.Data + "/isles.zip";
        // The block closes the archive, and with it completes the file, before the script opens
        // it.
        using (var made = ZipFile.Open(archive, ZipArchiveMode.Create))
        {
            using var entry = made.CreateEntry("map.dat").Open();
            entry.Write(new byte[10_000]);
        }
        scripts.Set("archive", archive);
        scripts.Set("folder", Folders.Data + "/isles");
        scripts.DoString("""
            progress = 0
            Steps.start(function()
                local unpacking = CommonLib.zlib.ZlibUtil.UnpackAsync(archive, folder, function(share) progress = share end, false)
                result = tostring(Steps.done(unpacking))
            end)
            """);
        Store.Until(() => scripts.Get("result") != null);
        // One more frame lets a last progress report arrive, as the result may be there before it.
        Runner.Tick();

        Assert.Equal(("true", 1.0), (scripts.Get("result"), scripts.Get("progress")));
        // The file went to a folder named after its first letter.
        Assert.Equal(10_000, new FileInfo(Folders.Data + "/isles/m/map.dat").Length);
    }
}
