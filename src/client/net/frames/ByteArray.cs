using System.Net.Sockets;
using zub.util;

namespace ProtoCmd;

/// <summary>The buffer of everything but the WebSocket codec; it also fills itself from a stream.</summary>
public sealed class ByteArray : ByteBuffer
{
    /// <summary>Results of <see cref="recv"/> after which the connection still stands.</summary>
    internal const int Interrupted = -1, TimedOut = -2;

    public ByteArray(bool isRecv) : base(isRecv)
    {
    }

    /// <summary>Reads from <paramref name="buff"/> itself, not from a copy.</summary>
    public ByteArray(byte[] buff) : base(buff)
    {
    }

    /// <summary>One read into the free space; gives the bytes received, 0 once nothing more will come.</summary>
    public int recv(Stream stream)
    {
        try
        {
            var received = stream.Read(_buffer, end, remains());
            end += received;
            return received;
        }
        catch (IOException error) when (error.InnerException is SocketException socket)
        {
            if (socket.SocketErrorCode == SocketError.Interrupted) return Interrupted;
            if (socket.SocketErrorCode == SocketError.TimedOut) return TimedOut;
            LoggerHelper.Error("SocketException ErrorCode " + socket.ErrorCode, true);
            return 0;
        }
        catch (IOException)
        {
            return 0;
        }
    }
}
