/*
 * Drives the debug window as a developer would, with cursor and keys injected into an engine that
 * has no window. The constructor switches debug mode on and builds the event system, the scripts
 * and the DebugComponent; the tests then press fixed pixel places or keys and read the clock, the
 * logs or the scene. Press and Type run a tick after each step, so that each input gets a frame of
 * its own. Note collects complaints from the log for tests that count them or want none. Log,
 * Messenger, InitConfig and TimeScale are shared by the whole process, which is why Dispose resets
 * them.
 */
using System.Collections.Concurrent;
using Engine;
using Qelix;
using zub;
using zub.game;
using zub.ui.view;
using zub.util;

namespace Client.Tests.debug;

/// <summary>The developers' tools over a game without a window.</summary>
[Collection("engine")]
public sealed class DebugWindowTests : IDisposable
{
    /// <summary>Middles of what the tests press, in pixels from the top left of 750 by 1334.</summary>
    private static readonly (int X, int Y) frameRate = (188, 1294), close = (157, 1284), tools = (301, 1284), scenes = (387, 1284), luaTables = (586, 1284), pause = (60, 456), nextFrame = (218, 456);

    private readonly Headless engine = new();
    /// <summary>
    /// Concurrent, because the flood test logs from eight threads at once.
    /// </summary>
    private readonly ConcurrentQueue<string> complaints = [];

    /// <summary>
    /// Debug mode has to be on before DebugComponent.New, which otherwise leaves no instance, as
    /// Players_have_no_tools shows.
    /// </summary>
    public DebugWindowTests()
    {
        Log.OnAny += Note;
        InitConfig.IsDebug = true;
        new SceneObject("EventSystem").Add<EventSystem>();
        new SceneObject("scripts").Add<LuaManager>();
        DebugComponent.New();
        Runner.Ticks(2);
    }

    public void Dispose()
    {
        InitConfig.IsDebug = false;
        DebugWindowTools.ReleaseTime();
        TimeScale.Reset();
        engine.Dispose();
        Messenger.Cleanup();
        Log.OnAny -= Note;
    }

    [Fact]
    public void A_paused_game_goes_on_by_exactly_one_frame()
    {
        Press(frameRate);
        Press(tools);
        Press(pause);
        Runner.Tick();
        var moved = 0;
        // Added only after the pause, so that frames before it are not counted. It counts the
        // frames in which game time moves.
        new SceneObject("watch").Add<Watch>().Seen = () => moved += Clock.Step > 0 ? 1 : 0;
        Runner.Ticks(5);
        Assert.Equal(0, moved);

        Press(nextFrame);
        Runner.Ticks(5);
        // Press has run ticks of its own as well, and still only one frame in all has moved the
        // clock.
        Assert.Equal(1, moved);
    }

    [Fact]
    public void A_released_speed_stays_until_the_game_sets_another()
    {
        var battle = TimeScale.Take(2);
        (DebugWindowTools.holdTimeScale, DebugWindowTools.timeScale) = (true, 3);
        Runner.Tick();
        DebugWindowTools.holdTimeScale = false;
        Runner.Ticks(2);
        // The released 3 stays although the battle has taken 2; it gives way when the battle sets
        // a new speed.
        Assert.Equal(3, Clock.Scale);
        battle.Speed = 1.5f;
        Runner.Tick();
        Assert.Equal(1.5f, Clock.Scale);
    }

    [Fact]
    public void The_scene_viewer_leaves_out_what_is_hidden_from_tools()
    {
        var (hidden, next) = (new SceneObject("hidden") { HiddenInTools = true }, new SceneObject("next"));
        Press(frameRate);
        Press(scenes);
        Runner.Tick();
        Press((320, 159));
        Press((647, 311)); // the third row's switch, below those of this game's first two objects
        // The hidden object has no row, so the switch in the third row turns off the object made
        // after it.
        Assert.Equal((true, false), (hidden.ActiveSelf, next.ActiveSelf));
    }

    [Fact]
    public void A_flood_of_errors_stays_bounded_and_counted_while_it_is_shown()
    {
        const int threads = 8, frames = 20, linesAFrame = 12;
        var logs = ConsoleLogs.Instance;
        logs.Clear();
        Press(frameRate);
        var drawn = 0;
        var flood = Task.WhenAll(Enumerable.Range(0, threads).Select(thread => Task.Run(() =>
        {
            for (var frame = 0; frame < frames; frame++)
            {
                for (var line = 0; line < linesAFrame; line++)
                {
                    Log.Error($"{thread} error {line}");
                    Log.Warn($"{thread} warning {line}");
                    Log.Exception(new InvalidOperationException($"{thread} exception {line}"));
                }
                // Holds each thread after its batch until a further frame is drawn, so that
                // writing and drawing overlap for at least 20 frames.
                SpinWait.SpinUntil(() => Volatile.Read(ref drawn) > frame);
            }
        })));
        Patience.Until(() => flood.IsCompleted, () =>
        {
            Runner.Tick();
            // No other thread writes drawn, so a plain read is enough here, while the flood needs
            // the volatile write to see it.
            Volatile.Write(ref drawn, drawn + 1);
            Assert.InRange(logs.Logs.Count, 0, 1000);
        });
        // 1920 entries of each kind went in, 8 times 20 times 12. Errors and exceptions share one
        // limit of 1000, warnings have their own.
        Assert.Equal((1000, 1000, 0), (logs.errorCount + logs.fatalCount, logs.warnCount, logs.logCount));
        Assert.Equal((logs.errorCount, logs.fatalCount), (logs.Logs.Count(entry => entry.logType == LogKind.Error), logs.Logs.Count(entry => entry.logType == LogKind.Exception)));
        Assert.Equal(threads * frames * linesAFrame * 3, complaints.Count);
        logs.Clear();
    }

    [Fact]
    public void A_window_that_is_moved_down_leaves_its_tabs_free()
    {
        Press(frameRate);
        Injector.SetCursor(200, 120);
        Runner.Tick();
        Injector.Mouse(2, 0, 0, 0);
        for (var y = 120; y <= 720; y += 100)
        {
            Runner.Tick();
            Injector.SetCursor(200, y);
        }
        // The loop moves the cursor after its tick, so the last place, 720, needs one more before
        // the release.
        Runner.Tick();
        Injector.Mouse(4, 0, 0, 0);
        Runner.Tick();
        var block = DebugComponent.Instance!.Transform.Find("BlockCanvas/[Block]")!.Object;
        Assert.True(block.ActiveSelf);
        Press(close);
        Runner.Tick();
        Assert.False(block.ActiveSelf);
    }

    [Fact]
    public void The_table_viewer_goes_over_to_the_scripts_of_the_next_game()
    {
        Press(frameRate);
        Press(luaTables);
        LuaManager.Instance!.Close();
        Runner.Ticks(2);
        Assert.True(new SceneObject("next game").Add<LuaManager>().luaState!.IsOpen);
        Runner.Ticks(2);
        Press((100, 250));
        Press((100, 250));
        // Every kind but a plain log lands here, so the viewer has to change over without even a
        // warning.
        Assert.Empty(complaints);
    }

    [Fact]
    public void Keys_rest_while_somebody_writes()
    {
        var toggled = 0;
        Messenger.AddListener(ServerHandler.TOGGLE_SEND_CMD, () => toggled++);
        Type(Key.F12);
        var field = new SceneObject("field", rect: true).Add<InputField>();
        field.Display = new SceneObject("text", field.Transform, rect: true).Add<UiText>();
        field.Begin();
        Type(Key.F12);
        field.Finish();
        Assert.Equal(1, toggled);
    }

    /// <summary>The window tells of both keys and of the sign that they type.</summary>
    [Fact]
    public void Who_types_a_dollar_holds_back_no_commands()
    {
        var toggled = 0;
        Messenger.AddListener(ServerHandler.TOGGLE_SEND_CMD, () => toggled++);
        foreach (var keys in (Key[][])[[Key.LeftShift, Key.Digit4, Key.Dollar], [Key.LeftShift, Key.Digit4]])
        {
            foreach (var key in keys) InputFeed.KeyDown(key, false);
            Runner.Tick();
            foreach (var key in keys) InputFeed.KeyUp(key);
            Runner.Tick();
        }
        Assert.Equal(1, toggled);
    }

    [Fact]
    public void Players_have_no_tools()
    {
        // The constructor made one in debug mode; it has to go first, or Instance would still hold
        // it.
        Life.DestroyNow(DebugComponent.Instance!.Object);
        InitConfig.IsDebug = false;
        DebugComponent.New();
        // Scripts can add it themselves.
        new SceneObject("player's").Add("zub.DebugComponent");
        Assert.Equal((null, false, null), (DebugComponent.Instance, DebugComponent.Open, ServerHandler.Recorder));
    }

    private static void Press((int X, int Y) place)
    {
        Injector.SetCursor(place.X, place.Y);
        Runner.Tick();
        Injector.Mouse(2, 0, 0, 0);
        Runner.Tick();
        Injector.Mouse(4, 0, 0, 0);
        Runner.Tick();
    }

    private static void Type(Key key)
    {
        InputFeed.KeyDown(key);
        Runner.Tick();
        InputFeed.KeyUp(key);
        Runner.Tick();
    }

    private void Note(string text, string stack, LogKind kind)
    {
        if (kind != LogKind.Log) complaints.Enqueue(text);
    }

    private sealed class Watch : Component
    {
        public Action Seen { get; set; } = () => { };

        protected override void EachFrame() => Seen();
    }
}
