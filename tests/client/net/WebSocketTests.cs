/*
 * Drives the client's WebSocket against the login server, the gateway and bare listeners on this
 * machine. A test gets its socket from Open or Connect, whose handlers write what happens into the
 * shared list of notifications, and reads commands with Next or AwaitRaw. Waiting goes through
 * Wait, which runs the manager's frames while it looks at a condition. xUnit makes a new instance
 * for each test case, so InitializeAsync starts fresh servers, and DisposeAsync stops them and
 * waits for the closes still due.
 */
using System.Diagnostics;
using System.Net.Sockets;
using System.Net;
using System.Text;
using ProtoCmd;
using Server.game;
using zub;
using zub.net;

namespace Client.Tests.net;

/// <summary>The client's connection against the development server, both with the same cipher key.</summary>
[Collection("engine")]
public sealed class WebSocketTests : IAsyncLifetime
{
    private const string Key = "harbour key";

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("server");
    private readonly GameServers servers;
    /// <summary>
    /// Filled by the handlers from Open in the order of the events. Tests compare it as a whole, so
    /// an event that comes twice or in another order fails them.
    /// </summary>
    private readonly List<string> notifications = [];
    /// <summary>
    /// Sockets from Open that have not yet told of their close: up by one before connecting, down
    /// by one in OnClose.
    /// </summary>
    private int open;

    public WebSocketTests() => servers = new(Key, folder.FullName, new());

    public async ValueTask InitializeAsync()
    {
        // Connections of a game before may still have to tell of their end.
        Wait(static () => WebSocketManager.Instance.IsIdle);
        // With port 0 the listeners get their ports at the start, so Port is read only after this.
        await servers.Start(0, 0);
    }

    /// <summary>Every connection that was tried must end with one close notification.</summary>
    public async ValueTask DisposeAsync()
    {
        // The servers stop first, so connections still up come to their end as well. A close that
        // never comes keeps the count above zero, and a second one that comes before the count is
        // read takes it below.
        await servers.DisposeAsync();
        Wait(() => open == 0);
        // Only now, because the servers keep players.json in this folder.
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_new_player_logs_in_makes_a_role_and_enters()
    {
        using var login = Connect(servers.Login.Port);
        login.sendCmd(LoginText("Ada", servers.Accounts.Open("Ada")));
        var granted = Next<stServerReturnLoginSuccessCmd>(login);

        // The login server's grant names the gateway's port, and its temporary id, zone, name and
        // key must be handed on unchanged to log in there.
        using var gateway = Connect((int)granted.wdPort);
        gateway.sendCmd(new stPasswdLogonUserCmd { loginTempID = granted.loginTempID, zone = granted.zone, pstrName = granted.accName, pstrPassword = granted.key });
        // An account without a role gets a failure code here, but the connection stays usable: the
        // role is made and chosen on the same socket.
        Assert.Equal((uint)LOGINRESULT.LOGIN_RETURN_USERDATANOEXIST, Next<stGateReturnLoginFailedCmd>(gateway).byReturnCode);
        gateway.sendCmd(new stCreateSelectUserCmd { strUserName = "守灯人", sex = 1, face = 7 });
        var role = Assert.Single(Next<stUserInfoUserCmd>(gateway).charInfo);
        gateway.sendCmd(new stLoginSelectUserCmd { charNo = role.id });

        Assert.Equal("守灯人", AwaitRaw<stMainUserDataUserCmd>(gateway).data!.name);
        AwaitRaw<stEndOfInitDataDataUserCmd>(gateway);
        // Read without waiting, so the role must be on disk by the time the initial data has
        // ended.
        Assert.Contains("守灯人", File.ReadAllText(Path.Combine(folder.FullName, "players.json")));
    }

    /// <summary>
    /// The valid session is put at the end of the text. The first case thus sends it glued to
    /// "wrong"; the second gives Uin and SessionId twice, with the valid pair last, and must not
    /// get in by it.
    /// </summary>
    [Theory]
    [InlineData("Uin=Ada&SessionId=wrong")]
    [InlineData("Uin=Eve&SessionId=x&Uin=Ada&SessionId=")]
    public void A_login_without_a_session_is_refused(string text)
    {
        var session = servers.Accounts.Open("Ada");
        using var login = Connect(servers.Login.Port);
        login.sendCmd(new stMobileLoginUserCmd { str = Encoding.UTF8.GetBytes(text + session) });

        Assert.Equal((uint)LOGINRESULT.LOGIN_RETURN_VERIFY_ERROR, Next<stServerReturnLoginFailedCmd>(login).byReturnCode);
    }

    /// <summary>
    /// The five commands are handed over at once, so the pause between them has to come from the
    /// sending side. Five commands have four gaps: more than 190 ms in all is more than 47.5 ms a
    /// gap on average if the first leaves at once.
    /// </summary>
    [Fact]
    public async Task Commands_leave_in_order_and_not_too_fast()
    {
        List<uint> arrived = [];
        var requests = new Requests();
        requests.On<stChangeFrameUserCmd>((_, cmd) => arrived.Add(cmd.frame));
        await using var listener = new GameListener(Key, requests);
        await listener.Start(0);
        using var socket = Connect(listener.Port);

        var started = Stopwatch.GetTimestamp();
        for (var i = 1u; i <= 5; i++) socket.sendCmd(new stChangeFrameUserCmd { frame = i });
        Wait(() => arrived.Count == 5);

        Assert.Equal([1u, 2, 3, 4, 5], arrived);
        Assert.True(Stopwatch.GetElapsedTime(started) > TimeSpan.FromMilliseconds(190));
    }

    /// <summary>
    /// Frame 0 makes the handler throw. Frame 1 goes over the same socket, so its arrival proves
    /// that the failure neither closed the connection nor stopped the reading.
    /// </summary>
    [Fact]
    public async Task An_answer_that_fails_leaves_the_player_connected()
    {
        List<uint> arrived = [];
        var requests = new Requests();
        requests.On<stChangeFrameUserCmd>((_, cmd) =>
        {
            if (cmd.frame == 0) throw new KeyNotFoundException("a mistake in the server");
            arrived.Add(cmd.frame);
        });
        await using var listener = new GameListener(Key, requests);
        await listener.Start(0);
        using var socket = Connect(listener.Port);

        socket.sendCmd(new stChangeFrameUserCmd { frame = 0 });
        socket.sendCmd(new stChangeFrameUserCmd { frame = 1 });

        Wait(() => arrived.Count == 1);
    }

    [Fact]
    public void A_dead_port_is_reported_once_on_the_main_thread()
    {
        // Kept in variables because the same delegates are needed again to remove the listeners.
        Callback<string> unreachable = reason => notifications.Add("unreachable");
        Callback<ushort> closed = code => notifications.Add("closed " + code);
        Messenger.AddListener("sdk.handle.failed", unreachable);
        Messenger.AddListener("sdk.webscock.close", closed);
        // Open and not Connect, which would wait for an OnOpen that does not come. Nothing is
        // expected to listen on port 1.
        using var socket = Open(1);

        // The close is the last of the four notifications, so the list is complete once it is
        // there. Code 1006 stands for an end without a closing handshake.
        Wait(() => notifications.Contains("OnClose 1006"));

        Assert.Equal(["OnError", "unreachable", "closed 1006", "OnClose 1006"], notifications);
        Messenger.RemoveListener("sdk.handle.failed", unreachable);
        Messenger.RemoveListener("sdk.webscock.close", closed);
    }

    [Fact]
    public async Task A_lost_connection_is_told_and_the_server_can_be_reached_again()
    {
        using var socket = Connect(servers.Gateway.Port);
        // Connecting a socket that is open already gives an error but leaves the connection up.
        socket.ConnectAsync();
        Wait(() => notifications.Contains("OnError"));
        Assert.Equal(WebSocketState.Open, socket.ReadyState);
        // Drops the error of the second ConnectAsync, so that the OnError expected below can only
        // come from the lost connection.
        notifications.Clear();

        await servers.Gateway.Restart(TimeSpan.Zero);
        Wait(() => notifications.Contains("OnClose 1006"));
        Assert.Equal(["OnError", "OnClose 1006"], notifications);
        Assert.Equal(WebSocketState.Closed, socket.ReadyState);

        using var next = Connect(servers.Gateway.Port);
        next.TestClose();
        // The close of the first socket is still in the list, hence two.
        Wait(() => notifications.Count(text => text == "OnClose 1006") == 2);
    }

    [Fact]
    public void A_disposed_connection_gives_no_more_commands()
    {
        using var login = Connect(servers.Login.Port);
        login.sendCmd(LoginText("Ada", "wrong"));
        // The answer has arrived but nobody has taken it, so there is a command that Dispose must
        // withhold.
        Wait(() => notifications.Contains("OnMessage"));

        login.Dispose();

        Assert.Null(login.getCmd());
        Wait(() => notifications.Contains("OnClose 1006"));
    }

    /// <summary>
    /// Two logins are sent and one is dropped, so one answer comes, with the refusal set in
    /// between. Next takes its decoded and its raw form, after which the queue must be empty.
    /// </summary>
    [Fact]
    public void A_server_can_fail_on_purpose()
    {
        using var login = Connect(servers.Login.Port);
        servers.Login.Faults.Drop = 1;
        login.sendCmd(LoginText("Ada", "lost"));
        servers.Refusal = LOGINRESULT.LOGIN_RETURN_USERMAX;
        login.sendCmd(LoginText("Ada", "refused"));
        Assert.Equal((uint)LOGINRESULT.LOGIN_RETURN_USERMAX, Next<stServerReturnLoginFailedCmd>(login).byReturnCode);
        Assert.Null(login.getCmd());

        servers.Login.Faults.Refuse = true;
        // A refused connection never opens, so this uses Open and waits for the close alone.
        using var refused = Open(servers.Login.Port);
        Wait(() => notifications.Contains("OnClose 1006"));
    }

    private static stMobileLoginUserCmd LoginText(string account, string session) =>
        new() { str = Encoding.UTF8.GetBytes($"Zone=1&Uin={account}&SessionId={session}&") };

    /// <summary>
    /// Returns before the connection is up. The handlers and the count come before ConnectAsync, so
    /// even an immediate failure is recorded and balanced.
    /// </summary>
    private WebSocket Open(int port)
    {
        var socket = new WebSocket("ws://127.0.0.1:" + port);
        socket.SetKey(Key);
        socket.OnOpen += (_, _) => notifications.Add("OnOpen");
        socket.OnMessage += (_, _) => notifications.Add("OnMessage");
        socket.OnError += (_, _) => notifications.Add("OnError");
        socket.OnClose += (_, close) =>
        {
            notifications.Add("OnClose " + close.Code);
            open--;
        };
        open++;
        socket.ConnectAsync();
        return socket;
    }

    /// <summary>
    /// Built without Open, so this socket is not counted and DisposeAsync does not wait for its
    /// close. The host is not the local machine and the scheme is plain ws, which must end in an
    /// error that asks for wss.
    /// </summary>
    [Fact]
    public void A_plain_line_to_another_machine_is_refused()
    {
        var problem = "";
        using var socket = new WebSocket("ws://192.0.2.1:1");
        socket.OnError += (_, error) => problem = error.Message;
        socket.ConnectAsync();
        Wait(() => problem.Length > 0);
        Assert.Contains("needs wss", problem);
    }

    /// <summary>Otherwise a server could fill the machine's memory.</summary>
    [Fact]
    public async Task A_message_without_an_end_ends_the_connection()
    {
        using var hostile = Listen(out var port);
        var sending = Task.Run(async () =>
        {
            var peer = (await (await hostile.GetContextAsync()).AcceptWebSocketAsync("binary")).WebSocket;
            // Pieces of 1 MiB with endOfMessage false make one message that grows until the client
            // cuts the connection; only the exception from SendAsync ends the loop.
            var piece = new byte[1024 * 1024];
            try
            {
                while (true) await peer.SendAsync(piece, System.Net.WebSockets.WebSocketMessageType.Binary, endOfMessage: false, default);
            }
            catch (Exception failure) when (failure is System.Net.WebSockets.WebSocketException or HttpListenerException or IOException or ObjectDisposedException)
            {
                // The client has had enough.
            }
        }, TestContext.Current.CancellationToken);
        using var socket = Connect(port);
        Wait(() => sending.IsCompleted);
        // IsCompleted is true for a failed task too. Awaiting it brings out an exception that the
        // filter above did not take.
        await sending;
    }

    /// <summary>On a free port; another program may take it between looking and listening.</summary>
    private static HttpListener Listen(out int port)
    {
        while (true)
        {
            // The system picks the port for a TcpListener bound to 0. The inner block releases it
            // before HttpListener asks for it, and if that fails the loop looks for another.
            using (var free = new TcpListener(IPAddress.Loopback, 0))
            {
                free.Start();
                port = ((IPEndPoint)free.LocalEndpoint).Port;
            }
            var listener = new HttpListener();
            listener.Prefixes.Add($"http://127.0.0.1:{port}/");
            try
            {
                listener.Start();
                return listener;
            }
            catch (HttpListenerException)
            {
                listener.Close();
            }
        }
    }

    private WebSocket Connect(int port)
    {
        var socket = Open(port);
        // Remove succeeds once for an entry and takes it out, so a second Connect waits for its
        // own OnOpen and the lists compared later do not contain it.
        Wait(() => notifications.Remove("OnOpen"));
        return socket;
    }

    /// <summary>The next command, which must be decoded already; its raw form follows.</summary>
    private static T Next<T>(WebSocket socket) where T : Message
    {
        var decoded = Assert.IsType<T>(Next(socket));
        // getCmd gives a command twice, decoded and then as ByteCmd. Taking the raw one here lets
        // the next call begin with the next command.
        Assert.IsType<ByteCmd>(Next(socket));
        return decoded;
    }

    /// <summary>The next command of a kind in its raw form; the server may tell other things before it.</summary>
    private static T AwaitRaw<T>(WebSocket socket) where T : Message, new()
    {
        var (wanted, found) = (new T(), (ByteCmd?)null);
        // Takes one command a check and matches it by cmdVal and paramVal. What does not match is
        // thrown away and cannot be read later.
        Wait(() => (found = socket.getCmd() as ByteCmd) is { } raw && (raw.cmdVal, raw.paramVal) == (wanted.cmdVal, wanted.paramVal));
        return MessageCodec.Decode<T>(found!.ReadBuffer());
    }

    private static BaseCmd Next(WebSocket socket)
    {
        BaseCmd? cmd = null;
        Wait(() => (cmd = socket.getCmd()) != null);
        return cmd!;
    }

    /// <summary>Runs the frames of the main thread until something has happened.</summary>
    private static void Wait(Func<bool> happened) => Patience.Until(happened, static () =>
    {
        // In this class the manager is updated only here, so a test that waits in another way
        // would not see its events.
        WebSocketManager.Instance.Update();
        Thread.Sleep(1);
    });
}
