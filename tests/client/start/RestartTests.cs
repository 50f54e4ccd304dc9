/*
 * Runs the sample game without a window, ends it in several ways, and checks what stays behind and
 * whether the next game comes up. Each test makes its own StartedGame, whose constructor and
 * Restart return only after the login panel is open and further frames have run, so the checks
 * read a settled state. Tests that must act while a restart is under way broadcast RESTART_GAME
 * themselves or hand Restart an action. Messenger, timers, clock and LuaManager.Instance are
 * static and outlive a game, which is why their state is compared across games.
 */
using System.Diagnostics;
using Client.Tests.res;
using Client.Tests.start.update;
using Engine;
using SQLiteWrapper;
using zub;
using zub.evt;
using zub.game.evt;
using zub.res;
using zub.util;

namespace Client.Tests.start;

[Collection("engine")]
public sealed class RestartTests
{
    /// <summary>
    /// One thread left behind per restart would add 20, clearly above the 10 that ThreadsOfOthers
    /// allows.
    /// </summary>
    private const int Restarts = 20;

    /// <summary>.NET adds threads of its own for a while; a restart that left one behind would add more than these.</summary>
    private const int ThreadsOfOthers = 10;

    /// <summary>
    /// Over 20 restarts this leaves 1 KB for each, so even a small table kept by every game shows.
    /// </summary>
    private const int ScriptNoiseKb = 20;
    private const string Login = "main/ui/module/denglu/prefab/zub_login.qpk";

    [Fact]
    public void Restarts_leave_one_game_and_nothing_behind()
    {
        using var game = new StartedGame();
        // What is built up only in the first few games must already be part of the readings below,
        // or it would look like a leak.
        for (var i = 0; i < 3; i++) game.Restart();
        var (level, threads, scripts) = (Level(), Threads(), ScriptKb());

        for (var i = 0; i < Restarts; i++)
        {
            // Something that is still to come when the game ends.
            Messenger.Broadcast(AudioEventType.PLAY_SOUND, "tap", 30f, (byte)0, 100u);
            // If a restart did not clear the timers, the two added in each of the 20 rounds would
            // raise the count in Level() by 40.
            TimerManager.AddTimer(30_000, 30_000, static () => { });
            TimerManager2.AddTimer(30_000, 30_000, static () => { });
            game.Restart();
        }
        // Objects, listeners and timers must match exactly. Threads and script memory vary by
        // themselves, so they only get an upper limit.
        Assert.Equal(level, Level());
        Assert.InRange(Threads(), 0, threads + ThreadsOfOthers);
        Assert.InRange(ScriptKb(), 0, scripts + ScriptNoiseKb);
        Assert.Equal("", string.Join("\n", game.Complaints));
    }

    /// <summary>An update may have brought other pictures, fonts and colours for it.</summary>
    [Fact]
    public void The_next_game_makes_its_notices_from_its_own_packages()
    {
        using var game = new StartedGame();
        MessageBox.ShowLableTips("here");
        // The notice has to exist before the restart, otherwise the Assert.Null at the end would
        // pass without testing anything.
        Store.Until(static () => SceneObject.FindFirst<LableTips>() != null);
        game.Restart();
        Assert.Null(SceneObject.FindFirst<LableTips>());
    }

    [Fact]
    public void A_closing_window_ends_the_game_as_a_restart_does()
    {
        // Some services listen from the first game to the end of the program.
        using (new StartedGame()) Runner.Close();
        var listeners = Messenger.ListenerCount;
        using var game = new StartedGame();
        // Without this the 1f expected below would hold even if closing left the speed alone.
        TimeScale.Take(3);
        Runner.Close();
        Assert.Equal((listeners, 0, 1f), (Messenger.ListenerCount, TimerManager.Count + TimerManager2.Count, Clock.Scale));
        Assert.Null(LuaManager.Instance);
        Assert.Equal("", string.Join("\n", game.Complaints));
    }

    [Fact]
    public void Scripts_that_fail_at_their_end_do_not_hold_a_restart_up()
    {
        using var game = new StartedGame();
        // The two failures sit at different steps of the ending. Both have to be reported, in this
        // order, so the first must not keep the second from running.
        LuaManager.Instance!.luaState!.DoString("""
            Teskor.LuaMessenger.AddListener('server.dispose', function() error('first') end)
            Jaxo_Models.Clear = function() error('second') end
            """);
        game.Restart();
        // Takes the last word of the first line of each complaint, which is the text given to
        // error(): "chunk:1: first" gives "first".
        Assert.Equal(["first", "second"], game.Complaints.Select(text => text.Split('\n')[0].Split(' ')[^1]));
    }

    [Fact]
    public void A_restart_begins_at_the_usual_speed_and_hears_the_player_also_while_the_window_is_minimised()
    {
        using var game = new StartedGame();
        Clock.Scale = 0;
        UGUIUtil.EnableEventSystem(false);
        Runner.Minimise(true);
        // Restart runs this action to its end before it waits for the login, so the window is
        // restored before those frames are stepped.
        game.Restart(static () =>
        {
            Messenger.Broadcast(UIEventType.RESTART_GAME);
            // Restored while the old game has ended and the new one has not begun.
            Runner.Ticks(3);
            Runner.Minimise(false);
        });
        Assert.Equal((1f, false), (Clock.Scale, ProjectRoot.GamePause));
        Assert.NotNull(EventSystem.Current);
    }

    [Fact]
    public void What_scripts_have_hidden_and_switched_off_is_there_again_after_a_restart()
    {
        using var game = new StartedGame();
        LuaManager.Instance!.luaState!.DoString("""
            for _, name in ipairs({ "UIRoot", "BloodRoot", "poptexroot" }) do Engine.SceneObject.Find(name):SetActive(false) end
            zub.util.UGUIUtil.EnableEventSystem(false)
            """);
        game.Restart();
        Assert.All(["UIRoot", "BloodRoot", "poptexroot"], static name => Assert.NotNull(SceneObject.Find(name)));
        // The pattern fails on null as well, so a missing event system is caught like a disabled
        // one.
        Assert.True(EventSystem.Current is { Enabled: true });
    }

    [Fact]
    public void A_start_without_its_list_of_packages_offers_a_repair()
    {
        using var game = new StartedGame();
        // Hooked only once the first game is up, so the start that loses its list is the one after
        // the broadcast.
        Log.OnAny += LoseList;
        Messenger.Broadcast(UIEventType.RESTART_GAME);
        Store.Until(() => UpdateRig.Question != null);
        // The button's handler is the action here: Restart presses it and then waits until the
        // repaired game asks for the login.
        game.Restart(UpdateRig.Question!.OnContinueBtn);

        // Between the update and the loading of packages.
        static void LoseList(string text, string stack, LogKind kind)
        {
            if (text != "files up to date") return;
            // Taken off at the first match, so that a later start which logs the same text keeps
            // its list.
            Log.OnAny -= LoseList;
            var table = new SQLiteBase(VersionTable.DefaultPath, false);
            table.ExecuteNonQuery("delete from ver where id=?", CommonUtil.Md5Sum("main/main"));
            table.CloseDatabase();
        }
    }

    /// <summary>What a dying disk, a killed process or a curious player leaves.</summary>
    [Theory]
    [InlineData("ver.ini")]
    [InlineData("data/data.db", "ver_res.info")]
    [InlineData("data/language.db", "main/main", Login, "lua/jaxoGlobe.lua", "ver_db.dat")]
    public void Damaged_files_are_replaced_and_the_game_begins(params string[] files)
    {
        using var game = new StartedGame();
        // Three kinds of damage: the file is gone, it is empty, or only its first half is left, so
        // 101 bytes become 50.
        foreach (var damage in (Func<byte[], byte[]?>[])[static _ => null, static _ => [], static bytes => bytes[..(bytes.Length / 2)]])
        {
            // All paths and contents are gathered before the first file is damaged, because Own
            // needs a readable version table to find the others.
            var paths = Array.ConvertAll(files, Own);
            var whole = Array.ConvertAll(paths, File.ReadAllBytes);
            foreach (var (path, bytes) in paths.Zip(whole))
            {
                File.Delete(path);
                if (damage(bytes) is { } rest) File.WriteAllBytes(path, rest);
            }
            game.Restart();
            foreach (var (file, bytes) in files.Zip(whole))
            {
                // For a list it is enough that the game reaches the login; its bytes are not
                // compared.
                if (!IsList(file)) Assert.Equal(bytes, UpdateRig.Stored(file));
            }
        }
    }

    /// <summary>Only the use of a package shows what has kept its length.</summary>
    [Fact]
    public void The_player_is_asked_once_for_a_package_that_has_rotted()
    {
        using var game = new StartedGame();
        var path = Own(Login);
        File.WriteAllBytes(path, new byte[new FileInfo(path).Length]);
        Messenger.Broadcast(UIEventType.RESTART_GAME);
        Store.Until(() => UpdateRig.Question != null);
        Runner.Ticks(10);
        var question = UpdateRig.Question!;
        // With the first box hidden, any box still found would be a second question.
        question.Object.SetActive(false);
        Assert.Null(UpdateRig.Question);
        game.Restart(question.OnContinueBtn);
    }

    /// <summary>A file of the player's own: what came with the application is replaced by an update first.</summary>
    private static string Own(string file)
    {
        // Lists keep their plain name in the data folder; other files are found through their
        // entry in the version table.
        if (IsList(file)) return Folders.Data + "/" + file;
        var entry = UpdateRig.Entry(file)!;
        var path = Folders.Data + "/" + entry.GetFileName();
        if (entry.pos == VerData.ResPos.LOCAL) return path;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.Copy(GameFiles.PathOf(entry), path, true);
        // Called after the copy, so the file is in place before its entry is kept as local.
        VersionTable.KeepLocal(entry);
        return path;
    }

    private static bool IsList(string file) => file.StartsWith("ver", StringComparison.Ordinal);

    /// <summary>
    /// Puts all counts into one text, so a single comparison shows which of them moved. A game that
    /// outlived its restart reads as "2 game".
    /// </summary>
    private static string Level()
    {
        var kept = SceneObject.Find("nodestroy")!.Transform;
        var games = Enumerable.Range(0, kept.ChildCount).Count(i => kept.Child(i).Name == "gameroot");
        return $"{games} game, {StartedGame.Objects} objects, {Messenger.ListenerCount} listeners, {TimerManager.Count + TimerManager2.Count} timers";
    }

    /// <summary>
    /// Process keeps the thread list it has once read, so each call takes a new object.
    /// </summary>
    private static int Threads() => Process.GetCurrentProcess().Threads.Count;

    private static int ScriptKb()
    {
        // Collects first, so that garbage not yet freed does not count as kept memory.
        LuaManager.Instance!.LuaGC();
        return LuaManager.Instance.LuaMem();
    }
}
