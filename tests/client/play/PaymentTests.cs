/*
 * Buys barrels for money under a row of faults and checks, for each purchase, the publisher's
 * answer, the game's event, the words shown and the barrels gained. PaymentAnswers and two
 * listeners record what is heard, Clear empties those records, and Barrels asks the scripts for
 * the count. The purchases share one game and one server, so each starts from the state the one
 * before it left behind, and their order matters.
 */
using Client.Tests.platform;
using Engine;
using Server.web;
using zub;
using zub.game.evt;

namespace Client.Tests.play;

/// <summary>Purchases for money, however their payments end.</summary>
[Collection("engine")]
public sealed class PaymentTests
{
    /// <summary>
    /// How the message about an unsettled order begins; the rest says whether its outcome is still
    /// open or known.
    /// </summary>
    private const string Earlier = "上一笔付款";

    /// <summary>
    /// Names no button; it sends the purchase to PressByScript instead of a press by pointer.
    /// </summary>
    private const string ByScript = "a script's press";

    private readonly List<string> events = [];

    [Fact]
    public void Nobody_pays_twice_or_for_nothing_however_a_payment_ends()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        var answers = SceneObject.Find("sdkconnector")!.Add<PaymentAnswers>();
        Messenger.AddListener<string>(TradeEventType.PAY_SDK_SUCCESS, _ => events.Add("success"));
        Messenger.AddListener(TradeEventType.PAY_SDK_FAILED, () => events.Add("failed"));
        var faults = game.Web.Faults;

        // What goes wrong, what the player presses, the publisher's answer, the game's event, what the player reads, and how many barrels come.
        (string Case, Action Trouble, string Press, string Answer, string Event, string Told, int Barrels)[] purchases =
        [
            ("paid", () => { }, "Continue", "PayResultSuccess", "success", "谢谢惠顾", 1),
            ("pressed by a script", () => { }, ByScript, "PayResultUserCancel", "", "已取消购买", 0),
            ("cancelled", () => { }, "Cancel", "PayResultUserCancel", "", "已取消购买", 0),
            ("only the answer lost", () => faults.Add("/host/pay", WebFaults.Kind.Cut, 1), "Continue", "PayResultSuccess", "success", "谢谢惠顾", 1),
            ("failed on the way in", () => faults.Add("/host/pay", WebFaults.Kind.Refuse, 1), "Continue", "PayResultServerReturnError", "", "付款没有成功", 0),
            ("not connected", () => game.Web.DisposeAsync().AsTask().Wait(), "Continue", "PayResultNetworkFail", "", "网络连接失败", 0),
            ("died with the money", () => { Restart(); DieAfter("/host/pay", WebFaults.Kind.Cut); }, "Continue", "PayResultOrderSerialSubmitted", "", "付款还没有结果", 1),
            ("tried again meanwhile", () => { }, "", "PayResultNetworkFail", "", Earlier + "还没有结果", 0),
            ("tried again afterwards", Restart, "", "PayResultUserCancel", "", Earlier + "已经成功", 0),
            ("died without the money", () => DieAfter("/host/pay", WebFaults.Kind.Refuse), "Continue", "PayResultOrderSerialSubmitted", "", "付款还没有结果", 0),
            ("bought again where nobody knows the order", () => { Restart(); faults.Add("/host/close-order", WebFaults.Kind.Missing); }, "Continue", "PayResultSuccess", "success", "谢谢惠顾", 1),
        ];
        // An example of what carries over: "died with the money" brings its barrel but no result,
        // the next try finds the order still open and brings 0, and after Restart a further try
        // learns that it succeeded and again brings 0.
        foreach (var purchase in purchases)
        {
            purchase.Trouble();
            // Counted after Trouble and before Pay, so that the difference holds this purchase
            // alone.
            var before = Barrels();
            // Without this, the answer and the words of the last purchase could end the wait below
            // at once.
            Clear();
            LuaManager.Instance!.luaState!.DoString("require('Jaxo/model/Shop').Pay(1001, 600)");
            if (purchase.Press == ByScript) PressByScript(game);
            else if (purchase.Press != "") game.Press("ConfirmDialog", "Panel/" + purchase.Press);
            game.Until($"end of the purchase \"{purchase.Case}\"", () => answers.Heard.Count > 0 && Told().Contains(purchase.Told) && Barrels() - before == purchase.Barrels);
            // Leaves time for a second answer, event or barrel, which the exact comparison would
            // then catch.
            game.Pass(0.5);
            // The case stands on both sides only so that a failure names it.
            Assert.Equal(
                (purchase.Case, purchase.Answer, purchase.Event, purchase.Barrels),
                (purchase.Case, string.Join(',', answers.Heard), string.Join(',', events), Barrels() - before));
            // An open box would lie over the next purchase, and its words would count in Told.
            if (game.Shows("ConfirmDialog")) game.Press("ConfirmDialog", "Panel/Continue");
            if (game.Shows("gains")) game.Press("gains", "Panel");
        }

        // What the game hears of the publisher is no ground to deliver.
        Clear();
        var owned = Barrels();
        Host.Post("sdkconnector", "PayResultSuccess", "order");
        Host.Post("sdkconnector", "PayResultOtherError", "order");
        // Both events must arrive, yet the barrels must stay as they were: a message alone
        // delivers nothing.
        game.Until("events", () => events.Count == 2);
        game.Pass(0.5);
        Assert.Equal(("success,failed", owned), (string.Join(',', events), Barrels()));
        Assert.Empty(game.Errors);

        // One fault meets the payment itself; the refusal of all of /host/ stays until Restart
        // clears it, so the client cannot ask how the payment ended.
        void DieAfter(string path, WebFaults.Kind last)
        {
            faults.Add(path, last, 1);
            faults.Add("/host/", WebFaults.Kind.Refuse);
        }

        // The port is read before the server goes, because the running client keeps calling the
        // same one.
        void Restart()
        {
            faults.Clear();
            var port = game.Web.Port;
            game.Web.DisposeAsync().AsTask().Wait();
            game.Web.Start(port).Wait();
        }

        void Clear()
        {
            answers.Heard.Clear();
            events.Clear();
            if (SceneObject.FindFirst<LableTips>() is { } tips) tips.tip.text = "";
        }
    }

    /// <summary>What the player can read: the tip, and the open box.</summary>
    private static string Told() => SceneObject.FindFirst<LableTips>()?.tip.text + SceneObject.FindFirst<ConfirmDialogBox>()?.contentText.text;

    /// <summary>
    /// Calls the button's Press from Lua, with no pointer involved. The purchase must then end as
    /// cancelled, with no barrel.
    /// </summary>
    private static void PressByScript(Game game)
    {
        game.Until("question before a payment", () => game.Shows("ConfirmDialog"));
        LuaManager.Instance!.luaState!.DoString("Engine.SceneObject.Find('/Root/UIRoot/commonRoot/ConfirmDialog(Clone)/Panel/Continue'):Get(Engine.Button):Press()");
    }

    /// <summary>
    /// Starts from 0 in the script, so a bag without thing 1001 gives 0 and not nil.
    /// </summary>
    private static int Barrels()
    {
        var scripts = LuaManager.Instance!.luaState!;
        scripts.DoString("barrels = 0  for _, thing in ipairs(require('Jaxo/model/Bag').Things()) do if thing.id == 1001 then barrels = thing.count end end");
        return Convert.ToInt32(scripts.Get("barrels"));
    }
}
