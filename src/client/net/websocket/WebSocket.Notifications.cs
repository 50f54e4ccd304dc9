/*
 * Carries notifications from the worker tasks to the main thread. The Handle methods only queue an
 * event object, on whatever thread calls them; Update, called through WebSocketManager once a
 * frame, takes the objects out in the order of arrival and raises the matching event.
 * eventQueueLock guards the queue alone, so handlers run without it.
 */
using zub.evt;
using zub.util;

namespace zub.net;

public sealed partial class WebSocket
{
    private const string Unreachable = "Unable to connect to the remote server";

    private readonly Queue<EventArgs> eventQueue = new();
    private readonly Lock eventQueueLock = new();

    public event EventHandler<OpenEventArgs>? OnOpen;

    public event EventHandler<CloseEventArgs>? OnClose;

    public event EventHandler<ErrorEventArgs>? OnError;

    public event EventHandler<MessageEventArgs>? OnMessage;

    /// <summary>Raises what the worker tasks have reported since the last frame.</summary>
    internal void Update()
    {
        // Goes on until the queue is empty, so what a handler causes to be queued is still raised
        // in the same call.
        while (NextEvent() is { } args)
        {
            switch (args)
            {
                case OpenEventArgs open: OnOpen?.Invoke(this, open); break;
                case MessageEventArgs message: OnMessage?.Invoke(this, message); break;
                case ErrorEventArgs error: OnError?.Invoke(this, error); break;
                case CloseEventArgs close: RaiseClose(close); break;
            }
        }
    }

    /// <summary>
    /// Listeners of the messenger hear of the end before those of OnClose. The socket leaves the
    /// manager's list last, after which the manager no longer updates it.
    /// </summary>
    private void RaiseClose(CloseEventArgs close)
    {
        // The platform says the same of a connection that the client itself has given up.
        if (!isGivenUp && close.Reason.Contains(Unreachable)) Messenger.Tell(NetEventType.SERVER_UNREACHABLE, close.Reason);
        Messenger.Tell(NetEventType.SOCKET_CLOSED, close.Code);
        OnClose?.Invoke(this, close);
        WebSocketManager.Instance.Remove(this);
    }

    private EventArgs? NextEvent()
    {
        lock (eventQueueLock) return eventQueue.TryDequeue(out var args) ? args : null;
    }

    /// <summary>
    /// Only queues, despite its name; the event is raised when Update takes it out.
    /// </summary>
    private void HandleEventSync(EventArgs args)
    {
        lock (eventQueueLock) eventQueue.Enqueue(args);
    }

    private void HandleOpen() => HandleEventSync(new OpenEventArgs());

    private void HandleMessage(Opcode opcode, byte[] bytes) => HandleEventSync(new MessageEventArgs(opcode, bytes));

    private void HandleError(string message)
    {
        Note("OnError, error: " + message);
        HandleEventSync(new ErrorEventArgs(message));
    }

    private void HandleClose(ushort code, string reason)
    {
        Note($"OnClose, code: {code}, reason: {reason}, address{m_Address}");
        HandleEventSync(new CloseEventArgs(code, reason));
    }

    /// <summary>A connection that the client has ended itself is no error.</summary>
    private void Note(string text)
    {
        if (stopFlag) LoggerHelper.Info("webSocket " + text, false);
        else LoggerHelper.Error("webSocket " + text, false);
    }
}
