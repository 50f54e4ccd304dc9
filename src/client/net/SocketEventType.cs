/*
 * Holds event names as constants and builds one name per command, so that a listener can wait for
 * a single kind of message.
 */
using ProtoCmd;

namespace Common;

/// <summary>Names of the events between the session and its login processors.</summary>
public static class SocketEventType
{
    public const string SEND_CMD = "send_cmd";
    public const string LOGIN_CONNECTED = "login_connected";
    public const string GATEWAY_CONNECTED = "gateway_connected";
    public const string RECV_CMD = "recv_cmd";
    public const string SERVER_CONNECT_SUCCESS = "socket.server.connect.success";
    public const string KICK_OUT = "socket.kickout";

    /// <summary>
    /// Command 1 with parameter 4 gives recv_cmd_1_4, the same name as from the overload below.
    /// </summary>
    public static string getCmdMsgType(BaseCmd cmd) => $"{RECV_CMD}_{cmd.cmdVal}_{cmd.paramVal}";

    public static string getCmdMsgType(byte tp, byte subtp) => $"{RECV_CMD}_{tp}_{subtp}";
}
