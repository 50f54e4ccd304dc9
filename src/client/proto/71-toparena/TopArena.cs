/*
 * Holds the messages of command type 71, for an arena with group matches, a cup, guesses on fights
 * and a table of the last season. Subtypes 1 to 22 form eleven pairs in which the odd number asks
 * and the following even number answers, so 7 asks for a cup group and 8 returns its fights. Keep
 * that rhythm when adding a pair. The classes only store values; checking results and keeping each
 * size in step with its list is left to the code that fills and reads them.
 */
namespace ProtoCmd;

// State and defence

public sealed class stGetTopArenaInfoCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 71, SUBTYPE = 1; }

public sealed class stGetTopArenaInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 2;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Null until set, which a reader has to allow for before showing the defending team.
    /// </summary>
    [Tag(5)] public t_TeamBasic? defHero { get; set; }
    [Tag(6)] public uint currentStatus { get; set; }
    [Tag(7)] public uint currentRound { get; set; }
    /// <summary>
    /// The yes-or-no fields of this message are uint, not bool, so C# does not accept them as a
    /// condition by themselves; compare them with a number.
    /// </summary>
    [Tag(8)] public uint isInBattle { get; set; }
    [Tag(9)] public uint lefttime { get; set; }
    [Tag(10)] public List<uint> givelike { get; } = [];
    [Tag(11)] public uint isCupFinish { get; set; }
    [Tag(12)] public uint groupid { get; set; }
    [Tag(13)] public uint needguess { get; set; }
    [Tag(14)] public uint nextSeasonLeftTime { get; set; }
    [Tag(15)] public uint lastRank { get; set; }
    [Tag(16)] public uint maxRank { get; set; }
    [Tag(17)] public uint isJoinGroupMatch { get; set; }
    [Tag(18)] public uint isJoinCupMatch { get; set; }
    /// <summary>
    /// A second group number beside groupid at tag 12. They are independent fields, so do not fill
    /// one from the other.
    /// </summary>
    [Tag(19)] public uint CupMatchGroupid { get; set; }
    [Tag(20)] public uint CupMatchMaxRoud { get; set; }
    [Tag(21)] public uint CurrentSeasonId { get; set; }
}

public sealed class stSetTopArenaDefCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 3;
    /// <summary>
    /// One team, in spite of the plural name; the type 70 and 75 messages that set teams send a
    /// list instead.
    /// </summary>
    [Tag(4)] public t_TeamBasic? heros { get; set; }
}

public sealed class stSetTopArenaDefCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 4;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// The answer has room for the team as well as the result, so a receiver can update from it
    /// without remembering what was sent.
    /// </summary>
    [Tag(5)] public t_TeamBasic? heros { get; set; }
}

// Groups, cup and fights

public sealed class stGetTopArenaGroupCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 71, SUBTYPE = 5; }

public sealed class stGetTopArenaGroupCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 6;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// The list is flat and each entry names its own group. Entries with usergroupid 1, 1 and 2 put
    /// two users in group 1 and one in group 2, so readers have to sort them by that field.
    /// </summary>
    [Tag(5)] public List<stGroupTopArenaLocalUser> data { get; } = [];
}

public sealed class stGetTopArenaCupCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 7;
    [Tag(4)] public uint groupid { get; set; }
}

public sealed class stGetTopArenaCupCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 8;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Repeats the field of the request, which lets a receiver tell which group an answer belongs
    /// to when it has asked for more than one.
    /// </summary>
    [Tag(5)] public uint groupid { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_TopArenaOneFight> data { get; } = [];
}

public sealed class stGetTopArenaGroupRecordCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 9;
    [Tag(4)] public uint userid { get; set; }
}

public sealed class stGetTopArenaGroupRecordCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 10;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint userid { get; set; }
    /// <summary>
    /// Two counts accompany one list, so they may differ: totalsize 30 with size 10 and ten entries
    /// in data is a possible message. Use data.Count when looping.
    /// </summary>
    [Tag(6)] public uint totalsize { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_TopArenaOneFight> data { get; } = [];
}

public sealed class stGetTopArenaOneRecordCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 11;
    [Tag(4)] public uint recordid { get; set; }
    [Tag(5)] public uint param { get; set; }
}

public sealed class stGetTopArenaOneRecordCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 12;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Has the same name, type and tag 5 as in the request, so a caller can recognise its own value
    /// in the answer.
    /// </summary>
    [Tag(5)] public uint param { get; set; }
    [Tag(6)] public t_OneFightRecord? record { get; set; }
}

// Guesses

public sealed class stGetTopArenaGuessInfoCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 71, SUBTYPE = 13; }

public sealed class stGetTopArenaGuessInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 14;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint lefttime { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_TopArenaGuess> data { get; } = [];
}

public sealed class stGetTopArenaSetGuessCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 15;
    [Tag(4)] public uint roundid { get; set; }
    [Tag(5)] public uint chooseId { get; set; }
    [Tag(6)] public uint itemid { get; set; }
    /// <summary>
    /// Unsigned, so an amount cannot be negative. Zero is also what remains when the field was
    /// never set.
    /// </summary>
    [Tag(7)] public uint itemnum { get; set; }
}

public sealed class stGetTopArenaSetGuessCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 16;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint lefttime { get; set; }
    /// <summary>
    /// One guess, where stGetTopArenaGuessInfoCmd_S brings a list. A receiver can replace a single
    /// entry with it, after checking for null.
    /// </summary>
    [Tag(6)] public t_TopArenaGuess? guessinfo { get; set; }
}

// Last season and teams

public sealed class stTopArenaLastSeasonTopCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 71, SUBTYPE = 17; }

public sealed class stTopArenaLastSeasonTopCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 18;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_TopArenaUser> data { get; } = [];
}

public sealed class stTopArenaGiveLikeCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 19;
    [Tag(4)] public uint rank { get; set; }
}

/// <summary>
/// The request names only a rank; the answer adds the userid, the like count and a list of drops,
/// so the display can be updated from this message alone.
/// </summary>
public sealed class stTopArenaGiveLikeCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 20;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint userid { get; set; }
    [Tag(6)] public uint rank { get; set; }
    [Tag(7)] public uint likeCount { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Drop> data { get; } = [];
}

public sealed class stTopArenaGetTeamInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 21;
    [Tag(4)] public uint userid { get; set; }
}

public sealed class stTopArenaGetTeamInfoUserCmdResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 71, SUBTYPE = 22;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint heroGloryLevel { get; set; }
    /// <summary>
    /// Has no count field beside it, unlike the lists in most answers here, so its length is
    /// heroProAdd.Count.
    /// </summary>
    [Tag(6)] public List<uint> heroProAdd { get; } = [];
    [Tag(7)] public t_TeamBaseInfo? data { get; set; }
}

// Record

public sealed class stGroupTopArenaLocalUser : Record
{
    [Tag(1)] public uint usergroupid { get; set; }
    /// <summary>
    /// The group number can be present while the user is null, so check before reading the user.
    /// </summary>
    [Tag(2)] public t_TopArenaUser? groupuser { get; set; }
}
