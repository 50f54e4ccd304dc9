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
            Log.Info("from within");
        }
        void HearMain(string text, string stack, LogKind kind) => main.Add(text);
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
}
