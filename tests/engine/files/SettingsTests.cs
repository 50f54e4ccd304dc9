/*
 * Checks that settings survive closing, damage, a blocked file and a kill in the midst of writing,
 * and that only one program runs on a data folder. Settings and Folders are static: Settings opens
 * its file on first use and keeps it in memory until Close, so the tests close it whenever a file
 * is to be read afresh or changed from outside. The kill test starts this same test program as a
 * child, which finds its folder through an environment variable.
 */
using System.Diagnostics;

namespace Engine.Tests.files;

/// <summary>Values that outlive the program, however it ends.</summary>
public sealed class SettingsTests : EngineTest
{
    private const string ChildVariable = "LANTERN_SETTINGS_CHILD";
    /// <summary>
    /// Makes the saved file large, so that writing it takes long enough for a kill to fall within.
    /// </summary>
    private const int LongLength = 200_000;

    /// <summary>
    /// Field initialisers run before the base constructor, so this holds the folder as it was
    /// before EngineTest prepared anything.
    /// </summary>
    private readonly string ownFolder = Folders.Data;

    public override void Dispose()
    {
        base.Dispose();
        Folders.Data = ownFolder;
    }

    [Fact]
    public void Values_keep_their_kind_and_answer_defaults()
    {
        Settings.Set("int", -7);
        Settings.Set("float", 0.1f);
        Settings.Set("text", "英雄 \"x\"");
        Settings.Set("gone", 1);
        Settings.Delete("gone");
        Reopen();
        Assert.Equal((-7, 0.1f, "英雄 \"x\""), (Settings.Int("int"), Settings.Float("float"), Settings.Text("text")));
        // A value of another kind is not converted: a text asked for as a number, or a number as a
        // text, gives the default, just as a deleted one does.
        Assert.Equal((5, 0.5f, "d"), (Settings.Int("text", 5), Settings.Float("gone", 0.5f), Settings.Text("int", "d")));
        Assert.Equal((true, false), (Settings.Has("int"), Settings.Has("gone")));
    }

    [Fact]
    public void A_change_is_written_after_a_second_and_a_damaged_file_is_kept_aside()
    {
        Settings.Set("soon", 1);
        // Nothing calls Save or Close before this, so only the delayed writing can bring the file
        // about.
        Patience.Until(static () => File.Exists(Settings.Path) && File.ReadAllText(Settings.Path).Contains("soon"));
        // Closed first, so that Has below reads the damaged file and not the values in memory.
        Settings.Close();
        File.WriteAllText(Settings.Path, "{\"soon\": 1");
        Assert.False(Settings.Has("soon"));
        Assert.Equal("{\"soon\": 1", File.ReadAllText(Settings.Path + ".damaged"));
        Assert.Single(Complaints);
    }

    [Fact]
    public void Settings_that_cannot_be_read_begin_anew()
    {
        Settings.Set("soon", 1);
        Settings.Close();
        using (File.Open(Settings.Path, FileMode.Open, FileAccess.ReadWrite, FileShare.None)) Assert.False(Settings.Has("soon"));
        Assert.True(File.Exists(Settings.Path + ".damaged"));
    }

    [Fact]
    public void A_second_program_on_the_same_folder_does_not_start()
    {
        // The engine of this test gives up the folder first, so that the open file stands for the
        // other program.
        Runner.Close();
        using (File.Open(Folders.Data + "/.running", FileMode.Open, FileAccess.Write, FileShare.None))
        {
            Assert.Equal(StartNeed.FreeDataFolder, Assert.Throws<StartFailure>(static () => Runner.Open(RunMode.NoWindow, 750, 1334, "")).Need);
        }
        Runner.Open(RunMode.NoWindow, 750, 1334, "");
    }

    /// <summary>Nobody else's files go.</summary>
    [Fact]
    public void Folders_where_files_belong_make_way_among_the_players_own_only()
    {
        Runner.Close();
        foreach (var name in (string[])[Settings.Path, Folders.Data + "/.running"])
        {
            // A folder with something in it now lies where a file belongs. Start and saving must
            // clear it away, as it is in the data folder.
            File.Delete(name);
            Directory.CreateDirectory(name + "/notes");
        }
        Runner.Open(RunMode.NoWindow, 10, 10, "");
        Settings.Set("int", 3);
        Reopen();
        Assert.Equal(3, Settings.Int("int"));

        var elsewhere = Directory.CreateTempSubdirectory("elsewhere").FullName;
        File.WriteAllText(elsewhere + "/notes", "");
        // Outside the data folder nothing may be cleared: neither a file where a folder is needed,
        // nor a filled folder where the file should go.
        Assert.ThrowsAny<IOException>(() => WholeFile.Write(elsewhere + "/notes/file", []));
        Directory.CreateDirectory(elsewhere + "/folder/notes");
        Assert.ThrowsAny<Exception>(() => WholeFile.Write(elsewhere + "/folder", []));
        Assert.True(File.Exists(elsewhere + "/notes") && Directory.Exists(elsewhere + "/folder/notes"));
        Directory.Delete(elsewhere, true);
    }

    [Fact]
    public void A_killed_program_loses_nothing_that_was_saved()
    {
        var folder = Directory.CreateTempSubdirectory("settings").FullName;
        Folders.Data = folder;
        Settings.Set("old", "kept");
        Settings.Close();
        for (var round = 1; round <= 3; round++)
        {
            var before = Settings.Int("count");
            Settings.Close();
            // The count to wait for grows with the round, more than 10, 20 and 30 new saves, so
            // the kills fall at different moments.
            KillWriter(folder, () => Settings.Int("count") > before + 10 * round);
            Assert.Equal(("kept", true), (Settings.Text("old"), Settings.Int("count") > before));
            // The child sets both values before each save, count 12 with a text of 200,012
            // letters. If they disagree, the file mixes two saves.
            Assert.Equal(Settings.Int("count"), Settings.Text("long").Length - LongLength);
            Assert.Empty(Complaints);
        }
        Settings.Close();
        Directory.Delete(folder, true);
    }

    /// <summary>What the killed program does; it runs only as that.</summary>
    [Fact(Explicit = true)]
    public void Child_that_writes_until_it_is_killed()
    {
        var folder = Environment.GetEnvironmentVariable(ChildVariable);
        Assert.SkipWhen(folder == null, "runs as a child of another test");
        Folders.Data = folder;
        var end = Stopwatch.StartNew();
        // Goes on from the saved count, and ends after 30 seconds in case nobody kills it.
        for (var count = Settings.Int("count") + 1; end.Elapsed < TimeSpan.FromSeconds(30); count++)
        {
            Settings.Set("count", count);
            Settings.Set("long", new string('x', LongLength + count));
            Settings.Save();
        }
    }

    private static void Reopen()
    {
        Runner.Close();
        Runner.Open(RunMode.NoWindow, 10, 10, "");
    }

    private static void KillWriter(string folder, Func<bool> isTime)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        foreach (var argument in (string[])["-method", $"{typeof(SettingsTests).FullName}.{nameof(Child_that_writes_until_it_is_killed)}", "-explicit", "only"]) start.ArgumentList.Add(argument);
        // Whoever is killed leaves its temporary files.
        start.Environment[ChildVariable] = start.Environment["TMPDIR"] = folder;
        using var child = Process.Start(start)!;
        // Each look opens the settings and the Close at the end of the turn drops them, so the
        // next look sees what the child has written since. A child that ended early fails the test
        // with its output instead of leaving it waiting.
        while (!isTime())
        {
            Assert.False(child.HasExited, child.HasExited ? child.StandardOutput.ReadToEnd() : "");
            Thread.Sleep(7);
            Settings.Close();
        }
        child.Kill();
        child.WaitForExit();
        Settings.Close();
    }
}
