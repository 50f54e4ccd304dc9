namespace zub.net;

/// <summary>Raises the notifications of all connections on the main thread, once a frame.</summary>
public sealed class WebSocketManager
{
    private readonly List<WebSocket> sockets = [];

    public static WebSocketManager Instance { get; } = new();

    /// <summary>Whether every connection has told of its end.</summary>
    internal bool IsIdle => sockets.Count == 0;

    /// <summary>Whether a connection has neither opened nor failed yet.</summary>
    internal bool IsConnecting => sockets.Exists(static socket => socket.IsConnecting);

    public void Add(WebSocket socket)
    {
        if (!sockets.Contains(socket)) sockets.Add(socket);
    }

    public void Remove(WebSocket socket) => sockets.Remove(socket);

    /// <summary>Walks backwards, since a socket leaves the list with its close notification.</summary>
    public void Update()
    {
        for (var i = sockets.Count - 1; i >= 0; i--) sockets[i].Update();
    }
}
