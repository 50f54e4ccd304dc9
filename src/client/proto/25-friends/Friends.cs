/*
 * Defines the type 25 messages for friends: lists, searches, requests, adding and deleting, gifts,
 * blocked players, teams and help at sea. t_FriendBaseInfo describes a player and is reused for
 * requests, searches, recommendations and blocked players, while t_FriendInfo adds the gift state
 * that only friends need. Most actions have a result message with the next subtype, and separate
 * notices tell of changes such as a deletion. The messages hold no friend list themselves, so the
 * receiver must apply adds, deletions and changes to its own copy. Subtypes don't follow the order
 * of the sections, so look through them all before taking a number.
 */
namespace ProtoCmd;

// Finding and keeping friends

public sealed class t_FriendBaseInfo : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public string zone { get; set; } = "";
    [Tag(4)] public uint level { get; set; }
    [Tag(5)] public uint offLineTime { get; set; }
    [Tag(6)] public uint fightPowerAll { get; set; }
    [Tag(7)] public string unionName { get; set; } = "";
    [Tag(8)] public uint frame { get; set; }
    [Tag(9)] public uint face { get; set; }
}

/// <summary>
/// Holds the player's details in parentfield instead of inheriting them, so name and level are one
/// step further in and parentfield must be checked for null.
/// </summary>
public sealed class t_FriendInfo : Record
{
    [Tag(1)] public t_FriendBaseInfo? parentfield { get; set; }
    [Tag(2)] public uint spSend { get; set; }
    [Tag(3)] public uint spBeSend { get; set; }
    [Tag(4)] public uint spTake { get; set; }
}

public sealed class stFriendListLoad() : Message(TYPE, SUBTYPE) { public const byte TYPE = 25, SUBTYPE = 1; }

/// <summary>
/// Two kinds of number stand side by side: takeSpNum, sendSpNum and shareCount belong to the whole
/// list, while spSend, spBeSend and spTake are kept for each friend in info.
/// </summary>
public sealed class stFriendListLoadResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 2;
    [Tag(4)] public uint takeSpNum { get; set; }
    [Tag(5)] public uint sendSpNum { get; set; }
    [Tag(6)] public uint shareCount { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_FriendInfo> info { get; } = [];
}

public sealed class stFriendRequestListLoad() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 3;
    [Tag(4)] public uint type { get; set; }
}

/// <summary>
/// Repeats type from the request, so the receiver knows which of its lists to fill. The rows are
/// t_FriendBaseInfo and so carry no gift state.
/// </summary>
public sealed class stFriendRequestListLoadResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 4;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public uint type { get; set; }
    [Tag(6)] public List<t_FriendBaseInfo> info { get; } = [];
}

/// <summary>
/// zone, name and id are present whatever searchType says; the ones left unset read as empty
/// strings or 0, so the reader must go by searchType and not by which fields look filled.
/// </summary>
public sealed class stFriendSearch() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 5;
    [Tag(4)] public uint searchType { get; set; }
    [Tag(5)] public string zone { get; set; } = "";
    [Tag(6)] public string name { get; set; } = "";
    [Tag(7)] public uint id { get; set; }
}

/// <summary>
/// Repeats searchType but not the name or id searched for, so the asker has to remember those. info
/// is a list, so it can hold no match, one or several.
/// </summary>
public sealed class stFriendSearchResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 6;
    [Tag(4)] public uint searchType { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_FriendBaseInfo> info { get; } = [];
}

public sealed class stFriendRequest() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 7;
    [Tag(4)] public uint sourceid { get; set; }
    [Tag(5)] public uint targetid { get; set; }
}

/// <summary>
/// Repeats both ids at the tags they have in the request, with result added after them, so the
/// answer names its request in full.
/// </summary>
public sealed class stFriendRequestResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 8;
    [Tag(4)] public uint sourceid { get; set; }
    [Tag(5)] public uint targetid { get; set; }
    [Tag(6)] public uint result { get; set; }
}

/// <summary>
/// Gives only a number, not the players; their details come in the info list of
/// stFriendRequestListLoadResult.
/// </summary>
public sealed class stFriendRequestNotify() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 9;
    [Tag(4)] public uint num { get; set; }
}

public sealed class stFriendAdd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 10;
    [Tag(4)] public uint sourceid { get; set; }
    [Tag(5)] public uint userID { get; set; }
    [Tag(6)] public uint addType { get; set; }
    [Tag(7)] public t_FriendInfo? friendInfo { get; set; }
}

/// <summary>
/// result takes tag 7 here, which pushes friendInfo from tag 7 in stFriendAdd to tag 8. Check
/// friendInfo for null before adding it to a list.
/// </summary>
public sealed class stFriendAddResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 11;
    [Tag(4)] public uint sourceid { get; set; }
    [Tag(5)] public uint userID { get; set; }
    [Tag(6)] public uint addType { get; set; }
    [Tag(7)] public uint result { get; set; }
    [Tag(8)] public t_FriendInfo? friendInfo { get; set; }
}

/// <summary>
/// Carries the whole friend record, so a receiver can add the entry without loading the list again.
/// </summary>
public sealed class stFriendAddNofity() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 12;
    [Tag(4)] public t_FriendInfo? friendInfo { get; set; }
}

public sealed class stFriendDel() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 13;
    [Tag(4)] public uint sourceID { get; set; }
    [Tag(5)] public uint friendID { get; set; }
}

/// <summary>
/// sourceID from the request is dropped, so friendID moves from tag 5 to tag 4.
/// </summary>
public sealed class stFriendDelResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 14;
    [Tag(4)] public uint friendID { get; set; }
    [Tag(5)] public uint result { get; set; }
}

/// <summary>
/// Only the id is given, enough to remove an entry from a list already loaded but not to show a
/// name for one that isn't there.
/// </summary>
public sealed class stFriendDelNotify() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 15;
    [Tag(4)] public uint delFriendID { get; set; }
}

/// <summary>
/// Like stFriendListLoadResult but without shareCount, so keep the old shareCount when applying
/// this. That also moves size and info down one tag, to 6 and 7.
/// </summary>
public sealed class stFriendListChange() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 20;
    [Tag(4)] public uint takeSpNum { get; set; }
    [Tag(5)] public uint sendSpNum { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_FriendInfo> info { get; } = [];
}

public sealed class stFriendNotifySendSp() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 21;
    [Tag(4)] public uint friendID { get; set; }
}

/// <summary>
/// Sends many ids at once. The list can only be filled in place, and size has to be set along with
/// it: for ids 7 and 9, size is 2.
/// </summary>
public sealed class stFriendBatchDel() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 22;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> friendIDs { get; } = [];
}

/// <summary>
/// One result stands for the whole batch and no ids come back, so the sender must keep its list to
/// know which friends were meant.
/// </summary>
public sealed class stFriendBatchDelResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 23;
    [Tag(4)] public uint result { get; set; }
}

/// <summary>
/// Names no players, only an addType, so the choice of whom it covers isn't in the message.
/// </summary>
public sealed class stFriendAddAll() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 30;
    [Tag(4)] public uint addType { get; set; }
}

public sealed class stFriendAddAllResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 31;
    [Tag(4)] public uint addType { get; set; }
    [Tag(5)] public uint result { get; set; }
}

/// <summary>
/// Names two players, myid and toFriendId, so don't take one for the other when looking up whose
/// state has changed.
/// </summary>
public sealed class stFriendOnlineStateNtf() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 66;
    [Tag(4)] public uint myid { get; set; }
    [Tag(5)] public uint opt { get; set; }
    [Tag(6)] public uint time { get; set; }
    [Tag(7)] public uint toFriendId { get; set; }
}

public sealed class stFriendRecommendR() : Message(TYPE, SUBTYPE) { public const byte TYPE = 25, SUBTYPE = 70; }

/// <summary>
/// Has the same kind of rows as stFriendSearchResult but calls them userinfo and places them at tag
/// 6, not 7.
/// </summary>
public sealed class stFriendRecommendS() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 71;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_FriendBaseInfo> userinfo { get; } = [];
}

// Gifts to friends

public sealed class stFriendSendSp() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 16;
    [Tag(4)] public uint sourceID { get; set; }
    [Tag(5)] public uint friendID { get; set; }
    [Tag(6)] public uint sendType { get; set; }
}

/// <summary>
/// Repeats friendID and sendType so that the right entry can be updated; sendSpCount is a value
/// beside them, not an amount worked out here.
/// </summary>
public sealed class stFriendSendSpResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 17;
    [Tag(4)] public uint friendID { get; set; }
    [Tag(5)] public uint sendType { get; set; }
    [Tag(6)] public uint sendSpCount { get; set; }
    [Tag(7)] public uint result { get; set; }
}

public sealed class stFriendTakeSp() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 18;
    [Tag(4)] public uint friendID { get; set; }
    [Tag(5)] public uint takeType { get; set; }
}

/// <summary>
/// takeType and friendID are swapped against stFriendTakeSp, which has friendID at tag 4 and
/// takeType at tag 5. Both are uint, so mixing them up would compile without complaint.
/// </summary>
public sealed class stFriendTakeSpResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 19;
    [Tag(4)] public uint takeType { get; set; }
    [Tag(5)] public uint friendID { get; set; }
    [Tag(6)] public uint takeSpCount { get; set; }
    [Tag(7)] public uint result { get; set; }
}

/// <summary>
/// The drops come in a message of their own, with no friendID, so they can't be tied to one friend
/// from this alone.
/// </summary>
public sealed class stFriendTakeSpDropS() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 132;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> data { get; } = [];
}

// Blocked players

public sealed class stBlockListInfo() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 34;
    /// <summary>
    /// Stored apart from info, so loop by info.Count; an unset size reads 0 even when there are
    /// rows.
    /// </summary>
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_FriendBaseInfo> info { get; } = [];
}

public sealed class stAddBlockListR() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 35;
    [Tag(4)] public uint blockID { get; set; }
}

/// <summary>
/// Gives the blocked player's details as well as the id, so the entry can be shown at once. info
/// can be null, in which case only blockID is known.
/// </summary>
public sealed class stAddBlockListS() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 36;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint blockID { get; set; }
    [Tag(6)] public t_FriendBaseInfo? info { get; set; }
}

public sealed class stDelBlockListR() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 37;
    [Tag(4)] public uint blockID { get; set; }
}

/// <summary>
/// Returns only the id, since removing an entry needs no details.
/// </summary>
public sealed class stDelBlockListS() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 38;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint blockID { get; set; }
}

// Teams, and help at sea

public sealed class stGetTeamInfo_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 130;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint uid { get; set; }
}

/// <summary>
/// team has no size beside it, so use team.Count. uid moves from tag 5 to tag 6 because result
/// comes between type and uid.
/// </summary>
public sealed class stGetTeamInfo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 131;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint uid { get; set; }
    [Tag(7)] public List<t_HeroBase> team { get; } = [];
}

/// <summary>
/// friendid is a list despite its singular name, so one message can reach several friends. sourceid
/// is one value that applies to them all.
/// </summary>
public sealed class stSeaSendAssistToGolbalCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 172;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint compainid { get; set; }
    [Tag(6)] public uint sourceid { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<uint> friendid { get; } = [];
}

/// <summary>
/// Has no friendid, unlike stSeaSendAssistToGolbalCmd; the first three fields keep the same tags, 4
/// to 6.
/// </summary>
public sealed class stSeaGetAssistFromGolbalCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 173;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint compainid { get; set; }
    [Tag(6)] public uint sourceid { get; set; }
}

/// <summary>
/// Has the same fields and tags as stSeaSendAssistToGolbalCmd, so only the subtype, 174 against
/// 172, tells removing from sending.
/// </summary>
public sealed class stSeaDelAssistToGolCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 174;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint compainid { get; set; }
    [Tag(6)] public uint sourceid { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<uint> friendid { get; } = [];
}

/// <summary>
/// Names what to remove by activityid, compainid and sourceid together; compare all three, since
/// one source may have entries for several activities.
/// </summary>
public sealed class stSeaDelAssistFromGolbalCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 25, SUBTYPE = 175;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint compainid { get; set; }
    [Tag(6)] public uint sourceid { get; set; }
}
