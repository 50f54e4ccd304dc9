/*
 * The states that ReadyState reports; a missing socket counts as Closed.
 */
namespace zub.net;

public enum WebSocketState : ushort
{
    Connecting = 0,
    Open = 1,
    Closing = 2,
    Closed = 3,
}
