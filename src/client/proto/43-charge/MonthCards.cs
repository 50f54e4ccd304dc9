/*
 * Defines the type 43 messages for month cards and for privileges. Both groups follow one pattern:
 * a request without fields asks for the state, the reply lists records, and later messages
 * activate or collect by card type or by enjoyType and id. Replies to those carry a result and the
 * drops, and for a card activation also the card's new record.
 */
namespace ProtoCmd;

// Month cards and privileges

public sealed class stComplexNewMonthCardGetInfo_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 43, SUBTYPE = 67; }

public sealed class stComplexNewMonthCardGetInfo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 68;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// Entries are told apart by cardType inside tMonthCard, the counterpart of cardtp in the
    /// messages below.
    /// </summary>
    [Tag(5)] public List<tMonthCard> data { get; } = [];
}

public sealed class stComplexNewMonthCardActivate_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 69;
    [Tag(4)] public uint cardtp { get; set; }
}

public sealed class stComplexNewMonthCardActivate_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 70;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// May be null, so check it before replacing the stored card. The card type is found only
    /// inside this record, as the message has no cardtp.
    /// </summary>
    [Tag(5)] public tMonthCard? cardInfor { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> data { get; } = [];
}

public sealed class stComplexNewMonthCardGetReward_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 71;
    [Tag(4)] public uint cardtp { get; set; }
}

/// <summary>
/// Starts with cardtp and then result, while stComplexNewMonthCardActivate_S has result on tag 4.
/// </summary>
public sealed class stComplexNewMonthCardGetReward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 72;
    [Tag(4)] public uint cardtp { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

public sealed class stComplexEnjoyPrivilegeGetInfo_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 43, SUBTYPE = 81; }

public sealed class stComplexEnjoyPrivilegeGetInfo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 82;
    /// <summary>
    /// Separated from data by two unrelated fields, yet data is the only list it can count.
    /// </summary>
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public uint openServerTime { get; set; }
    [Tag(6)] public uint choseWeekId { get; set; }
    [Tag(7)] public List<tEnjoyPrivilege> data { get; } = [];
}

public sealed class stComplexEnjoyPrivilegeGetReward_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 83;
    [Tag(4)] public uint enjoyType { get; set; }
    [Tag(5)] public uint id { get; set; }
}

/// <summary>
/// Repeats enjoyType and id on the request's tags, so both are at hand when the drops are handled.
/// </summary>
public sealed class stComplexEnjoyPrivilegeGetReward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 84;
    [Tag(4)] public uint enjoyType { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drop { get; } = [];
}

/// <summary>
/// Gives enjoyType but no id, unlike the reward reply, so it cannot point to a single entry by id.
/// </summary>
public sealed class stComplexEnjoyPrivilegeActivate_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 85;
    [Tag(4)] public uint enjoyType { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

public sealed class stComplexEnjoyPrivilegeChoseWeek_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 86;
    [Tag(4)] public uint choseWeekId { get; set; }
}

public sealed class stComplexEnjoyPrivilegeChoseWeek_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 87;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// The same name is used in stComplexEnjoyPrivilegeGetInfo_S, so a stored copy of that state
    /// can be updated from here once result has been checked.
    /// </summary>
    [Tag(5)] public uint choseWeekId { get; set; }
}
