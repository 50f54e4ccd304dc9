/*
 * Holds the type 15 messages with subtypes 61 to 74 for one game mode: its main state, logs,
 * ranking data, defending teams and score bonuses, with the records nested in them. The classes
 * only carry values; each message passes its TYPE and SUBTYPE to the Message base, and each
 * property has a Tag number that is unique within its class. Message properties start at tag 4 and
 * record properties at tag 1. Lists start empty and have no setter, so they are filled in place,
 * while nested records stay null until set.
 */
namespace ProtoCmd;

// Okuyama

public sealed class stOkuyamaMainS2C() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// These can be passed to the base constructor in the class header because constants need no
    /// instance. Their values are compiled into other assemblies that use them, so those must be
    /// rebuilt after a change.
    /// </summary>
    public const byte TYPE = 15, SUBTYPE = 61;
    [Tag(4)] public uint starttime { get; set; }
    [Tag(5)] public uint score { get; set; }
    [Tag(6)] public uint rank { get; set; }
    /// <summary>
    /// todayctimes, todaybuynum and leftctimes are stored separately; changing one leaves the other
    /// two as they were.
    /// </summary>
    [Tag(7)] public uint todayctimes { get; set; }
    [Tag(8)] public uint todaybuynum { get; set; }
    [Tag(9)] public uint leftctimes { get; set; }
    /// <summary>
    /// Check for null before reading the team. The uint values around it can't show absence, since
    /// an unset one reads 0.
    /// </summary>
    [Tag(10)] public t_TeamBasic? team { get; set; }
    [Tag(11)] public uint scorebonusid { get; set; }
}

/// <summary>
/// Nothing ties size to data.Count: after three calls to data.Add, size still reads 0 unless it is
/// set to 3 as well.
/// </summary>
public sealed class stOkuyamaLogInfoCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 62;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stOkuyamaLog> data { get; } = [];
}

/// <summary>
/// Setting reset doesn't empty data, as it is an ordinary stored value; whoever reads the message
/// has to act on it.
/// </summary>
public sealed class stOkuyamaUpdateRankDataS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 63;
    [Tag(4)] public uint reset { get; set; }
    [Tag(5)] public uint starttime { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<stOkuyamaOccupyData> data { get; } = [];
}

/// <summary>
/// Carries one stOkuyamaLog, the same record that stOkuyamaLogInfoCSC carries as a list, so one
/// routine can handle entries from both.
/// </summary>
public sealed class stOkuyamaUpdateLogS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 65;
    [Tag(4)] public stOkuyamaLog? log { get; set; }
}

public sealed class stOkuyamaSetDefendCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 66;
    [Tag(4)] public uint res { get; set; }
    [Tag(5)] public t_TeamBasic? team { get; set; }
}

/// <summary>
/// The team is a t_TeamBaseInfo here but a t_TeamBasic in stOkuyamaSetDefendCSC and
/// stOkuyamaMainS2C; the names are close, so check which one a handler expects.
/// </summary>
public sealed class stOkuyamaTeamInfoCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 67;
    [Tag(4)] public uint index { get; set; }
    [Tag(5)] public uint res { get; set; }
    [Tag(6)] public t_TeamBaseInfo? team { get; set; }
}

public sealed class stOkuyamaOccupyCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 68;
    [Tag(4)] public uint index { get; set; }
    [Tag(5)] public uint res { get; set; }
}

/// <summary>
/// leftctimes has tag 4 here, tag 9 in stOkuyamaMainS2C and tag 5 in stOkuyamaUpdateCTimesS2C, so a
/// tag number means something only within its own class.
/// </summary>
public sealed class stOkuyamaBuyCtimesCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 69;
    [Tag(4)] public uint leftctimes { get; set; }
    [Tag(5)] public uint res { get; set; }
}

public sealed class stOkuyamaGetScoreBonusCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 70;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint res { get; set; }
}

public sealed class stOkuyamaUpdateCTimesS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 71;
    [Tag(4)] public uint ctimes { get; set; }
    [Tag(5)] public uint leftctimes { get; set; }
}

public sealed class stOkuyamaScoreSummaryCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 72;
    [Tag(4)] public stOkyamaSummary? summary { get; set; }
}

public sealed class stOkuyamaUnionRankCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 73;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<stOkuyamaUnionRankItem> data { get; } = [];
}

/// <summary>
/// Holds starttime alone, so a receiver can replace that one value and keep the rest of what
/// stOkuyamaMainS2C gave it.
/// </summary>
public sealed class stOkuyamaUpdateActS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 74;
    [Tag(4)] public uint starttime { get; set; }
}

// Records

public sealed class stOkuyamaCell : Record
{
    [Tag(1)] public uint index { get; set; }
    [Tag(2)] public uint state { get; set; }
    [Tag(3)] public uint shield { get; set; }
    [Tag(4)] public uint occupytime { get; set; }
    [Tag(5)] public uint occupyid { get; set; }
}

/// <summary>
/// Contains the cell rather than extending it, so index and state are reached through occupy, which
/// can be null even when the names are filled in.
/// </summary>
public sealed class stOkuyamaOccupyData : Record
{
    [Tag(1)] public stOkuyamaCell? occupy { get; set; }
    [Tag(2)] public uint heroid { get; set; }
    [Tag(3)] public string username { get; set; } = "";
    [Tag(4)] public string unionname { get; set; } = "";
    [Tag(5)] public uint unionid { get; set; }
    [Tag(6)] public uint fightvalue { get; set; }
}

public sealed class stOkuyamaLog : Record
{
    [Tag(1)] public uint logtime { get; set; }
    [Tag(2)] public uint type { get; set; }
    [Tag(3)] public uint okuyamatype { get; set; }
    [Tag(4)] public uint state { get; set; }
    [Tag(5)] public uint attackid { get; set; }
    /// <summary>
    /// Both names start as empty strings, not null, so an unset name can't be told from an empty
    /// one.
    /// </summary>
    [Tag(6)] public string username { get; set; } = "";
    [Tag(7)] public string unionname { get; set; } = "";
}

public sealed class stOkuyamaUnionRankItem : Record
{
    [Tag(1)] public t_UnionBase? unionBase { get; set; }
    [Tag(2)] public uint score { get; set; }
}

/// <summary>
/// The name lacks a u, so a search for stOkuyama passes over this record although
/// stOkuyamaScoreSummaryCSC uses it.
/// </summary>
public sealed class stOkyamaSummary : Record
{
    [Tag(1)] public uint type { get; set; }
    [Tag(2)] public uint leavetime { get; set; }
    [Tag(3)] public uint occupytime { get; set; }
    [Tag(4)] public uint score { get; set; }
    [Tag(5)] public uint rank { get; set; }
    [Tag(6)] public string attackuser { get; set; } = "";
    [Tag(7)] public string attackunion { get; set; } = "";
}
