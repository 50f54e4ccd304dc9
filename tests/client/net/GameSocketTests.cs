/*
 * Connects a GameSocket to a listener on this machine and checks what passes between them, in
 * which order, and that a closed connection is reported. The constructor sets the key and OnClosed
 * before it starts the socket; a test then accepts the connection through Called and plays the
 * server. The socket works in the background, so the tests wait by polling.
 */
using System.Net;
using System.Net.Sockets;
using Common;
using ProtoCmd;

namespace Client.Tests.net;

public sealed class GameSocketTests : IDisposable
{
    private const string Key = "harbour key";

    /// <summary>
    /// With port 0 the system picks a free one, which start then reads from the listener.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly GameSocket socket = new() { name = "test" };
    private int closed;

    public GameSocketTests()
    {
        listener.Start();
        socket.SetKey(Key);
        socket.OnClosed = () => Interlocked.Increment(ref closed);
        socket.start("localhost", (uint)((IPEndPoint)listener.LocalEndpoint).Port);
    }

    public void Dispose()
    {
        socket.Dispose();
        listener.Dispose();
    }

    [Fact]
    public void Commands_travel_both_ways_over_one_stream()
    {
        using var server = Called();
        socket.sendCmd(new stChangeFrameUserCmd { frame = 5 });
        List<BaseCmd> received = [];
        var codec = new CmdBuilder { recvCallback = received.Add };
        codec.SetKey(Key);
        while (received.Count == 0) Assert.True(codec.read(server.GetStream()));
        // The bytes are the tag of the field and its value 5.
        Assert.Equal([0x20, 5], Assert.IsType<ByteCmd>(received[0]).data);

        codec.write(server.GetStream(), new stKickOutUserCmd { reason = 3 });
        Assert.Equal(3u, Assert.IsType<stKickOutUserCmd>(Next()).reason);
        // The raw copy of the same command follows the decoded one.
        Assert.IsType<ByteCmd>(Next());

        server.Close();
        Patience.Until(() => closed == 1);
    }

    [Fact]
    public void Raw_blocks_overtake_commands()
    {
        using var server = Called();
        for (var i = 0; i < 3; i++) socket.sendCmd(new ByteCmd { cmdVal = 42 });
        socket.sendRaw(new ByteArray([1, 2, 3]));

        // Three commands without data, 4 bytes of head and 2 of command each, and the raw block.
        var bytes = new byte[3 * 6 + 3];
        server.GetStream().ReadExactly(bytes);

        // 12 is the place after two commands. The block was sent last, so it must have overtaken
        // at least the third.
        Assert.InRange(bytes.AsSpan().IndexOf(new byte[] { 1, 2, 3 }), 0, 12);
    }

    private TcpClient Called()
    {
        Patience.Until(listener.Pending);
        return listener.AcceptTcpClient();
    }

    private BaseCmd Next()
    {
        BaseCmd? cmd = null;
        Patience.Until(() => (cmd = socket.getCmd()) != null);
        return cmd!;
    }
}
