/*
 * Data records for arenas, rankings, raids and several smaller modes, without behaviour of their
 * own. Larger records are built by nesting: a stage race defender holds a list of teams, and each
 * team holds its fighting heroes and their bonds. A nested record is nullable and stays null until
 * somebody assigns it, whereas lists exist from the start and are only added to. Tag numbers are
 * unique within one class only, so the same number means different things in different records.
 */
namespace ProtoCmd;

// Arenas and rankings that no message carries

public sealed class t_ArenaDefender : Record
{
    [Tag(1)] public uint defenderType { get; set; }
    [Tag(2)] public uint id { get; set; }
    [Tag(3)] public string name { get; set; } = "";
    [Tag(4)] public string zone { get; set; } = "";
    [Tag(5)] public uint face { get; set; }
    [Tag(6)] public uint level { get; set; }
    [Tag(7)] public uint rank { get; set; }
    [Tag(8)] public uint fightPower { get; set; }
    [Tag(9)] public string unionName { get; set; } = "";
    /// <summary>
    /// Bare numbers rather than hero records, so level or stars of a defending hero cannot be read
    /// from here.
    /// </summary>
    [Tag(10)] public List<uint> heros { get; } = [];
}

public sealed class t_ArenaRecordEx : Record
{
    [Tag(1)] public uint id { get; set; }
    /// <summary>
    /// Null until assigned; test it before reading the name or level of the other player.
    /// </summary>
    [Tag(2)] public t_UserBase? user { get; set; }
    /// <summary>
    /// Signed so that a loss fits as well as a gain: -12 is kept as -12, where a uint would turn it
    /// into 4294967284 in an unchecked cast.
    /// </summary>
    [Tag(3)] public int scoreChanged { get; set; }
    [Tag(4)] public uint win { get; set; }
    [Tag(5)] public uint time { get; set; }
    [Tag(6)] public uint fightPower { get; set; }
    [Tag(7)] public uint enemyRank { get; set; }
    [Tag(8)] public uint robotAttrID { get; set; }
    [Tag(9)] public uint robotTeamID { get; set; }
    /// <summary>
    /// A list, while fightPower above is one number. It starts empty, so index it only after
    /// looking at its count.
    /// </summary>
    [Tag(10)] public List<uint> robotFightPower { get; } = [];
}

public sealed class t_WorldArenaDefenderEx : Record
{
    /// <summary>
    /// Two null checks lead to the player: this item can be null, and so can the user inside a
    /// t_ArenaItem.
    /// </summary>
    [Tag(1)] public t_ArenaItem? item { get; set; }
    [Tag(2)] public uint robotID { get; set; }
}

public sealed class t_WorldArenaTeam : Record
{
    /// <summary>
    /// The record consists of this list alone. As a class of its own it can stand as one element in
    /// a list of teams, which keeps the heroes of different teams apart.
    /// </summary>
    [Tag(1)] public List<uint> heroIDs { get; } = [];
}

public sealed class t_CrossWorldArenaTeam : Record
{
    [Tag(1)] public uint userid { get; set; }
    /// <summary>
    /// Grouped under one userid, so the teams need no owner of their own to be told apart from
    /// those of another player.
    /// </summary>
    [Tag(2)] public List<t_FightTeamInfo> team { get; } = [];
}

public sealed class t_CrossSettleItem : Record
{
    [Tag(1)] public uint uid { get; set; }
    [Tag(2)] public uint rank { get; set; }
}

public sealed class t_TopArenaGuessDB : Record
{
    [Tag(1)] public uint recordid { get; set; }
    [Tag(2)] public uint atkSupport { get; set; }
    [Tag(3)] public uint defSupport { get; set; }
}

public sealed class t_GodsWarRankData : Record
{
    [Tag(1)] public uint rankdata { get; set; }
    [Tag(2)] public uint updateTime { get; set; }
    [Tag(3)] public uint fightPower { get; set; }
    [Tag(4)] public uint netWin { get; set; }
}

public sealed class t_VantorTrainingRankPercent : Record
{
    [Tag(1)] public uint userid { get; set; }
    [Tag(2)] public uint rankPercent { get; set; }
}

public sealed class stDarkRankBase : Record
{
    /// <summary>
    /// The user data is held as a nested record and not inherited, so a t_SRFightCommon-like flat
    /// access does not work: go through this property, after a null check.
    /// </summary>
    [Tag(1)] public t_UserBase? parentfield { get; set; }
    /// <summary>
    /// The spelling is part of the public name; renaming it breaks each caller that uses it.
    /// </summary>
    [Tag(2)] public uint kiilnum { get; set; }
}

// Cross-server stage race

public sealed class t_SRFightCommon : Record
{
    [Tag(1)] public List<uint> destinyLev { get; } = [];
    [Tag(2)] public uint vipLevel { get; set; }
    /// <summary>
    /// This record, relic and constellation are independent of one another and each may be null, so
    /// one being present says nothing about the other two.
    /// </summary>
    [Tag(3)] public t_FishFight? fish { get; set; }
    [Tag(4)] public t_RelicFight? relic { get; set; }
    [Tag(5)] public uint artifactbooklevel { get; set; }
    [Tag(6)] public uint halllevel { get; set; }
    [Tag(7)] public uint hallexp { get; set; }
    [Tag(8)] public t_ConstellationFight? constellation { get; set; }
}

public sealed class t_CrossStageRaceOneTeam : Record
{
    /// <summary>
    /// Each entry is a pair of ids, not a hero. The hero data itself is in herodata, and the two
    /// lists may differ in length.
    /// </summary>
    [Tag(1)] public List<t_HeroBond> heroBonds { get; } = [];
    [Tag(2)] public List<t_FightHero> herodata { get; } = [];
}

public sealed class t_CrossStageRaceDefenderData : Record
{
    [Tag(1)] public uint rebootId { get; set; }
    /// <summary>
    /// The @ only lets a C# keyword serve as an identifier; the property is really called base, and
    /// reflection reports it without the sign.
    /// </summary>
    [Tag(2)] public t_StageRacePlayerBase? @base { get; set; }
    [Tag(3)] public t_SRFightCommon? commonFight { get; set; }
    /// <summary>
    /// An empty list means that no team was added. The heroes are two levels down, in the herodata
    /// of each team.
    /// </summary>
    [Tag(4)] public List<t_CrossStageRaceOneTeam> teams { get; } = [];
}

// Martial god hall

public sealed class stMartialGodHallGradeSpan : Record
{
    [Tag(1)] public uint grade { get; set; }
    /// <summary>
    /// Stored as given: the record does not check how this bound relates to rankbottom, nor whether
    /// the bounds themselves belong to the span.
    /// </summary>
    [Tag(2)] public uint ranktop { get; set; }
    [Tag(3)] public uint rankbottom { get; set; }
}

/// <summary>
/// Has the same bounds under the same tags 2 and 3 as stMartialGodHallGradeSpan, but tag 1 is
/// findnpc here instead of grade, so the two are not interchangeable.
/// </summary>
public sealed class stMartialGodHallSerchSpan : Record
{
    [Tag(1)] public uint findnpc { get; set; }
    [Tag(2)] public uint ranktop { get; set; }
    [Tag(3)] public uint rankbottom { get; set; }
}

public sealed class stMartialGodHallMatchItem : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint rank { get; set; }
    [Tag(3)] public uint sort { get; set; }
}

public sealed class stMartialGodHallRankUserFade : Record
{
    [Tag(1)] public uint userid { get; set; }
    [Tag(2)] public uint rank { get; set; }
}

/// <summary>
/// The user id has tag 2 here and tag 1 in stMartialGodHallRankUserFade. Both neighbours are uint,
/// so a mix-up by tag would give a wrong number and not a type error.
/// </summary>
public sealed class stMartialGodHallHallUserFade : Record
{
    [Tag(1)] public uint hallRank { get; set; }
    [Tag(2)] public uint userid { get; set; }
    [Tag(3)] public uint position { get; set; }
    [Tag(4)] public uint jointime { get; set; }
}

// Players, raids, world boss, chapters, garden and privileges

public sealed class t_UserExtraDataToMatch : Record
{
    [Tag(1)] public uint likecount { get; set; }
    /// <summary>
    /// Null until assigned, while the two lists of this record are merely empty when nothing was
    /// added.
    /// </summary>
    [Tag(2)] public t_AchieveData? achievedata { get; set; }
    [Tag(3)] public uint heroGloryLevel { get; set; }
    [Tag(4)] public List<uint> heroProAdd { get; } = [];
    [Tag(5)] public uint ringBuff { get; set; }
    [Tag(6)] public List<uint> destinyLev { get; } = [];
}

public sealed class t_RaidDataCompare : Record
{
    [Tag(1)] public uint weekThrough { get; set; }
    [Tag(2)] public uint updateTime { get; set; }
}

public sealed class t_RaidTeamBase : Record
{
    [Tag(1)] public uint teamUid { get; set; }
    [Tag(2)] public uint matchZone { get; set; }
    /// <summary>
    /// Keeps the values for comparison apart from the team's identity; null until assigned, so a
    /// sort over teams has to decide where such a team belongs.
    /// </summary>
    [Tag(3)] public t_RaidDataCompare? compare { get; set; }
    [Tag(4)] public uint icon { get; set; }
    [Tag(5)] public string name { get; set; } = "";
}

public sealed class t_UserWorldBossData : Record
{
    /// <summary>
    /// Limited to 4294967295 by its type, whereas the damage figures of the union records are
    /// doubles; converting one of those to this field needs a range check.
    /// </summary>
    [Tag(1)] public uint damagetotal { get; set; }
    [Tag(2)] public uint damagemax { get; set; }
}

public sealed class t_ChapterInfo : Record
{
    [Tag(1)] public uint missionid { get; set; }
    [Tag(2)] public uint todaytimes { get; set; }
}

public sealed class t_GardenInfo : Record
{
    [Tag(1)] public uint landId { get; set; }
    /// <summary>
    /// A number and not a bool, as is isPlanted, so a condition has to compare it explicitly.
    /// </summary>
    [Tag(2)] public uint isUnlock { get; set; }
    [Tag(3)] public uint isPlanted { get; set; }
    [Tag(4)] public uint seedId { get; set; }
    [Tag(5)] public uint beginTime { get; set; }
    /// <summary>
    /// Unsigned like beginTime: compare before subtracting, since 5 - 8 gives 4294967293 in an
    /// unchecked context.
    /// </summary>
    [Tag(6)] public uint leftTime { get; set; }
}

public sealed class stLuxuryRecord : Record
{
    [Tag(1)] public uint payid { get; set; }
    [Tag(2)] public uint times { get; set; }
}

public sealed class tPrivilege : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint valid { get; set; }
    [Tag(3)] public uint startTime { get; set; }
}
