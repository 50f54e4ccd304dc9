using ProtoCmd;
using zub.util;

namespace zub.game;

/// <summary>Shows developers what goes over the line, without the secrets in it.</summary>
public sealed partial class ServerHandler
{
    private const string Undecodable = "Error Command";
    private const string Secret = "***";

    /// <summary>Takes what a command is called, its message or a text that tells why there is none, and whether it was sent.</summary>
    internal delegate void CommandRecorder(string key, object data, bool isSend);

    /// <summary>The developers' tools, where they exist.</summary>
    internal static CommandRecorder? Recorder { get; set; }

    private static void RecordSent(BaseCmd cmd)
    {
        if (Recorder is not { } recorder) return;
        object? shown = cmd is ByteCmd raw ? Decode(raw) : cmd;
        // The bytes of a script's command do not hold the time.
        if (shown is Message message) message.timestampVal = cmd.timestampVal;
        Record(recorder, cmd, shown, isSend: true);
    }

    private static void RecordReceived(ByteCmd cmd)
    {
        if (Recorder is { } recorder) Record(recorder, cmd, Decode(cmd), isSend: false);
    }

    /// <summary>An error in the tools never costs the command.</summary>
    private static void Record(CommandRecorder recorder, BaseCmd cmd, object? shown, bool isSend)
    {
        try
        {
            recorder($"{cmd.cmdVal}_{cmd.paramVal}", shown is Message message ? ForLooking(message, isKept: message == cmd) : Undecodable, isSend);
        }
        catch (Exception failure)
        {
            LoggerHelper.Except(failure, $"recording {cmd.cmdVal}_{cmd.paramVal} failed");
        }
    }

    private static Record? Decode(ByteCmd cmd)
    {
        try
        {
            return CommandFactory.getType((int)cmd.cmdVal, (int)cmd.paramVal) is { } type ? MessageCodec.Decode(type, cmd.data) : null;
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>Members that open an account are hidden, in a copy.</summary>
    /// <param name="isKept">Whether the sender may go on to change the message, which then is copied as well.</param>
    private static Message ForLooking(Message message, bool isKept)
    {
        var secrets = RecordType.Of(message.GetType()).Members.Where(static member => member.IsSecret).ToArray();
        if (secrets.Length == 0 && !isKept) return message;
        var copy = (Message)MessageCodec.Decode(message.GetType(), MessageCodec.Encode(message));
        foreach (var member in secrets) member.Set(copy, member.Type == typeof(string) ? Secret : null);
        return copy;
    }
}
