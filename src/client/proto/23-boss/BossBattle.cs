/*
 * Defines the type 23 messages for boss battles, from the general state and rankings to sweeps,
 * rewards and stored fights, and the records that describe teams and heroes. Most questions name a
 * boss by its index, and their answers repeat it with a result, so several bosses can be asked
 * about at once. Fight details are nested: stBossBattleGetOtherDetailedS holds t_WBRecord_Base
 * entries, these hold t_FightEntity heroes, and each hero joins a t_FightHero with its
 * t_FightHeroResult. Damage is a double throughout, while counts, ids and ranks are uint.
 */
namespace ProtoCmd;

// Information and ranks

public sealed class stBossBattleInfoReqUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 23, SUBTYPE = 100; }

public sealed class stBossBattleInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 101;
    [Tag(4)] public uint seasionID { get; set; }
    [Tag(5)] public uint isGmOpenAll { get; set; }
    /// <summary>
    /// bosses, battleCount, damage, damageMax and historyDamageMax are five separate lists. Nothing
    /// here keeps them the same length, so compare their counts before using one index across them.
    /// </summary>
    [Tag(6)] public List<t_WorldBoss> bosses { get; } = [];
    [Tag(7)] public List<uint> battleCount { get; } = [];
    [Tag(8)] public List<double> damage { get; } = [];
    [Tag(9)] public List<double> damageMax { get; } = [];
    [Tag(10)] public List<double> historyDamageMax { get; } = [];
    [Tag(11)] public double lastTotal { get; set; }
    /// <summary>
    /// Stands directly before rewards; the five lists above have no count field.
    /// </summary>
    [Tag(12)] public uint size { get; set; }
    [Tag(13)] public List<uint> rewards { get; } = [];
}

/// <summary>
/// There is no size and no type here, unlike stBossBattleRankListUserCmd, so the number of rows is
/// ranks.Count and the message can't say which ranking it holds.
/// </summary>
public sealed class stBossBattleRankInforCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 102;
    [Tag(4)] public uint myRank { get; set; }
    [Tag(5)] public List<t_RankBaseItem> ranks { get; } = [];
}

public sealed class stBossBattleRankReqUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 107;
    [Tag(4)] public uint type { get; set; }
}

/// <summary>
/// The property is myrank here and myRank in stBossBattleRankInforCmd; C# treats these as different
/// names, so code copied from one won't compile against the other.
/// </summary>
public sealed class stBossBattleRankListUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 108;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint myrank { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_BossBattleRank> data { get; } = [];
}

// Sweeping, results and rewards

public sealed class stBossSweepReqUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 103;
    [Tag(4)] public uint bossindex { get; set; }
}

/// <summary>
/// battleCount is a single number for the swept boss, whereas stBossBattleInfoUserCmd has a list
/// under the same name.
/// </summary>
public sealed class stBossSweepRspUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 104;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint bossindex { get; set; }
    [Tag(6)] public uint battleCount { get; set; }
    [Tag(7)] public double damage { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Drop> drops { get; } = [];
}

public sealed class stBossBattleEndResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 106;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint bossindex { get; set; }
    /// <summary>
    /// Doubles can pass the uint limit of 4,294,967,295 and keep whole numbers exact up to 2 to the
    /// power of 53. The three damage values are stored as given: setting damage above maxDamage
    /// doesn't raise maxDamage.
    /// </summary>
    [Tag(6)] public double damage { get; set; }
    [Tag(7)] public double maxDamage { get; set; }
    [Tag(8)] public double historyDamage { get; set; }
    [Tag(9)] public uint battleCount { get; set; }
    [Tag(10)] public uint size { get; set; }
    [Tag(11)] public List<t_Drop> drops { get; } = [];
}

public sealed class stBossBattleRewardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 109;
    [Tag(4)] public uint bossIndex { get; set; }
    [Tag(5)] public uint cfgId { get; set; }
}

/// <summary>
/// cfgId isn't repeated, so two open claims for the same boss can't be told apart by this answer.
/// </summary>
public sealed class stBossBattleRewardResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 110;
    [Tag(4)] public uint bossIndex { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> data { get; } = [];
}

// Fight records and teams

public sealed class stBossBattleDetailRecordUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 111;
    [Tag(4)] public uint fromid { get; set; }
    [Tag(5)] public uint uid { get; set; }
    [Tag(6)] public uint bossindex { get; set; }
}

/// <summary>
/// Read result and check maxDamgeTeam for null before using it, since the team can be absent while
/// the three ids are still filled in.
/// </summary>
public sealed class stBossBattleDetailRecordResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 112;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint fromid { get; set; }
    [Tag(6)] public uint uid { get; set; }
    [Tag(7)] public uint bossindex { get; set; }
    [Tag(8)] public t_WBTeam? maxDamgeTeam { get; set; }
}

public sealed class stBossBattleGetRecordUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 113;
    [Tag(4)] public uint bossIndex { get; set; }
}

/// <summary>
/// size has tag 4 and result tag 5, while most answers here with both put result first.
/// </summary>
public sealed class stBossBattleGetRecordResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 114;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint bossIndex { get; set; }
    [Tag(7)] public List<t_WBTeam> record { get; } = [];
}

public sealed class stBossBattleGetFriendRecordUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 115;
    [Tag(4)] public uint bossIndex { get; set; }
}

/// <summary>
/// record is a list of IdVal pairs here, not of t_WBTeam as in stBossBattleGetRecordResultUserCmd.
/// A full team comes from stBossBattleGetFriendTeamResultUserCmd, for one friendId at a time.
/// </summary>
public sealed class stBossBattleGetFriendRecordResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 116;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint bossIndex { get; set; }
    [Tag(7)] public List<IdVal> record { get; } = [];
}

public sealed class stBossBattleGetFriendTeamUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 117;
    [Tag(4)] public uint bossIndex { get; set; }
    [Tag(5)] public uint friendId { get; set; }
}

/// <summary>
/// friendId keeps the tag 5 of the request, but bossIndex moves from 4 to 6 because result now
/// takes tag 4.
/// </summary>
public sealed class stBossBattleGetFriendTeamResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 118;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint friendId { get; set; }
    [Tag(6)] public uint bossIndex { get; set; }
    [Tag(7)] public t_WBTeam? record { get; set; }
}

public sealed class stBossBattleGetOtherDetailedC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 119;
    [Tag(4)] public uint fromid { get; set; }
    [Tag(5)] public uint uid { get; set; }
    [Tag(6)] public uint bossIndex { get; set; }
}

/// <summary>
/// Keeps the request's three ids at tags 4 to 6 and adds result after them at tag 7, so those ids
/// can be copied across number for number.
/// </summary>
public sealed class stBossBattleGetOtherDetailedS() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 23, SUBTYPE = 120;
    [Tag(4)] public uint fromid { get; set; }
    [Tag(5)] public uint uid { get; set; }
    [Tag(6)] public uint bossIndex { get; set; }
    [Tag(7)] public uint result { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_WBRecord_Base> detail { get; } = [];
}

// Records

public sealed class t_FightEntity : Record
{
    /// <summary>
    /// The @ only escapes the keyword base. Both halves can be null, so a hero may be known without
    /// its outcome.
    /// </summary>
    [Tag(1)] public t_FightHero? @base { get; set; }
    /// <summary>
    /// A whole record here, not the uint code that the messages call result.
    /// </summary>
    [Tag(2)] public t_FightHeroResult? result { get; set; }
}

public sealed class t_FightHeroResult : Record
{
    [Tag(1)] public double damage { get; set; }
    [Tag(2)] public double cure { get; set; }
    [Tag(3)] public double behurt { get; set; }
    /// <summary>
    /// A uint rather than a bool, and stored apart from hp; setting hp to 0 doesn't change dead.
    /// </summary>
    [Tag(4)] public uint dead { get; set; }
    [Tag(5)] public double hp { get; set; }
    [Tag(6)] public double mp { get; set; }
}

public sealed class t_WBRecord_Base : Record
{
    [Tag(1)] public uint teamid { get; set; }
    [Tag(2)] public List<t_FightEntity> attHeros { get; } = [];
}

/// <summary>
/// maxDamage is stored, not added up from the teams. destinyLev and team are separate lists, and
/// nothing here makes their lengths agree.
/// </summary>
public sealed class t_WBTeam : Record
{
    [Tag(1)] public double maxDamage { get; set; }
    [Tag(2)] public uint bossIndex { get; set; }
    [Tag(3)] public uint timeStamp { get; set; }
    [Tag(4)] public List<uint> destinyLev { get; } = [];
    [Tag(5)] public List<t_WBTeamBase> team { get; } = [];
}

public sealed class t_WBTeamBase : Record
{
    [Tag(1)] public uint teamId { get; set; }
    /// <summary>
    /// Set by whoever fills the record; adding to heros doesn't change it.
    /// </summary>
    [Tag(2)] public uint fightPower { get; set; }
    [Tag(3)] public List<t_HeroBase> heros { get; } = [];
}

/// <summary>
/// The messages pick a boss by bossindex, while this record has an id. Nothing here says the two
/// are equal, so don't put one in place of the other.
/// </summary>
public sealed class t_WorldBoss : Record
{
    [Tag(1)] public uint id { get; set; }
    /// <summary>
    /// A list in spite of its singular name, so a boss can have no buffs or several.
    /// </summary>
    [Tag(2)] public List<uint> buffid { get; } = [];
}
