/*
 * Holds the data of union fights in two layers: records, which derive from Record and are tagged
 * from 1, and messages, which derive from Message and are tagged from 4. The records nest: a
 * union's info lists its users, each user can hold an stGUnionPvpData, and that lists the heroes.
 * The messages form request and result pairs with consecutive subtypes, such as 146 and 147, and
 * the results carry the records. Lists start empty while single nested records start null, so a
 * walk down the tree has to check each single record on the way.
 */
namespace ProtoCmd;

// Records

public sealed class stUnionFightHeroBase : Record
{
    [Tag(1)] public uint baseid { get; set; }
    [Tag(2)] public uint starlevel { get; set; }
    [Tag(3)] public uint hpPercent { get; set; }
    [Tag(4)] public uint fightScore { get; set; }
    [Tag(5)] public uint level { get; set; }
}

/// <summary>
/// Used in t_UnionFightUserBaseInfo and also as defendData in
/// stUnionFightAttackOverUpdateDataUserCmd, so a change to its tags affects both messages that
/// reach it.
/// </summary>
public sealed class stGUnionPvpData : Record
{
    [Tag(1)] public List<stUnionFightHeroBase> heros { get; } = [];
    /// <summary>
    /// Flags such as this one are uint and not bool, so they are compared with a number; a fresh
    /// object holds 0.
    /// </summary>
    [Tag(2)] public uint isLose { get; set; }
    [Tag(3)] public uint reliveTime { get; set; }
    [Tag(4)] public uint baseExtraScore { get; set; }
    [Tag(5)] public uint loseScore { get; set; }
    [Tag(6)] public uint robotid { get; set; }
    [Tag(7)] public uint fightPower { get; set; }
}

public sealed class t_UnionFightUserBaseInfo : Record
{
    [Tag(1)] public t_UserBase? user { get; set; }
    [Tag(2)] public uint losePoint { get; set; }
    [Tag(3)] public stGUnionPvpData? data { get; set; }
    /// <summary>
    /// The flag lies here but robotid lies inside data, so reading the id needs data to be set as
    /// well.
    /// </summary>
    [Tag(4)] public uint isRobot { get; set; }
}

/// <summary>
/// One layout serves both sides of a fight: stUnionFightFightInfoResultUserCmd holds two of these,
/// selfUnion and competitorUnion.
/// </summary>
public sealed class t_UnionFightUnionInfo : Record
{
    [Tag(1)] public t_UnionBase? unionBase { get; set; }
    [Tag(2)] public uint unionCamp { get; set; }
    [Tag(3)] public uint competitorID { get; set; }
    [Tag(4)] public uint seasonPoint { get; set; }
    [Tag(5)] public uint curPoint { get; set; }
    [Tag(6)] public uint unionRank { get; set; }
    [Tag(7)] public uint baseScore { get; set; }
    [Tag(8)] public List<t_UnionFightUserBaseInfo> userBaseInfo { get; } = [];
}

public sealed class t_UnionFightInfo : Record
{
    [Tag(1)] public t_UserBase? user { get; set; }
    [Tag(2)] public uint fightPower { get; set; }
    [Tag(3)] public uint isApply { get; set; }
    [Tag(4)] public uint isJoin { get; set; }
    [Tag(5)] public uint maxCompain { get; set; }
}

/// <summary>
/// Shares three properties with t_UnionFightUnionInfo but tags two of them differently: seasonPoint
/// is 2 here and 4 there, unionCamp 3 here and 2 there. Copy between the two by property, not by
/// tag.
/// </summary>
public sealed class t_UnionFightRankItem : Record
{
    [Tag(1)] public t_UnionBase? unionBase { get; set; }
    [Tag(2)] public uint seasonPoint { get; set; }
    [Tag(3)] public uint unionCamp { get; set; }
}

/// <summary>
/// Stores the two sides as four pairs: union, points, camp and user list. To turn a record round to
/// the other side's view, swap all four together; id and timestamp stay as they are.
/// </summary>
public sealed class t_UnionFightRecord : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint timestamp { get; set; }
    [Tag(3)] public t_UnionBase? selfUnion { get; set; }
    [Tag(4)] public t_UnionBase? otherUnion { get; set; }
    [Tag(5)] public uint selfPoint { get; set; }
    [Tag(6)] public uint otherPoint { get; set; }
    [Tag(7)] public uint selfCamp { get; set; }
    [Tag(8)] public uint otherCamp { get; set; }
    [Tag(9)] public List<t_UserBase> selfUserInfo { get; } = [];
    [Tag(10)] public List<t_UserBase> otherUserInfo { get; } = [];
}

/// <summary>
/// Gives the union of each fighter by id, whereas t_UnionFightRecordEx has only the attacker's
/// camp, so the two attack records cannot replace each other.
/// </summary>
public sealed class t_UnionFightUserAttackRecord : Record
{
    [Tag(1)] public uint recordID { get; set; }
    [Tag(2)] public t_UserBase? attacker { get; set; }
    [Tag(3)] public t_UserBase? defender { get; set; }
    [Tag(4)] public uint attackUnionID { get; set; }
    [Tag(5)] public uint defendUnionID { get; set; }
    [Tag(6)] public uint attackerIndex { get; set; }
    [Tag(7)] public uint point { get; set; }
    [Tag(8)] public uint win { get; set; }
    [Tag(9)] public uint timestamp { get; set; }
    [Tag(10)] public uint robotid { get; set; }
}

public sealed class t_UnionFightRecordEx : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public t_UserBase? attacker { get; set; }
    [Tag(3)] public t_UserBase? defender { get; set; }
    /// <summary>
    /// Signed, unlike the other numbers in this record, so a drop of 5 is stored as -5. An
    /// unchecked cast to uint would turn that into 4294967291.
    /// </summary>
    [Tag(4)] public int scoreChanged { get; set; }
    [Tag(5)] public uint win { get; set; }
    [Tag(6)] public uint attackerCamp { get; set; }
    [Tag(7)] public uint robotid { get; set; }
    [Tag(8)] public uint time { get; set; }
}

public sealed class t_UnionFightPointInfo : Record
{
    [Tag(1)] public uint unionID { get; set; }
    [Tag(2)] public uint point { get; set; }
    [Tag(3)] public uint competitorPoint { get; set; }
    [Tag(4)] public uint selfRank { get; set; }
}

public sealed class t_UnionFightRankInfo : Record
{
    [Tag(1)] public uint unionid { get; set; }
    [Tag(2)] public uint rank { get; set; }
    [Tag(3)] public uint camp { get; set; }
}

/// <summary>
/// Describes a hero in stGetUnionMemberResultUserCmd. Unlike stUnionFightHeroBase it has no
/// hpPercent or fightScore, and it spells starLevel with a capital L.
/// </summary>
public sealed class t_ArenaHero : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint level { get; set; }
    [Tag(3)] public uint breakLevel { get; set; }
    [Tag(4)] public uint starLevel { get; set; }
}

// What was fought

public sealed class stUnionFightGetRecordUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 146; }

public sealed class stUnionFightGetRecordResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 147;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_UnionFightRecordEx> data { get; } = [];
}

public sealed class stUnionFightGetRecordDetailedUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 148;
    [Tag(4)] public uint recordId { get; set; }
    /// <summary>
    /// The result gives back recordId but not this flag, so a caller that needs it later must keep
    /// it.
    /// </summary>
    [Tag(5)] public uint isMine { get; set; }
}

public sealed class stUnionFightGetRecordDetailedResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 149;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint recordId { get; set; }
    /// <summary>
    /// Null until assigned; a reader checks it apart from result.
    /// </summary>
    [Tag(6)] public t_OneFightRecord? record { get; set; }
}

public sealed class stUnionFightGetDailyRecordUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 156; }

public sealed class stUnionFightGetDailyRecordResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 157;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    /// <summary>
    /// Comes after size here, at tags 6 and 5, while subtype 159 puts totalSize at 6 and size at 7.
    /// </summary>
    [Tag(6)] public uint totalSize { get; set; }
    [Tag(7)] public List<t_UnionFightRecord> data { get; } = [];
}

public sealed class stUnionFightGetDailyDetailUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 158;
    [Tag(4)] public uint id { get; set; }
}

/// <summary>
/// Puts id at tag 4 and result at tag 5, the reverse of stUnionFightGetRecordDetailedResultUserCmd,
/// so generic code cannot take tag 4 as the result.
/// </summary>
public sealed class stUnionFightGetDailyDetailResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 159;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint totalSize { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_UnionFightUserAttackRecord> data { get; } = [];
}

public sealed class stUnionFightGetCurDailyRecordUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 168; }

/// <summary>
/// Brings together what subtypes 157 and 159 deliver apart: a t_UnionFightRecord and
/// t_UnionFightUserAttackRecord rows. It holds one fight record, not a list of them.
/// </summary>
public sealed class stUnionFightGetCurDailyRecordResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 169;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint totalSize { get; set; }
    [Tag(6)] public uint lastRank { get; set; }
    [Tag(7)] public uint curRank { get; set; }
    [Tag(8)] public uint campRank { get; set; }
    /// <summary>
    /// Null until set, whereas detailRecord starts as an empty list: the rows can be looped over at
    /// once, but this needs a check.
    /// </summary>
    [Tag(9)] public t_UnionFightRecord? baseRecord { get; set; }
    [Tag(10)] public uint size { get; set; }
    [Tag(11)] public List<t_UnionFightUserAttackRecord> detailRecord { get; } = [];
}
