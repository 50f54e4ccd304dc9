/*
 * Defines the type 81 messages for ranked halls that players join, guard and fight over, on
 * subtypes 28 to 34 and 37 to 63. Names carry no _R or _S suffix here, so direction has to be
 * judged from the fields, such as a result in an answer. Most messages identify a hall by its
 * rank, often with a position inside it. Hall lists and hall details are built from the records at
 * the end, which reuse one user record. Fights between servers carry both teams and then report an
 * outcome with a fight record.
 */
namespace ProtoCmd;

// Joining, likes and awards

public sealed class stMartialGodHallRequireJoin() : Message(TYPE, SUBTYPE) { public const byte TYPE = 81, SUBTYPE = 28; }
/// <summary>
/// Has no fields, so the sender cannot choose what to ask for; the grades and ranks come back on
/// subtype 30.
/// </summary>
public sealed class stMartialGodHallRequireRankAwardInfo() : Message(TYPE, SUBTYPE) { public const byte TYPE = 81, SUBTYPE = 29; }

public sealed class stMartialGodHallRankAwardInfo() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 30;
    [Tag(4)] public uint iscross { get; set; }
    /// <summary>
    /// Stands before size, while awardedRank follows it. Take the length of awardedGrade from its
    /// own Count.
    /// </summary>
    [Tag(5)] public List<uint> awardedGrade { get; } = [];
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<uint> awardedRank { get; } = [];
}

public sealed class stMartialGodHallGainRankAward() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 31;
    /// <summary>
    /// Repeated in subtype 32, which lets the answer be matched to the award that was requested.
    /// </summary>
    [Tag(4)] public uint awardedID { get; set; }
}

public sealed class stMartialGodHallGainRankAwardResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 32;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint awardedID { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

public sealed class stMartialGodHallRequireGiveLike() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 33;
    [Tag(4)] public uint grade { get; set; }
}

public sealed class stMartialGodHallGiveLikeResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 34;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint grade { get; set; }
    [Tag(6)] public uint size { get; set; }
    /// <summary>
    /// The t_Drop list is called data here but drop in subtypes 32 and 38, so handling shared
    /// between them must allow for both names.
    /// </summary>
    [Tag(7)] public List<t_Drop> data { get; } = [];
}

/// <summary>
/// Grade awards have their own pair, subtypes 37 and 38, apart from the rank awards on 31 and 32.
/// The key here is a grade and not an awardedID, so the two numbers must not be mixed.
/// </summary>
public sealed class stMartialGodHallGainGradeAward() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 37;
    [Tag(4)] public uint grade { get; set; }
}

public sealed class stMartialGodHallGainGradeAwardResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 38;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint grade { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

// Changes, settlements and fights between servers

public sealed class stMartialGodHallCrossRankChange() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 39;
    [Tag(4)] public uint rank { get; set; }
}

public sealed class stMartialGodHallHallPositionChange() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 40;
    /// <summary>
    /// Written hallRank here and in the records, but hallrank in the other messages. Being
    /// case-sensitive, C# will not accept one for the other.
    /// </summary>
    [Tag(4)] public uint hallRank { get; set; }
    [Tag(5)] public uint position { get; set; }
    [Tag(6)] public uint jointime { get; set; }
    [Tag(7)] public uint setclean { get; set; }
}

/// <summary>
/// Shares its single hallrank field with subtype 48. Only the subtype tells the two settlements
/// apart, so a handler must not choose by shape.
/// </summary>
public sealed class stMartialGodHallAskMasterSettlement() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 41;
    [Tag(4)] public uint hallrank { get; set; }
}

public sealed class stMartialGodHallCrossAwardSettlement() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 42;
    [Tag(4)] public uint hallrank { get; set; }
    /// <summary>
    /// Three separate times, one for each role, so roles can be settled by different amounts in one
    /// message.
    /// </summary>
    [Tag(5)] public uint mastertime { get; set; }
    [Tag(6)] public uint protectertime { get; set; }
    [Tag(7)] public uint followertime { get; set; }
    [Tag(8)] public uint hurryOff { get; set; }
}

public sealed class stMartialGodHallSendCrossDefender() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 43;
    /// <summary>
    /// Null until assigned, and the record inside has a list that may be empty. A reader has to
    /// allow for both cases.
    /// </summary>
    [Tag(4)] public t_CrossMartialGodHallTeam? crossDefender { get; set; }
}

/// <summary>
/// Has the same four fields at the same tags as subtype 60, so a change to the entry terms normally
/// belongs in both. Subtype 49 carries the last three at tags 6 to 8.
/// </summary>
public sealed class stMartialGodHallSendMasterSet() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 44;
    [Tag(4)] public uint hallrank { get; set; }
    [Tag(5)] public uint unionpass { get; set; }
    [Tag(6)] public uint friendpass { get; set; }
    [Tag(7)] public uint limlevel { get; set; }
}

/// <summary>
/// Holds what a fight needs in one message: the attackers as a plain list, and the defenders
/// through several separate fields. defender and defendHero are null until assigned, and defrobotid
/// stands beside them, so a reader must not assume that defender is present.
/// </summary>
public sealed class stMartialGodHallCrossDoFight() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 45;
    [Tag(4)] public List<t_TeamBasic> atkteam { get; } = [];
    [Tag(5)] public uint atkrank { get; set; }
    [Tag(6)] public uint defrobotid { get; set; }
    [Tag(7)] public uint defrank { get; set; }
    [Tag(8)] public t_UserBase? defender { get; set; }
    [Tag(9)] public t_CrossMartialGodHallTeam? defendHero { get; set; }
    /// <summary>
    /// Plain numbers with no key and no count beside them. Nothing here ties their order or length
    /// to defendHero.
    /// </summary>
    [Tag(10)] public List<uint> defdestinyLev { get; } = [];
    /// <summary>
    /// Initialised, so not null in a new object. It travels with the teams so that both ends can
    /// compare versions before they run or replay the fight.
    /// </summary>
    [Tag(11)] public string fightVersion { get; set; } = "";
}

public sealed class stMartialGodHallSendCrossFightResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 46;
    [Tag(4)] public uint attackid { get; set; }
    [Tag(5)] public uint atkrank { get; set; }
    [Tag(6)] public uint defendid { get; set; }
    [Tag(7)] public uint defrank { get; set; }
    /// <summary>
    /// Says who won directly, so the record may be left null without losing the outcome.
    /// </summary>
    [Tag(8)] public uint attackerWin { get; set; }
    [Tag(9)] public stMartialGodHallRecord? record { get; set; }
}

/// <summary>
/// Sends the record by itself, without the ids, ranks and winner of subtype 46. A receiver that
/// needs those must find them in the record or elsewhere.
/// </summary>
public sealed class stMartialGodHallSendCrossFightRecord() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 47;
    [Tag(4)] public stMartialGodHallRecord? record { get; set; }
}

public sealed class stMartialGodHallSeasonAwardSettlement() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 48;
    [Tag(4)] public uint hallrank { get; set; }
}

// Halls

public sealed class stMartialGodHallCrossBaseInfo() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 49;
    [Tag(4)] public uint hallrank { get; set; }
    [Tag(5)] public uint position { get; set; }
    [Tag(6)] public uint unionpass { get; set; }
    [Tag(7)] public uint friendpass { get; set; }
    [Tag(8)] public uint limlevel { get; set; }
    [Tag(9)] public uint op { get; set; }
    [Tag(10)] public uint size { get; set; }
    [Tag(11)] public List<uint> applied { get; } = [];
}

public sealed class stMartialGodHallAskHallInfo() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 50;
    [Tag(4)] public uint hallrank { get; set; }
    [Tag(5)] public uint position { get; set; }
}

/// <summary>
/// Gives one summary entry for each hall, with only its master. The users of a single hall come
/// separately, on subtype 52.
/// </summary>
public sealed class stMartialGodHallHallList() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 51;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stMartialGodHallRankHall> halls { get; } = [];
}

public sealed class stMartialGodHallHallInfo() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 52;
    [Tag(4)] public uint hallrank { get; set; }
    [Tag(5)] public uint size { get; set; }
    /// <summary>
    /// Each entry has a hallRank of its own as well as the hallrank of the message. Nothing here
    /// keeps the two equal, so the filling code must set both.
    /// </summary>
    [Tag(6)] public List<stMartialGodHallHallUser> halluser { get; } = [];
}

public sealed class stMartialGodHallAskProtectApply() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 53;
    [Tag(4)] public uint hallrank { get; set; }
}

public sealed class stMartialGodHallProtectApplyList() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 54;
    [Tag(4)] public uint hallrank { get; set; }
    [Tag(5)] public uint size { get; set; }
    /// <summary>
    /// Uses the bare user record and not stMartialGodHallHallUser, since an applicant has no
    /// position or seat time yet.
    /// </summary>
    [Tag(6)] public List<stMartialGodHallRankUser> applys { get; } = [];
}

public sealed class stMartialGodHallAskJoinHall() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 55;
    [Tag(4)] public uint hallrank { get; set; }
    [Tag(5)] public uint position { get; set; }
    [Tag(6)] public uint size { get; set; }
    /// <summary>
    /// Needed in the request so that the receiver can weigh friends when it applies the hall's
    /// terms; size has to be filled along with it.
    /// </summary>
    [Tag(7)] public List<uint> friendid { get; } = [];
}

/// <summary>
/// Returns hallrank and position at tags 5 and 6, one higher than in subtype 55, because result
/// comes first.
/// </summary>
public sealed class stMartialGodHallREJoinHall() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 56;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint hallrank { get; set; }
    [Tag(6)] public uint position { get; set; }
}

/// <summary>
/// Has the same two fields as subtype 58. Here the decision lies in the subtype alone, so sending
/// the wrong class turns an approval into a refusal.
/// </summary>
public sealed class stMartialGodHallAgreeProtect() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 57;
    [Tag(4)] public uint hallrank { get; set; }
    [Tag(5)] public uint userid { get; set; }
}

public sealed class stMartialGodHallRefuseProtect() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 58;
    [Tag(4)] public uint hallrank { get; set; }
    [Tag(5)] public uint userid { get; set; }
}

public sealed class stMartialGodHallAskHallQuit() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 59;
    [Tag(4)] public uint hallrank { get; set; }
    /// <summary>
    /// Sent together with hallrank, so the receiver can check that the place being left is the one
    /// the user holds.
    /// </summary>
    [Tag(5)] public uint position { get; set; }
}

/// <summary>
/// The uint terms are 0 in a new object, and nothing marks a field as unset. Fill in all of them,
/// even to change only one.
/// </summary>
public sealed class stMartialGodHallSetApplyTerm() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 60;
    [Tag(4)] public uint hallrank { get; set; }
    [Tag(5)] public uint unionpass { get; set; }
    [Tag(6)] public uint friendpass { get; set; }
    [Tag(7)] public uint limlevel { get; set; }
}

public sealed class stMartialGodHallAccumulationUpdate() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 61;
    /// <summary>
    /// Rates are double so that fractions survive, while the totals in accumulation are whole
    /// numbers. The lists are filled separately, so check both counts before pairing entries by
    /// index.
    /// </summary>
    [Tag(4)] public List<double> accumulationRate { get; } = [];
    [Tag(5)] public List<uint> accumulation { get; } = [];
    [Tag(6)] public uint lastCountTime { get; set; }
}

/// <summary>
/// No amount is sent, so the receiver must work out what is due from its own state.
/// </summary>
public sealed class stMartialGodHallGainAccumulation() : Message(TYPE, SUBTYPE) { public const byte TYPE = 81, SUBTYPE = 62; }
/// <summary>
/// Also without fields. It differs from subtype 62 only in its number, but asks for information
/// where the other collects, so mixing them up has an effect.
/// </summary>
public sealed class stMartialGodHallRequireAccumulationInfo() : Message(TYPE, SUBTYPE) { public const byte TYPE = 81, SUBTYPE = 63; }

// Records

public sealed class stMartialGodHallHallUser : Record
{
    [Tag(1)] public uint hallRank { get; set; }
    /// <summary>
    /// Null until assigned, so a seat can be described by rank and position without a user in it.
    /// Test it before reading user details.
    /// </summary>
    [Tag(2)] public stMartialGodHallRankUser? hallUser { get; set; }
    [Tag(3)] public uint position { get; set; }
    [Tag(4)] public uint seattime { get; set; }
}

public sealed class stMartialGodHallRankHall : Record
{
    [Tag(1)] public uint hallRank { get; set; }
    /// <summary>
    /// May be null, in which case the entry describes a hall without a master.
    /// </summary>
    [Tag(2)] public stMartialGodHallRankUser? master { get; set; }
    [Tag(3)] public uint unionpass { get; set; }
    [Tag(4)] public uint friendpass { get; set; }
    [Tag(5)] public uint limlevel { get; set; }
    /// <summary>
    /// protectrest and followrest are sent as ready figures, so a list of halls can show them
    /// without the users of each hall.
    /// </summary>
    [Tag(6)] public uint protectrest { get; set; }
    [Tag(7)] public uint followrest { get; set; }
}

/// <summary>
/// Wraps a single list so that messages can hold it as one nullable field: null means that no team
/// was given, which differs from a team with no entries.
/// </summary>
public sealed class t_CrossMartialGodHallTeam : Record
{
    [Tag(1)] public List<t_FightTeamInfo> team { get; } = [];
}
