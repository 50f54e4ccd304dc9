/*
 * Opens a session's two connections in turn. When the login connection opens, LOGIN_CONNECTED lets
 * LoginHandler send the login; connectGateway then swaps that connection for the gateway, which
 * gets the prepared logon command once it opens. Sending and reconnecting work on the same two
 * socket fields. While the session is returning, each step also arms a timer that calls
 * DoReconnect.
 */
using System.Globalization;
using Common;
using zub.game.model;
using zub.net;
using zub.util;

namespace zub.game;

/// <summary>
/// The way into the game: login server, then gateway. Only the session's present connections count; what a closed one
/// still reports is nobody's business.
/// </summary>
public sealed partial class ServerHandler
{
    private const int PingMs = 30_000;

    /// <summary>Begins a session at the login server, or begins it again.</summary>
    public void start()
    {
        luaInit();
        // This undoes an earlier StayAway or kick-out. reconnectCnt and isReturning are left
        // alone, because DoReconnect sets them just before it calls start and the count must
        // survive failed attempts.
        disableReconnect = bKickout = enterSuccess = false;
        LoggerHelper.Info("loginSocket start", false);
        CancelRetry();
        CloseLogin();
        CloseGateway();
        var login = dataRepo.paramConfig;
        login.server = WithScheme(login.server);
        m_loginSocket = Connect(login.server, login.port, onLoginOpened, onLoginClosed);
        AwaitNextStep();
    }

    /// <summary>Goes on from the login server to the gateway that it named, with the key that it gave.</summary>
    public void connectGateway(string ip, ushort port, uint loginId, string username, string zone, string key)
    {
        CancelRetry();
        CloseLogin();
        CloseGateway();
        // The logon is prepared before connecting, since onGatewayOpened sends it.
        m_gateLogonCmd = new() { zone = zone, loginTempID = loginId, pstrName = username, pstrPassword = key };
        m_gatewaySocket = Connect(HasScheme(ip) ? ip : WithScheme(GameConfig.wssUrl + ip), port, onGatewayOpened, onGatewayClosed);
        AwaitNextStep();
    }

    public void SendPing() => onSendCmd(new ProtoCmd.stPingTimeTimerUserCmd());

    private void luaInit()
    {
        // Without scripts, or with an answer that is no string, the former dictionary stays.
        if (LuaManager.Instance?.CallFunction("CmdHandler.GetExcludeCmd") is not string keys) return;
        // Repeated keys are dropped first because ToDictionary throws on them: "5,5,7" gives 5 and
        // 7.
        luaExcludeCmdDict = keys.Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(key => int.Parse(key, CultureInfo.InvariantCulture)).Distinct().ToDictionary(key => key, _ => 1);
    }

    private static bool HasScheme(string server) =>
        server.StartsWith("ws:", StringComparison.Ordinal) || server.StartsWith("wss:", StringComparison.Ordinal);

    /// <summary>The line is protected wherever a plain one would be refused.</summary>
    private static string WithScheme(string server) =>
        HasScheme(server) ? server : (Deployment.IsTrusted("ws://" + server) ? "ws://" : "wss://") + server;

    private WebSocket Connect(string server, int port, EventHandler<OpenEventArgs> opened, EventHandler<CloseEventArgs> closed)
    {
        // Handlers and key are set before connecting starts. The caller must store the returned
        // socket in its field, as the handlers ignore a sender that is not found there.
        var socket = new WebSocket(server + ":" + port.ToString(CultureInfo.InvariantCulture));
        socket.OnOpen += opened;
        socket.OnClose += closed;
        socket.OnError += onSocketError;
        socket.SetKey(GameConfig.key);
        socket.ConnectAsync();
        return socket;
    }

    private void onLoginOpened(object? sender, OpenEventArgs args)
    {
        if (sender != m_loginSocket) return;
        // The count is read before it is reset below: above zero means that this opening ends a
        // series of retries.
        if (reconnectCnt > 0) TimerManager2.CallNextFrame(TellReconnected);
        CancelRetry();
        reconnectCnt = 0;
        AwaitNextStep();
        TimerManager2.CallNextFrame(TellLoginConnected);
    }

    private void onGatewayOpened(object? sender, OpenEventArgs args)
    {
        if (sender != m_gatewaySocket) return;
        OpenGatewaySocket = enterSuccess = true;
        // After StayAway or a kick-out neither logon nor ping is started.
        if (disableReconnect || bKickout) return;
        reconnectCnt = 0;
        AwaitNextStep();
        onSendCmd(m_gateLogonCmd!);
        TimerManager2.AddTimer(PingMs, PingMs, SendPing);
    }

    private void onSocketError(object? sender, net.ErrorEventArgs args)
    {
        if (sender == m_loginSocket || sender == m_gatewaySocket) LoggerHelper.Error("Socket Error: " + args.Message, false);
    }

    private static void TellReconnected() => Messenger.Tell(RECONNECT_SUCCESS);

    private static void TellLoginConnected() => Messenger.Tell(SocketEventType.LOGIN_CONNECTED);

    private void CloseLogin()
    {
        m_loginSocket?.Dispose();
        m_loginSocket = null;
    }

    private void CloseGateway()
    {
        // With no gateway to close, OpenGatewaySocket keeps its value, which is true at the start.
        if (m_gatewaySocket == null) return;
        m_gatewaySocket.Dispose();
        m_gatewaySocket = null;
        OpenGatewaySocket = false;
    }
}
