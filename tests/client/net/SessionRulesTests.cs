/*
 * Pins down single rules of the session: the login string, the spreading of received commands over
 * frames, script dispatch, server addresses, pings, and the reactions to refusals and kicks. Some
 * tests connect the client to a GameListener, whose handlers are put into requests before it
 * starts, and move on by running frames. Others need no server: they broadcast a command on
 * LOOPBACK_CMD, as if it had been received, and compare the events and message boxes that follow.
 */
using System.Text;
using Engine;
using ProtoCmd;
using Server.game;
using zub;
using zub.config;
using zub.game;

namespace Client.Tests.net;

/// <summary>What the session says and does at each step, seen by servers that only listen or only talk.</summary>
[Collection("engine")]
public sealed class SessionRulesTests : IDisposable
{
    /// <summary>
    /// Both values carry a character that could break the login string: the '&amp;' would begin a
    /// second Uin pair, and the other is a line break. The expected login below has lost both.
    /// </summary>
    private readonly SessionClient client = new("Ada&Uin=Eve", "0f\n3a");
    private readonly Requests requests = new();

    public void Dispose() => client.Dispose();

    [Fact]
    public async Task A_double_click_sends_one_login_in_which_no_value_can_pose_as_another()
    {
        List<string> logins = [];
        requests.On<stMobileLoginUserCmd>((_, cmd) =>
        {
            Assert.Equal(cmd.size, (uint)cmd.str!.Length);
            logins.Add(Encoding.UTF8.GetString(cmd.str));
        });
        await using var server = new GameListener(SessionClient.Key, requests);
        await server.Start(0);

        client.LogIn(server.Port);
        client.LogIn(server.Port);
        client.Until(() => logins.Count > 0);
        // Two more seconds give a second login time to arrive; without them Single could pass too
        // early.
        client.Pass(2);

        Assert.Equal(
            $"Zone=1&Pf=ADALV&Bipf=ADALV-&Uin=AdaUin=Eve&SessionId=0f3a&phone_version={Device.System}&affiliate=wifi&udid={Device.UniqueId}&gameId=78&subGameId=2370&channel=test",
            Assert.Single(logins));
    }

    [Fact]
    public async Task Many_commands_are_spread_over_frames_in_their_order()
    {
        requests.On<stPasswdLogonUserCmd>((connection, _) =>
        {
            // Sends everything in one burst, so any spreading over frames must come from the
            // client.
            for (var i = 1u; i <= 500; i++) connection.Send(new stChangeFrameUserCmd { frame = i });
        });
        await using var server = new GameListener(SessionClient.Key, requests);
        await server.Start(0);
        // The handler fails on a command out of order before it counts it, so received would never
        // reach 500. The busy loop makes each command cost a millisecond, which gives a time limit
        // per frame something to measure; most keeps the largest number handled in one frame.
        client.Scripts.DoString($$"""
            received, inFrame, most, now = 0, 0, 0, require "socket.core".gettime
            CmdHandler.On({{stChangeFrameUserCmd.TYPE}}, {{stChangeFrameUserCmd.SUBTYPE}}, "stChangeFrameUserCmd", function(cmd)
              assert(cmd.frame == received + 1)
              received, inFrame = received + 1, inFrame + 1
              most = math.max(most, inFrame)
              local till = now() + 0.001
              while now() < till do end
            end)
            """);

        client.Session.connectGateway("ws://127.0.0.1", (ushort)server.Port, 1, "Ada", "1", "key");
        // The condition is also the frame boundary: it is tested between frames and sets inFrame
        // back to 0 each time. Script numbers arrive as doubles, hence 500.0.
        client.Until(() =>
        {
            client.Scripts.DoString("inFrame = 0");
            return client.Scripts.Get("received") is 500.0;
        });

        // Each takes a millisecond, and the five of a frame are tested before each.
        Assert.InRange((double)client.Scripts.Get("most")!, 2, 6);
    }

    [Fact]
    public void All_scripts_that_hear_a_command_get_it_also_after_one_that_fails()
    {
        // Calls the dispatcher directly with encoded bytes. Listener b adds its mark before it
        // fails, so "a7b7c7" shows that its error stopped neither itself from being called nor c
        // after it.
        client.Scripts.DoString($$"""
            heard = ""
            for _, name in ipairs { "a", "b", "c" } do
              CmdHandler.On({{stChangeFrameUserCmd.TYPE}}, {{stChangeFrameUserCmd.SUBTYPE}}, "stChangeFrameUserCmd", function(cmd)
                heard = heard .. name .. cmd.frame
                if name == "b" then error("b fails") end
              end)
            end
            CmdHandler.OnRecvCmd({{stChangeFrameUserCmd.TYPE}}, {{stChangeFrameUserCmd.SUBTYPE}}, pb.encode("stChangeFrameUserCmd", { frame = 7 }))
            """);
        Assert.Equal("a7b7c7", client.Scripts.Get("heard"));
    }

    [Theory]
    [InlineData("127.0.0.1", "ws://127.0.0.1")]
    [InlineData("192.0.2.1", "wss://192.0.2.1")]
    [InlineData("ws://127.0.0.1", "ws://127.0.0.1")]
    public void The_session_goes_to_other_machines_over_a_protected_line(string server, string address)
    {
        client.Session.dataRepo.paramConfig.server = server;
        client.Session.start();
        Assert.Equal(address, client.Session.dataRepo.paramConfig.server);
    }

    [Fact]
    public async Task The_gateway_gets_a_sign_of_life_every_half_minute()
    {
        var pings = 0;
        requests.On<stPasswdLogonUserCmd>((_, _) => { });
        requests.On<stPingTimeTimerUserCmd>((_, _) => pings++);
        await using var server = new GameListener(SessionClient.Key, requests);
        await server.Start(0);
        client.Session.connectGateway("ws://127.0.0.1", (ushort)server.Port, 1, "Ada", "1", "key");
        client.Until(static () => ServerHandler.OpenGatewaySocket);

        // 29 seconds stop short of the first ping. The 62 after them reach 91, which is past the
        // pings due at 30, 60 and 90 but before the one at 120.
        client.Pass(29);
        Assert.Equal(0, pings);
        client.Pass(62);
        // Waits in real time without running frames: pings already sent can still arrive, but the
        // timers stand still and no fourth can be added.
        Patience.Until(() => pings == 3);
    }

    /// <summary>
    /// Each row holds an answer, the script events it raises in their order, and the text of the
    /// box left open. An event's argument follows its name. The sender matters as well as the code:
    /// LOGIN_RETURN_USERMAX from the login server opens a box, while the same code from the gateway
    /// opens none. Texts such as "人满" come from the NoticeConfig rows of SessionClient; reason 7
    /// has no such row and gets a general text.
    /// </summary>
    public static TheoryData<BaseCmd, string, string> Answers => new()
    {
        { new stServerReturnLoginFailedCmd { byReturnCode = LOGINRESULT.LOGIN_RETURN_IDINCLOSE }, "login.return.failed, net.closesocket", "已关闭" },
        { new stServerReturnLoginFailedCmd { byReturnCode = LOGINRESULT.LOGIN_RETURN_GATEWAYNOTAVAILABLE }, "login.return.failed, net.closesocket", "维护中" },
        { new stServerReturnLoginFailedCmd { byReturnCode = LOGINRESULT.LOGIN_RETURN_VERIFY_ERROR }, "login.return.failed, net.closesocket", "登录已过期，请重新登录" },
        { new stServerReturnLoginFailedCmd { byReturnCode = LOGINRESULT.LOGIN_RETURN_USERMAX }, "login.return.failed, net.closesocket", "人满" },
        { new stServerReturnLoginFailedCmd { byReturnCode = LOGINRESULT.LOGIN_RETURN_NEEDRELOGON }, "login.return.failed, switch.accout True, net.closesocket, restart.game, net.closesocket", "" },
        { new stGateReturnLoginFailedCmd { byReturnCode = LOGINRESULT.LOGIN_RETURN_USERMAX }, "login.return.failed, net.closesocket", "" },
        { new stGateReturnLoginFailedCmd { byReturnCode = LOGINRESULT.LOGIN_RETURN_INVALIDNAME }, "uilayer.show.createrole False", "" },
        { new stGateReturnLoginFailedCmd { byReturnCode = LOGINRESULT.LOGIN_RETURN_USERDATANOEXIST }, "uilayer.show.createrole True, socket.server.connect.success", "" },
        { new stGateReturnLoginFailedCmd { byReturnCode = LOGINRESULT.LOGIN_RETURN_UUID }, "", "" },
        { new stKickOutUserCmd { reason = enumKickOutReason.KICK_BYGM }, "lua.ui.hide.dialog denglujiemian/LoadingRun, net.closesocket, socket.kickout", "请离开" },
        { new stKickOutUserCmd { reason = enumKickOutReason.KICK_STOP }, "lua.ui.hide.dialog denglujiemian/LoadingRun, net.closesocket, socket.kickout", "维护中" },
        { new stKickOutUserCmd { reason = enumKickOutReason.KICK_HACK }, "lua.ui.hide.dialog denglujiemian/LoadingRun", "" },
        { new stKickOutUserCmd { reason = 7 }, "lua.ui.hide.dialog denglujiemian/LoadingRun, net.closesocket, socket.kickout", "环境异常,请重新登录！" },
    };

    /// <summary>
    /// The rows hold command objects, so they are made when the test runs and not listed during
    /// discovery.
    /// </summary>
    [Theory]
    [MemberData(nameof(Answers), DisableDiscoveryEnumeration = true)]
    public void Every_answer_has_its_consequences(BaseCmd answer, string events, string box)
    {
        // Writes down each event as name and argument, with booleans spelled True and False as in
        // the table above. An event without an argument leaves just its name; the and/or chain can
        // yield "" because an empty string counts as true in Lua.
        client.Scripts.DoString("""
            raised = {}
            for _, name in ipairs { "login.return.failed", "net.closesocket", "switch.accout", "restart.game", "uilayer.show.createrole",
                "socket.server.connect.success", "lua.ui.hide.dialog", "socket.kickout" } do
              Messenger.AddListener(name, function(value) raised[#raised + 1] = name .. (value == nil and "" or " " .. (value == true and "True" or value == false and "False" or value)) end)
            end
            """);

        // A repeated answer replaces its notice.
        if (answer is stServerReturnLoginFailedCmd) Messenger.Broadcast(ServerHandler.LOOPBACK_CMD, answer);
        client.Frame();
        // Forgets the events of a first answer, so that the comparison sees those of the second
        // alone. The first box stays open, which is how a doubled box would show in the last
        // assertion.
        client.Scripts.DoString("raised = {}");
        Messenger.Broadcast(ServerHandler.LOOPBACK_CMD, answer);
        client.Frame();

        Assert.Equal(events, client.Scripts.DoString("return table.concat(raised, ', ')")[0]);
        Assert.Equal(box, string.Join(", ", client.Boxes));
    }

    [Theory]
    [InlineData(LOGINRESULT.LOGIN_RETURN_GATEWAYNOTAVAILABLE, "维护中")]
    [InlineData(LOGINRESULT.LOGIN_RETURN_TIMEOUT, "无法连接服务器，请重新登录")]
    public void Who_plays_and_may_not_come_back_is_led_to_the_login(int reason, string box)
    {
        var restarts = 0;
        Messenger.AddListener("restart.game", () => restarts++);
        // Makes the session believe that the player has entered, without a server, so that the
        // refusal meets somebody who is already playing.
        Messenger.Broadcast("end.of.init.user.data");
        Messenger.Broadcast<BaseCmd>(ServerHandler.LOOPBACK_CMD, new stServerReturnLoginFailedCmd { byReturnCode = (uint)reason });

        // No frame runs before this: the command is handled, and the box opened, by the time
        // Broadcast returns.
        Assert.Equal([box], client.Boxes);
        client.PressOk();
        Assert.Equal(1, restarts);
    }

    [Fact]
    public void A_notice_without_a_text_leaves_a_way_out()
    {
        // With the tables closed no notice text can be looked up. The box has to open all the
        // same, with the text that an unknown reason gets, or the player would have nothing to
        // press.
        ConfigAsset.Instance.Dispose();
        Messenger.Broadcast<BaseCmd>(ServerHandler.LOOPBACK_CMD, new stKickOutUserCmd());

        Assert.Equal(["环境异常,请重新登录！"], client.Boxes);
    }
}
