/*
 * Defines the messages for the course of a union fight: applying, choosing squads and defenders,
 * attacking, and reading ranks, scores and rewards. The classes only hold data and hand their own
 * TYPE and SUBTYPE to Message, so callers do not pass them. A request and its result usually have
 * consecutive subtypes, and a request without parameters has no properties. Results often repeat
 * the request's ids at later tags, since result commonly takes tag 4. Nested records such as
 * stGUnionPvpData start null, while lists start empty.
 */
namespace ProtoCmd;

// Applying and setting up

public sealed class stApplyUnionFightUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 125; }

public sealed class stApplyUnionFightResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 126;
    [Tag(4)] public uint result { get; set; }
}

public sealed class stMemberApplyUnionFightUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 127; }

/// <summary>
/// Has the same content as stApplyUnionFightResultUserCmd, so only the class, or subtype 128
/// against 126, shows whether a member or the union applied.
/// </summary>
public sealed class stMemberApplyUnionFightResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 128;
    [Tag(4)] public uint result { get; set; }
}

public sealed class stUnionFightSetDefendUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 129;
    /// <summary>
    /// No size goes with this list, unlike in stUnionFightEditSquadUserCmd, so its length is simply
    /// heros.Count.
    /// </summary>
    [Tag(4)] public List<uint> heros { get; } = [];
}

/// <summary>
/// Keeps heros at tag 4 as in the request and adds result at tag 5. The other results for applying
/// and setting up put result first.
/// </summary>
public sealed class stUnionFightSetDefResultendUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 130;
    [Tag(4)] public List<uint> heros { get; } = [];
    [Tag(5)] public uint result { get; set; }
}

public sealed class stUnionFightEditSquadUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 131;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> data { get; } = [];
}

/// <summary>
/// Returns the squad as well as the result, which pushes size and data from tags 4 and 5 to 5 and
/// 6.
/// </summary>
public sealed class stUnionFightEditSquadResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 132;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<uint> data { get; } = [];
}

public sealed class stUnionFightGetApplyListUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 150; }

public sealed class stUnionFightGetApplyListResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 151;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_UnionFightInfo> data { get; } = [];
}

public sealed class stUnionFightStartGetCampUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 164;
    [Tag(4)] public uint camp { get; set; }
}

/// <summary>
/// Does not repeat the camp that was asked for; campSelfUnion is a separate value. A caller that
/// needs the requested camp must keep it, whereas subtype 141 carries both.
/// </summary>
public sealed class stUnionFightStartGetCampResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 165;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint rankSelfUnion { get; set; }
    [Tag(6)] public uint campSelfUnion { get; set; }
    [Tag(7)] public uint size { get; set; }
    /// <summary>
    /// Despite the name, the rows are t_UnionFightRankItem, which describe unions and not single
    /// users.
    /// </summary>
    [Tag(8)] public List<t_UnionFightRankItem> users { get; } = [];
}

public sealed class stUnionAppointEliteUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 166;
    [Tag(4)] public uint memberID { get; set; }
    /// <summary>
    /// The wanted state travels in the request, so one kind of message serves for setting the flag
    /// and for clearing it.
    /// </summary>
    [Tag(5)] public uint isElite { get; set; }
}

public sealed class stUnionAppointEliteResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 167;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint memberID { get; set; }
    [Tag(6)] public uint isElite { get; set; }
}

// Attacks

public sealed class stUnionFightFightInfoUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 133; }

/// <summary>
/// isRelive takes tag 4 here, which moves result to tag 5.
/// </summary>
public sealed class stUnionFightFightInfoResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 134;
    [Tag(4)] public uint isRelive { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint isJoinFight { get; set; }
    [Tag(7)] public uint fightCount { get; set; }
    [Tag(8)] public t_UnionFightUnionInfo? selfUnion { get; set; }
    [Tag(9)] public t_UnionFightUnionInfo? competitorUnion { get; set; }
}

/// <summary>
/// Names its target by competitorID and userID, the same two ids as the check in subtype 154. These
/// classes do not enforce that a check comes before the attack; that order is up to the calling
/// code.
/// </summary>
public sealed class stUnionFightAttackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 135;
    [Tag(4)] public uint competitorID { get; set; }
    [Tag(5)] public uint userID { get; set; }
    /// <summary>
    /// Null until the caller attaches a team, while fightVersion starts as an empty string.
    /// </summary>
    [Tag(6)] public t_TeamBasic? team { get; set; }
    [Tag(7)] public string fightVersion { get; set; } = "";
}

/// <summary>
/// Has no result field. It brings the values that follow from an attack, and defendID names the
/// defender to whom defendLosePoint and defendData belong.
/// </summary>
public sealed class stUnionFightAttackOverUpdateDataUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 137;
    [Tag(4)] public uint fightCount { get; set; }
    [Tag(5)] public uint defendID { get; set; }
    [Tag(6)] public uint defendLosePoint { get; set; }
    [Tag(7)] public uint unionCurPoint { get; set; }
    [Tag(8)] public uint curPoint { get; set; }
    [Tag(9)] public stGUnionPvpData? defendData { get; set; }
    [Tag(10)] public uint winScore { get; set; }
    [Tag(11)] public uint hpScore { get; set; }
}

public sealed class stUnionFightCheckBeforeAttackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 154;
    [Tag(4)] public uint competitorID { get; set; }
    [Tag(5)] public uint userID { get; set; }
    [Tag(6)] public uint userLosePoint { get; set; }
}

/// <summary>
/// Repeats the three request fields one tag later, so the reader sees which target and which
/// userLosePoint were checked: the latter is tag 6 in the request and 7 here.
/// </summary>
public sealed class stUnionFightCheckResultBeforeAttackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 155;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint competitorID { get; set; }
    [Tag(6)] public uint userID { get; set; }
    [Tag(7)] public uint userLosePoint { get; set; }
}

public sealed class stUnionFightGetAttackedHeroUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 160; }

public sealed class stUnionFightGetAttackedHeroResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 161;
    [Tag(4)] public List<uint> heros { get; } = [];
}

// Ranks, scores and rewards

public sealed class stUnionFightUserGetRankUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 138; }

/// <summary>
/// The caller's own rank, score and fight power stand outside users, so they can be read without
/// searching the list.
/// </summary>
public sealed class stUnionFightUserGetRankResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 139;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint rankSelf { get; set; }
    [Tag(6)] public uint scoreSelf { get; set; }
    [Tag(7)] public uint fightPowerSelf { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_ArenaItem> users { get; } = [];
}

public sealed class stUnionFightUnionGetRankUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 140;
    [Tag(4)] public uint camp { get; set; }
}

/// <summary>
/// Keeps two camps apart: camp, which repeats the request, and campSelfUnion, which goes with the
/// rank and score of the caller's own union. Use the first to label the list and the second for the
/// caller's standing.
/// </summary>
public sealed class stUnionFightUnionGetRankResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 141;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint camp { get; set; }
    [Tag(6)] public uint rankSelfUnion { get; set; }
    [Tag(7)] public uint scoreSelfUnion { get; set; }
    [Tag(8)] public uint campSelfUnion { get; set; }
    [Tag(9)] public uint size { get; set; }
    [Tag(10)] public List<t_UnionFightRankItem> users { get; } = [];
}

public sealed class stUnionFightGetHeroInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 142;
    [Tag(4)] public uint unionid { get; set; }
    [Tag(5)] public uint userid { get; set; }
}

/// <summary>
/// Spells unionid and userid in lower case, unlike userID in the attack messages. C# names are
/// case-sensitive, so copying by property name between them finds no match.
/// </summary>
public sealed class stUnionFightGetHeroInfoResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 143;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint unionid { get; set; }
    [Tag(6)] public uint userid { get; set; }
    [Tag(7)] public List<t_Hero> heros { get; } = [];
}

public sealed class stUnionFightUserGetRankAwardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 144;
    [Tag(4)] public uint awardID { get; set; }
}

/// <summary>
/// Repeats awardID, so several claims under way can each be matched to their own drops.
/// </summary>
public sealed class stUnionFightUserGetRankAwardResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 145;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint awardID { get; set; }
    [Tag(6)] public uint size { get; set; }
    /// <summary>
    /// Uses t_Drop like the boss sweep lists, so the same code can handle the rows of both.
    /// </summary>
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

public sealed class stUnionFightRewardListUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 152; }

/// <summary>
/// Has no result, so size takes tag 4 and the list tag 5.
/// </summary>
public sealed class stUnionFightRewardListResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 153;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> data { get; } = [];
}

public sealed class stUnionFightGetScoreInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 162;
    [Tag(4)] public uint unionID { get; set; }
}

public sealed class stUnionFightGetScoreInfoResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 163;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint unionID { get; set; }
    [Tag(6)] public uint score { get; set; }
    /// <summary>
    /// Signed, unlike score and winScore beside it, so a margin below zero, such as -15, can be
    /// stored.
    /// </summary>
    [Tag(7)] public int marginScore { get; set; }
    [Tag(8)] public uint winScore { get; set; }
}
