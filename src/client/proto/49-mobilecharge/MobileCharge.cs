/*
 * Defines the type 49 messages that begin a payment, answer it and report its end, plus a pair
 * that loads first-charge ids. The item, price and tag fields run through all three payment
 * messages on the same tags, and billno joins them from the second on, which lets the last be
 * matched to the one before.
 */
namespace ProtoCmd;

// Paying through the publisher

public sealed class stMobileChargeBeginUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 49, SUBTYPE = 1;
    [Tag(4)] public uint objid { get; set; }
    [Tag(5)] public uint num { get; set; }
    [Tag(6)] public uint price { get; set; }
    [Tag(7)] public uint tp { get; set; }
    /// <summary>
    /// tag1 to tag3 are ordinary values; their names have nothing to do with the field numbers,
    /// which are 8 to 10.
    /// </summary>
    [Tag(8)] public uint tag1 { get; set; }
    [Tag(9)] public uint tag2 { get; set; }
    [Tag(10)] public uint tag3 { get; set; }
    [Tag(11)] public uint actid { get; set; }
}

/// <summary>
/// Repeats tags 4 to 10 of the begin message. Tag 11 then differs in kind: actid is a uint there
/// and billno is a string here.
/// </summary>
public sealed class stMobileChargeBeginReturnUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 49, SUBTYPE = 2;
    [Tag(4)] public uint objid { get; set; }
    [Tag(5)] public uint num { get; set; }
    [Tag(6)] public uint price { get; set; }
    [Tag(7)] public uint tp { get; set; }
    [Tag(8)] public uint tag1 { get; set; }
    [Tag(9)] public uint tag2 { get; set; }
    [Tag(10)] public uint tag3 { get; set; }
    [Tag(11)] public string billno { get; set; } = "";
    [Tag(12)] public string objname { get; set; } = "";
    [Tag(13)] public string extends { get; set; } = "";
}

/// <summary>
/// Matches the begin reply up to tag 11, but tag 12 is the number retcode here and the text objname
/// there.
/// </summary>
public sealed class stMobileMSDKChargeReturnUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 49, SUBTYPE = 3;
    [Tag(4)] public uint objid { get; set; }
    [Tag(5)] public uint num { get; set; }
    [Tag(6)] public uint price { get; set; }
    [Tag(7)] public uint tp { get; set; }
    [Tag(8)] public uint tag1 { get; set; }
    [Tag(9)] public uint tag2 { get; set; }
    [Tag(10)] public uint tag3 { get; set; }
    [Tag(11)] public string billno { get; set; } = "";
    [Tag(12)] public uint retcode { get; set; }
    [Tag(13)] public string retmsg { get; set; } = "";
}

public sealed class stLoadFirstChargeUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 49, SUBTYPE = 4; }

public sealed class stLoadFirstChargeResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 49, SUBTYPE = 5;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> objIDs { get; } = [];
}
