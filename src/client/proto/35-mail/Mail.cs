/*
 * Mail commands of type 35, told apart by subtypes 1 to 10, and the records they carry. Each
 * message passes its two constants to the Message constructor and numbers its own fields from tag
 * 4, while the records start again at tag 1. Opening, claiming and deleting a single mail are
 * keyed by mailID. The update message lists t_MailHead entries without text or attachments; those
 * travel in t_Mail, which the open result holds.
 */
namespace ProtoCmd;

// Mail

public sealed class stOpenMailUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 35, SUBTYPE = 1;
    [Tag(4)] public uint mailID { get; set; }
}

public sealed class stOpenMailResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 35, SUBTYPE = 2;
    [Tag(4)] public uint mailID { get; set; }
    [Tag(5)] public int result { get; set; }
    /// <summary>
    /// Null until it is set, so check it before reading the text or attachments.
    /// </summary>
    [Tag(6)] public t_Mail? mail { get; set; }
}

public sealed class stGetAccessoryMailUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 35, SUBTYPE = 3;
    [Tag(4)] public uint mailID { get; set; }
}

public sealed class stGetAccessoryMailResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 35, SUBTYPE = 4;
    [Tag(4)] public uint mailID { get; set; }
    [Tag(5)] public uint result { get; set; }
}

public sealed class stUpdateMailUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 35, SUBTYPE = 5;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// Has no setter: the list is created with the message and filled in place. Adding two heads
    /// makes data.Count 2 but leaves size at its old value, so size must be set separately.
    /// </summary>
    [Tag(5)] public List<t_MailHead> data { get; } = [];
}

public sealed class stGetAllAccessoryMailUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 35, SUBTYPE = 6; }

public sealed class stGetAllAccessoryMailResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 35, SUBTYPE = 7;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint moneyType { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<IdVal> item { get; } = [];
}

public sealed class stDelAllReadMailUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 35, SUBTYPE = 8; }

public sealed class stDeleteMailUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 35, SUBTYPE = 9;
    [Tag(4)] public uint mailID { get; set; }
}

public sealed class stDeleteMailResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 35, SUBTYPE = 10;
    [Tag(4)] public int result { get; set; }
}

// Records

public sealed class t_MailHead : Record
{
    [Tag(1)] public uint mailId { get; set; }
    [Tag(2)] public uint mailUId { get; set; }
    [Tag(3)] public uint mailType { get; set; }
    [Tag(4)] public uint mailStatus { get; set; }
    [Tag(5)] public uint mailGenerateTime { get; set; }
    [Tag(6)] public uint mailReadTime { get; set; }
    [Tag(7)] public uint mailGotTime { get; set; }
    [Tag(8)] public string mailTitle { get; set; } = "";
}

public sealed class t_MailAccessory : Record
{
    [Tag(1)] public uint mailAccessoryType { get; set; }
    [Tag(2)] public uint mailAccessoryID { get; set; }
    [Tag(3)] public uint mailAccessoryCount { get; set; }
}

public sealed class t_Mail : Record
{
    [Tag(1)] public uint eventId { get; set; }
    /// <summary>
    /// Title, status and times are reached through this reference, which starts as null, unlike
    /// mailText and mailAccessory.
    /// </summary>
    [Tag(2)] public t_MailHead? mailHead { get; set; }
    [Tag(3)] public string mailText { get; set; } = "";
    [Tag(4)] public List<t_MailAccessory> mailAccessory { get; } = [];
}
