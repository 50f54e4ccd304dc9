/*
 * Takes a player through whole journeys over real connections: entering, losing the line, coming
 * back, being replaced, restarting and paying. The constructor prepares the servers, an open
 * account session and the client; InitializeAsync then starts the servers on free ports, which the
 * tests read from servers.Login and servers.Gateway. EnterGame brings the client to where many
 * tests begin, and from there it works on while client.Until or client.Pass runs its frames. What
 * the client did is read from the scripts, the message boxes, the servers' client counts and the
 * recorded SdkPay calls.
 */
using System.Net;
using System.Net.Sockets;
using Engine;
using ProtoCmd;
using Server.game;
using Server.web;
using zub;
using zub.game;
using zub.net;
using zub.util;

namespace Client.Tests.net;

/// <summary>The client's session against the development servers, over real connections.</summary>
[Collection("engine")]
public sealed class SessionTests : IAsyncLifetime
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("server");
    private readonly GameServers servers;
    private readonly string session;
    private readonly SessionClient client;

    public SessionTests()
    {
        // The server sells both items, but the client's tables have a charge row for 1001 alone.
        // An order for 1002 is therefore known to the server and still cannot become a payment.
        servers = new(SessionClient.Key, folder.FullName, new() { Products = [new(1001, "oil", "灯油", 600), new(1002, "kite", "风筝", 100)] });
        session = servers.Accounts.Open("Ada");
        client = new("Ada", session);
    }

    /// <summary>The port of test payments is fixed, so each run has an address of its own on this machine.</summary>
    private static IPAddress PaymentAddress => new([127, 1, (byte)(Environment.ProcessId >> 8), (byte)Environment.ProcessId]);

    public async ValueTask InitializeAsync() => await servers.Start(0, 0);

    public async ValueTask DisposeAsync()
    {
        // The client goes first; otherwise it would see its servers vanish and start to reconnect.
        // The folder goes last, when the servers no longer use it.
        client.Dispose();
        await servers.DisposeAsync();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_new_player_gets_a_role_and_enters_the_game()
    {
        EnterGame();

        // The name tables hold one row each, "小" and "灯", so a name put together from them can
        // only be this one.
        Assert.Equal("小灯", client.Scripts.Get("Player.data.name"));
        // The login connection may outlast the entry by some frames, so its end is waited for.
        // After that the gateway's is the one connection left.
        client.Until(() => servers.Login.Clients == 0);
        Assert.Equal(1, servers.Gateway.Clients);
        Assert.True(ServerHandler.OpenGatewaySocket);
    }

    [Fact]
    public void Scripts_that_fail_on_the_way_keep_nobody_out()
    {
        client.Scripts.DoString("""
            for _, name in ipairs { "login_connected", "socket.server.connect.success", "restart.game" } do
              Messenger.AddListener(name, function() error("slip") end)
            end
            """);
        EnterGame();

        // A script listener that fails already hangs on restart.game; this one must be reached in
        // spite of it.
        var restarts = 0;
        Messenger.AddListener("restart.game", () => restarts++);
        Messenger.Broadcast<BaseCmd>(ServerHandler.LOOPBACK_CMD, new stKickOutUserCmd { reason = enumKickOutReason.KICK_STOP });
        client.PressOk();
        Assert.Equal(1, restarts);
    }

    [Fact]
    public void Scripts_know_the_server_s_clock_and_when_it_opened()
    {
        // Before the entry no server has told the time, and the script answers nil instead of a
        // guess.
        Assert.Null(client.Scripts.DoString("return ServerTimeData.getServerTime()")[0]);
        EnterGame();
        var told = client.Scripts.DoString("return ServerTimeData.getServerTime(), DataRepo.Get(DataKey.OPEN_SERVER_TIME)");
        var now = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        // Checks both values, in seconds. The server opened moments ago, so up to 60 seconds back
        // allows for a slow run, and one second ahead for rounding.
        Assert.All(told, seconds => Assert.InRange((double)seconds!, now - 60, now + 1));
    }

    [Fact]
    public async Task A_lost_gateway_is_replaced()
    {
        EnterGame();
        // Replaces WhenLost with a counter. Take and Pay below both ask for something while the
        // line is down, so each must end here once instead of disappearing silently.
        client.Scripts.DoString("unheard = 0  function CmdHandler.WhenLost() unheard = unheard + 1 end");
        await servers.Gateway.Restart(TimeSpan.Zero);

        client.Until(() => !ServerHandler.OpenGatewaySocket);
        client.Scripts.DoString("require('Jaxo/model/Harvest').Take()  require('Jaxo/model/Shop').Pay(1001, 600)");
        Assert.Equal(2.0, client.Scripts.Get("unheard"));
        // Both conditions are needed: the socket opens before the player's data has come, and
        // Player.entered keeps its old value until the scripts hear of the reconnecting.
        client.Until(() => client.IsInGame && ServerHandler.OpenGatewaySocket);
    }

    [Fact]
    public async Task A_player_comes_back_after_a_minute_without_network()
    {
        EnterGame();
        var attempts = 0;
        Messenger.AddListener(ServerHandler.RECONNECTING, () => attempts++);
        await servers.DisposeAsync();
        client.Pass(60);
        // Five to eight attempts in 60 seconds are one every 7.5 to 12 seconds on average, so the
        // client neither floods the server nor gives up. No box may disturb the player meanwhile.
        Assert.InRange(attempts, 5, 8);
        Assert.Empty(client.Boxes);

        // The old ports are passed on because the client keeps trying the addresses it knows.
        await servers.Start(servers.Login.Port, servers.Gateway.Port);
        client.Until(() => client.IsInGame && ServerHandler.OpenGatewaySocket);
    }

    [Theory]
    [InlineData("login server")]
    [InlineData("gateway")]
    public async Task A_player_comes_back_past_a_server_that_accepts_and_says_nothing(string silent)
    {
        EnterGame();
        var faults = silent == "gateway" ? servers.Gateway.Faults : servers.Login.Faults;
        // Set before the restart cuts the line, so that the first attempt to return already meets
        // the silent server.
        faults.Drop = int.MaxValue;
        await servers.Gateway.Restart(TimeSpan.Zero);
        client.Pass(20);
        // Still outside after 20 seconds. The client must give up the silent connection by itself,
        // or it would not notice that the server answers again.
        Assert.False(client.IsInGame);

        faults.Drop = 0;
        client.Until(() => client.IsInGame && ServerHandler.OpenGatewaySocket);
    }

    [Fact]
    public async Task A_player_who_had_not_entered_yet_is_asked_to_log_in_again()
    {
        // The gateway accepts the connection but its answers are dropped, which holds the player
        // between an open socket and a finished entry.
        servers.Gateway.Faults.Drop = int.MaxValue;
        client.LogIn(servers.Login.Port);
        client.Until(static () => ServerHandler.OpenGatewaySocket);
        await servers.DisposeAsync();
        client.Until(() => client.Boxes is ["无法连接服务器，请重新登录"]);

        await servers.Start(servers.Login.Port, servers.Gateway.Port);
        // The servers are back, yet for a minute the client must not connect by itself: a player
        // who never entered has to log in by hand, as EnterGame does at the end.
        client.Pass(60);
        client.Until(() => servers.Login.Clients + servers.Gateway.Clients == 0);
        servers.Gateway.Faults.Drop = 0;
        EnterGame();
    }

    [Fact]
    public void Who_is_sent_out_stays_out()
    {
        EnterGame();
        using var elsewhere = new WebSocket("ws://127.0.0.1:" + servers.Login.Port);
        using var gateway = new WebSocket("ws://127.0.0.1:" + servers.Gateway.Port);
        Enter(elsewhere, gateway);

        client.Until(() => client.Boxes is ["别处登录"]);
        client.Pass(60);
        // One client is left at the gateway after a minute in which the first device could have
        // returned. The next line shows that it is the second device and not the first.
        client.Until(() => servers.Gateway.Clients == 1);
        Assert.Equal(WebSocketState.Open, gateway.ReadyState);
    }

    [Fact]
    public void A_closed_session_does_not_come_back()
    {
        EnterGame();
        Messenger.Broadcast(ServerHandler.SIMULATE_DISCONNECT);
        client.Until(() => !ServerHandler.OpenGatewaySocket);
        // By now the lost line has set the return in motion, and closing the session has to call
        // it off. The minute after it has room for several attempts, as the test without network
        // shows.
        Messenger.Broadcast("net.closesocket");

        client.Pass(60);
        client.Until(() => servers.Login.Clients + servers.Gateway.Clients == 0);
    }

    [Theory]
    [InlineData("while logging in")]
    [InlineData("in the game")]
    [InlineData("while coming back")]
    public void A_restart_leaves_nothing_of_the_session_before(string when)
    {
        // No frame runs between this call and End, so the restart hits a login that has barely
        // begun.
        if (when == "while logging in") client.LogIn(servers.Login.Port);
        else EnterGame();
        if (when == "while coming back")
        {
            Messenger.Broadcast(ServerHandler.SIMULATE_DISCONNECT);
            client.Until(() => !ServerHandler.OpenGatewaySocket);
        }
        client.End();
        client.Start();

        // Gives a timer or connection left over from the old session a minute to show itself as a
        // client of either server.
        client.Pass(60);
        client.Until(() => servers.Login.Clients + servers.Gateway.Clients == 0);
        EnterGame();
        client.Until(() => servers.Login.Clients == 0);
        // A survivor of the old session would make this two.
        Assert.Equal(1, servers.Gateway.Clients);
    }

    [Fact]
    public void What_was_held_back_is_sent_in_its_order()
    {
        EnterGame();
        // The first broadcast holds commands back and the second, further down, lets them go.
        Messenger.Broadcast(ServerHandler.TOGGLE_SEND_CMD);
        // Players cannot ask so quickly.
        client.Scripts.DoString("""
            local function pay(item, price)
              Messenger.Broadcast("trade.lua.pay", { objid = item, num = 1, price = price, tp = 0, tag1 = 0, tag2 = 0, tag3 = 0 })
            end
            pay(1002, 100)
            pay(1001, 600)
            """);
        client.Pass(1);
        Assert.Empty(Payments());

        Messenger.Broadcast(ServerHandler.TOGGLE_SEND_CMD);
        // Order 1002 went out first but has no charge row, so the one payment to expect is that
        // for 1001. The extra half second would reveal another.
        client.Until(() => Payments().Length == 1);
        client.Pass(0.5);
        Assert.Equal("oil", Assert.Single(Payments())[0]);
    }

    [Fact]
    public void A_paid_order_is_delivered_once()
    {
        EnterGame();
        client.Scripts.DoString("""
            delivered = 0
            require('Jaxo/model/Bag').gained:Add(function(things) delivered = delivered + things[1].count end)
            require('Jaxo/model/Shop').Pay(1001, 1, 2)
            """);
        client.Until(() => Payments().Length == 1);
        var payment = Payments()[0];
        // The script asked for two pieces at price 1, but the amount is 2 × 600 = 1200: the
        // server's price counts, not the client's. The order number cannot be known beforehand, so
        // it is compared with itself and used below.
        Assert.Equal(["oil", "灯油", 1200, payment[3], "一桶灯油", ""], payment);
        var order = (string)payment[3]!;

        // Null means accepted. The wrong account and the wrong amount are refused first and must
        // not use up the order; the right payment is then taken, and its repetition refused.
        Assert.NotNull(servers.Pay("Eve", "oil", "1200", order));
        Assert.NotNull(servers.Pay("Ada", "oil", "2", order));
        Assert.Null(servers.Pay("Ada", "oil", "1200", order));
        Assert.NotNull(servers.Pay("Ada", "oil", "1200", order));

        client.Until(() => client.Scripts.Get("delivered") is > 0.0);
        // One more second lets a second delivery arrive, which would raise the sum from 2 to 4.
        client.Pass(1);
        Assert.Equal(2.0, client.Scripts.Get("delivered"));
    }

    [Fact]
    public async Task A_test_payment_delivers_without_the_publisher()
    {
        await using var payments = new TestPayments(Deployment.Text("testPayProductKey"), servers);
        await payments.Start(PaymentAddress);
        // Leads PayNotUseSDK to the address of this run. The setting outlives the client, so the
        // test deletes it at the end.
        Settings.Set("ip", PaymentAddress.ToString());
        EnterGame();
        client.Scripts.DoString("""
            require('Jaxo/model/Bag').gained:Add(function(things) delivered = things[1].count end)
            require('Jaxo/model/Shop').Pay(1001, 600, 2)
            """);
        client.Until(() => Payments().Length == 1);

        // Rebuilds the charge answer with the order number that the publisher was given, the
        // fourth argument of SdkPay.
        var order = new stMobileChargeBeginReturnUserCmd { objid = 1001, num = 2, price = 600, billno = (string)Payments()[0][3]! };
        var processor = new TradeUserCmdProcessor();
        processor.PayNotUseSDK(order);
        client.Until(() => client.Scripts.Get("delivered") is 2.0);
        // The order is already paid, so a second payment fails. The request kept in sendStr
        // carries amount=1200, that is 2 × 600, and sending it with 12 instead must fail too.
        Assert.Throws<WebFailure>(() => processor.PayNotUseSDK(order));
        Assert.Throws<WebFailure>(() => WebWorker.Open(processor.sendStr.Replace("amount=1200", "amount=12"), 0, 1000, 1000));
        Settings.Delete("ip");
    }

    [Fact]
    public async Task Who_seeks_a_test_controller_where_test_payments_are_taken_soon_hears_that_it_is_none()
    {
        await using var payments = new TestPayments("", servers);
        await payments.Start(PaymentAddress);
        using var line = new Socket(SocketType.Stream, ProtocolType.Tcp) { ReceiveTimeout = 20_000 };
        line.Connect(PaymentAddress, TestPayments.Port);
        // Receive returns 0 when the other side closes the line without sending anything. Mere
        // silence would throw after 20 seconds, so the test cannot hang.
        Assert.Equal(0, line.Receive(new byte[1]));
    }

    [Fact]
    public void A_product_that_cannot_be_paid_is_told()
    {
        EnterGame();
        client.Scripts.DoString("require('Jaxo/model/Shop').Pay(1002, 100)");

        client.Until(() => client.Boxes.Length == 1);
        Assert.Empty(Payments());
    }

    [Fact]
    public void Secrets_reach_neither_logs_nor_the_developers_list()
    {
        var lines = new List<string>();
        // Takes a lock because log lines may come from other threads than the test's.
        Action<string, LogLevel> keep = (line, _) => { lock (lines) lines.Add(line); };
        LoggerHelper.OnLog += keep;
        // Has to exist before the entry, since the list read below must contain the commands of
        // the login.
        DebugComponent.New();
        try
        {
            EnterGame();
            Messenger.Broadcast<BaseCmd>(ServerHandler.SEND_CMD, new stUserRequestLoginCmd { pstrPassword = "open sesame" });
            // This command has no data and cannot be processed. The error it causes brings a
            // failing command into the log, which is searched for the session as well.
            Messenger.Broadcast<BaseCmd>(ServerHandler.LOOPBACK_CMD, new ByteCmd { cmdVal = 1, paramVal = 4, data = [] });
        }
        finally
        {
            LoggerHelper.OnLog -= keep;
        }

        // Keys join cmdVal and paramVal, as in "1_4" for the command above. Single also demands
        // that each of these commands is listed once.
        var shown = DebugComponent.Instance!.CmdList.ToLookup(cmd => cmd.Key, cmd => cmd.ToString());
        Assert.DoesNotContain(session, Assert.Single(shown["1_12"]));
        foreach (var key in (string[])["1_2", "1_4", "1_5"]) Assert.Contains("<color=#66FF99>***</color>", Assert.Single(shown[key]));
        Assert.DoesNotContain("open sesame", Assert.Single(shown["1_2"]));
        Assert.Contains(lines, line => line.Contains("process2 cmd error:"));
        Assert.DoesNotContain(lines, line => line.Contains(session));
    }

    /// <summary>
    /// Returns once the scripts have the player's data. The login connection may still be open
    /// then, so tests that count clients wait for it separately.
    /// </summary>
    private void EnterGame()
    {
        client.LogIn(servers.Login.Port);
        client.Until(() => client.IsInGame);
    }

    /// <summary>What the publisher was asked to take money for.</summary>
    private object?[][] Payments() => [.. client.Activity.Calls.Where(call => call.Method == "SdkPay").Select(call => call.Args)];

    /// <summary>The same account on another device.</summary>
    private void Enter(WebSocket login, WebSocket gateway)
    {
        foreach (var socket in (WebSocket[])[login, gateway])
        {
            socket.SetKey(SessionClient.Key);
            socket.ConnectAsync();
            client.Until(() => socket.ReadyState == WebSocketState.Open);
        }
        login.sendCmd(new stMobileLoginUserCmd { str = System.Text.Encoding.UTF8.GetBytes($"Zone=1&Uin=Ada&SessionId={session}&") });
        stServerReturnLoginSuccessCmd? granted = null;
        // Each try takes one command from the socket; one of another type becomes null in the cast
        // and is passed over.
        client.Until(() => (granted = login.getCmd() as stServerReturnLoginSuccessCmd) != null);
        // The gateway recognises the player by what the login server has just granted: the
        // temporary id, the zone, the account name, and the key in place of a password.
        gateway.sendCmd(new stPasswdLogonUserCmd { loginTempID = granted!.loginTempID, zone = granted.zone, pstrName = granted.accName, pstrPassword = granted.key });
    }
}
