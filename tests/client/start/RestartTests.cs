using System.Diagnostics;
using Client.Tests.res;
using Client.Tests.res.update;
using Engine;
using SQLiteWrapper;
using zub;
using zub.evt;
using zub.game.evt;
using zub.res;
using zub.util;

namespace Client.Tests.Shell;

[Collection("engine")]
public sealed class RestartTests
{
    private const int Restarts = 20;

    /// <summary>.NET adds threads of its own for a while; a restart that left one behind would add more than these.</summary>
    private const int ThreadsOfOthers = 10;

    private const int ScriptNoiseKb = 20;

    [Fact]
    public void Restarts_leave_one_game_and_nothing_behind()
    {
        using var game = new StartedGame();
        for (var i = 0; i < 3; i++) game.Restart();
        var (level, threads, scripts) = (Level(), Threads(), ScriptKb());

        for (var i = 0; i < Restarts; i++)
        {
            // Something that is still to come when the game ends.
            Messenger.Broadcast(AudioEventType.PLAY_SOUND, "tap", 30f, (byte)0, 100u);
            TimerManager.AddTimer(30_000, 30_000, static () => { });
            TimerManager2.AddTimer(30_000, 30_000, static () => { });
            game.Restart();
        }
        Assert.Equal(level, Level());
        Assert.InRange(Threads(), 0, threads + ThreadsOfOthers);
        Assert.InRange(ScriptKb(), 0, scripts + ScriptNoiseKb);
        Assert.Equal("", string.Join("\n", game.Complaints));
    }

    [Fact]
    public void A_closing_window_ends_the_game_as_a_restart_does()
    {
        // Some services listen from the first game to the end of the program.
        using (new StartedGame()) Runner.Close();
        var listeners = Messenger.ListenerCount;
        using var game = new StartedGame();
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
        LuaManager.Instance!.luaState!.DoString("""
            Teskor.LuaMessenger.AddListener('server.dispose', function() error('first') end)
            Jaxo_Models.Clear = function() error('second') end
            """);
        game.Restart();
        Assert.Equal(["first", "second"], game.Complaints.Select(text => text.Split('\n')[0].Split(' ')[^1]));
    }

    [Fact]
    public void A_restart_begins_at_the_usual_speed_also_while_the_window_is_minimised()
    {
        using var game = new StartedGame();
        Clock.Scale = 0;
        Runner.Minimise(true);
        game.Restart(static () =>
        {
            Messenger.Broadcast(UIEventType.RESTART_GAME);
            // Restored while the old game has ended and the new one has not begun.
            Runner.Ticks(3);
            Runner.Minimise(false);
        });
        Assert.Equal((1f, false), (Clock.Scale, ProjectRoot.GamePause));
    }

    [Fact]
    public void A_start_without_its_list_of_packages_offers_a_repair()
    {
        using var game = new StartedGame();
        Log.OnAny += LoseList;
        Messenger.Broadcast(UIEventType.RESTART_GAME);
        Store.Until(() => UpdateRig.Question != null);
        game.Restart(UpdateRig.Question!.OnContinueBtn);

        // Between the update and the loading of packages.
        static void LoseList(string text, string stack, LogKind kind)
        {
            if (text != "files up to date") return;
            Log.OnAny -= LoseList;
            var table = new SQLiteBase(VersionTable.DefaultPath, false);
            table.ExecuteNonQuery("delete from ver where id=?", CommonUtil.Md5Sum("main/main"));
            table.CloseDatabase();
        }
    }

    /// <summary>What a dying disk or a killed process leaves.</summary>
    [Theory]
    [InlineData("ver.ini", false)]
    [InlineData("data/data.db", true)]
    [InlineData("main/ui/module/denglu/prefab/zub_login.qpk", true)]
    public void A_damaged_file_is_replaced_and_the_game_begins(string file, bool asks)
    {
        using var game = new StartedGame();
        var name = file == "ver.ini" ? file : VerData.StoredName(CommonUtil.Md5Sum(file));
        if (!asks)
        {
            game.Restart(Damage);
            return;
        }
        Damage();
        Store.Until(() => UpdateRig.Question != null);
        game.Restart(UpdateRig.Question!.OnContinueBtn);

        void Damage()
        {
            var path = Folders.Data + "/" + name;
            if (!File.Exists(path))
            {
                // It came with the application: now an update has brought another one.
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                File.Copy(Folders.Packaged + "/" + name, path);
                VersionTable.KeepLocal(VersionTable.ReadFrom(VersionTable.DefaultPath)![name[2..]]);
            }
            var bytes = File.ReadAllBytes(path);
            File.WriteAllBytes(path, [.. bytes[..(bytes.Length / 4)], .. new byte[bytes.Length / 4]]);
            Messenger.Broadcast(UIEventType.RESTART_GAME);
        }
    }

    private static string Level()
    {
        var kept = SceneObject.Find("nodestroy")!.Transform;
        var games = Enumerable.Range(0, kept.ChildCount).Count(i => kept.Child(i).Name == "gameroot");
        return $"{games} game, {StartedGame.Objects} objects, {Messenger.ListenerCount} listeners, {TimerManager.Count + TimerManager2.Count} timers";
    }

    private static int Threads() => Process.GetCurrentProcess().Threads.Count;

    private static int ScriptKb()
    {
        LuaManager.Instance!.LuaGC();
        return LuaManager.Instance.LuaMem();
    }
}
