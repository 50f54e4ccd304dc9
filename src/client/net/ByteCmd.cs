using ProtoCmd;

/// <summary>
/// A command held as raw bytes. Every received frame reaches the scripts in this form, and they send their own so.
/// A new one carries the marker <see cref="ByteCmdTimestamp"/> by which the session tells it from a decoded message.
/// </summary>
public class ByteCmd : BaseCmd
{
    /// <summary>Scripts may change it; it holds for commands made afterwards.</summary>
    public static uint ByteCmdTimestamp { get; set; } = uint.MaxValue;

    public uint cmdVal { get; set; }
    public uint paramVal { get; set; }
    public uint timestampVal { get; set; } = ByteCmdTimestamp;

    /// <summary>The body, in clear; null until set.</summary>
    public byte[]? data { get; set; }

    public byte[] ReadBuffer() => data ?? throw new InvalidOperationException($"Command {cmdVal}/{paramVal} has no body.");

    public void WriteBuffer(byte[] strBuffer) => data = [.. strBuffer];
}
