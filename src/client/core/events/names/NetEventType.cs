namespace zub.evt;

/// <summary>Names of the events about the server connection.</summary>
public static class NetEventType
{
    public const string TP_CLOSE_SOCKET = "net.closesocket";
}
