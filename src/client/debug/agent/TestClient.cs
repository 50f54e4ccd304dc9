using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Threading.Channels;
using zub.ui.view;
using zub.util;

namespace zub.test;

/// <summary>
/// The line to a test controller, of which a debug client is the calling end. Whoever holds the line runs code in the game,
/// so a client for players never opens one, and a controller on another machine needs "testController": "anywhere" in the
/// deployment. A line is opened once; a lost one needs a new client.
/// </summary>
public sealed class TestClient : IDisposable
{
    private static readonly TimeSpan longestWait = TimeSpan.FromSeconds(3);

    private readonly ConcurrentQueue<string> received = new();
    private readonly Channel<string> toSend = Channel.CreateUnbounded<string>(new() { SingleReader = true });
    private readonly Socket socket = new(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
    private string m_ip = "";
    private uint m_port;
    private string lastError = "";
    private volatile bool isConnected;

    public bool connected => isConnected;

    /// <summary>Why the line could not be opened.</summary>
    public string getLastError() => lastError;

    /// <summary>Opens the line; the caller waits for it, but not for long.</summary>
    /// <param name="ip">An address or a host's name.</param>
    public bool start(string ip, uint port)
    {
        (m_ip, m_port) = (ip, port);
        try
        {
            if (!InitConfig.IsDebug) throw new InvalidOperationException("Only debug clients can be tested.");
            if (!Connect().Wait(longestWait)) throw new TimeoutException($"{ip}:{port} does not answer.");
        }
        catch (Exception failure)
        {
            lastError = failure.GetBaseException().Message;
            Dispose();
            return false;
        }
        isConnected = true;
        _ = Task.Run(Receive);
        _ = Task.Run(Send);
        return true;
    }

    /// <summary>Returns at once. Without a line the message is lost.</summary>
    public void sendMsg(string msg)
    {
        if (msg.Length > 0) toSend.Writer.TryWrite(msg);
    }

    /// <summary>The oldest message that arrived, or an empty text.</summary>
    public string getMsg() => received.TryDequeue(out var msg) ? msg : "";

    /// <summary>Closes both directions; any thread.</summary>
    public void Dispose()
    {
        isConnected = false;
        toSend.Writer.TryComplete();
        socket.Dispose();
    }

    private async Task Connect()
    {
        var addresses = await Dns.GetHostAddressesAsync(m_ip).ConfigureAwait(false);
        if (Deployment.Text("testController") != "anywhere") addresses = Array.FindAll(addresses, IPAddress.IsLoopback);
        if (addresses.Length == 0) throw new InvalidOperationException("The controller must run on this machine.");
        await socket.ConnectAsync(addresses, checked((int)m_port)).ConfigureAwait(false);
    }

    private async Task Receive()
    {
        try
        {
            var frames = new TestFrames();
            while (await socket.ReceiveAsync(frames.MakeRoom()).ConfigureAwait(false) is > 0 and var count)
            {
                frames.Arrived(count);
                while (frames.Next() is { } msg) received.Enqueue(msg);
            }
        }
        catch (Exception failure) when (failure is SocketException or ObjectDisposedException)
        {
            // The other end is gone, or this one has closed the line.
        }
        catch (Exception failure)
        {
            LoggerHelper.Error($"recv error:{failure.Message},{socket.RemoteEndPoint},{m_port},{m_ip}", false);
        }
        Dispose();
    }

    private async Task Send()
    {
        try
        {
            await foreach (var msg in toSend.Reader.ReadAllAsync().ConfigureAwait(false))
            {
                ReadOnlyMemory<byte> rest = TestFrames.Write(msg);
                while (!rest.IsEmpty) rest = rest[await socket.SendAsync(rest).ConfigureAwait(false)..];
            }
        }
        catch (Exception failure) when (failure is SocketException or ObjectDisposedException)
        {
            if (isConnected) LoggerHelper.Error("socket closed", false);
        }
        Dispose();
    }
}
