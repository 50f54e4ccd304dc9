/*
 * Declares the type 82 messages for entering, matching, choosing heroes, ranks, awards, fights and
 * challenges. They hold data only; the constants given to the Message constructor tell one class
 * from another. An _R class is paired with the _S class numbered one higher, such as 5 and 6,
 * while the battle result, 17, is an _S class with no partner. Because of that single number, _R
 * subtypes are odd up to 15 and even from 18 on, so direction can't be worked out from parity.
 * Numbers run from 1 to 27 without a gap, but 18 to 21 are declared before 15 to 17.
 */
namespace ProtoCmd;

// Entry, matching and heroes

public sealed class stVantorCompetitionGetEnterInfoUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 82, SUBTYPE = 1; }

public sealed class stVantorCompetitionGetEnterInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 2;
    [Tag(4)] public t_VantorTrainingInfo? vantorTrainingInfo { get; set; }
}

public sealed class stVantorCompetitionInfoUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 82, SUBTYPE = 3; }

/// <summary>
/// Gathers the whole state in one message. Matching and hero choice send parts of it again in their
/// own _S classes under different tags; matchStatus, for example, is 9 here, 7 in the match message
/// and 5 in the hero message. Handlers can share property names where these agree, but not tag
/// numbers.
/// </summary>
public sealed class stVantorCompetitionInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 4;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint score { get; set; }
    [Tag(6)] public uint selfRank { get; set; }
    /// <summary>
    /// Null until assigned. The match message has the same type of field as userInfo, so code that
    /// copies from one to the other must map the name, as it must for robotid and robotID.
    /// </summary>
    [Tag(7)] public t_UserExtraInfo? competitor { get; set; }
    [Tag(8)] public uint robotid { get; set; }
    [Tag(9)] public uint matchStatus { get; set; }
    [Tag(10)] public uint beginTime { get; set; }
    [Tag(11)] public uint matchCount { get; set; }
    [Tag(12)] public uint seasonOverTime { get; set; }
    [Tag(13)] public uint winCount { get; set; }
    [Tag(14)] public uint advantageUser { get; set; }
    /// <summary>
    /// Three neighbouring names hold different lists: heroList and heros are both plain numbers, so
    /// the compiler won't catch a swap, while bindHeroList holds stBindCardInfo records.
    /// </summary>
    [Tag(15)] public List<uint> heroList { get; } = [];
    [Tag(16)] public List<stBindCardInfo> bindHeroList { get; } = [];
    [Tag(17)] public List<uint> heros { get; } = [];
    [Tag(18)] public List<uint> squadHeros { get; } = [];
    [Tag(19)] public List<uint> otherHeros { get; } = [];
}

public sealed class stVantorCompetitionMatchUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 5;
    /// <summary>
    /// A uint rather than a bool, so it must be compared with a number. The one class serves both
    /// values of the flag, and a new message starts at 0.
    /// </summary>
    [Tag(4)] public uint isCancle { get; set; }
    [Tag(5)] public uint selfScore { get; set; }
}

public sealed class stVantorCompetitionMatchUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 6;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Carried here as well as in the _R class, so a handler can read the flag from this message
    /// instead of remembering what was sent.
    /// </summary>
    [Tag(5)] public uint isCancle { get; set; }
    [Tag(6)] public uint selfScore { get; set; }
    [Tag(7)] public uint matchStatus { get; set; }
    [Tag(8)] public t_UserExtraInfo? userInfo { get; set; }
    [Tag(9)] public uint beginTime { get; set; }
    [Tag(10)] public uint robotID { get; set; }
    [Tag(11)] public uint advantageUser { get; set; }
    [Tag(12)] public List<uint> heroList { get; } = [];
    [Tag(13)] public List<stBindCardInfo> bindHeroList { get; } = [];
}

/// <summary>
/// Both lists are plain numbers, unlike the stBindCardInfo records in the _S class. They are
/// separate, so adding to herosid leaves bindHeroIdx unchanged.
/// </summary>
public sealed class stVantorCompetitionChoseHeroUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 7;
    [Tag(4)] public uint matchStatus { get; set; }
    [Tag(5)] public List<uint> herosid { get; } = [];
    [Tag(6)] public List<uint> bindHeroIdx { get; } = [];
}

public sealed class stVantorCompetitionChoseHeroUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 8;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint matchStatus { get; set; }
    [Tag(6)] public uint beginTime { get; set; }
    [Tag(7)] public List<uint> heros { get; } = [];
    [Tag(8)] public List<uint> otherHeros { get; } = [];
    [Tag(9)] public List<uint> heroList { get; } = [];
    [Tag(10)] public List<stBindCardInfo> bindHeroList { get; } = [];
}

// Ranks, awards and records

public sealed class stVantorCompetitionGetRankListUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 82, SUBTYPE = 9; }

/// <summary>
/// Puts the caller's own rankSelf and scoreSelf beside the list, so they can be read without
/// searching users.
/// </summary>
public sealed class stVantorCompetitionGetRankListUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 10;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint rankSelf { get; set; }
    [Tag(6)] public uint scoreSelf { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_ArenaItem> users { get; } = [];
}

public sealed class stVantorCompetitionGetAwardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 11;
    [Tag(4)] public uint idx { get; set; }
}

public sealed class stVantorCompetitionGetAwardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 12;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// The same field as in the _R class, but at tag 5 because result takes 4.
    /// </summary>
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

public sealed class stVantorCompetitionBuyCountUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 13;
    [Tag(4)] public uint num { get; set; }
}

public sealed class stVantorCompetitionBuyCountUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 14;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint num { get; set; }
}

public sealed class stVantorCompetitionGetRecordUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 82, SUBTYPE = 18; }

public sealed class stVantorCompetitionGetRecordUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 19;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_VantorRecord> record { get; } = [];
}

public sealed class stVantorCompetitionGetAwardInfoUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 82, SUBTYPE = 20; }

public sealed class stVantorCompetitionGetAwardInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 21;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint hisMaxScore { get; set; }
    [Tag(6)] public uint hisMatchCount { get; set; }
    /// <summary>
    /// Describes a list only by convention: adding two entries to awardedID leaves this at 0 until
    /// it is assigned as well.
    /// </summary>
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<uint> awardedID { get; } = [];
}

// Fights and challenges

public sealed class stVantorCompetitionApplyFightUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 15;
    /// <summary>
    /// One t_TeamBasic, or null until assigned, although heros in the info and hero choice messages
    /// is a list of numbers.
    /// </summary>
    [Tag(4)] public t_TeamBasic? heros { get; set; }
}

public sealed class stVantorCompetitionApplyFightUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 16;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public t_TeamBasic? heros { get; set; }
}

/// <summary>
/// Brings the outcome of a fight for both sides in one message: scores, ranks, the record and
/// drops. Score tags go both changes first, then both new values, 9 to 12; rank tags go side by
/// side, 13 and 14 for the attacker, 15 and 16 for the defender. Keep that in mind when copying one
/// block to make another.
/// </summary>
public sealed class stVantorCompetitionBattleResultUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 17;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint attackwin { get; set; }
    [Tag(6)] public uint type { get; set; }
    [Tag(7)] public t_FightUserInfo? userinfo { get; set; }
    [Tag(8)] public t_FightRecord? record { get; set; }
    /// <summary>
    /// Changes are signed so that a loss can be stored, such as -12, while the new totals are
    /// unsigned. C# widens a mix of the two to long, so 100u + (-12) gives 88 as a long and needs a
    /// cast to go back into a uint.
    /// </summary>
    [Tag(9)] public int attackerScoreChanged { get; set; }
    [Tag(10)] public int defenderScoreChanged { get; set; }
    [Tag(11)] public uint newAttackerScore { get; set; }
    /// <summary>
    /// Callers must use this exact spelling, which differs from newDefenderRank below.
    /// </summary>
    [Tag(12)] public uint newDenfederScore { get; set; }
    [Tag(13)] public int attackerChangedRank { get; set; }
    [Tag(14)] public uint newAttackerRank { get; set; }
    [Tag(15)] public int defenderChangedRank { get; set; }
    [Tag(16)] public uint newDefenderRank { get; set; }
    [Tag(17)] public uint robotID { get; set; }
    [Tag(18)] public uint otherFightPower { get; set; }
    [Tag(19)] public uint size { get; set; }
    [Tag(20)] public List<t_Drop> drops { get; } = [];
}

public sealed class stVantorCompetitionChallengeUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 22;
    [Tag(4)] public uint competitorID { get; set; }
    [Tag(5)] public uint isChallenge { get; set; }
}

/// <summary>
/// Names both users by number and adds userInfo, which may be null. The response message has the
/// two numbers one tag lower, at 5 and 6, and puts isAccept last.
/// </summary>
public sealed class stVantorCompetitionChallengeUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 23;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint isChallenge { get; set; }
    [Tag(6)] public uint Challenger { get; set; }
    [Tag(7)] public uint BeChallengeID { get; set; }
    [Tag(8)] public t_UserExtraInfo? userInfo { get; set; }
}

public sealed class stVantorCompetitionResponseChallengeUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 24;
    [Tag(4)] public uint competitorID { get; set; }
    [Tag(5)] public uint isAccept { get; set; }
}

public sealed class stVantorCompetitionResponseChallengeUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 25;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint Challenger { get; set; }
    [Tag(6)] public uint BeChallengeID { get; set; }
    [Tag(7)] public uint isAccept { get; set; }
}

/// <summary>
/// The list goes out with this message, so size and friendID are both the sender's to fill; the _S
/// class returns records instead of plain numbers.
/// </summary>
public sealed class stVantorCompetitionCompetitorListUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 26;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> friendID { get; } = [];
}

public sealed class stVantorCompetitionCompetitorListUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 82, SUBTYPE = 27;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_CompetitorList> listInfo { get; } = [];
}

// Record

public sealed class stBindCardInfo : Record
{
    [Tag(1)] public uint heroid { get; set; }
    [Tag(2)] public uint tp { get; set; }
}
