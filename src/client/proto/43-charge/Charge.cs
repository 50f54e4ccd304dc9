/*
 * Defines type 43 messages for charge status, accumulated payments, orders, stored client data,
 * attack teams, advertisements, surveys and the game circle, followed by records. Requests carry
 * the ids or choices, and the matching replies mostly repeat them beside a result, a list or both.
 * The tags of repeated fields can differ between the two, so each class has to be read by its own
 * numbering. The records tMonthCard, tEnjoyPrivilege and t_UpgradeGift are nested by the month
 * card, privilege and upgrade gift messages, which also use type 43, so changing a record changes
 * those messages too.
 */
namespace ProtoCmd;

// First charge and status

public sealed class stFirstChargeMainInfoUserCmdS2C() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// Several groups of messages share type 43, so a subtype must be unique across all of them: 38
    /// to 40 are used here, 67 to 72 by month cards and 90 to 96 by hero gifts.
    /// </summary>
    public const byte TYPE = 43, SUBTYPE = 38;
    [Tag(4)] public uint totalCharge { get; set; }
    /// <summary>
    /// Neither list in this message comes with a size field, so their lengths are known only from
    /// Count.
    /// </summary>
    [Tag(5)] public List<uint> gotAwards { get; } = [];
    [Tag(6)] public List<t_FirstChargeGroup> data { get; } = [];
}

/// <summary>
/// Holds the same total and group records as stFirstChargeMainInfoUserCmdS2C, but tag 5 is a number
/// here and the gotAwards list there.
/// </summary>
public sealed class stFirstChargeAchievedUserCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 39;
    [Tag(4)] public uint totalCharge { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_FirstChargeGroup> data { get; } = [];
}

/// <summary>
/// Has ids and a size but no result, so it cannot state an outcome apart from the ids it lists.
/// </summary>
public sealed class stFirstChargeGetAwardUserCmdCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 40;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> keyids { get; } = [];
}

/// <summary>
/// Has no fields, so the type and subtype are the whole content. The single-status pair below asks
/// the same for one objId.
/// </summary>
public sealed class stChargeSystemAllStatusUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 43, SUBTYPE = 54; }

public sealed class stChargeSystemAllStatusResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 55;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> data { get; } = [];
}

public sealed class stChargeSystemSingleStatusUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 56;
    [Tag(4)] public uint objId { get; set; }
}

public sealed class stChargeSystemSingleStatusResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 57;
    [Tag(4)] public uint objId { get; set; }
    /// <summary>
    /// Stored as a number, so it must be compared and not used directly as a condition. The objId
    /// beside it says which item it belongs to.
    /// </summary>
    [Tag(5)] public uint is1st { get; set; }
}

// Charges added up

public sealed class stCumulativePayGetInfo_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 43, SUBTYPE = 74; }

public sealed class stCumulativePayGetInfo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 75;
    [Tag(4)] public uint payNum { get; set; }
    [Tag(5)] public uint isAllReward { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<uint> rewardIds { get; } = [];
}

public sealed class stCumulativePayReward_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 76;
    [Tag(4)] public uint id { get; set; }
}

/// <summary>
/// id stays on tag 4 as in the request because result follows it. The order replies below put
/// result first and so move their repeated fields up by one.
/// </summary>
public sealed class stCumulativePayReward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 77;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

// Orders

public sealed class stNewOrderSetAwardKindCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 100;
    [Tag(4)] public uint activityId { get; set; }
    [Tag(5)] public uint index { get; set; }
}

/// <summary>
/// With result on tag 4, activityId and index move from tags 4 and 5 in the request to 5 and 6.
/// </summary>
public sealed class stNewOrderSetAwardKindResultCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 101;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint activityId { get; set; }
    [Tag(6)] public uint index { get; set; }
}

public sealed class stNewOrderBuyScoreCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 102;
    [Tag(4)] public uint activityId { get; set; }
    /// <summary>
    /// Unsigned, so work out the amount with care: in C#'s default unchecked arithmetic, 5 minus 7
    /// gives 4294967294 and not a negative number.
    /// </summary>
    [Tag(5)] public uint diamondNum { get; set; }
}

public sealed class stNewOrderBuyScoreResultCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 103;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint activityId { get; set; }
    [Tag(6)] public uint diamondNum { get; set; }
}

// Client data, system attack and advertisements

public sealed class stClientDataReqOrSetDataReq() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 200;
    /// <summary>
    /// One class serves both uses, and this number tells them apart. It starts at 0, so a sender
    /// that wants another value must set it; data may be null whichever is chosen.
    /// </summary>
    [Tag(4)] public uint reqOrSet { get; set; }
    [Tag(5)] public uint sort { get; set; }
    [Tag(6)] public stClientData? data { get; set; }
}

/// <summary>
/// Carries a single entry that may be null, while stClientDataReqOrSetDataList carries any number
/// under one sort. Neither repeats reqOrSet, so the reply does not show which use it answers.
/// </summary>
public sealed class stClientDataReqOrSetDataRsp() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 201;
    [Tag(4)] public uint sort { get; set; }
    [Tag(5)] public stClientData? data { get; set; }
}

public sealed class stClientDataReqOrSetDataList() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 202;
    [Tag(4)] public uint sort { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<stClientData> datalist { get; } = [];
}

public sealed class stSaveSystemAttackDataR() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 203;
    [Tag(4)] public uint systemid { get; set; }
    /// <summary>
    /// Sent without a size, although stGetSystemAttackDataS has one for the same kind of list.
    /// </summary>
    [Tag(5)] public List<stAttackTeam> team { get; } = [];
}

public sealed class stSaveSystemAttackDataS() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 204;
    [Tag(4)] public uint systemid { get; set; }
    [Tag(5)] public uint result { get; set; }
}

public sealed class stGetSystemAttackDataR() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 205;
    [Tag(4)] public uint systemid { get; set; }
}

public sealed class stGetSystemAttackDataS() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 206;
    /// <summary>
    /// Takes tag 4 and pushes systemid to tag 5, while the other three attack data messages have
    /// systemid on tag 4.
    /// </summary>
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public uint systemid { get; set; }
    [Tag(6)] public List<stAttackTeam> team { get; } = [];
}

public sealed class stGetAdCdsS() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 207;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// A list of pairs and not a dictionary: finding an entry means scanning, and nothing here
    /// prevents two entries with the same id.
    /// </summary>
    [Tag(5)] public List<IdVal> ad2cd { get; } = [];
}

// Surveys and game circle

public sealed class stMiscSurveyCompleteListUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 59;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> data { get; } = [];
}

/// <summary>
/// Reports one id, where stMiscSurveyCompleteListUserCmd_S carries a list, so it does not replace
/// that list.
/// </summary>
public sealed class stMiscSurveyCompleteNotifyUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 62;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint tp { get; set; }
}

public sealed class stGameCircleInfo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 78;
    [Tag(4)] public uint score { get; set; }
    [Tag(5)] public List<uint> rewardtask { get; } = [];
    /// <summary>
    /// One size for a message with two lists. It is numbered just before rewardPointIds; rewardtask
    /// has only its own Count.
    /// </summary>
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<uint> rewardPointIds { get; } = [];
}

public sealed class stGameCircleReward_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 79;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint id { get; set; }
}

/// <summary>
/// Repeats both type and id on the tags they have in the request, so an answer can be matched on
/// the two together.
/// </summary>
public sealed class stGameCircleReward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 80;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drop { get; } = [];
}

// Records

public sealed class stAttackTeam : Record
{
    [Tag(1)] public uint id { get; set; }
    /// <summary>
    /// Keeps the order in which ids are added. Nothing here limits the length or rejects a repeated
    /// id.
    /// </summary>
    [Tag(2)] public List<uint> heroids { get; } = [];
}

public sealed class stClientData : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint val { get; set; }
}

public sealed class tEnjoyPrivilege : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint isBuy { get; set; }
    [Tag(3)] public uint expiryTime { get; set; }
    /// <summary>
    /// May be null when not set, so it needs a check that the lists in other records do not.
    /// </summary>
    [Tag(4)] public byte[]? rewards { get; set; }
    [Tag(5)] public uint score { get; set; }
}

/// <summary>
/// Used in two ways: as entries of the list in stComplexNewMonthCardGetInfo_S, and singly, where it
/// may be null, in stComplexNewMonthCardActivate_S.
/// </summary>
public sealed class tMonthCard : Record
{
    [Tag(1)] public uint cardType { get; set; }
    [Tag(2)] public uint curReward { get; set; }
    [Tag(3)] public uint expiryTime { get; set; }
}

public sealed class t_FirstChargeGroup : Record
{
    [Tag(1)] public uint group { get; set; }
    [Tag(2)] public uint achievedTime { get; set; }
}

public sealed class t_UGift : Record
{
    [Tag(1)] public uint buyTime { get; set; }
    /// <summary>
    /// Signed, while dayid in the upgrade gift reward messages is a uint, so looking one up in this
    /// list needs a cast.
    /// </summary>
    [Tag(2)] public List<int> rewardDays { get; } = [];
}

/// <summary>
/// The outer of two nested levels: each t_UpgradeGift holds t_UGift entries, and each of those has
/// its own buyTime and rewardDays. The time range belongs to the outer record, so it covers its
/// gifts together.
/// </summary>
public sealed class t_UpgradeGift : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint startTime { get; set; }
    /// <summary>
    /// Unsigned like startTime. Compare two times before subtracting them, since a negative
    /// difference would wrap to a very large number.
    /// </summary>
    [Tag(3)] public uint endTime { get; set; }
    [Tag(4)] public List<t_UGift> gifts { get; } = [];
}
