/*
 * Drives the game through a TestController, which finds, presses, types, drags and reads parts by
 * their path in the scene. Open starts a game in debug mode, gives it the controller's port and
 * presses the agent's button, after which the controller answers. One test records the clicks of a
 * first player and replays them in a second game; the other plays on its own and sends commands as
 * well. The debug flag is static and outlives a game, so Dispose takes it back.
 */
using System.Text.Json.Nodes;
using Engine;
using zub.ui.view;

namespace Client.Tests.play;

/// <summary>The game as a test controller plays it, which sees no more of it than its line tells.</summary>
[Collection("engine")]
public sealed class ReplayTests : IDisposable
{
    private const string Dialogs = "/Root/UIRoot/commonRoot/";

    private readonly TestController controller = new(Game.Frame);

    public void Dispose()
    {
        controller.Dispose();
        InitConfig.IsDebug = false;
    }

    [Fact]
    public void A_recorded_road_to_the_first_battle_leads_another_new_player_there()
    {
        List<JsonNode> road;
        using (var game = Open())
        {
            game.SignIn("ada");
            game.EnterIsland();
            game.SailToBattle();
            // The clicks are copied into a list of their own, so clearing what was heard does not
            // empty the road.
            road = [.. controller.Heard().Where(message => TestController.KindOf(message) == "click")];
            controller.Heard().Clear();
        }

        using (var game = Open())
        {
            game.Until("question for an account", () => game.Shows("AccountWindow"));
            game.UseOwnServer();
            // The road holds clicks and no text, so the name to type is handed over with it.
            controller.Replay(road, typed: "bo");
            game.Until("battle", () => game.Shows("battle"));
            Assert.Empty(game.Errors);
        }
    }

    [Fact]
    public void A_controller_plays_by_what_it_finds_and_reads()
    {
        using var game = Open();
        game.Until("question for an account", () => game.Shows("AccountWindow"));
        game.UseOwnServer();
        controller.Type(Dialogs + "AccountWindow(Clone)/Panel/Account", "cai");
        controller.Press(Dialogs + "AccountWindow(Clone)/Panel/Enter");

        controller.Press(Dialogs + "zub_login(Clone)/Foot/Rules/Read");
        const string rules = Dialogs + "letter(Clone)/Panel/Page/Text";
        controller.WaitFor(rules);
        // The place before the drag; a different one afterwards shows that the page scrolled.
        var top = controller.PlaceOf(rules);
        controller.Drag(Dialogs + "letter(Clone)/Panel/Page", 0, 100);
        Assert.NotEqual(top, controller.PlaceOf(rules));
        Assert.Contains("灯屿", controller.Read(rules));
        controller.Press(Dialogs + "letter(Clone)/Panel/Close");

        controller.Press(Dialogs + "zub_login(Clone)/Foot/Rules/Agreed");
        controller.Press(Dialogs + "zub_login(Clone)/Foot/Enter");
        controller.Type(Dialogs + "new_keeper(Clone)/Panel/Name", "月渡");
        controller.Press(Dialogs + "new_keeper(Clone)/Panel/Begin");
        controller.Press(Dialogs + "story(Clone)/Skip");
        controller.WaitFor(Dialogs + "jaxo_mainui(Clone)/Foot/Sail");
        Assert.Equal("月渡", controller.Read(Dialogs + "jaxo_mainui(Clone)/Head/Name"));
        Assert.False(controller.Finds(Dialogs + "zub_login(Clone)"));

        controller.Send("skip_guide");
        controller.Send("Pro1_Text");
        Assert.Equal(4, ((string)controller.Hear("pro_text_back")["data"]!).Split('\n').Length);
        controller.Press(Dialogs + "jaxo_mainui(Clone)/Foot/Keepers");
        controller.Press(Dialogs + "keeper_list(Clone)/Page/Cards/0");
        controller.WaitFor(Dialogs + "keeper_page(Clone)/Panel/Level");
        controller.Send("Pro_Text");
        // The pattern covers the whole answer, as "7: level 1, stars 3" would; a second line of
        // text would fail it.
        Assert.Matches("^\\d+: level 1, stars \\d$", (string)controller.Hear("pro_text_back")["data"]!);

        // The line outlives the game's restart, during which there are no scripts to ask.
        controller.Send("return_login");
        controller.Press(Dialogs + "zub_login(Clone)/Foot/Rules/Read");
        Assert.Empty(game.Errors);
    }

    /// <summary>A debug client whose tester has pressed the agent's button.</summary>
    private Game Open()
    {
        var game = new Game();
        // Flag and port are both set before the wait for the agent begins.
        InitConfig.IsDebug = true;
        Settings.Set("TEST_SERVER_PORT", controller.Port.ToString());
        game.Until("agent", () => SceneObject.Find("/Root")?.Get<WeTestManager>() != null);
        Game.Frame();
        // Pressed by its place in pixels from the top left, not by a path.
        Game.Press(375, 25);
        controller.Answer();
        return game;
    }
}
