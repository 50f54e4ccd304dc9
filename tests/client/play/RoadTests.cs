/*
 * Walks two long roads, each through a single running game, by pressing parts of named dialogs and
 * waiting for what the screen then shows. The first goes from the choice of an account to a
 * battle, another language and another account. The second restarts the gateway before a name, an
 * upgrade and a chat message are sent. Each step starts on the screen that the one before has
 * left, so steps cannot be moved or dropped alone.
 */
using Engine;
using zub.game;
using zub.Story;

namespace Client.Tests.play;

/// <summary>A player's way through the game, by what they press and see.</summary>
[Collection("engine")]
public sealed class RoadTests
{
    [Fact]
    public void A_new_player_names_a_keeper_makes_another_one_stronger_sails_and_changes_language_and_account()
    {
        using var game = new Game();
        game.SignIn("eve");
        game.Press("zub_login", "Foot/Account");
        game.SignIn("ada");
        // Pressed before the rules are agreed to. Agreeing afterwards must not make up for it:
        // only a new press enters.
        game.Press("zub_login", "Foot/Enter");
        game.Press("zub_login", "Foot/Rules/Agreed");
        Assert.False(game.Shows("new_keeper"), "Nobody enters without the rules.");
        game.Press("zub_login", "Foot/Enter");

        game.Press("new_keeper", "Back");
        game.Press("zub_login", "Foot/Enter");

        game.Write("new_keeper", "Panel/Name", "大傻瓜");
        game.Press("new_keeper", "Panel/Begin");
        game.Until("refusal", () => game.Text("new_keeper", "Panel/Refusal") == "海风不喜欢这个名字，换一个吧");
        // The refusal leaves the dialog open, so the next name goes into the same field.
        game.Write("new_keeper", "Panel/Name", "月渡");
        game.Press("new_keeper", "Panel/Begin");
        game.Until("story", () => SceneObject.FindFirst<StoryTalkUIBehaviour>() != null);
        game.Press("story", "Skip");
        game.Press("GuideSteps", "Bubble/Skip");

        game.Press("jaxo_mainui", "Foot/Keepers");
        Assert.Equal("月渡", game.Text("jaxo_mainui", "Head/Name"));
        game.Press("keeper_list", "Page/Cards/*");
        game.Press("keeper_page", "Panel/Upgrade");
        // The new level is waited for, so the oil is read after the upgrade has arrived.
        game.Until("upgrade", () => game.Text("keeper_page", "Panel/Level") == "2");
        Assert.Equal("180", game.Text("keeper_page", "Oil/Words"));
        game.Press("keeper_page", "Back");
        game.Press("keeper_list", "Back");

        game.SailToBattle();
        game.Press("battle", "Pause");
        game.Press("battle_pause", "Panel/Leave");
        game.SailHome();

        game.Press("jaxo_mainui", "Foot/Settings");
        game.Press("settings", "Panel/Language");
        // The open settings and the main screen both have to change at once, without being opened
        // again.
        Assert.Equal(("English", "Keepers"), (game.Text("settings", "Panel/Language/Value"), game.Text("jaxo_mainui", "Foot/Keepers")));
        game.Press("settings", "Panel/Close");

        game.LeaveForAnotherAccount();
        game.SignIn("bo");
        Assert.Empty(game.Errors);
    }

    [Fact]
    public async Task What_is_begun_while_the_server_is_away_is_neither_lost_nor_stuck()
    {
        // Losing the gateway brings these messages, so they are announced as expected.
        using var game = new Game { ExpectedErrors = ["WebSocket connection", "DoReconnect"] };
        game.SignIn("ada");
        game.Press("zub_login", "Foot/Rules/Agreed");
        game.Press("zub_login", "Foot/Enter");
        game.Write("new_keeper", "Panel/Name", "Ada");
        await Lose();
        game.Press("new_keeper", "Panel/Begin");
        // Without a connection the button keeps its label, and the same press works once the
        // server is back.
        Assert.Equal("点亮第一盏灯", game.Text("new_keeper", "Panel/Begin"));
        AwaitServer();
        game.Press("new_keeper", "Panel/Begin");
        game.Press("story", "Skip");
        game.Press("GuideSteps", "Bubble/Skip");
        Assert.Equal("Ada", game.Text("jaxo_mainui", "Head/Name"));

        game.Press("jaxo_mainui", "Foot/Keepers");
        game.Press("keeper_list", "Page/Cards/*");
        await Lose();
        AwaitServer();
        game.Press("keeper_page", "Panel/Upgrade");
        game.Until("upgrade", () => game.Text("keeper_page", "Panel/Level") == "2");
        game.Press("keeper_page", "Back");
        game.Press("keeper_list", "Back");

        game.Press("jaxo_mainui", "Foot/Chat");
        game.Write("chat", "Panel/Field", "Is anybody there?");
        await Lose();
        game.Press("chat", "Panel/Send");
        // A message that could not be sent stays in the field.
        Assert.Equal("Is anybody there?", SceneObject.FindFirst<InputField>()!.text);
        game.Press("chat", "Panel/Close");
        game.Press("jaxo_mainui", "Foot/Shop");
        // Nothing waits for the server after this loss, so the goods have to come even if the shop
        // was opened without a connection.
        game.Until("goods", () => game.Text("shop", "Window/Pages/Goods/Cards/*/Name") != "");
        Assert.Empty(game.Errors);

        async Task Lose()
        {
            await game.Servers.Gateway.Restart(TimeSpan.Zero);
            // The restart takes no time away, so the client has to notice the loss before anything
            // else is pressed.
            game.Until("loss", static () => !ServerHandler.OpenGatewaySocket);
        }

        void AwaitServer()
        {
            // An open socket does not yet mean that the fog has gone, so both are waited for.
            game.Until("server", static () => ServerHandler.OpenGatewaySocket);
            game.Until("end of the fog", () => !game.Shows("fog"));
        }
    }
}
