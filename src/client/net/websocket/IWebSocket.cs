using ProtoCmd;

namespace zub.net;

/// <summary>One connection to a game server, as the session holds it. All events are raised on the main thread.</summary>
public interface IWebSocket : IDisposable
{
    void ConnectAsync();

    void CloseAsync();

    /// <summary>Sends the first <paramref name="pos"/> bytes as one binary message.</summary>
    void SendAsync(byte[] data, int pos);

    void SendAsync(string text);

    string m_Address { get; }

    WebSocketState ReadyState { get; }

    event EventHandler<OpenEventArgs>? OnOpen;

    event EventHandler<CloseEventArgs>? OnClose;

    event EventHandler<ErrorEventArgs>? OnError;

    event EventHandler<MessageEventArgs>? OnMessage;

    /// <summary>The oldest command that waits, or null.</summary>
    BaseCmd? getCmd();

    void sendCmd(BaseCmd cmd);

    /// <summary>Breaks the connection as a failing network would.</summary>
    void TestClose();

    /// <summary>Sets the cipher key of both directions.</summary>
    void SetKey(string key);
}
