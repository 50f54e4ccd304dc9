using System.Net.WebSockets;
using System.Threading.Channels;
using ProtoCmd;

namespace Server.game;

/// <summary>One client at the login server or the gateway. Frames go out one after another, each as a message.</summary>
internal sealed class GameConnection
{
    private const int ReceiveSize = 65_536;

    private readonly WebSocket socket;
    private readonly Faults faults;
    private readonly CmdBuilderWeb codec = new();
    private readonly Channel<BaseCmd> outgoing = Channel.CreateUnbounded<BaseCmd>();

    public GameConnection(WebSocket socket, string key, Faults faults)
    {
        this.socket = socket;
        this.faults = faults;
        codec.SetKey(key);
    }

    /// <summary>Who plays on this connection, once the gateway has let them in.</summary>
    public Login? Login { get; set; }

    /// <summary>The number of the role that plays, 0 until one is chosen.</summary>
    public uint Role { get; set; }

    public void Send(BaseCmd cmd) => outgoing.Writer.TryWrite(cmd);

    /// <summary>Ends the connection after what has been sent so far.</summary>
    public void Close() => outgoing.Writer.TryComplete();

    /// <summary>Breaks the connection as a failing network would.</summary>
    public void Abort() => socket.Abort();

    /// <summary>Serves the client until either side ends the connection.</summary>
    public async Task Run(Action<GameConnection, ByteCmd> received)
    {
        codec.recvCallback = cmd =>
        {
            if (cmd is ByteCmd raw) received(this, raw);
        };
        var sending = SendAll();
        try
        {
            await ReceiveAll();
        }
        finally
        {
            Close();
            await sending;
        }
    }

    private async Task ReceiveAll()
    {
        var buffer = new byte[ReceiveSize];
        using var message = new MemoryStream();
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer, CancellationToken.None);
            if (part.MessageType == WebSocketMessageType.Close) return;
            message.Write(buffer, 0, part.Count);
            if (!part.EndOfMessage) continue;
            codec.read(message.ToArray());
            message.SetLength(0);
        }
    }

    private async Task SendAll()
    {
        try
        {
            await foreach (var cmd in outgoing.Reader.ReadAllAsync())
            {
                codec.write(cmd, out var frame, out _);
                if (faults.Delay > TimeSpan.Zero) await Task.Delay(faults.Delay);
                if (faults.TakeDrop()) continue;
                faults.Spoil(frame);
                await socket.SendAsync(frame, WebSocketMessageType.Binary, endOfMessage: true, CancellationToken.None);
            }
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", CancellationToken.None);
        }
        catch (WebSocketException)
        {
            // The client has gone; receiving ends with it.
        }
    }
}
