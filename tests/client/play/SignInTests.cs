/*
 * Takes the login through servers that accept, refuse, stay silent, answer late or are not there,
 * and checks what the player sees and can do next. Where a test needs a certain behaviour it
 * starts a GameListener of its own, whose Requests hold the handlers, and points the client at it
 * with Game.UseServer; UseOwnServer leads back to the game's servers. Such listeners start on port
 * 0, so the system picks a free one, which is then read from Port. The label of the Enter button
 * tells whether an attempt is still under way.
 */
using System.Text;
using Engine;
using ProtoCmd;
using Server.game;
using zub;
using zub.game.evt;

namespace Client.Tests.play;

/// <summary>From the publisher's account into the game, and back when the publisher ends the session.</summary>
[Collection("engine")]
public sealed class SignInTests
{
    [Fact]
    public async Task Only_the_open_session_of_an_account_leads_into_the_game_and_its_end_leads_out()
    {
        using var game = new Game();
        // Leaves the client without an account, so entering has to ask for one again.
        game.Press("AccountWindow", "Panel/Cancel");
        game.Press("zub_login", "Foot/Rules/Agreed");

        // A server that listens, and is closed for players.
        var heard = "";
        var requests = new Requests();
        // Keeps the login text for the checks below and turns the player away. It is read only
        // after the dialog has shown the refusal, so the handler has run by then.
        requests.On<stMobileLoginUserCmd>((connection, login) =>
        {
            heard = Encoding.UTF8.GetString(login.str!);
            connection.Send(new stServerReturnLoginFailedCmd { byReturnCode = LOGINRESULT.LOGIN_RETURN_IDINCLOSE });
        });
        await using var closed = new GameListener(Deployment.Text("socketKey"), requests);
        await closed.Start(0);
        Game.UseServer(closed.Port);
        game.Press("zub_login", "Foot/Enter");
        // The keyboard alone will do.
        game.Until("question for an account", () => game.Shows("AccountWindow"));
        Injector.Press(Key.Enter);
        game.Until("reminder", () => game.Text("AccountWindow", "Panel/Refusal") == "还没有名字呢");
        // 42 letters are more than the 24 allowed, so the window gives a reason and stays open.
        InputFeed.Typed(new string('a', 42));
        Injector.Press(Key.Enter);
        game.Until("reason", () => game.Text("AccountWindow", "Panel/Refusal") == "账号最多24个字符");
        // In place of the name that was refused.
        InputFeed.Typed("ada");
        Injector.Press(Key.Enter);
        game.Press("ConfirmDialog", "Panel/Continue");
        // "Uin=ada&channel=desktop" becomes a lookup from name to value. Single also fails when a
        // value is missing or sent twice.
        var values = heard.Split('&').Select(pair => pair.Split('=')).ToLookup(pair => pair[0], pair => pair[1]);
        Assert.Equal(("ada", "desktop"), (values["Uin"].Single(), values["channel"].Single()));
        Assert.True(game.Servers.Accounts.IsOpen("ada", values["SessionId"].Single()));

        game.UseOwnServer();
        // Opening another session for the same account ends the client's own, so the next attempt
        // is turned down and the player signs in anew.
        SignInElsewhere();
        game.Press("zub_login", "Foot/Enter");
        game.Press("ConfirmDialog", "Panel/Continue");
        game.SignIn("ada");
        game.EnterIsland();

        // Now the session ends while the player is on the island, and the payment below brings it
        // to light.
        SignInElsewhere();
        var failures = 0;
        Messenger.AddListener(TradeEventType.PAY_SDK_FAILED, () => failures++);
        LuaManager.Instance!.luaState!.DoString("require('Jaxo/model/Shop').Pay(1001, 600)");
        game.Press("ConfirmDialog", "Panel/Continue");
        game.Until("end of the visit", () => !game.Shows("jaxo_mainui"));
        game.Until("question for an account", () => game.Text("AccountWindow", "Panel/Refusal") == "登录已过期，请重新登录");
        // The payment must report its failure once, neither silently dropped nor repeated.
        Assert.Equal(1, failures);
        game.SignIn("ada");
        game.EnterIsland();

        // The session that the client still has is one that the publisher never gave, or has ended.
        void SignInElsewhere() => game.Servers.Accounts.Open("ada");
    }

    [Fact]
    public async Task A_server_that_stays_silent_is_left_before_the_player_is_told_so()
    {
        using var game = new Game();
        await using var silent = await AskSilentServer(game);
        while (game.Text("zub_login", "Foot/Enter") == "正在靠岸……") Runner.Tick(0.2f);
        game.Until("notice", () => SceneObject.FindFirst<LableTips>()?.tip.text == "海湾没有回应，请稍后再试");
        // The notice is not enough: the client also has to hang up, which the listener sees as no
        // clients left.
        game.Until("end of the connection", () => silent.Clients == 0);

        game.UseOwnServer();
        game.Press("zub_login", "Foot/Enter");
        // Each look before the dialog appears also checks the button, so an end of the first
        // attempt that disturbs the second one is caught.
        game.Until("question for a name", () =>
        {
            if (game.Shows("new_keeper")) return true;
            Assert.Equal("正在靠岸……", game.Text("zub_login", "Foot/Enter"));
            return false;
        });
        // The notice of the first attempt must not come back during the second.
        Assert.Empty(SceneObject.FindFirst<LableTips>()!.tip.text);
        game.Press("new_keeper", "Back");
        game.Until("login", () => game.Text("zub_login", "Foot/Enter") == "开始守灯");
    }

    [Fact]
    public void Nobody_waits_for_a_server_that_is_not_there()
    {
        using var game = new Game { ExpectedErrors = ["webSocket On", "Socket Error"] };
        game.SignIn("ada");
        game.Press("zub_login", "Foot/Rules/Agreed");
        // Nothing is expected to listen on this port, so the connection fails instead of staying
        // silent.
        Game.UseServer(1);
        var asked = Clock.Now;
        game.Press("zub_login", "Foot/Enter");
        game.Until("notice", () => SceneObject.FindFirst<LableTips>()?.tip.text == "海湾没有回应，请稍后再试");
        // Measured on the game's clock from just before the press: the notice has to come within
        // 10.
        Assert.InRange(Clock.Now - asked, 0, 10);

        game.UseOwnServer();
        game.Press("zub_login", "Foot/Enter");
        game.Until("question for a name", () => game.Shows("new_keeper"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public async Task A_server_that_takes_long_for_each_step_still_lets_the_player_in()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.Press("zub_login", "Foot/Rules/Agreed");
        // Set by the handlers when a request arrives and emptied after each answer, so it also
        // tells AnswerLate that the next request is there.
        GameConnection? client = null;
        var requests = new Requests();
        requests.On<stMobileLoginUserCmd>((connection, _) => client = connection);
        requests.On<stPasswdLogonUserCmd>((connection, _) => client = connection);
        await using var slow = new GameListener(Deployment.Text("socketKey"), requests);
        await slow.Start(0);
        Game.UseServer(slow.Port);
        game.Press("zub_login", "Foot/Enter");
        // Names the same listener as the gateway, so the second request arrives here too.
        AnswerLate(new stServerReturnLoginSuccessCmd { wdPort = (uint)slow.Port });
        // An account without a player is reported as a failed login, and that leads to the
        // question for a name.
        AnswerLate(new stGateReturnLoginFailedCmd { byReturnCode = LOGINRESULT.LOGIN_RETURN_USERDATANOEXIST });
        game.Until("question for a name", () => game.Shows("new_keeper"));

        void AnswerLate(Message answer)
        {
            game.Until("request", () => client != null);
            // 60 ticks of 0.2 are 12 seconds for each of the two steps, and the button must still
            // show the attempt.
            Runner.Ticks(60, 0.2f);
            Assert.Equal("正在靠岸……", game.Text("zub_login", "Foot/Enter"));
            client!.Send(answer);
            client = null;
        }
    }

    [Fact]
    public async Task A_server_that_is_chosen_while_another_is_asked_is_the_one_that_is_entered()
    {
        using var game = new Game();
        await using var silent = await AskSilentServer(game);
        // The silent server is still being asked here. Choosing a line is enough to enter the
        // other one: Enter is not pressed again.
        game.UseOwnServer();
        game.Press("zub_login", "Foot/Server");
        game.Press("servers", "Panel/Lines/*1");
        game.Until("question for a name", () => game.Shows("new_keeper"));
        game.Until("end of the other connection", () => silent.Clients == 0);
    }

    [Fact]
    public void A_name_whose_answer_is_lost_can_be_sent_again()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.Press("zub_login", "Foot/Rules/Agreed");
        game.Press("zub_login", "Foot/Enter");
        game.Until("question for a name", () => game.Shows("new_keeper"));
        // Loses one message of the gateway, here the answer to the name, so the client has to end
        // its wait by itself.
        game.Servers.Gateway.Faults.Drop = 1;
        game.Press("new_keeper", "Panel/Begin");
        game.Until("end of the wait", () =>
        {
            // Larger steps of time bring the end of that wait sooner.
            Runner.Tick(0.2f);
            return game.Text("new_keeper", "Panel/Refusal") == "没能点亮，请再试一次";
        });
        game.Press("new_keeper", "Panel/Begin");
        game.Until("story", () => game.Shows("story"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_choice_of_servers_that_opens_while_the_player_enters_closes_with_the_login()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.Press("zub_login", "Foot/Rules/Agreed");
        // The delay keeps the login under way long enough for the choice of servers to open on top
        // of it.
        game.Servers.Login.Faults.Delay = TimeSpan.FromSeconds(1);
        game.Press("zub_login", "Foot/Enter");
        game.PressAtOnce("zub_login", "Foot/Server");
        game.Until("choice of servers", () => game.Shows("servers"));
        game.Press("new_keeper", "Panel/Begin");
        game.Press("story", "Skip");
        // The choice was never closed by hand, so it has to go together with the login.
        game.Until("main screen alone", () => game.Shows("jaxo_mainui") && !game.Shows("zub_login") && !game.Shows("servers"));
    }

    /// <summary>Signs in and enters a server that never answers.</summary>
    private static async Task<GameListener> AskSilentServer(Game game)
    {
        game.SignIn("ada");
        game.Press("zub_login", "Foot/Rules/Agreed");
        var silent = new GameListener(Deployment.Text("socketKey"), new Requests());
        await silent.Start(0);
        Game.UseServer(silent.Port);
        game.Press("zub_login", "Foot/Enter");
        // Returns only once the client is connected, so callers can wait for the count to fall to
        // 0. They also own the listener and dispose of it.
        game.Until("connection", () => silent.Clients == 1);
        return silent;
    }
}
