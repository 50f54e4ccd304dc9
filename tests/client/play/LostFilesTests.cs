/*
 * Damages packaged files under a running game and checks that the player, or the next start, gets
 * them back. Each test first calls TakeOwnFiles, which copies the package to a temporary folder
 * and points Folders.Packaged there; Damage then spoils single files in that copy, and Dispose
 * restores the setting. Repair plays the way from the error box through the new start back to the
 * island.
 */
using Engine;
using zub.res;
using zub.util;
using static zub.res.VerData;

namespace Client.Tests.play;

/// <summary>Files that came with the application and have gone, at the login and on the island.</summary>
[Collection("engine")]
public sealed class LostFilesTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>
    /// Chosen by index: 0 removes the file, 1 keeps its first half, 2 keeps the length but changes
    /// the content. In the last, the byte at index 0 is XORed with 0x5A, while the one at index 90
    /// stays as it was, since 90 is 0x5A.
    /// </summary>
    private static readonly Func<byte[], byte[]?>[] damages =
    [
        static _ => null,
        static bytes => bytes[..(bytes.Length / 2)],
        static bytes => [.. bytes.Select(static (value, i) => (byte)(value ^ i ^ 0x5A))],
    ];

    /// <summary>
    /// Read before a test changes the static setting, so that Dispose can put it back for the tests
    /// that follow.
    /// </summary>
    private readonly string packaged = Folders.Packaged;
    private readonly string root = Directory.CreateTempSubdirectory("packaged").FullName;

    public void Dispose()
    {
        Folders.Packaged = packaged;
        Directory.Delete(root, true);
    }

    [Theory]
    [InlineData("main/ui/keepers.qpk", 0)]
    [InlineData("main/ui/keepers.qpk", 2)]
    [InlineData("lua/Jaxo/ctrl/keepers/KeeperListCtrl.lua", 1)]
    public void A_player_on_the_island_gets_back_what_the_disk_has_lost(string file, int damage)
    {
        // Must come before Damage, which writes wherever Folders.Packaged points, and before the
        // game, so that it starts from the copy.
        TakeOwnFiles();
        using var game = new Game { ExpectedErrors = [""] };
        game.SignIn("ada");
        game.EnterIsland();
        Damage(CommonUtil.Md5Sum(file), damage);

        game.Press("jaxo_mainui", "Foot/Keepers");
        Repair(game);
        // The new start has thrown away the first press, so the list has to be opened again.
        game.Press("jaxo_mainui", "Foot/Keepers");
        game.Press("keeper_list", "Page/Cards/*");
    }

    /// <summary>The island itself, and the buttons on it.</summary>
    [Theory]
    [InlineData("res/scene/scene_main.qpk", 1)]
    [InlineData("main/ui/home.qpk", 0)]
    public void A_player_at_the_login_gets_back_what_the_disk_has_lost(string file, int damage)
    {
        TakeOwnFiles();
        // While Press waits for another part, it skips the story whenever that shows.
        using var game = new Game { ExpectedErrors = [""], Interruptions = [("story", "Skip")] };
        game.SignIn("ada");
        Damage(CommonUtil.Md5Sum(file), damage);
        game.Press("zub_login", "Foot/Rules/Agreed");
        game.Press("zub_login", "Foot/Enter");
        game.Press("new_keeper", "Panel/Begin");

        Repair(game);
    }

    /// <summary>One after the other, each of them damaged in one of the ways that a start sees at once.</summary>
    [Fact(Explicit = true)]
    public void The_next_start_replaces_any_file()
    {
        TakeOwnFiles();
        using var game = new start.StartedGame();
        // Made into an array before the loop, since the table is read again after each restart and
        // an entry's place may have changed by then.
        var files = VersionTable.ReadFrom(VersionTable.DefaultPath)!.Values.Where(static entry => entry.pos == ResPos.ORIG && entry.tp != ResType.DATA_UPDATE).ToArray();
        for (var i = 0; i < files.Length; i++)
        {
            var whole = File.ReadAllBytes(GameFiles.PathOf(files[i]));
            // Even indexes remove the file and odd ones halve it; the damage that keeps the length
            // is left out.
            Damage(files[i].id, i % 2);
            game.Restart();
            var now = VersionTable.ReadFrom(VersionTable.DefaultPath)![files[i].id];
            output.WriteLine($"{i} {files[i].tp} {i % 2} {now.pos} {game.StartTime.TotalSeconds:0.0} s");
            Assert.Equal(whole, File.ReadAllBytes(GameFiles.PathOf(now)));
        }
    }

    /// <summary>What the player presses, and no more.</summary>
    private static void Repair(Game game)
    {
        // Kept to tell the new start from the old one, whose login would otherwise pass for it.
        var before = SceneObject.Find("gameroot");
        game.Press("ConfirmDialog", "Panel/Continue");
        game.Until("new start", () => SceneObject.Find("gameroot") != before && game.Text("zub_login", "Foot/Account/Words") == "ada");
        game.UseOwnServer();
        game.EnterIsland();
    }

    private void TakeOwnFiles()
    {
        foreach (var file in Directory.EnumerateFiles(packaged, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(root, "packaged", Path.GetRelativePath(packaged, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        // The published files are looked for beside the packaged ones, so the copy needs the same
        // neighbour; a link spares copying them.
        Directory.CreateSymbolicLink(root + "/published", Path.GetFullPath("../published", packaged));
        Folders.Packaged = root + "/packaged";
    }

    private static void Damage(string id, int damage)
    {
        var path = Folders.Packaged + "/" + StoredName(id);
        var bytes = File.ReadAllBytes(path);
        File.Delete(path);
        if (damages[damage](bytes) is { } rest) File.WriteAllBytes(path, rest);
    }
}
