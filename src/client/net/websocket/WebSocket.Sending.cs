/*
 * Sends messages one at a time, in the order they were queued. sendCmd encodes a command with
 * m_builder; both forms of SendAsync drop their data unless the connection is open, else
 * SendBufferAsync queues it and starts SendTask if none runs. The task ends when the queue is
 * empty or the socket is not open. sendQueueLock guards the queue and isSendTaskRunning together.
 */
using System.Net.WebSockets;
using System.Text;
using ProtoCmd;

namespace zub.net;

public sealed partial class WebSocket
{
    /// <summary>A connection sends at most one message in this time.</summary>
    private const int SendPauseMs = 50;

    private readonly Queue<SendBuffer> sendQueue = new();
    private readonly Lock sendQueueLock = new();
    private bool isSendTaskRunning;

    /// <summary>Sends one command; while the connection is not open, it is dropped.</summary>
    public void sendCmd(BaseCmd cmd)
    {
        if (stopFlag) return;
        m_builder.write(cmd, out var sendTemp, out var sendPos);
        SendAsync(sendTemp, sendPos);
    }

    public void SendAsync(byte[] data, int pos)
    {
        if (ReadyState == WebSocketState.Open) SendBufferAsync(new(data, pos, WebSocketMessageType.Binary));
    }

    public void SendAsync(string text)
    {
        var data = Encoding.UTF8.GetBytes(text);
        if (ReadyState == WebSocketState.Open) SendBufferAsync(new(data, data.Length, WebSocketMessageType.Text));
    }

    private void SendBufferAsync(SendBuffer buffer)
    {
        // Queueing and testing the flag are one step, so two callers cannot start two tasks;
        // ClientWebSocket allows only one send at a time.
        lock (sendQueueLock)
        {
            sendQueue.Enqueue(buffer);
            if (isSendTaskRunning) return;
            isSendTaskRunning = true;
        }
        Task.Run(SendTask);
    }

    private async Task SendTask()
    {
        try
        {
            while (NextToSend(out var client, out var buffer))
            {
                await client.SendAsync(buffer.data.AsMemory(0, buffer.len), buffer.type, endOfMessage: true, CancellationToken.None);
                await Task.Delay(SendPauseMs);
            }
        }
        catch (Exception error)
        {
            HandleError(error.Message);
            // Without this no later message could start a new task. The message that failed has
            // left the queue and is not sent again.
            lock (sendQueueLock) isSendTaskRunning = false;
        }
    }

    /// <summary>False ends the send task; what still waits goes out when a later message starts it again.</summary>
    private bool NextToSend(out ClientWebSocket client, out SendBuffer buffer)
    {
        lock (sendQueueLock)
        {
            client = socket!;
            buffer = default;
            // The flag falls under the same lock that finds the queue empty, so a message queued
            // right after starts a new task instead of being left behind.
            isSendTaskRunning = client is { State: System.Net.WebSockets.WebSocketState.Open } && sendQueue.TryDequeue(out buffer);
            return isSendTaskRunning;
        }
    }

    private void ClearSendQueue()
    {
        lock (sendQueueLock) sendQueue.Clear();
    }

    private readonly record struct SendBuffer(byte[] data, int len, WebSocketMessageType type);
}
