namespace zub.evt;

/// <summary>Names of the events about the server connection.</summary>
public static class NetEventType
{
    public const string TP_CLOSE_SOCKET = "net.closesocket";
    public const string LOGIN_REFUSED = "login.return.failed";
    public const string SERVER_UNREACHABLE = "sdk.handle.failed"; // string reason
    public const string SOCKET_CLOSED = "sdk.webscock.close"; // ushort code
}
