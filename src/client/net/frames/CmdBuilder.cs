using zub.util;

namespace ProtoCmd;

/// <summary>The codec of one TCP connection: the same frames, back to back in a byte stream.</summary>
public sealed class CmdBuilder : FrameCodec
{
    private readonly ByteArray m_buffer = new(isRecv: true);

    /// <summary>Sends one command. A command that the stream refuses counts as sent; the connection is lost anyway.</summary>
    public void write(Stream stream, BaseCmd cmd)
    {
        var length = WriteFrame(cmd);
        try
        {
            stream.Write(writeBuff, 0, length);
        }
        catch (Exception error)
        {
            LoggerHelper.Error("stream.Write error " + error.Message, true);
        }
    }

    /// <summary>Waits for data and hands out the commands in it; false once nothing more will come.</summary>
    public bool read(Stream stream)
    {
        if (recvCallback == null)
        {
            LoggerHelper.Error(" recvThread end Breaked recvCallback is null", true);
            return false;
        }
        if (m_buffer.remains() < LargestFrame) m_buffer.rearrange();
        var received = m_buffer.recv(stream);
        if (received == ByteArray.Interrupted) return true;
        if (received == 0)
        {
            LoggerHelper.Error($" recvThread end Breakedrecv data:{m_buffer.position},{m_buffer.size()},{received},{m_buffer.remains()}", true);
            return false;
        }
        ReadFrames(m_buffer);
        return true;
    }

    private protected override void LogFailure(string command, string details) => LoggerHelper.Error(command + details, true);
}
