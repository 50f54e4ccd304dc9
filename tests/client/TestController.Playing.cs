using System.Text.Json;
using System.Text.Json.Nodes;

namespace Client.Tests;

// How it plays. Objects are named by their paths, and a press counts once the game has told of it.
internal sealed partial class TestController
{
    /// <summary>A click is told within this time, and on a slow machine within as many frames.</summary>
    private const int TellingMs = 1000, TellingFrames = 30;

    /// <summary>Films and guides may lie over a part for a while.</summary>
    private const int MostPresses = 30;

    /// <summary>Asks the game's scripts for the value of an expression.</summary>
    public string Ask(string expression) => Do($"return tostring({expression})");

    /// <summary>Runs test code to its end and gives back what it returns.</summary>
    public string Do(string code)
    {
        Send("test", $"RunTest(function() {code} end)");
        var answer = Hear("result");
        Assert.True((bool)answer["result"]!, (string)answer["data"]!);
        return (string)answer["data"]!;
    }

    public bool Finds(string path) => PlaceOf(path) != "";

    /// <summary>Where it lies on the screen; nothing while it cannot be seen.</summary>
    public string PlaceOf(string path) => Ask($"WeTest.PlaceOf({Quoted(path)})");

    public string Read(string path) => Ask($"{Object(path)}:Get('UiText').text");

    public void Type(string path, string text)
    {
        WaitFor(path);
        Do($"{Object(path)}:Get('InputField').text = {Quoted(text)}");
    }

    /// <param name="point">Counted from the object's pivot, as "(x, y)".</param>
    public void Press(string path, string point = "(0, 0)")
    {
        WaitFor(path);
        for (var press = 0; press < MostPresses; press++)
        {
            Do($"WeTest.Agent():ClickItemOffset({Object(path)}, {point.Trim('(', ')')})");
            if (TellsOfClick(path)) return;
        }
        Assert.Fail($"Something keeps {path} from being pressed.");
    }

    /// <summary>Drags what lies there by so many pixels, to the right and up. What is dragged moves from the second step on.</summary>
    public void Drag(string path, int x, int y)
    {
        WaitFor(path);
        Do($"WeTest.Agent():PointerDown({Object(path)}, Vector2.New(0, 0))");
        for (var step = 0; step < 2; step++) Do($"WeTest.Agent():PointerMove(Vector2.New({x / 2}, {y / 2}))");
        Do("WeTest.Agent():PointerUp()");
        Hear("EndDrag");
    }

    /// <summary>Does what a tester did; into fields it writes a text of its own.</summary>
    public void Replay(IEnumerable<JsonNode> clicks, string typed)
    {
        foreach (var click in clicks)
        {
            var path = (string)click["data"]!;
            WaitFor(path);
            if (HasField(path)) Type(path, typed);
            else Press(path, (string)click["data2"]!);
        }
    }

    private bool HasField(string path)
    {
        Send("validate_comp", path, "InputField");
        return (bool)Hear("validate_comp")["result"]!;
    }

    /// <summary>Waits until it can be seen and has come to rest.</summary>
    public void WaitFor(string path)
    {
        var before = "";
        Until(path, () =>
        {
            var now = PlaceOf(path);
            var rests = now != "" && now == before;
            before = now;
            return rests;
        });
    }

    private bool TellsOfClick(string path)
    {
        var end = Environment.TickCount64 + TellingMs;
        for (var frames = 0; frames < TellingFrames || Environment.TickCount64 < end; frames++, frame())
        {
            if (Heard().Find(message => KindOf(message) == "click" && (string)message["data"]! == path) is { } found) return heard.Remove(found);
        }
        return false;
    }

    private static string Object(string path) => $"WeTest.Agent():FindByPath({Quoted(path)})";

    private static string Quoted(string text) => JsonSerializer.Serialize(text, zub.util.PlainJson.Options);
}
