/*
 * Declares the messages of the cross top arena: state, defence teams, groups, cup, guesses, last
 * season, achievements and single notices, followed by their nested records. Up to SUBTYPE 26 they
 * form pairs, with an odd number for the question and the next even number for the answer, as with
 * 7 and 8. From 100 to 108 they are single messages with no partner. Teams are lists in the state
 * and defence messages, so code must handle several teams per player. Pair messages by SUBTYPE,
 * because the names do not follow one pattern.
 */
namespace ProtoCmd;

// State and defence

public sealed class stGetCrossTopArenaInfoCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 1;
    [Tag(4)] public uint archieveid { get; set; }
    /// <summary>
    /// The _R half already carries data here, and in another tag order than the _S half: givelike
    /// and team are 5 and 6, against 10 and 5 there.
    /// </summary>
    [Tag(5)] public List<uint> givelike { get; } = [];
    [Tag(6)] public List<t_TeamBasic> team { get; } = [];
}

/// <summary>
/// A full snapshot, not a set of changes: a field that was never set reads as 0, so a handler
/// cannot tell it from a real 0.
/// </summary>
public sealed class stGetCrossTopArenaInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 2;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public List<t_TeamBasic> team { get; } = [];
    [Tag(6)] public uint currentStatus { get; set; }
    [Tag(7)] public uint currentRound { get; set; }
    /// <summary>
    /// The is... fields are uint and not bool, so they are compared with a number.
    /// </summary>
    [Tag(8)] public uint isInBattle { get; set; }
    [Tag(9)] public uint lefttime { get; set; }
    [Tag(10)] public List<uint> givelike { get; } = [];
    [Tag(11)] public uint isCupFinish { get; set; }
    [Tag(12)] public uint groupid { get; set; }
    [Tag(13)] public uint needguess { get; set; }
    [Tag(14)] public uint achieveRewardId { get; set; }
    [Tag(15)] public uint nextSeasonLeftTime { get; set; }
    /// <summary>
    /// Unsigned, as is maxRank. Cast to long before subtracting: 5 - 8 in uint arithmetic wraps to
    /// 4294967293.
    /// </summary>
    [Tag(16)] public uint lastRank { get; set; }
    [Tag(17)] public uint maxRank { get; set; }
    [Tag(18)] public uint isJoinGroupMatch { get; set; }
    [Tag(19)] public uint isJoinCupMatch { get; set; }
    /// <summary>
    /// Separate from groupid at tag 12, and differing in spelling and case; check which one a
    /// caller means before passing it on.
    /// </summary>
    [Tag(20)] public uint CupMatchGroupid { get; set; }
    [Tag(21)] public uint CupMatchMaxRoud { get; set; }
    [Tag(22)] public uint CurrentSeasonId { get; set; }
    [Tag(23)] public uint TeamNum { get; set; }
    [Tag(24)] public uint isGroupEnd { get; set; }
}

public sealed class stSetCrossTopArenaDefCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 3;
    [Tag(4)] public List<t_TeamBasic> defendTeam { get; } = [];
}

public sealed class stSetCrossTopArenaDefCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 4;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Returns the teams again, so a caller can store what was answered and need not trust its own
    /// copy. The tag is 5, against 4 in the _R half.
    /// </summary>
    [Tag(5)] public List<t_TeamBasic> defendTeam { get; } = [];
}

// Groups, cup and fights

public sealed class stGetCrossTopArenaGroupCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 69, SUBTYPE = 5; }

public sealed class stGetCrossTopArenaGroupCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 6;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stGroupTopArenaUser> data { get; } = [];
}

public sealed class stGetCrossTopArenaCupCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 7;
    [Tag(4)] public uint groupid { get; set; }
}

public sealed class stGetCrossTopArenaCupCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 8;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Repeats the requested group, so answers for two groups can be told apart even if they arrive
    /// close together.
    /// </summary>
    [Tag(5)] public uint groupid { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_TopArenaOneFight> data { get; } = [];
}

public sealed class stGetCrossTopArenaGroupRecordCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 9;
    [Tag(4)] public uint userid { get; set; }
}

public sealed class stGetCrossTopArenaGroupRecordCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 10;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint userid { get; set; }
    /// <summary>
    /// Held beside size as a second number. Loop over data itself, since totalsize need not equal
    /// the number of entries.
    /// </summary>
    [Tag(6)] public uint totalsize { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_TopArenaOneFight> data { get; } = [];
}

public sealed class stGetCrossTopArenaOneRecordCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 11;
    [Tag(4)] public uint recordid { get; set; }
    [Tag(5)] public uint param { get; set; }
}

/// <summary>
/// Repeats param but not recordid, so the caller must remember which record it asked for.
/// stCrossTopArenaGetRecordBaseCmd_S, in contrast, returns both.
/// </summary>
public sealed class stGetCrossTopArenaOneRecordCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 12;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint param { get; set; }
    [Tag(6)] public t_MultiFightData? record { get; set; }
}

// Guesses

public sealed class stGetCrossTopArenaGuessInfoCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 13;
    /// <summary>
    /// guessdata has no count beside it; size is declared directly before friendid, the place where
    /// other messages put the count of the list that follows.
    /// </summary>
    [Tag(4)] public List<t_TopArenaUserGuess> guessdata { get; } = [];
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<uint> friendid { get; } = [];
}

public sealed class stGetCrossTopArenaGuessInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 14;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint lefttime { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_TopArenaGuess> data { get; } = [];
}

public sealed class stGetCrossTopArenaSetGuessCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 15;
    [Tag(4)] public uint roundid { get; set; }
    [Tag(5)] public uint chooseId { get; set; }
    [Tag(6)] public uint itemid { get; set; }
    [Tag(7)] public uint itemnum { get; set; }
}

/// <summary>
/// Partner of stGetCrossTopArenaSetGuessCmd_R, although the words of the name are in another order.
/// It returns the four chosen values one or two steps later in tag order: roundid moves from 4 to
/// 6, since result and lefttime come first.
/// </summary>
public sealed class stCrossGetTopArenaSetGuessCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 16;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint lefttime { get; set; }
    [Tag(6)] public uint roundid { get; set; }
    [Tag(7)] public uint chooseId { get; set; }
    [Tag(8)] public uint itemid { get; set; }
    [Tag(9)] public uint itemnum { get; set; }
    /// <summary>
    /// The updated guess as a whole, in the type that stGetCrossTopArenaGuessInfoCmd_S lists, so a
    /// handler can replace that one entry. Null until set.
    /// </summary>
    [Tag(10)] public t_TopArenaGuess? guessinfo { get; set; }
}

// Last season

public sealed class stCrossTopArenaLastSeasonTopCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 69, SUBTYPE = 17; }

public sealed class stCrossTopArenaLastSeasonTopCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 18;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_TopArenaUser> data { get; } = [];
}

public sealed class stCrossTopArenaGiveLikeCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 19;
    [Tag(4)] public uint rank { get; set; }
}

/// <summary>
/// The request names only a rank, so userid is returned here to identify whose likeCount changed.
/// </summary>
public sealed class stCrossTopArenaGiveLikeCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 20;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint userid { get; set; }
    [Tag(6)] public uint rank { get; set; }
    [Tag(7)] public uint likeCount { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Drop> data { get; } = [];
}

// Achievements, fight details and teams

public sealed class stCrossTopArenaGetAchieveRankCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 69, SUBTYPE = 21; }

public sealed class stCrossTopArenaGetAchieveRankCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 22;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Kept outside the list, so the player's own row is available even when data does not contain
    /// it. Null until set.
    /// </summary>
    [Tag(5)] public t_TopArenaAchieveRankItem? selfData { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_TopArenaAchieveRankItem> data { get; } = [];
}

public sealed class stCrossTopArenaGetRecordBaseCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 23;
    [Tag(4)] public uint recordid { get; set; }
    [Tag(5)] public uint param { get; set; }
}

public sealed class stCrossTopArenaGetRecordBaseCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 24;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint recordid { get; set; }
    [Tag(6)] public uint param { get; set; }
    [Tag(7)] public uint size { get; set; }
    /// <summary>
    /// Gives heroes and losses per fight through t_FightDetailBase, where
    /// stGetCrossTopArenaOneRecordCmd_S returns one t_MultiFightData.
    /// </summary>
    [Tag(8)] public List<t_FightDetailBase> data { get; } = [];
}

public sealed class stCrossTopArenaGetTeamInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 25;
    [Tag(4)] public uint userid { get; set; }
}

/// <summary>
/// Answers SUBTYPE 25 but returns no userid, so the caller keeps the id it asked about. destinyLev
/// is a list of its own beside data and is not counted by size.
/// </summary>
public sealed class stCrossTopArenaGetTeamInfoUserCmdResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 26;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public List<uint> destinyLev { get; } = [];
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_TeamBaseInfo> data { get; } = [];
}

// Notices

public sealed class stCrossTopArenaMailRewardCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 100;
    [Tag(4)] public uint rank { get; set; }
}

/// <summary>
/// Has no fields, so receiving it is the whole instruction.
/// </summary>
public sealed class stCrossTopArenaClearGuessCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 69, SUBTYPE = 101; }

public sealed class stCrossTopArenaGuessRewardCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 102;
    [Tag(4)] public uint atkid { get; set; }
    [Tag(5)] public uint defid { get; set; }
    [Tag(6)] public uint recordid { get; set; }
    [Tag(7)] public uint roundid { get; set; }
    [Tag(8)] public uint atkSupport { get; set; }
    [Tag(9)] public uint defSupport { get; set; }
    /// <summary>
    /// Says which side won; compare it with atkid and defid to find the user. It is a uint, so it
    /// needs a comparison.
    /// </summary>
    [Tag(10)] public uint isattackwin { get; set; }
}

/// <summary>
/// Describes one fight with mirrored fields for both sides. When adding a field for the attacker,
/// add one for the defender, or the two sides no longer match.
/// </summary>
public sealed class stCrossTopArenaFightRecordCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 103;
    [Tag(4)] public uint param { get; set; }
    [Tag(5)] public t_UserBase? attacker { get; set; }
    [Tag(6)] public t_UserBase? defender { get; set; }
    [Tag(7)] public uint recordid { get; set; }
    /// <summary>
    /// This t_CrossArenaTeam has its own userid besides the t_UserBase in attacker, so a builder
    /// must fill both from the same user. Null until set.
    /// </summary>
    [Tag(8)] public t_CrossArenaTeam? attackHero { get; set; }
    [Tag(9)] public t_CrossArenaTeam? defendHero { get; set; }
    [Tag(10)] public uint atringBuff { get; set; }
    [Tag(11)] public List<uint> atdestinyLev { get; } = [];
    [Tag(12)] public uint defringBuff { get; set; }
    [Tag(13)] public List<uint> defdestinyLev { get; } = [];
    [Tag(14)] public uint teamnum { get; set; }
}

/// <summary>
/// Adds one entry of the type that stGetCrossTopArenaGuessInfoCmd_R sends as a list.
/// </summary>
public sealed class stCrossTopArenaAddGuessDataCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 104;
    [Tag(4)] public t_TopArenaUserGuess? data { get; set; }
}

public sealed class stCrossTopArenaAddLikeCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 105;
    [Tag(4)] public uint likecount { get; set; }
}

public sealed class stCrossTopArenaBeChoosenCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 69, SUBTYPE = 106; }
public sealed class stCrossTopArenaCloseCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 69, SUBTYPE = 107; }

public sealed class stCrossTopArenaUpdateRoundCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 69, SUBTYPE = 108;
    /// <summary>
    /// Carries the round number and nothing else, so other state stays as last received.
    /// </summary>
    [Tag(4)] public uint round { get; set; }
}

// Records

public sealed class stGroupTopArenaUser : Record
{
    /// <summary>
    /// Places the user in a group by a field outside t_TopArenaUser, so a flat list can hold
    /// several groups and a reader sorts the entries by this id.
    /// </summary>
    [Tag(1)] public uint usergroupid { get; set; }
    [Tag(2)] public t_TopArenaUser? groupuser { get; set; }
}

public sealed class t_AchieveData : Record
{
    [Tag(1)] public uint m_AchieveId { get; set; }
    [Tag(2)] public uint m_AchieveTime { get; set; }
}

/// <summary>
/// Ties a list of teams to one user; userid is 0 until set, and an empty team list is valid for the
/// type.
/// </summary>
public sealed class t_CrossArenaTeam : Record
{
    [Tag(1)] public uint userid { get; set; }
    [Tag(2)] public List<t_FightTeamInfo> team { get; } = [];
}

public sealed class t_FightDetailBase : Record
{
    [Tag(1)] public uint attackWin { get; set; }
    [Tag(2)] public t_TopArenaUser? attacker { get; set; }
    [Tag(3)] public t_TopArenaUser? defender { get; set; }
    [Tag(4)] public List<t_HeroIconShow> atkhero { get; } = [];
    [Tag(5)] public List<t_HeroIconShow> defhero { get; } = [];
    /// <summary>
    /// Holds plain numbers, not t_HeroIconShow entries, so the dead heroes have to be looked up in
    /// atkhero.
    /// </summary>
    [Tag(6)] public List<uint> atkdead { get; } = [];
    [Tag(7)] public List<uint> defdead { get; } = [];
}

public sealed class t_HeroIconShow : Record
{
    /// <summary>
    /// uid and id are two different numbers, so a lookup must use the same one on both sides of the
    /// comparison.
    /// </summary>
    [Tag(1)] public uint uid { get; set; }
    [Tag(2)] public uint id { get; set; }
    [Tag(3)] public uint level { get; set; }
    [Tag(4)] public uint starLevel { get; set; }
}

public sealed class t_TopArenaAchieveRankItem : Record
{
    [Tag(1)] public t_TopArenaUser? user { get; set; }
    /// <summary>
    /// Nested and null until set, so sorting by m_AchieveTime needs a null check first.
    /// </summary>
    [Tag(2)] public t_AchieveData? achieve { get; set; }
    [Tag(3)] public uint rank { get; set; }
    [Tag(4)] public string zname { get; set; } = "";
}
