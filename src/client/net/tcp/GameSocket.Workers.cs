/*
 * Two loops run on threads of their own once the connection stands: Receive feeds the stream to
 * m_builder, which hands finished commands to onRecvCmd, and Send empties the two queues that
 * sendCmd and sendRaw fill. Both share stopFlag, which Dispose sets to end them without a call to
 * OnClosed.
 */
using System.Net.Sockets;
using ProtoCmd;
using zub.util;

namespace Common;

public sealed partial class GameSocket
{
    /// <summary>The connection sends at most one command in this time.</summary>
    private const int SendPauseMs = 50;

    private void Receive(NetworkStream stream)
    {
        try
        {
            while (!stopFlag && stream.CanRead && m_builder.read(stream))
            {
            }
        }
        catch (Exception error)
        {
            LoggerHelper.Error($"name:{name}recv error:{error.Message} {m_ip}:{m_port}", true);
        }
        if (stopFlag) return;
        LoggerHelper.Error(" recvThread end Breaked stream:" + stream, true);
        OnClosed?.Invoke();
    }

    private void Send(NetworkStream stream)
    {
        try
        {
            while (!stopFlag)
            {
                if (!stream.CanWrite || !SendNext(stream)) Thread.Sleep(SendPauseMs);
            }
        }
        catch (Exception error)
        {
            if (stopFlag) return;
            OnClosed?.Invoke();
            LoggerHelper.Error($"exception :{error.Message} {m_ip}:{m_port}", true);
        }
    }

    /// <summary>Raw blocks go first, one right after the other. False when the thread shall pause.</summary>
    private bool SendNext(NetworkStream stream)
    {
        ByteArray? raw;
        BaseCmd? cmd = null;
        lock (lockobj)
        {
            // A command leaves its queue only when no raw block waits, so at most one of raw and
            // cmd is set.
            if (!m_sendRawQueue.TryDequeue(out raw)) m_sendQueue.TryDequeue(out cmd);
        }
        // Written outside the lock, so a slow network does not hold up callers of sendCmd and
        // getCmd.
        if (raw != null) stream.Write(raw.getBuffer(), raw.position, raw.size());
        else if (cmd != null) m_builder.write(stream, cmd);
        return raw != null;
    }
}
