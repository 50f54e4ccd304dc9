using System.Net.Sockets;
using Engine;
using ProtoCmd;
using zub.util;

namespace Common;

/// <summary>
/// Carries the frames over a plain TCP connection. Threads of its own connect, receive and send; they also call
/// <see cref="OnConnected"/> and <see cref="OnClosed"/>. Received commands wait for the main thread.
/// The game itself plays over WebSocket; this is for servers that speak TCP.
/// </summary>
public sealed partial class GameSocket : IDisposable
{
    private const int WriteTimeoutMs = 10_000;
    private const int ReadTimeoutMs = 10_000_000;
    private const int JoinMs = 2_000;

    private readonly CmdBuilder m_builder = new();
    private readonly Lock lockobj = new();
    private readonly Queue<BaseCmd> m_sendQueue = new();
    private readonly Queue<ByteArray> m_sendRawQueue = new();
    private readonly Queue<BaseCmd> m_recvQueue = new();

    private TcpClient? m_lcClient;
    private string m_ip = "";
    private uint m_port;
    private Thread? m_connectThread;
    private Thread? m_sendThread;
    private volatile bool stopFlag;

    public GameSocket() => m_builder.recvCallback = onRecvCmd;

    /// <summary>Tells this connection from others in the log.</summary>
    public string name { get; set; } = "";

    public Action? OnConnected { get; set; }

    public Action? OnClosed { get; set; }

    public void SetKey(string key) => m_builder.SetKey(key);

    public void SetLuaExcludeCmdDict(Dictionary<int, int>? dict) => m_builder.SetLuaExcludeCmdDict(dict);

    public void start(string ip, uint port)
    {
        m_ip = ip;
        m_port = port;
        stopFlag = false;
        lock (lockobj)
        {
            m_sendQueue.Clear();
            m_sendRawQueue.Clear();
            m_recvQueue.Clear();
        }
        m_connectThread = Run(Connect);
    }

    public void sendCmd(BaseCmd cmd)
    {
        if (stopFlag) return;
        Log.Info("socket sendCmd " + cmd);
        lock (lockobj) m_sendQueue.Enqueue(cmd);
    }

    /// <summary>Sends the unread bytes as they stand, before any command that waits.</summary>
    public void sendRaw(ByteArray bts)
    {
        lock (lockobj) m_sendRawQueue.Enqueue(bts);
    }

    public BaseCmd? getCmd()
    {
        lock (lockobj) return m_recvQueue.TryDequeue(out var cmd) ? cmd : null;
    }

    /// <summary>Breaks the connection as a failing network would.</summary>
    public void TestClose() => m_lcClient?.Close();

    public void Dispose()
    {
        OnClosed = OnConnected = null;
        stopFlag = true;
        m_lcClient?.Close();
        Join(m_connectThread);
        Join(m_sendThread);
        m_connectThread = m_sendThread = null;
        lock (lockobj) m_recvQueue.Clear();
    }

    private void onRecvCmd(BaseCmd cmd)
    {
        lock (lockobj)
        {
            if (!stopFlag) m_recvQueue.Enqueue(cmd);
            FrameCodec.RequireFewWaiting(m_recvQueue.Count);
        }
    }

    private void Connect()
    {
        m_lcClient?.Close();
        try
        {
            var client = m_lcClient = new TcpClient();
            client.Connect(m_ip, (int)m_port);
            var stream = client.GetStream();
            stream.WriteTimeout = WriteTimeoutMs;
            stream.ReadTimeout = ReadTimeoutMs;
            Run(() => Receive(stream));
            m_sendThread = Run(() => Send(stream));
            OnConnected?.Invoke();
        }
        catch (Exception error)
        {
            LoggerHelper.Error($"name:{name},connect {m_ip}:{m_port}  error:{error}", true);
            m_lcClient?.Close();
            m_lcClient = null;
            OnClosed?.Invoke();
        }
    }

    private static Thread Run(ThreadStart work)
    {
        var thread = new Thread(work) { IsBackground = true };
        thread.Start();
        return thread;
    }

    private static void Join(Thread? thread)
    {
        if (thread != Thread.CurrentThread) thread?.Join(JoinMs);
    }
}
