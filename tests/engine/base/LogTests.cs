/*
 * Checks that log entries reach the handlers of OnAny from whatever thread, and those of OnMain
 * from the test's own thread only, and that a repeated error is held back. The handlers hang on
 * static events, so the tests take them off again.
 */
namespace Engine.Tests.@base;

/// <summary>Who hears of a log entry.</summary>
public sealed class LogTests : EngineTest
{
    [Fact]
    public void Entries_reach_every_handler_but_not_those_made_in_handlers()
    {
        var (all, main) = (new List<string>(), new List<string>());
        void Break(string text, string stack, LogKind kind) => throw new InvalidOperationException("broken handler");
        void HearAll(string text, string stack, LogKind kind)
        {
            all.Add($"{kind} {text} {stack.Length > 0}");
            // Neither list below holds this entry; if it were passed on, the handler would call
            // itself without end.
            Log.Info("from within");
        }
        void HearMain(string text, string stack, LogKind kind) => main.Add(text);
        // The broken handler is added first, so its exception would keep the entry from HearAll if
        // it were let through.
        Log.OnAny += Break;
        Log.OnAny += HearAll;
        Log.OnMain += HearMain;

        Log.Info("here");
        var other = new Thread(() => Log.Error("there"));
        other.Start();
        other.Join();
        Log.Exception(new FormatException("odd"));
        Assert.Equal(["Log here False", "Error there True", "Exception FormatException: odd True"], all);
        Assert.Equal(["here", "FormatException: odd"], main);

        Log.OnAny -= Break;
        Log.OnAny -= HearAll;
        Log.OnMain -= HearMain;
    }

    [Fact]
    public void An_error_of_each_frame_does_not_fill_the_disk()
    {
        var count = 0;
        void Hear(string text, string stack, LogKind kind) => count++;
        Log.OnAny += Hear;
        for (var i = 0; i < 1000; i++)
        {
            Runner.Tick();
            Log.Exception(new FormatException("in each frame"));
        }
        // Of 1000 equal errors, one a frame, at most 200 may be heard, but at least one must.
        Assert.InRange(count, 1, 200);

        Runner.Ticks(2);
        Log.Exception(new FormatException("in each frame"));
        Log.OnAny -= Hear;
        Assert.InRange(count, 2, 201);
    }
}
