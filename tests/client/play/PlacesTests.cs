/*
 * Walks through letters, bag and store as a player would, with impatient taps, slow answers,
 * refused payments and odd server messages on the way. Each test gets its own signed-in game from
 * Enter and disposes of it. Most steps go by dialog and place, which wait until the part can be
 * pressed; links inside texts and drags go by pixels of the default window and wait for nothing.
 * Server messages that are hard to provoke are encoded in Lua and handed to CmdHandler.
 */
using Engine;
using Server.web;

namespace Client.Tests.play;

/// <summary>Letters, bag and store, as players go through them.</summary>
[Collection("engine")]
public sealed class PlacesTests
{
    private const string Things = "Pages/bag_page(Clone)/Window/Things";

    [Fact]
    public void What_comes_with_a_letter_is_taken_once_and_lies_in_the_bag_where_it_can_be_used()
    {
        using var game = Enter();
        game.Press("jaxo_mainui", "Foot/Letters");
        game.Press("letter_list", "Panel/Page/Lines/*");
        game.Until("gifts", () => game.Text("letter", "Panel/Close") == "收下");

        // An impatient player presses again before the answer comes.
        game.Servers.Gateway.Faults.Delay = TimeSpan.FromSeconds(0.5);
        game.Press("letter", "Panel/Close");
        game.PressAtOnce("letter", "Panel/Close");
        game.Press("gains", "Panel");
        game.Until("end of the gifts", () => game.Text("letter", "Panel/Close") == "知道了");
        // Longer than the delay of 0.5 s, so an answer to the second press would have opened
        // another box of gains by now.
        game.Pass(1);
        Assert.False(game.Shows("gains"));
        Game.Press(624, 552); // the link in the text

        game.Until("jugs", () => (game.Text("bag", "Panel/Name"), game.Text("bag", "Panel/Owned")) == ("一壶灯油", "拥有 2"));
        game.Press("bag", "Panel/Use");
        game.PressAtOnce("bag", "Panel/Use");
        game.Press("gains", "Panel");
        // Again longer than the delay: two presses may use up one jug, from 2 to 1, and show one
        // box of gains.
        game.Pass(2);
        Assert.Equal(("拥有 1", false), (game.Text("bag", "Panel/Owned"), game.Shows("gains")));
        // Back to quick answers, as the rest does not test impatience.
        game.Servers.Gateway.Faults.Delay = default;
        game.Press("bag", Things + "/Cell_1");
        game.Until("chest", () => game.Text("bag", "Panel/Name") == "潮水木箱");
        game.Press("bag", "Panel/Use");
        game.Press("gains", "Panel");
        game.Press("bag", "Tabs/keepsakes");
        game.Until("keepsake", () => game.Text("bag", Things + "/Cell_0/Count") == "×1");
        game.Press("bag", "Back");
        Assert.Equal("290", game.Text("jaxo_mainui", "Head/Oil/Words"));

        // The server tells of new things while the bag opens once more.
        game.Press("jaxo_mainui", "Foot/Bag");
        // The condition runs again after every frame, so the change is sent at each moment of the
        // bag's opening until its first cell shows.
        game.Until("bag", () =>
        {
            LuaManager.Instance!.luaState!.DoString("require('Jaxo/model/Bag').changed:Send()");
            return game.IsShown("bag", Things + "/Cell_0");
        });
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_store_sells_for_oil_and_for_money_and_answers_every_refusal()
    {
        using var game = Enter();
        game.Press("jaxo_mainui", "Foot/Bag");
        game.Press("bag", "Tabs/keepsakes");
        game.Until("notice", () => game.IsShown("bag", "Pages/bag_page(Clone)/Empty"));
        // A press by pixels does not wait for the dialog to come to rest, as one by place does, so
        // the pause has to.
        game.Pass(0.5);
        Game.Press(455, 653); // the link in the notice
        game.Press("shop", Goods(0));
        game.Press("gains", "Panel");
        game.Until("price", () => game.Text("shop", "Oil/Words") == "50");
        // The first purchase has left 50 oil, which is too little for this one.
        game.Press("shop", Goods(1));
        game.Until("refusal", () => Tip() == "灯油不够了，去灯塔里收一些吧");

        game.Press("shop", "Stall/ForMoney");
        OrderBarrel("Cancel");
        game.Until("answer to a cancelled payment", () => Tip() == "已取消购买");
        OrderBarrel("Continue");
        game.Press("gains", "Panel");
        game.Until("thanks", () => Tip() == "谢谢惠顾，东西放进行囊了");
        // Refuses one payment, so that the third order fails after the second has gone through.
        game.Web.Faults.Add("/host/pay", WebFaults.Kind.Refuse, 1);
        OrderBarrel("Continue");
        game.Until("answer to a failed payment", () => Tip().StartsWith("付款没有成功", StringComparison.Ordinal));
        game.Press("shop", "Back");
        game.Press("bag", "Back");

        // Count is 0 both when the stall is empty and when the dialog is gone. Only after that
        // does the second visit show that the pictures are loaded anew.
        game.Until("end of the visit", () => game.Count("shop", "Stall") == 0);
        game.Press("jaxo_mainui", "Foot/Shop");
        game.Until("pictures at the second visit too", () => game.Count("shop", "Stall/Pictures") > 1);
        game.Press("shop", "Back");

        game.Press("jaxo_mainui", "Foot/Bag");
        // Three orders were placed, one cancelled, one paid and one refused, so exactly one barrel
        // may lie here.
        game.Until("one barrel", () => (game.Text("bag", "Panel/Name"), game.Text("bag", "Panel/Owned")) == ("一桶灯油", "拥有 1"));
        Assert.Empty(game.Errors);

        void OrderBarrel(string answer)
        {
            const string buy = "Window/Pages/Charges/Cards/*/Buy";
            game.Press("shop", buy);
            // Taps in a hurry, without waiting; they must not lead to further orders.
            for (var tap = 0; tap < 3; tap++) game.PressAtOnce("shop", buy);
            game.Press("ConfirmDialog", "Panel/" + answer);
        }
    }

    [Fact]
    public void The_store_scrolls_when_it_has_more_goods_than_room()
    {
        using var game = Enter();
        game.Press("jaxo_mainui", "Foot/Shop");
        // The server's own list has to be there first: the script below takes an id from it, and a
        // late answer would replace the made-up list.
        game.Until("goods", () => game.IsShown("shop", Goods(1)));
        // Fills the store with 13 copies of one item, so Goods(12) is the last and lies out of
        // reach until the list has moved.
        LuaManager.Instance!.luaState!.DoString("""
            local first, goods = require("Jaxo/model/Shop").goods[1].id, {}
            for i = 1, 13 do goods[i] = { goodsID = first } end
            CmdHandler.OnRecvCmd(9, 2, pb.encode("stShopLoadResult", { goods = goods }))
            """);
        game.Pass(0.5); // a hasty drag would move nothing

        // Moves up by 500 pixels in ten steps of 50. Starting on a button, it must scroll and not
        // buy.
        Game.Drag(new(135, 1185), new(155, 685)); // from a button
        game.Press("shop", Goods(12));
        game.Press("gains", "Panel");
        // The oil left after a single purchase; had the drag bought something too, it would not be
        // 50.
        game.Until("price of one", () => game.Text("shop", "Oil/Words") == "50");

        game.Pass(0.5);
        // Goes 350 pixels to the left and only 30 down, so it counts as a swipe to the next page;
        // the later drag goes back the same way.
        Game.Drag(new(500, 900), new(150, 930));
        game.Until("goods for money", () => game.IsShown("shop", "Stall/ForMoney/Lit"));
        Game.Drag(new(150, 900), new(500, 930));
        game.Until("goods for oil", () => game.IsShown("shop", "Stall/ForOil/Lit"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void What_the_server_knows_and_the_tables_do_not_is_left_out()
    {
        using var game = Enter();
        game.Press("jaxo_mainui", "Foot/Shop");
        game.Until("goods", () => game.IsShown("shop", Goods(1)));

        // A keeper, a gain and an item for sale all carry the id 987654, which the tables lack.
        // The unknown item stands before a known one, to show that skipping it does not lose what
        // follows.
        LuaManager.Instance!.luaState!.DoString("""
            local function tell(group, number, message, values) CmdHandler.OnRecvCmd(group, number, pb.encode(message, values)) end
            local first = require("Jaxo/model/Shop").goods[1].id
            tell(5, 3, "stHeroChangeUserCmd", { data = { id = 987654, level = 1, starLevel = 1 } })
            tell(4, 13, "stUserDropCommonCmd", { drop = { { id = 987654, count = 1 } } })
            tell(9, 2, "stShopLoadResult", { goods = { { goodsID = 987654 }, { goodsID = first } } })
            """);

        // Of two items one remains and moves up to the first place, leaving no gap.
        game.Until("what is left", () => game.IsShown("shop", Goods(0)) && !game.IsShown("shop", Goods(1)));
        Assert.False(game.Shows("gains"));
        game.Press("shop", "Back");
        game.Press("jaxo_mainui", "Foot/Keepers");
        game.Until("keepers", () => game.IsShown("keeper_list", "Page/Cards/*"));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Counts from 0: Goods(1) ends up as "*1", which Game takes as the second child.
    /// </summary>
    private static string Goods(int index) => $"Window/Pages/Goods/Cards/*{index}/Buy";

    private static string Tip() => SceneObject.FindFirst<LableTips>()?.tip.text ?? "";

    private static Game Enter()
    {
        var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        return game;
    }
}
