using System.Net.WebSockets;
using ProtoCmd;
using zub.game.evt;

namespace zub.net;

/// <summary>
/// A WebSocket connection with the frame codec attached. Worker tasks connect, receive and send; commands and
/// notifications wait in queues for the main thread. A closed one stays closed: each connection needs a new instance.
/// </summary>
public sealed partial class WebSocket : IWebSocket
{
    private const string SubProtocol = "binary";

    /// <summary>The protocol's own pings go out this often and are awaited this long, so a dead line is noticed within a minute.</summary>
    private static readonly TimeSpan pingPause = TimeSpan.FromSeconds(20);

    private readonly CmdBuilderWeb m_builder = new();
    private readonly Queue<BaseCmd> m_recvQueue = new();
    private readonly List<BaseCmd> messageCommands = [];
    private readonly Lock lockobj = new();

    private volatile ClientWebSocket? socket;
    private volatile bool stopFlag;
    private bool isGivenUp;

    /// <param name="address">Absolute address such as "ws://127.0.0.1:7001".</param>
    public WebSocket(string address)
    {
        m_Address = address;
        m_builder.recvCallback = onRecvCmd;
    }

    public string m_Address { get; }

    public WebSocketState ReadyState => socket?.State switch
    {
        System.Net.WebSockets.WebSocketState.Connecting => WebSocketState.Connecting,
        System.Net.WebSockets.WebSocketState.Open => WebSocketState.Open,
        System.Net.WebSockets.WebSocketState.CloseSent or System.Net.WebSockets.WebSocketState.CloseReceived => WebSocketState.Closing,
        _ => WebSocketState.Closed,
    };

    /// <summary>From the call on, before the worker has begun.</summary>
    internal bool IsConnecting => socket?.State is System.Net.WebSockets.WebSocketState.None or System.Net.WebSockets.WebSocketState.Connecting;

    public void SetKey(string key) => m_builder.SetKey(key);

    public void ConnectAsync()
    {
        WebSocketManager.Instance.Add(this);
        if (socket != null)
        {
            HandleError("Socket is busy.");
            return;
        }
        var client = new ClientWebSocket();
        client.Options.AddSubProtocol(SubProtocol);
        client.Options.Proxy = Engine.PrescribedProxy.Instance;
        client.Options.KeepAliveInterval = client.Options.KeepAliveTimeout = pingPause;
        socket = client;
        Task.Run(() => ConnectTask(client));
    }

    /// <summary>Ends an open connection at once, without a close message.</summary>
    public void CloseAsync()
    {
        if (ReadyState != WebSocketState.Open) return;
        Dispose();
        Note("CloseAsync");
    }

    public BaseCmd? getCmd()
    {
        lock (lockobj) return m_recvQueue.TryDequeue(out var cmd) ? cmd : null;
    }

    public void TestClose()
    {
        ClearSendQueue();
        socket?.Dispose();
        socket = null;
    }

    public void Dispose()
    {
        isGivenUp = true;
        End();
        lock (lockobj) m_recvQueue.Clear();
    }

    /// <summary>Ends the connection, but keeps what has arrived: the last commands often tell why the server went.</summary>
    private void End()
    {
        stopFlag = true;
        ClearSendQueue();
        var client = Interlocked.Exchange(ref socket, null);
        client?.Abort();
        client?.Dispose();
    }

    public void onReloginKickStop(object? obj) => Messenger.Tell(UIEventType.RESTART_GAME);

    private void onRecvCmd(BaseCmd cmd) => messageCommands.Add(cmd);

    /// <summary>Hands over all commands of a message at once, so that both forms of a decoded one are there together.</summary>
    private void HandOver()
    {
        lock (lockobj)
        {
            if (!stopFlag) foreach (var cmd in messageCommands) m_recvQueue.Enqueue(cmd);
            messageCommands.Clear();
            FrameCodec.RequireFewWaiting(m_recvQueue.Count);
        }
    }
}
