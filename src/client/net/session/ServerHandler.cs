using Common;
using Engine;
using ProtoCmd;
using zub.evt;
using zub.net;
using zub.util;

namespace zub.game;

/// <summary>
/// The client's single session with its servers. The login server checks the player and names a gateway, over which the
/// game then runs; a lost gateway is replaced by way of a new login. The rest of the client reaches the session by events.
/// </summary>
public sealed partial class ServerHandler : IDisposable
{
    public const string SEND_CMD = "server.send.cmd"; // BaseCmd command
    public const string TOGGLE_SEND_CMD = "server.toggle.send.cmd";
    public const string LOOPBACK_CMD = "server.loopback.cmd"; // BaseCmd command
    public const string RECONNECTING = "server.reconnecting";
    public const string RECONNECT_SUCCESS = "server.reconnect.success";
    public const string RECONNECT_FAILED = "server.reconnect.failed";
    public const string DISPOSE = "server.dispose";
    public const string SIMULATE_DISCONNECT = "server.simulate.disconnect";

    /// <summary>Sub-commands by command group that native code handles and the codecs therefore decode.</summary>
    public static readonly IReadOnlyDictionary<uint, uint[]> curUseCmdDic = new Dictionary<uint, uint[]>
    {
        [1] = [4, 3, 6, 11],
        [3] = [5],
        [37] = [4, 8, 10, 16],
        [40] = [2, 17],
        [24] = [1],
        [49] = [2],
    };

    private readonly Dictionary<int, ICmdProcessor> m_cmdProcessor = [];

    private IWebSocket? m_loginSocket;
    private IWebSocket? m_gatewaySocket;
    private stPasswdLogonUserCmd? m_gateLogonCmd;
    private bool disableReconnect;
    private bool bKickout;
    private bool enterSuccess;
    private bool _isEnterGame;

    public ServerHandler()
    {
        Messenger.AddListener<BaseCmd>(SEND_CMD, onSendCmd);
        Messenger.AddListener(TOGGLE_SEND_CMD, onToggleSendCmd);
        Messenger.AddListener(SIMULATE_DISCONNECT, onSimulateDisconnect);
        Messenger.AddListener<BaseCmd>(LOOPBACK_CMD, onLoopBackCmd);
        Messenger.AddListener(DISPOSE, onDispose);
        Messenger.AddListener(NetEventType.TP_CLOSE_SOCKET, onCloseSocket);
        Messenger.AddListener(SocketEventType.KICK_OUT, onKickOut);
        Messenger.AddListener(SocketEventType.SERVER_CONNECT_SUCCESS, onEnterSuccess);
        Messenger.AddListener(UILayerEvent.END_OF_INIT_USER_DATA, onEndOfInitUserData);
    }

    /// <summary>Whether the gateway can be used.</summary>
    public static bool OpenGatewaySocket { get; private set; } = true;

    /// <summary>From the server's word that the player's data is whole until the session ends.</summary>
    public bool IsInGame => _isEnterGame;

    [Inject]
    public IDataRepository dataRepo { get; set; } = null!;

    /// <summary>Fills the processors of the command groups that native code serves.</summary>
    [Inject]
    public Binder binder
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            addProcessor(1, new LoginUserCmdProcessor());
            addProcessor(24, new SelectUserCmdProcessor());
            addProcessor(49, new TradeUserCmdProcessor());
        }
    } = null!;

    /// <summary>Commands that the scripts do without, by their keys.</summary>
    public IReadOnlyDictionary<int, int> luaExcludeCmdDict { get; private set; } = new Dictionary<int, int>();

    public void addProcessor(int tp, ICmdProcessor obj)
    {
        binder.injector.Inject(obj);
        m_cmdProcessor[tp] = obj;
    }

    /// <summary>Ends the session for good: neither a connection nor a timer of it is left.</summary>
    public void Dispose()
    {
        StayAway();
        TimerManager2.DelTimer(SendPing);
        CloseLogin();
        CloseGateway();
        _isEnterGame = false;
        heldCommands.Clear();
        recvFunc?.Dispose();
        recvFunc = null;
    }

    private void onDispose() => Dispose();

    private void onCloseSocket()
    {
        StayAway();
        CloseGateway();
        CloseLogin();
    }

    private void onKickOut() => bKickout = true;

    private void onEnterSuccess()
    {
        enterSuccess = true;
        isReturning = false;
        CancelRetry();
    }

    private void onEndOfInitUserData()
    {
        OpenGatewaySocket = true;
        CloseLogin();
        _isEnterGame = true;
    }

    private void onSimulateDisconnect() => m_gatewaySocket?.TestClose();
}
