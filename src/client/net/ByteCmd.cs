using Engine;
using ProtoCmd;

/// <summary>
/// A command held as raw bytes. Every received frame reaches the scripts in this form, and they send their own so.
/// A new one carries the marker <see cref="ByteCmdTimestamp"/> by which the session tells it from a decoded message.
/// </summary>
[LuaClass("ByteCmd")]
public class ByteCmd : BaseCmd
{
    [Lua]
    public ByteCmd()
    {
    }

    /// <summary>Scripts may change it; it holds for commands made afterwards.</summary>
    [Lua] public static uint ByteCmdTimestamp { get; set; } = uint.MaxValue;

    [Lua] public uint cmdVal { get; set; }
    [Lua] public uint paramVal { get; set; }
    [Lua] public uint timestampVal { get; set; } = ByteCmdTimestamp;

    /// <summary>The body, in clear; null until set.</summary>
    [Lua] public byte[]? data { get; set; }

    [Lua] public byte[] ReadBuffer() => data ?? throw new InvalidOperationException($"Command {cmdVal}/{paramVal} has no body.");

    [Lua] public void WriteBuffer(byte[] strBuffer) => data = [.. strBuffer];
}
