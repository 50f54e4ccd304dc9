/*
 * Defines the messages for creating, finding, joining and running a union, and for looking at
 * unions and their members. Each action is a request followed by a result with the next subtype,
 * such as 2 and 3, while the notify messages 1, 14, 17 and 20 stand alone. The classes carry
 * values and do not act on them: a level limit or a post is applied by the code that handles the
 * message. Strings start empty, lists start empty, and the single nested record starts null.
 */
namespace ProtoCmd;

// Joining, leaving and posts

public sealed class stNotifyJoinUnionUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 1; }

public sealed class stCreateUnionUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 2;
    [Tag(4)] public string name { get; set; } = "";
    [Tag(5)] public uint icon { get; set; }
    [Tag(6)] public string zone { get; set; } = "";
    [Tag(7)] public string word { get; set; } = "";
    [Tag(8)] public uint recruit { get; set; }
    [Tag(9)] public uint allowlevel { get; set; }
}

/// <summary>
/// Repeats name, icon, zone and word at their request tags 4 to 7, then uses tag 8 for result,
/// which is recruit in the request. recruit and allowlevel do not come back, so a caller that wants
/// to show them must keep its own values.
/// </summary>
public sealed class stCreateUnionResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 3;
    [Tag(4)] public string name { get; set; } = "";
    [Tag(5)] public uint icon { get; set; }
    [Tag(6)] public string zone { get; set; } = "";
    [Tag(7)] public string word { get; set; } = "";
    [Tag(8)] public uint result { get; set; }
}

public sealed class stSearchUnionUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 4;
    [Tag(4)] public uint searchType { get; set; }
    [Tag(5)] public string zone { get; set; } = "";
    [Tag(6)] public string name { get; set; } = "";
}

/// <summary>
/// Repeats all three search fields at tags 4 to 6, unchanged from the request, so the rows can be
/// shown with the search that produced them and a late answer can be recognised.
/// </summary>
public sealed class stSearchUnionResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 5;
    [Tag(4)] public uint searchType { get; set; }
    [Tag(5)] public string zone { get; set; } = "";
    [Tag(6)] public string name { get; set; } = "";
    [Tag(7)] public uint result { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_UnionRequest> data { get; } = [];
}

public sealed class stJoinUnionUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 6;
    [Tag(4)] public uint unionID { get; set; }
}

/// <summary>
/// Holds joinstate apart from result, so the two can vary independently and neither replaces the
/// other. unionID stays at tag 4 as in the request.
/// </summary>
public sealed class stJoinUnionResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 7;
    [Tag(4)] public uint unionID { get; set; }
    [Tag(5)] public uint joinstate { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint isJoinUnionFight { get; set; }
}

public sealed class stSetUnionUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 8;
    [Tag(4)] public uint icon { get; set; }
    [Tag(5)] public uint recruit { get; set; }
    [Tag(6)] public uint allowlevel { get; set; }
    [Tag(7)] public string word { get; set; } = "";
}

/// <summary>
/// Departs from the request's layout after tag 5: tag 6 is allowlevel there and result here,
/// allowlevel moves to 7 and word from 7 to 9. Tag 6 is a uint in both, so mixing up the classes
/// would read a level as a result without any type mismatch.
/// </summary>
public sealed class stSetUnionResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 9;
    [Tag(4)] public uint icon { get; set; }
    [Tag(5)] public uint recruit { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint allowlevel { get; set; }
    /// <summary>
    /// Has no counterpart in the request, so it cannot be filled by copying the request's fields.
    /// </summary>
    [Tag(8)] public uint changeicon { get; set; }
    [Tag(9)] public string word { get; set; } = "";
}

public sealed class stNoticeUnionUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 10;
    [Tag(4)] public string word { get; set; } = "";
}

/// <summary>
/// Sends the notice text back with the result, so the receiver can update its display from this
/// message alone.
/// </summary>
public sealed class stNoticeUnionResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 11;
    [Tag(4)] public string word { get; set; } = "";
    [Tag(5)] public uint result { get; set; }
}

public sealed class stPostChangeUnionUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 12;
    [Tag(4)] public uint memberID { get; set; }
    [Tag(5)] public uint post { get; set; }
}

/// <summary>
/// Repeats memberID and post at the request's tags and adds result after them, so the changed
/// member can be updated without looking up the request.
/// </summary>
public sealed class stPostChangeUnionResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 13;
    [Tag(4)] public uint memberID { get; set; }
    [Tag(5)] public uint post { get; set; }
    [Tag(6)] public uint result { get; set; }
}

/// <summary>
/// Carries the post but no memberID, unlike the two messages before it, so the receiver has to know
/// from context whose post it is.
/// </summary>
public sealed class stNotifyPostChangeUnionUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 14;
    [Tag(4)] public uint post { get; set; }
}

public sealed class stKickUnionUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 15;
    [Tag(4)] public uint memberID { get; set; }
}

public sealed class stKickUnionResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 16;
    [Tag(4)] public uint memberID { get; set; }
    [Tag(5)] public uint result { get; set; }
}

public sealed class stNotifyBeKickUnionUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 17; }

public sealed class stChangeMasterUnionUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 18;
    [Tag(4)] public uint memberID { get; set; }
}

/// <summary>
/// Has the same layout as stKickUnionResultUserCmd, with memberID at tag 4 and result at 5. Only
/// the class, or subtype 19 against 16, tells the two apart.
/// </summary>
public sealed class stChangeMasterUnionResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 19;
    [Tag(4)] public uint memberID { get; set; }
    [Tag(5)] public uint result { get; set; }
}

public sealed class stNotifyBeMasterUnionUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 20; }
public sealed class stQuitUnionUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 21; }

public sealed class stQuitUnionResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 22;
    [Tag(4)] public uint tp { get; set; }
    [Tag(5)] public uint result { get; set; }
}

public sealed class stGetRequestUnionUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 23; }

public sealed class stGetRequestUnionResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 24;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    /// <summary>
    /// Holds t_UnionRequestUser rows, whereas the union search returns t_UnionRequest; the names
    /// are close but the types are not interchangeable.
    /// </summary>
    [Tag(6)] public List<t_UnionRequestUser> data { get; } = [];
}

/// <summary>
/// One kind of message covers the different operations on a request: opType picks the operation and
/// requestID the request it applies to.
/// </summary>
public sealed class stRequestOpUnionUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 25;
    [Tag(4)] public uint opType { get; set; }
    [Tag(5)] public uint requestID { get; set; }
}

/// <summary>
/// Keeps opType and requestID at tags 4 and 5, so answers to several operations can be told apart;
/// the id alone would not show which operation was meant. join is a value of its own beside result.
/// </summary>
public sealed class stRequestOpUnionResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 26;
    [Tag(4)] public uint opType { get; set; }
    [Tag(5)] public uint requestID { get; set; }
    [Tag(6)] public uint join { get; set; }
    [Tag(7)] public uint result { get; set; }
}

// Looking at unions and members

public sealed class stGetUnionUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 57;
    [Tag(4)] public uint questType { get; set; }
    [Tag(5)] public uint unionID { get; set; }
}

/// <summary>
/// Repeats questType and unionID at the request's tags, which puts result as far back as tag 8.
/// Union and members are separate parts of the answer, one nullable and one a list.
/// </summary>
public sealed class stGetUnionResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 58;
    [Tag(4)] public uint questType { get; set; }
    [Tag(5)] public uint unionID { get; set; }
    [Tag(6)] public uint lastLeaveUnionTime { get; set; }
    [Tag(7)] public uint jointime { get; set; }
    [Tag(8)] public uint result { get; set; }
    /// <summary>
    /// Null until set, while members is an empty list at that point, so check this by itself before
    /// reading the union.
    /// </summary>
    [Tag(9)] public t_Union? unionData { get; set; }
    [Tag(10)] public uint size { get; set; }
    [Tag(11)] public List<t_UnionMember> members { get; } = [];
}

public sealed class stGetUnionMemberUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 59;
    [Tag(4)] public uint uid { get; set; }
}

/// <summary>
/// Repeats uid, moved from tag 4 to 5 by result, so the details can be tied to the member asked
/// for. heros has no size beside it; use heros.Count.
/// </summary>
public sealed class stGetUnionMemberResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 60;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint uid { get; set; }
    [Tag(6)] public List<t_ArenaHero> heros { get; } = [];
    [Tag(7)] public uint petID { get; set; }
    [Tag(8)] public uint isfriend { get; set; }
    [Tag(9)] public uint petrefinelevel { get; set; }
}

public sealed class stUnionBaseInfoUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 123; }

/// <summary>
/// Several values come in two versions that differ by prefix, such as unionIsJoin and usIsJoin, or
/// unionSeasonPoint and usSeasonPoint. All are uint, so the compiler will not notice if one is read
/// for the other.
/// </summary>
public sealed class stUnionBaseInfoResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 124;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint fightStatus { get; set; }
    [Tag(6)] public uint unionIsJoin { get; set; }
    [Tag(7)] public uint unionCamp { get; set; }
    [Tag(8)] public uint unionSeasonPoint { get; set; }
    [Tag(9)] public uint unionRank { get; set; }
    [Tag(10)] public uint usSeasonPoint { get; set; }
    [Tag(11)] public uint usIsApply { get; set; }
    [Tag(12)] public uint usIsJoin { get; set; }
    /// <summary>
    /// Named as time left, like the two fields after it. A countdown therefore has to start from
    /// the moment of arrival, which the receiver must note because the message does not carry it.
    /// </summary>
    [Tag(13)] public uint seasonLeftTime { get; set; }
    [Tag(14)] public uint weekLeftTime { get; set; }
    [Tag(15)] public uint fighBegintLeftTime { get; set; }
    [Tag(16)] public uint winCamp { get; set; }
    [Tag(17)] public uint unSeasonWinPoint { get; set; }
    [Tag(18)] public uint unSeasonDays { get; set; }
    [Tag(19)] public uint summary { get; set; }
    [Tag(20)] public uint nextbattletime { get; set; }
    /// <summary>
    /// The last of 18 numbers, at tags 4 to 21. A further field would take 22, which leaves the
    /// existing tags as they are.
    /// </summary>
    [Tag(21)] public uint firstseason { get; set; }
}
