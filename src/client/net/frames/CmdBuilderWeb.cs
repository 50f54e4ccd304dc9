using Engine;

namespace ProtoCmd;

/// <summary>
/// The codec of one WebSocket connection: one thread at a time writes commands, while the receive task reads messages.
/// </summary>
public sealed class CmdBuilderWeb : FrameCodec
{
    private readonly ByteArrayWeb m_buffer = new([]);

    /// <summary>Gives the frame of <paramref name="cmd"/> in an array of its own, and its length.</summary>
    public void write(BaseCmd cmd, out byte[] sendTemp, out int sendPos)
    {
        sendPos = WriteFrame(cmd);
        sendTemp = writeBuff[..sendPos];
    }

    /// <summary>
    /// Hands out the commands of one received message, which it deciphers in place. A frame may go on in the next
    /// message. False when there is nothing to read or nobody to receive.
    /// </summary>
    public bool read(byte[] buffer)
    {
        if (recvCallback == null || buffer.Length == 0) return false;
        m_buffer.setBuffer(m_buffer.size() == 0 ? buffer : [.. m_buffer._buffer.AsSpan(m_buffer.position), .. buffer]);
        ReadFrames(m_buffer);
        return true;
    }

    private protected override void LogFailure(string command, string details) => Log.Error($"{command},{details}");
}
