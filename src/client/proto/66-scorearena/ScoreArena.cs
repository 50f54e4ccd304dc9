/*
 * Declares the score arena messages, from state, rivals and battles to rankings, week awards,
 * fight records and last season, with the records they nest. Each message repeats actid, modid and
 * tid at tags 1 to 3 to say which arena it concerns, and its own fields start at tag 7, leaving 4
 * to 6 unused. A new message has to declare the three ids itself, because they are written out per
 * class. Answers repeat the ids too, so a handler can check them before it touches state. The
 * nested records number their tags from 1 independently.
 */
namespace ProtoCmd;

// State, rivals and defence

public sealed class stScoreArenaInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 1;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public uint score { get; set; }
    [Tag(8)] public uint rank { get; set; }
    [Tag(9)] public uint fightPower { get; set; }
    [Tag(10)] public uint raceNum { get; set; }
    [Tag(11)] public uint crossdaysec { get; set; }
    /// <summary>
    /// Null until set, so a reader needs a branch for an arena state without a defending team.
    /// </summary>
    [Tag(12)] public t_TeamBasic? defendHero { get; set; }
    /// <summary>
    /// Has no count beside it, so givelike.Count is the length.
    /// </summary>
    [Tag(13)] public List<uint> givelike { get; } = [];
    [Tag(14)] public uint newGuidePass { get; set; }
    [Tag(15)] public uint cdTime { get; set; }
    [Tag(16)] public uint winTimes { get; set; }
}

/// <summary>
/// A partial refresh of stScoreArenaInfoUserCmd: fightPower, defendHero, newGuidePass and cdTime
/// are absent, so a handler must keep their old values. Shared fields do not keep their tags:
/// raceNum is 10 there and 9 here, winTimes 16 there and 12 here. Copy by property name.
/// </summary>
public sealed class stScoreArenaInfoUpdateUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 2;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public uint score { get; set; }
    [Tag(8)] public uint rank { get; set; }
    [Tag(9)] public uint raceNum { get; set; }
    [Tag(10)] public uint crossdaysec { get; set; }
    [Tag(11)] public List<uint> givelike { get; } = [];
    [Tag(12)] public uint winTimes { get; set; }
}

public sealed class stScoreArenaRivalsUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 3;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public uint reason { get; set; }
    /// <summary>
    /// These are full stUserScoreArean records with heroes, not the shorter ranking rows, and
    /// rivals.Count is the only count given.
    /// </summary>
    [Tag(8)] public List<stUserScoreArean> rivals { get; } = [];
}

public sealed class stScoreArenaRefreshUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 4;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    /// <summary>
    /// A list despite its singular name, so several earlier rivals fit in one refresh.
    /// </summary>
    [Tag(7)] public List<uint> oldRivalId { get; } = [];
}

public sealed class stScoreArenaBattleUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 5;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    /// <summary>
    /// A uint used as a flag. C# does not convert it to bool, so callers compare it with a number.
    /// </summary>
    [Tag(7)] public uint isNewGuideBattle { get; set; }
    /// <summary>
    /// Position and id are independent fields and nothing here keeps them in step; whoever builds
    /// the message takes both from the same rival.
    /// </summary>
    [Tag(8)] public uint rivalPosition { get; set; }
    [Tag(9)] public uint rivalId { get; set; }
    [Tag(10)] public t_TeamBasic? heros { get; set; }
    /// <summary>
    /// Initialised so that it is not null before it is set.
    /// </summary>
    [Tag(11)] public string fightVersion { get; set; } = "";
}

public sealed class stScoreArenaSetDefenderUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 6;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public t_TeamBasic? defendHero { get; set; }
}

/// <summary>
/// Answers stScoreArenaSetDefenderUserCmd. The team moves from tag 7 to tag 9, because reason and
/// fightPower come first, and the returned fightPower lets the caller refresh that value along with
/// the team.
/// </summary>
public sealed class stScoreArenaSetDefenderResUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 7;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public uint reason { get; set; }
    [Tag(8)] public uint fightPower { get; set; }
    [Tag(9)] public t_TeamBasic? defendHero { get; set; }
}

// Ranks and week awards

public sealed class stScoreArenaAskRankListUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 8;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
}

public sealed class stScoreArenaRankListUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 9;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public uint ctachtime { get; set; }
    [Tag(8)] public uint size { get; set; }
    /// <summary>
    /// The rows carry no heroes; those come with stScoreArenaRankUserInfoUserCmd after asking by
    /// userId.
    /// </summary>
    [Tag(9)] public List<stRankUserScoreArean> rankuser { get; } = [];
}

public sealed class stScoreArenaAskRankUserInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 10;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    /// <summary>
    /// Spelled userId here but userid in the strike back and like messages, which matters to code
    /// that looks properties up by name.
    /// </summary>
    [Tag(7)] public uint userId { get; set; }
}

public sealed class stScoreArenaRankUserInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 11;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public uint reason { get; set; }
    /// <summary>
    /// Null until set, so check it before showing the user; reason is a separate field and does not
    /// fill it.
    /// </summary>
    [Tag(8)] public stUserScoreArean? userinfo { get; set; }
}

public sealed class stScoreArenaWeekAwardInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 12;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public uint weekScroe { get; set; }
    [Tag(8)] public uint size { get; set; }
    /// <summary>
    /// A list here, while stScoreArenaWeekAwardUpdateInfoUserCmd uses the same property name for
    /// one award. An update is therefore merged by id and does not replace the whole list.
    /// </summary>
    [Tag(9)] public List<stScoreArenaWeekAward> weekawardinfo { get; } = [];
}

/// <summary>
/// Refreshes weekScroe alone, without awards, so the award states already held stay as they are.
/// </summary>
public sealed class stScoreArenaWeekScoreUpdateInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 13;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public uint weekScroe { get; set; }
}

public sealed class stScoreArenaWeekAwardUpdateInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 14;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public stScoreArenaWeekAward? weekawardinfo { get; set; }
}

/// <summary>
/// Carries no award data: its arrival is the whole signal, and the new states have to come from
/// another message.
/// </summary>
public sealed class stScoreArenaWeekAwardResetInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 15;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
}

public sealed class stScoreArenaWeekRequireAwardInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 16;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    /// <summary>
    /// To be matched with stScoreArenaWeekAward.id. The message has no status, which is found in
    /// rewardstatus.
    /// </summary>
    [Tag(7)] public uint awardid { get; set; }
}

// Records and striking back

public sealed class stScoreArenaRecordRedDotInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// Only the three ids travel, so there is no record and no count to read; the records
    /// themselves come in stScoreArenaGetRecordResultUserCmd.
    /// </summary>
    public const byte TYPE = 66, SUBTYPE = 17;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
}

public sealed class stScoreArenaGetRecordUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 18;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
}

/// <summary>
/// Answers SUBTYPE 18. size is set separately from data, so a builder that filters the records must
/// update it as well.
/// </summary>
public sealed class stScoreArenaGetRecordResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 19;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public uint result { get; set; }
    [Tag(8)] public uint arenaType { get; set; }
    [Tag(9)] public uint size { get; set; }
    [Tag(10)] public List<t_ArenaNRecord> data { get; } = [];
}

/// <summary>
/// Jumps from 19 to 23 in SUBTYPE. It holds bare user ids, so names and teams have to be looked up
/// elsewhere.
/// </summary>
public sealed class stScoreArenaStrikeBackListUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 23;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<uint> userid { get; } = [];
}

/// <summary>
/// Has the same heros and fightVersion as stScoreArenaBattleUserCmd, but at tags 8 and 9, not 10
/// and 11. The opponent is given by userid alone, with no position.
/// </summary>
public sealed class stScoreArenaStrikeBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 24;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public uint userid { get; set; }
    [Tag(8)] public t_TeamBasic? heros { get; set; }
    [Tag(9)] public string fightVersion { get; set; } = "";
}

// Last season

public sealed class stScoreArenaLastSeasonTopCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 25;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
}

public sealed class stScoreArenaLastSeasonTopCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 26;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public uint result { get; set; }
    [Tag(8)] public uint size { get; set; }
    /// <summary>
    /// Uses the same row type and the same tag 9 as rankuser in stScoreArenaRankListUserCmd, but
    /// tag 7 is result here and ctachtime there, so the two messages are not interchangeable.
    /// </summary>
    [Tag(9)] public List<stRankUserScoreArean> data { get; } = [];
}

public sealed class stScoreArenaGiveLikeCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 27;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    /// <summary>
    /// The target is chosen by rank; the user id appears only in the answer.
    /// </summary>
    [Tag(7)] public uint rank { get; set; }
}

/// <summary>
/// Returns userid and rank together with likeCount, so a handler can update the right row without
/// remembering the request. data holds drops, not ranking rows.
/// </summary>
public sealed class stScoreArenaGiveLikeCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 28;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public uint result { get; set; }
    [Tag(8)] public uint userid { get; set; }
    [Tag(9)] public uint rank { get; set; }
    [Tag(10)] public uint likeCount { get; set; }
    [Tag(11)] public uint size { get; set; }
    [Tag(12)] public List<t_Drop> data { get; } = [];
}

public sealed class stScoreArenaLastRebootCrush_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 29;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
}

public sealed class stScoreArenaLastRebootCrush_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 66, SUBTYPE = 30;
    [Tag(1)] public uint actid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint tid { get; set; }
    [Tag(7)] public uint addScore { get; set; }
    /// <summary>
    /// Declared after addScore, at tag 8, while stScoreArenaGiveLikeCmd_S has result at tag 7. Code
    /// that assumes result comes first would read addScore instead.
    /// </summary>
    [Tag(8)] public uint result { get; set; }
}

// Records

public sealed class stRankUserScoreArean : Record
{
    /// <summary>
    /// The user's identity is nested and null until set, while rank and scores are readable as 0
    /// straight away.
    /// </summary>
    [Tag(1)] public t_UserBase? user { get; set; }
    [Tag(2)] public uint fightPower { get; set; }
    [Tag(3)] public uint scores { get; set; }
    [Tag(4)] public uint rank { get; set; }
    [Tag(5)] public uint likecount { get; set; }
    [Tag(6)] public uint online { get; set; }
    [Tag(7)] public uint isRobot { get; set; }
}

public sealed class stScoreArenaWeekAward : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint rewardstatus { get; set; }
}

/// <summary>
/// The detailed counterpart of stRankUserScoreArean, with heroes, destinyLev and cdTime but without
/// likecount. scores and rank have tags 5 and 6 here and 3 and 4 there, so convert between them
/// field by field.
/// </summary>
public sealed class stUserScoreArean : Record
{
    [Tag(1)] public t_UserBase? user { get; set; }
    [Tag(2)] public List<t_HeroBase> heros { get; } = [];
    [Tag(3)] public List<uint> destinyLev { get; } = [];
    [Tag(4)] public uint fightPower { get; set; }
    [Tag(5)] public uint scores { get; set; }
    [Tag(6)] public uint rank { get; set; }
    [Tag(7)] public uint online { get; set; }
    [Tag(8)] public uint isRobot { get; set; }
    [Tag(9)] public uint cdTime { get; set; }
}

public sealed class t_ArenaNRecord : Record
{
    /// <summary>
    /// The common part is held as a nested record, not inherited, so user or win is reached as
    /// parentfield.user or parentfield.win after a null check. Both records can start at tag 1
    /// because each has its own numbering.
    /// </summary>
    [Tag(1)] public t_ArenaNRecordBase? parentfield { get; set; }
    [Tag(2)] public uint enemyRank { get; set; }
    /// <summary>
    /// Signed, unlike the other numbers in this record, since a change can be a loss: -12 stays -12
    /// here, but cast unchecked to uint it would become 4294967284.
    /// </summary>
    [Tag(3)] public int attScoreChanged { get; set; }
    [Tag(4)] public int defScoreChanged { get; set; }
    [Tag(5)] public uint IsStrikeBack { get; set; }
}

public sealed class t_ArenaNRecordBase : Record
{
    [Tag(1)] public t_UserBase? user { get; set; }
    [Tag(2)] public uint fightPower { get; set; }
    [Tag(3)] public uint win { get; set; }
    /// <summary>
    /// win and side are separate numbers, so a reader has to look at both and cannot derive one
    /// from the other.
    /// </summary>
    [Tag(4)] public uint side { get; set; }
    [Tag(5)] public uint time { get; set; }
    [Tag(6)] public string iid { get; set; } = "";
    [Tag(7)] public uint robotAttrID { get; set; }
    [Tag(8)] public uint robotTeamID { get; set; }
}
