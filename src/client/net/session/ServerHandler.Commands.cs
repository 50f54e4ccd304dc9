using System.Diagnostics;
using Engine;
using ProtoCmd;
using zub.net;
using zub.ui.view;

namespace zub.game;

/// <summary>Commands on their way to the server, and from it to the native processors and the scripts.</summary>
public sealed partial class ServerHandler
{
    /// <summary>One frame's share of handing out commands, in seconds.</summary>
    public const float MAX_LOAD_TIME = 0.005f;

    private static readonly long maxLoadTicks = (long)(Stopwatch.Frequency * MAX_LOAD_TIME);

    /// <summary>What was sent while sending was switched off, oldest first.</summary>
    private readonly List<BaseCmd> heldCommands = [];

    private bool canSendCmd = true;
    private LuaFunction? recvFunc;

    /// <summary>Sends over the gateway, or before there is one over the login connection. Without any, the command is lost.</summary>
    public void onSendCmd(BaseCmd cmd)
    {
        if (!canSendCmd)
        {
            heldCommands.Add(cmd);
            return;
        }
        cmd.timestampVal = (uint)DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        RecordSent(cmd);
        (m_gatewaySocket ?? m_loginSocket)?.sendCmd(cmd);
    }

    /// <summary>The session's part of each frame: hands out commands, then tells what the connections report.</summary>
    public void dispatchCmd()
    {
        // Nothing is lost before the scripts are there: it waits in the connection.
        recvFunc ??= LuaManager.Instance?.GetFunction("CmdHandler.OnRecvCmd");
        if (recvFunc != null) HandOut(recvFunc);
        WebSocketManager.Instance.Update();
    }

    /// <summary>The time is tested before each command, so a frame hands out at least one.</summary>
    private void HandOut(LuaFunction receive)
    {
        var started = Stopwatch.GetTimestamp();
        while (Stopwatch.GetTimestamp() - started < maxLoadTicks)
        {
            var source = m_gatewaySocket ?? m_loginSocket;
            if (source?.getCmd() is not { } cmd) return;
            // What serves a decoded message may end the connection, so the raw form that waits behind it is taken first.
            var next = cmd is ByteCmd ? null : source.getCmd();
            HandOut(cmd, receive);
            if (next != null) HandOut(next, receive);
        }
    }

    private void HandOut(BaseCmd cmd, LuaFunction receive)
    {
        if (cmd is not ByteCmd raw)
        {
            onLoopBackCmd(cmd);
            return;
        }
        RecordReceived(raw);
        receive.Run(raw.cmdVal, raw.paramVal, raw.ReadBuffer());
    }

    /// <summary>Serves a command natively, whether the server or a script has sent it.</summary>
    private void onLoopBackCmd(BaseCmd cmd) => m_cmdProcessor.GetValueOrDefault((int)cmd.cmdVal)?.process(cmd);

    private void onToggleSendCmd()
    {
        canSendCmd = !canSendCmd;
        MessageBox.ShowLableTips(InitConfig.toggleSendTips + canSendCmd);
        if (!canSendCmd) return;
        foreach (var cmd in heldCommands) onSendCmd(cmd);
        heldCommands.Clear();
    }
}
