/*
 * Carries the traffic of a match feature between players as plain data: matching, hero choice,
 * battle outcomes, challenges, rankings, awards and records. Each class passes its own TYPE and
 * SUBTYPE constants to the Message constructor, so type 77 plus a subtype from 1 to 27 tells the
 * messages apart. A name ending in _R holds the fields of a question, and the _S type on the next
 * subtype holds its answer. Message properties are tagged from 4 upwards without gaps. Nothing
 * here checks values; that is left to the code that fills or reads them.
 */
namespace ProtoCmd;

// Matching and battles

public sealed class stVantorMatchUserCmd_R() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// Both are const because the class header passes them to the base constructor, where instance
    /// members cannot be used. As bytes they cannot exceed 255.
    /// </summary>
    public const byte TYPE = 77, SUBTYPE = 1;
    /// <summary>
    /// Declared as uint, so the type admits values other than 0 and 1. A new object holds 0.
    /// </summary>
    [Tag(4)] public uint isCancle { get; set; }
}

/// <summary>
/// Repeats isCancle from subtype 1, so a handler can tell which kind of request is being answered
/// without remembering what was sent.
/// </summary>
public sealed class stVantorMatchUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 2;
    /// <summary>
    /// In type 77 result stands at tag 4 in each _S type. Do not carry that over to types 78 and
    /// 80, where tag 4 is often an id or a type.
    /// </summary>
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint isCancle { get; set; }
    [Tag(6)] public uint matchStatus { get; set; }
    /// <summary>
    /// Null until assigned, so test it before use; robotID is a separate number and does not fill
    /// it.
    /// </summary>
    [Tag(7)] public t_UserExtraInfo? userInfo { get; set; }
    [Tag(8)] public uint beginTime { get; set; }
    [Tag(9)] public uint robotID { get; set; }
    /// <summary>
    /// The list exists from construction and has no setter, so fill it with Add or AddRange. No
    /// count property stands beside it.
    /// </summary>
    [Tag(10)] public List<t_FightHero> heroList { get; } = [];
}

public sealed class stVantorChoseHeroUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 3;
    [Tag(4)] public uint matchStatus { get; set; }
    /// <summary>
    /// Carries bare ids, while the answer on subtype 4 returns t_FightHero entries.
    /// </summary>
    [Tag(5)] public List<uint> herosid { get; } = [];
}

/// <summary>
/// The two hero lists share one element type, so swapping them compiles without complaint. Keep
/// heros and otherHeros apart by name.
/// </summary>
public sealed class stVantorChoseHeroUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 4;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint matchStatus { get; set; }
    [Tag(6)] public uint beginTime { get; set; }
    [Tag(7)] public List<t_FightHero> heros { get; } = [];
    [Tag(8)] public List<t_FightHero> otherHeros { get; } = [];
}

/// <summary>
/// Has no _R partner. Scores and ranks come as a change plus a new value for both attacker and
/// defender, so a reader needs no earlier state to show the outcome.
/// </summary>
public sealed class stVantorBattleResultUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 5;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint attackwin { get; set; }
    [Tag(6)] public uint type { get; set; }
    [Tag(7)] public t_FightUserInfo? userinfo { get; set; }
    [Tag(8)] public t_FightRecord? record { get; set; }
    /// <summary>
    /// Signed so that a loss fits: going from 1000 to 985 would be -15 here and 985 in the unsigned
    /// newAttackerScore.
    /// </summary>
    [Tag(9)] public int attackerScoreChanged { get; set; }
    [Tag(10)] public int defenderScoreChanged { get; set; }
    [Tag(11)] public uint newAttackerScore { get; set; }
    [Tag(12)] public uint newDenfederScore { get; set; }
    /// <summary>
    /// Also signed, but nothing here fixes whether a climb is positive or negative. Check the
    /// reading code before relying on the sign.
    /// </summary>
    [Tag(13)] public int attackerChangedRank { get; set; }
    [Tag(14)] public uint newAttackerRank { get; set; }
    [Tag(15)] public int defenderChangedRank { get; set; }
    [Tag(16)] public uint newDefenderRank { get; set; }
    [Tag(17)] public uint robotID { get; set; }
    /// <summary>
    /// An independent property: adding to drops does not change it. Three Add calls with size
    /// untouched leave size at 0 and drops.Count at 3. The same holds for the other pairs of size
    /// and list.
    /// </summary>
    [Tag(18)] public uint size { get; set; }
    [Tag(19)] public List<t_Drop> drops { get; } = [];
}

// Training and challenges

public sealed class stVantorTrainingInfoUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 77, SUBTYPE = 6; }

/// <summary>
/// Gathers state that subtypes 2 and 4 also carry, under other tags: beginTime is tag 8 in subtype
/// 2, tag 6 in subtype 4 and tag 10 here. A change in what such a field means has to be made in all
/// three.
/// </summary>
public sealed class stVantorTrainingInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 7;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint score { get; set; }
    [Tag(6)] public uint selfRank { get; set; }
    [Tag(7)] public t_UserExtraInfo? competitor { get; set; }
    [Tag(8)] public uint robotid { get; set; }
    [Tag(9)] public uint matchStatus { get; set; }
    [Tag(10)] public uint beginTime { get; set; }
    [Tag(11)] public uint matchCount { get; set; }
    [Tag(12)] public uint seasonOverTime { get; set; }
    [Tag(13)] public uint winCount { get; set; }
    [Tag(14)] public List<t_FightHero> heroList { get; } = [];
    [Tag(15)] public List<t_FightHero> heros { get; } = [];
    [Tag(16)] public List<t_FightHero> otherHeros { get; } = [];
}

/// <summary>
/// Names only the other party; the sender's own id is not a field and must be known from elsewhere.
/// </summary>
public sealed class stVantorChallengeUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 8;
    [Tag(4)] public uint competitorID { get; set; }
    [Tag(5)] public uint isChallenge { get; set; }
}

public sealed class stVantorChallengeUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 9;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint isChallenge { get; set; }
    /// <summary>
    /// Both ids are given, so a receiver can work out whether it is the challenging or the
    /// challenged side.
    /// </summary>
    [Tag(6)] public uint Challenger { get; set; }
    [Tag(7)] public uint BeChallengeID { get; set; }
    [Tag(8)] public t_UserExtraInfo? userInfo { get; set; }
}

public sealed class stVantorResponseChallengeUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 10;
    [Tag(4)] public uint competitorID { get; set; }
    /// <summary>
    /// Accepting and refusing share one subtype and differ only in this value, which is 0 unless
    /// set.
    /// </summary>
    [Tag(5)] public uint isAccept { get; set; }
}

public sealed class stVantorResponseChallengeUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 11;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint Challenger { get; set; }
    [Tag(6)] public uint BeChallengeID { get; set; }
    [Tag(7)] public uint isAccept { get; set; }
}

public sealed class stVantorCompetitorListUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 12;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// A question that carries a list, so the sender has to fill size as well as the ids.
    /// </summary>
    [Tag(5)] public List<uint> friendID { get; } = [];
}

public sealed class stVantorCompetitorListUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 13;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_CompetitorList> listInfo { get; } = [];
}

// Ranks, awards and records

public sealed class stVantorGetRankListUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 77, SUBTYPE = 14; }

public sealed class stVantorGetRankListUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 15;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// The caller's own rank and score stand outside users, so they can be given even when the list
    /// does not contain the caller.
    /// </summary>
    [Tag(5)] public uint rankSelf { get; set; }
    [Tag(6)] public uint scoreSelf { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_ArenaItem> users { get; } = [];
}

public sealed class stVantorGetAwardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 16;
    /// <summary>
    /// Returned as idx in subtype 17, which lets an answer be matched to the award that was asked
    /// for.
    /// </summary>
    [Tag(4)] public uint idx { get; set; }
}

public sealed class stVantorGetAwardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 17;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

/// <summary>
/// Has no tagged properties: type and subtype are the whole content. Subtypes 6, 14, 24 and 26 work
/// the same way.
/// </summary>
public sealed class stVantorGetOhterChoseListUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 77, SUBTYPE = 18; }

public sealed class stVantorGetOhterChoseListUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 19;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_FightHero> otherHero { get; } = [];
}

public sealed class stVantorBuyCountUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 20;
    [Tag(4)] public uint num { get; set; }
}

public sealed class stVantorBuyCountUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 21;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint num { get; set; }
}

/// <summary>
/// Question and answer share size and record, but the answer's leading result shifts them by one
/// tag: record is 5 here and 6 in subtype 23.
/// </summary>
public sealed class stVantorGetRecordUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 22;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_VantorRecord> record { get; } = [];
}

public sealed class stVantorGetRecordUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 23;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_VantorRecord> record { get; } = [];
}

public sealed class stVantorGetAwardInfoUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 77, SUBTYPE = 24; }

public sealed class stVantorGetAwardInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 25;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint hisMaxScore { get; set; }
    [Tag(6)] public uint hisMatchCount { get; set; }
    [Tag(7)] public uint size { get; set; }
    /// <summary>
    /// Holds ids alone and no t_Drop entries, so it can tell which awards are meant but not what
    /// they contain.
    /// </summary>
    [Tag(8)] public List<uint> awardedID { get; } = [];
}

public sealed class stVantorGetEnterInfoUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 77, SUBTYPE = 26; }

public sealed class stVantorGetEnterInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 77, SUBTYPE = 27;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// The state travels as one nested record instead of flat fields as in subtype 7, and it is
    /// null until assigned.
    /// </summary>
    [Tag(5)] public t_VantorTrainingInfo? vantorTrainingInfo { get; set; }
}
