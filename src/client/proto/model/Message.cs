namespace ProtoCmd;

/// <summary>
/// The body of one command. Every message class names its command group in <c>TYPE</c> and its sub-command in
/// <c>SUBTYPE</c>. The three header members take the first tags that the class leaves free: 1 to 3, or 4 to 6 where
/// the class has members of its own at 1 to 3.
/// </summary>
public abstract class Message(byte type, byte subtype) : Record, BaseCmd
{
    public uint byCmd { get; set; } = type;
    public uint byParam { get; set; } = subtype;
    public uint dwTimestamp { get; set; }

    public uint paramVal { get => byParam; set => byParam = value; }
    public uint cmdVal { get => byCmd; set => byCmd = value; }
    public uint timestampVal { get => dwTimestamp; set => dwTimestamp = value; }
}
