/*
 * Plays the controller's side of a conversation with a running game, inside the process that
 * ControllerProcess starts. The child tells its port through a file, sends all commands of the
 * talk as one stream cut into pieces of a given size, and compares the answers, in order, with the
 * expected ones. Told shortens each JSON answer to one line for this. A failed comparison ends the
 * process with an exit code other than zero, which is how the parent learns of it.
 */
using System.Text.Json.Nodes;

namespace Client.Tests.debug;

/// <summary>What a <see cref="ControllerProcess"/> says to a game, and the answers that it expects.</summary>
public sealed class TalkingController
{
    private const string Lamp = "/canvas/commonRoot/Jetty(Clone)/lamp[1]";

    /// <summary>What it says, each with the answer: its kind and what it tells.</summary>
    private static readonly (string Command, string? Answer)[] talk =
    [
        ($$"""{"tp":"validate_comp","data":"{{Lamp}}","data2":"UiText"}""", "validate_comp True"),
        ("""{"tp":"validate_comp","data":"/canvas/nothing[3]/[x]","data2":"Image"}""", "validate_comp False"),
        ("""{"tp":"validate_comp"}""", "validate_comp False"),
        ("{broken", null),
        ("""{"tp":null}""", null),
        ("""{"tp":"blow out"}""", null),
        ($$"""{"tp":"toggle_target_visible","data":"{{Lamp}}"}""", null),
        ("""{"tp":"toggle_target_visible","data":"/nowhere"}""", null),
        ("""{"tp":"search_item","data":"%"}""", "search_item 8:50% 灯油"),
        ("""{"tp":"search_item","data":"灯"}""", "search_item 7:灯油|8:50% 灯油"),
        ("""{"tp":"search_item","data":"' or '1'='1"}""", "search_item "),
        ("""{"tp":"search_hero","data":"_"}""", "search_hero "),
        ("""{"tp":"search_hero","data":"鼓"}""", "search_hero 70:鼓丫"),
        ("""{"tp":"add_item_back","data":"x"}""", null),
        ("""{"tp":"add_item_back","data":"9"}""", "add_item_back oil"),
        ("""{"tp":"gm","data":"//lamp 7"}""", null),
        ("""{"tp":"skip_guide"}""", null),
        ("""{"tp":"Pro_Text"}""", "pro_text_back 1 //chkeffect type=1 pet=0 hero=12|0|0|0|0|0"),
        ("""{"tp":"Pro1_Text"}""", "pro_text_back 2 //chkeffect team"),
        ("""{"tp":"test","data":"assert(WeTest)"}""", "result True true"),
        ("""{"tp":"test","data":" RunTest(function() return 6 * 7 end)"}""", "result True 42"),
        ("""{"tp":"test","data":"RunTest(function() error('dark') end)"}""", "result False dark"),
        ("""{"tp":"test","data":"no script at all"}""", null),
        ("""{"tp":"return_login"}""", null),
        ("""{"tp":"relogin"}""", null),
        ("""{"tp":"mode","data":"select","data2":"UiText"}""", null),
        ("""{"tp":"test","data":"RunTest(function() return WeTest.Agent():canClickObj() end)"}""", "result True false"),
    ];

    /// <summary>What the process does; it runs only as that.</summary>
    [Fact(Explicit = true)]
    public void Child_that_says_its_talk()
    {
        var portFile = Environment.GetEnvironmentVariable(ControllerProcess.PortVariable);
        // Somebody may run explicit tests by hand; without a parent there is nobody to tell the
        // port to.
        Assert.SkipWhen(portFile == null, "runs as a child of another test");
        using var controller = new TestController(() => Thread.Sleep(1));
        File.WriteAllText(portFile + ".new", controller.Port.ToString());
        // Renamed only when fully written, so the parent, which reads the port as soon as the file
        // exists, never finds half a number.
        File.Move(portFile + ".new", portFile);
        controller.Answer();

        byte[] bytes = [.. talk.SelectMany(line => TestController.Frame(line.Command))];
        // Pieces do not keep to the frames, so the game has to join and split them; a size of 1
        // sends byte by byte.
        foreach (var part in bytes.Chunk(int.Parse(Environment.GetEnvironmentVariable(ControllerProcess.PieceVariable)!))) controller.Write(part);
        // Commands with a null answer expect silence. An answer to one of them would shift the
        // list and fail the comparison.
        var answers = talk.Select(line => line.Answer).OfType<string>().ToList();
        controller.WaitForAnswers(answers.Count);
        Assert.Equal(answers, controller.Heard().Select(Told));
    }

    /// <summary>
    /// Of a result only what follows the last colon and space counts, so x:1: dark becomes dark.
    /// </summary>
    private static string Told(JsonNode answer)
    {
        var (kind, text) = (TestController.KindOf(answer), (string)answer["data"]!);
        return kind switch
        {
            "validate_comp" => $"{kind} {(bool)answer["result"]!}",
            "result" => $"{kind} {(bool)answer["result"]!} {text.Split(": ")[^1]}",
            "pro_text_back" => $"{kind} {answer["data2"]} {text}",
            _ => $"{kind} {text}",
        };
    }
}
