/*
 * Declares the type 83 messages for joining, setting a defence team, finding and attacking an
 * enemy, and reading past fights. They are data holders identified by the constants passed to the
 * Message constructor. An _R class has its _S partner one number higher, except that 13 is an _S
 * class alone, so from 14 on the _R numbers are even. Past fights are read in two steps: a list of
 * t_GodsWarRecordSimple entries, then the detail message for one record number.
 */
namespace ProtoCmd;

// Joining and defence

public sealed class stGodsWarInfoUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 83, SUBTYPE = 1; }

public sealed class stGodsWarInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 83, SUBTYPE = 2;
    [Tag(4)] public uint status { get; set; }
    [Tag(5)] public uint join { get; set; }
    [Tag(6)] public uint cfgid { get; set; }
    [Tag(7)] public uint closetime { get; set; }
    [Tag(8)] public uint atktotal { get; set; }
    [Tag(9)] public uint atkloss { get; set; }
    [Tag(10)] public uint deftotal { get; set; }
    [Tag(11)] public uint defwin { get; set; }
    [Tag(12)] public uint score { get; set; }
    [Tag(13)] public uint selfrank { get; set; }
    [Tag(14)] public uint cleancount { get; set; }
    /// <summary>
    /// Teams are a list here and in the defence and attack messages, so a message can hold several;
    /// an empty list means none was added.
    /// </summary>
    [Tag(15)] public List<t_TeamBasic> team { get; } = [];
}

public sealed class stGodsWarJoinUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 83, SUBTYPE = 3; }

public sealed class stGodsWarJoinUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 83, SUBTYPE = 4;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint joinstatus { get; set; }
}

public sealed class stGodsWarSetDefUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 83, SUBTYPE = 5;
    [Tag(4)] public List<t_TeamBasic> team { get; } = [];
}

/// <summary>
/// Carries the team as well as the result, so a handler can read the team from the message. Its tag
/// is 5, not 4 as in the _R class, because result comes first.
/// </summary>
public sealed class stGodsWarSetDefUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 83, SUBTYPE = 6;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public List<t_TeamBasic> team { get; } = [];
}

public sealed class stGodsWarGetEnemyInfoUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 83, SUBTYPE = 7;
    [Tag(4)] public uint myScore { get; set; }
}

public sealed class stGodsWarGetEnemyInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 83, SUBTYPE = 8;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Null until assigned, so check it before using the enemy's details.
    /// </summary>
    [Tag(5)] public t_UserExtraInfo? user { get; set; }
}

// Attacks

public sealed class stGodsWarStartAttackUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 83, SUBTYPE = 9;
    [Tag(4)] public uint enemyId { get; set; }
    [Tag(5)] public List<t_TeamBasic> attackTeam { get; } = [];
}

/// <summary>
/// Keeps the overall result apart from attackerWin, so test both and don't take one for the other.
/// enemyId is repeated from the _R class, at tag 8 instead of 4.
/// </summary>
public sealed class stGodsWarStartAttackUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 83, SUBTYPE = 10;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint attackerWin { get; set; }
    [Tag(6)] public uint type { get; set; }
    [Tag(7)] public t_MultiFightData? record { get; set; }
    [Tag(8)] public uint enemyId { get; set; }
    [Tag(9)] public uint newAttackerPoint { get; set; }
    [Tag(10)] public uint newDefenderPoint { get; set; }
    /// <summary>
    /// Signed, so a fall in points fits as a negative value such as -15, while newAttackerPoint
    /// cannot go below 0.
    /// </summary>
    [Tag(11)] public int attackerChangedPoint { get; set; }
    [Tag(12)] public int defenderChangedPoint { get; set; }
    [Tag(13)] public uint enemyScore { get; set; }
    [Tag(14)] public uint zone { get; set; }
    [Tag(15)] public uint size { get; set; }
    [Tag(16)] public List<t_Drop> drop { get; } = [];
}

public sealed class stGodsWarCleanFailUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 83, SUBTYPE = 11; }

public sealed class stGodsWarCleanFailUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 83, SUBTYPE = 12;
    [Tag(4)] public uint result { get; set; }
}

public sealed class stGodsWarRedDotInfoUserCmd_S() : Message(TYPE, SUBTYPE) { public const byte TYPE = 83, SUBTYPE = 13; }
/// <summary>
/// Numbered 18 although declared next to the attack messages, after 13; the record messages further
/// down take 14 to 17.
/// </summary>
public sealed class stGodsWarCancelAttackUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 83, SUBTYPE = 18; }

public sealed class stGodsWarCancelAttackUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 83, SUBTYPE = 19;
    [Tag(4)] public uint result { get; set; }
}

// What was fought

public sealed class stGodsWarGetRecordUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 83, SUBTYPE = 14;
    [Tag(4)] public uint isAttack { get; set; }
}

public sealed class stGodsWarGetRecordUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 83, SUBTYPE = 15;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Lets a handler tell from the message itself which value of the flag the records belong to,
    /// without keeping the request.
    /// </summary>
    [Tag(5)] public uint isAttack { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_GodsWarRecordSimple> records { get; } = [];
}

public sealed class stGodsWarGetRecordDetailUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 83, SUBTYPE = 16;
    /// <summary>
    /// The list entries spell this recordid, and C# is case-sensitive, so copying it from an entry
    /// is detail.recordId = entry.recordid.
    /// </summary>
    [Tag(4)] public uint recordId { get; set; }
}

public sealed class stGodsWarGetRecordDetailUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 83, SUBTYPE = 17;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint recordId { get; set; }
    [Tag(6)] public int attackerScoreChange { get; set; }
    [Tag(7)] public int defenderScoreChange { get; set; }
    /// <summary>
    /// The full fight data is carried here only, not in the list entries, and it is null until
    /// assigned.
    /// </summary>
    [Tag(8)] public t_MultiFightData? record { get; set; }
}

// Record

public sealed class t_GodsWarRecordSimple : Record
{
    [Tag(1)] public uint recordid { get; set; }
    [Tag(2)] public t_UserBase? user { get; set; }
    [Tag(3)] public uint side { get; set; }
    [Tag(4)] public List<uint> fightPower { get; } = [];
    /// <summary>
    /// Unlike fightPower above, this starts as null rather than empty, so reading its Length on a
    /// new record throws a NullReferenceException.
    /// </summary>
    [Tag(5)] public byte[]? win { get; set; }
    [Tag(6)] public uint time { get; set; }
    [Tag(7)] public uint attackerWin { get; set; }
    [Tag(8)] public int attackerScoreChange { get; set; }
    [Tag(9)] public int defenderScoreChange { get; set; }
    [Tag(10)] public uint newRivalScore { get; set; }
}
