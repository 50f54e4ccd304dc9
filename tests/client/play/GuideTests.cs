/*
 * Plays the guide for new players through in a running client and checks that its steps follow
 * each other, survive a restart and do not come back once done. Begin takes a new game as far as
 * the main screen; Restart only leads back to the login, so its callers must enter the island
 * again. Steps are recognised by the words in the guide's bubble, while Do and Ask reach into the
 * client's scripts for what a player cannot do or read.
 */
namespace Client.Tests.play;

[Collection("engine")]
public sealed class GuideTests
{
    private const string Words = "Bubble/Words";

    [Fact]
    public void New_players_are_led_once_to_a_stronger_keeper_and_a_special_skill_also_when_the_game_restarts_on_the_way()
    {
        using var game = Begin();
        game.Until("first step", () => game.Text("GuideSteps", Words) == "塔里攒了灯油，收下来吧！");
        // The step wants Foot/Collect, so this press must do nothing. That is checked only after
        // the second step has come, when a bag would have had time to open.
        game.Press("jaxo_mainui", "Foot/Bag");
        game.Press("jaxo_mainui", "Foot/Collect");
        game.Until("second step", () => game.Text("GuideSteps", Words).StartsWith("灯油是给守灯人的", StringComparison.Ordinal));
        Assert.False(game.Shows("bag"));

        Restart(game);
        game.EnterIsland();
        // Text reads hidden parts too, so the words alone would not prove that the guide is on the
        // screen.
        game.Until("second step again", () => game.Shows("GuideSteps") && game.Text("GuideSteps", Words).StartsWith("灯油是给守灯人的", StringComparison.Ordinal));
        game.Press("jaxo_mainui", "Foot/Keepers");
        game.Until("keeper to choose", () => game.Text("GuideSteps", Words) == "这位的灯最亮，打个招呼吧！");
        game.Press("keeper_list", "Page/Cards/*");
        game.Until("keeper to strengthen", () => game.Text("GuideSteps", Words) == "添点油，灯就更亮。试试看！");
        game.Press("keeper_page", "Panel/Upgrade");
        game.Until("end of the step", () => !game.IsShown("GuideSteps", "Bubble"));
        Assert.Equal("2", game.Text("keeper_page", "Panel/Level"));

        Restart(game);
        game.EnterIsland();
        game.SailToBattle();
        // A global of the scripts, so that the later calls of Do and Ask find the same battle.
        Do("battle = require('Jaxo/model/Battle').show");
        game.Until("fight", static () => Ask("battle.fight.time > 3"));
        Do("battle.fight.own[1].anger = 1000");
        game.Until("skill to show", () => game.Text("GuideSteps", Words).StartsWith("灯亮了", StringComparison.Ordinal));
        Do("before = battle.fight.time");
        game.Pass(0.5);
        Assert.True(Ask("battle.fight.time == before"), "The fight goes on while the player reads.");
        game.Press("battle", "Heroes/*");
        game.Until("skill", static () => Ask("battle.fight.special ~= nil and battle.fight.time > 3"));
        game.Until("end of the guide", () => !game.Shows("GuideSteps"));

        Restart(game);
        game.EnterIsland();
        game.Pass(2);
        Assert.False(game.Shows("GuideSteps"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_part_that_does_not_come_ends_its_step()
    {
        using var game = Begin();
        // Takes away what the first step points at; the words of the second step then prove that
        // the guide went on by itself.
        Do("Jaxo_MainUICtrl.collect = nil");
        game.Until("second step", () => game.Text("GuideSteps", Words).StartsWith("灯油是给守灯人的", StringComparison.Ordinal));
        Assert.Empty(game.Errors);
    }

    private static Game Begin()
    {
        var game = new Game();
        game.SignIn("ada");
        game.Press("zub_login", "Foot/Rules/Agreed");
        game.Press("zub_login", "Foot/Enter");
        game.Press("new_keeper", "Panel/Begin");
        game.Press("story", "Skip");
        game.Until("main screen", () => game.Shows("jaxo_mainui"));
        return game;
    }

    private static void Restart(Game game)
    {
        game.Pass(0.5); // until the server knows what the player did last
        Do("Messenger.Broadcast('switch.accout', true)");
        game.SignIn("ada");
    }

    /// <summary>
    /// Lua's nil, or anything else that is not a boolean true, counts as false.
    /// </summary>
    private static bool Ask(string condition) => LuaManager.Instance!.luaState!.DoString("return " + condition)[0] is true;

    private static void Do(string script) => LuaManager.Instance!.luaState!.DoString(script);
}
