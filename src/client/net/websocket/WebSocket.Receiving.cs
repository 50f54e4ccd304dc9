/*
 * Opens the connection and receives until it ends, on a worker task. ConnectTask queues the open
 * notification and then awaits ReceiveTask, which joins partial reads into whole messages. Read
 * lets m_builder decode each one into commands, and HandleMessage queues the raw bytes as well.
 * When the connection fails or ends, a close notification is queued and End drops the socket.
 */
using System.Net.WebSockets;

namespace zub.net;

public sealed partial class WebSocket
{
    private const int ReceiveSize = 65_536;

    /// <summary>A message holds one or several frames.</summary>
    private const int LargestMessage = 4 * 1024 * 1024;

    private async Task ConnectTask(ClientWebSocket client)
    {
        try
        {
            if (!Deployment.IsTrusted(m_Address)) throw new InvalidOperationException("A session with another machine needs wss.");
            await client.ConnectAsync(new Uri(m_Address), CancellationToken.None);
            HandleOpen();
            await ReceiveTask(client);
        }
        catch (Exception error)
        {
            HandleError(error.Message);
            // Comes before End, which sets stopFlag: Note logs as an error only while that is
            // unset.
            HandleClose((ushort)CloseStatusCode.Abnormal, error.Message);
            End();
        }
    }

    private async Task ReceiveTask(ClientWebSocket client)
    {
        ushort closeCode = 0;
        var closeReason = "";
        var buffer = new byte[ReceiveSize];
        using var message = new MemoryStream();
        try
        {
            while (!stopFlag && ReadyState == WebSocketState.Open)
            {
                var received = await client.ReceiveAsync(buffer, CancellationToken.None);
                // Counts all parts so far, before the write: 64 full reads of 65,536 bytes make
                // exactly 4,194,304 and pass, one byte more throws.
                if (message.Length + received.Count > LargestMessage) throw new InvalidDataException($"A message is longer than {LargestMessage} bytes.");
                message.Write(buffer, 0, received.Count);
                if (!received.EndOfMessage) continue;

                var bytes = message.ToArray();
                message.SetLength(0);
                // Decoded before the notification is queued, so the commands already wait for
                // getCmd when OnMessage is raised.
                Read(bytes);
                if (received.MessageType == WebSocketMessageType.Close)
                {
                    // When the platform gives no status the code is 0, which StatusCode shows as
                    // Unknown.
                    closeCode = (ushort)(client.CloseStatus ?? 0);
                    closeReason = client.CloseStatusDescription ?? "";
                    break;
                }
                HandleMessage(received.MessageType == WebSocketMessageType.Text ? Opcode.Text : Opcode.Binary, bytes);
            }
        }
        catch (Exception error)
        {
            HandleError(error.Message);
            closeCode = (ushort)CloseStatusCode.Abnormal;
            closeReason = error.Message;
        }
        HandleClose(closeCode, closeReason);
        End();
    }

    /// <summary>Commands before a damaged frame still count.</summary>
    private void Read(byte[] message)
    {
        try
        {
            m_builder.read(message);
        }
        finally
        {
            HandOver();
        }
    }
}
