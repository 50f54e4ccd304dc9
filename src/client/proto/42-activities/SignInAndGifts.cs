/*
 * Defines the type 42 messages for hero-up cards, vouchers, charge gifts, the month card, signing
 * in and system gifts, together with records that some of them nest. Each message passes its own
 * TYPE and SUBTYPE constants to the Message constructor, so every instance of a class carries the
 * same pair. Message fields are numbered from tag 4 and record fields from tag 1. The classes only
 * hold data: callers set the properties, add to the lists in place, and keep a size field in step
 * with its list themselves.
 */
namespace ProtoCmd;

// New heroes

public sealed class stNewHeroUpUserCmd_R() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// Both numbers are bytes, so a subtype has to fit 0 to 255. Being constants, they can be read
    /// before the instance exists, which the base constructor call in the class header relies on.
    /// Within type 42 only the subtype separates this message (155) from its reply (156), so a new
    /// message needs a number not yet taken.
    /// </summary>
    public const byte TYPE = 42, SUBTYPE = 155;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint cfgid { get; set; }
    [Tag(6)] public uint cardtype { get; set; }
}

/// <summary>
/// Repeats cfgid and cardtype from stNewHeroUpUserCmd_R but not id, so a caller that still needs
/// the id must remember it.
/// </summary>
public sealed class stNewHeroUpUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 156;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint cfgid { get; set; }
    [Tag(6)] public uint cardtype { get; set; }
    /// <summary>
    /// A plain number, not computed from the list: adding two entries to drop leaves size at 0
    /// until it is set to 2.
    /// </summary>
    [Tag(7)] public uint size { get; set; }
    /// <summary>
    /// There is no setter, but the list is created with the message and so is not null. Entries are
    /// added to it; assigning another list does not compile.
    /// </summary>
    [Tag(8)] public List<t_Drop> drop { get; } = [];
}

public sealed class stNewHeroUpChooseUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 232;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint cfgid { get; set; }
    [Tag(6)] public uint index { get; set; }
}

/// <summary>
/// Echoes cfgid and index without the request's id. With no drop list, result is the one field that
/// does not come from the request.
/// </summary>
public sealed class stNewHeroUpChooseUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 233;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint cfgid { get; set; }
    [Tag(6)] public uint index { get; set; }
}

public sealed class stNewHeroUpDBConfigUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 234;
    /// <summary>
    /// Null until set, so check it before reading the settings. The nested stHeroUpCfg numbers its
    /// own fields from 1, independently of the tags here.
    /// </summary>
    [Tag(4)] public stHeroUpCfg? dbConfig { get; set; }
}

// Vouchers and daily charge gift

public sealed class stUseVouchersUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 225;
    [Tag(4)] public uint actID { get; set; }
    [Tag(5)] public uint vouchersID { get; set; }
    [Tag(6)] public uint giftID { get; set; }
}

/// <summary>
/// vouchersID and giftID keep the tags they have in stUseVouchersUserCmd, while tag 4 changes from
/// actID to result. The activity is therefore not named in the reply.
/// </summary>
public sealed class stUseVouchersResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 226;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint vouchersID { get; set; }
    [Tag(6)] public uint giftID { get; set; }
}

public sealed class stDailyChargeGiftInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 227;
    [Tag(4)] public uint chargeDays { get; set; }
    [Tag(5)] public uint cfgTempID { get; set; }
    [Tag(6)] public uint curCharge { get; set; }
    /// <summary>
    /// Both this and curCharge are unsigned, so compare them before subtracting. With a goal of 100
    /// and a charge of 120, curGoal - curCharge wraps to 4294967276 instead of giving -20.
    /// </summary>
    [Tag(7)] public uint curGoal { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<uint> awardedID { get; } = [];
}

public sealed class stDailyChargeGiftGetAward_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 228;
    [Tag(4)] public uint idx { get; set; }
}

/// <summary>
/// result takes tag 4, which moves idx from tag 4 in the request to tag 5 here.
/// </summary>
public sealed class stDailyChargeGiftGetAward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 229;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

// Activity award and supreme month card

public sealed class stActivityGetAwardAndNum_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 231;
    [Tag(4)] public uint activityId { get; set; }
    [Tag(5)] public uint awardId { get; set; }
    [Tag(6)] public uint num { get; set; }
}

public sealed class stSupermeMonthCardInfo() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 235;
    [Tag(4)] public uint termNum { get; set; }
    [Tag(5)] public uint configid { get; set; }
    [Tag(6)] public uint startTime { get; set; }
    [Tag(7)] public uint currentDay { get; set; }
    [Tag(8)] public uint boughttermNum { get; set; }
    /// <summary>
    /// May be null, unlike the lists. Null and an empty array are different states, so test for
    /// null before reading Length or an element.
    /// </summary>
    [Tag(9)] public byte[]? isBought { get; set; }
    [Tag(10)] public List<uint> awardedDay { get; } = [];
}

public sealed class stSupermeMonthCardGetAward() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 236;
    [Tag(4)] public uint cardSort { get; set; }
    [Tag(5)] public uint awardDay { get; set; }
}

public sealed class stSupermeMonthCardReplyAward() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 237;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public List<uint> awardedDay { get; } = [];
    /// <summary>
    /// The message has two lists but one size. Its tag comes just before drop; for awardedDay, use
    /// the list's own Count.
    /// </summary>
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

// Signing in

public sealed class stSignInInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 240;
    [Tag(4)] public uint signDays { get; set; }
    [Tag(5)] public uint curDayOfMonth { get; set; }
    [Tag(6)] public uint curTempID { get; set; }
    /// <summary>
    /// A uint and not a bool, so C# code has to compare it with a number before using it as a
    /// condition.
    /// </summary>
    [Tag(7)] public uint curDayIsSign { get; set; }
    [Tag(8)] public uint curMonth { get; set; }
    [Tag(9)] public uint buyPrivilege { get; set; }
    [Tag(10)] public uint openServerTime { get; set; }
}

public sealed class stSignInReqUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 241;
    [Tag(4)] public uint tp { get; set; }
}

public sealed class stSignInReqUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 242;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Sent on tag 4 of the request and returned here on tag 5, so the caller can tell which tp the
    /// result and drops answer.
    /// </summary>
    [Tag(5)] public uint tp { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

// System gifts

public sealed class stSysGiftInfoCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 250;
    [Tag(4)] public uint sysid { get; set; }
}

/// <summary>
/// Returns the sysid that was asked for, so answers for different values can be told apart. Each
/// stSysGift in data also has a sysid of its own.
/// </summary>
public sealed class stSysGiftInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 251;
    [Tag(4)] public uint sysid { get; set; }
    [Tag(5)] public uint nexttime { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<stSysGift> data { get; } = [];
}

public sealed class stSysGiftGetFreeAwardCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 252;
    [Tag(4)] public uint objid { get; set; }
    [Tag(5)] public uint sysid { get; set; }
}

/// <summary>
/// Puts sysid before objid, the reverse of stSysGiftGetFreeAwardCmd_R. Both are uint, so mixing
/// them up would still compile.
/// </summary>
public sealed class stSysGiftGetFreeAward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 253;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint sysid { get; set; }
    [Tag(6)] public uint objid { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> data { get; } = [];
}

// Records

public sealed class eSeaChooseBox : Record
{
    /// <summary>
    /// Records have no TYPE or SUBTYPE and pass nothing to their base, so they have no message
    /// identity and are carried as fields of something else.
    /// </summary>
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint rewardid { get; set; }
    [Tag(3)] public uint status { get; set; }
}

public sealed class eSeaGetAssist : Record
{
    [Tag(1)] public uint compainid { get; set; }
    [Tag(2)] public uint userid { get; set; }
    [Tag(3)] public uint status { get; set; }
}

/// <summary>
/// userid is on tag 3 here but on tag 2 in eSeaGetAssist, so the two layouts are not
/// interchangeable although both start with compainid.
/// </summary>
public sealed class eSeaMyAssist : Record
{
    [Tag(1)] public uint compainid { get; set; }
    [Tag(2)] public uint moneynum { get; set; }
    [Tag(3)] public uint userid { get; set; }
}

public sealed class eSeaReward : Record
{
    [Tag(1)] public uint compainid { get; set; }
    /// <summary>
    /// Holds several values, where status in eSeaChooseBox and eSeaGetAssist is a single number.
    /// </summary>
    [Tag(2)] public List<uint> status { get; } = [];
}

public sealed class stHeroUpCfg : Record
{
    [Tag(1)] public uint id { get; set; }
    /// <summary>
    /// Starts as an empty string, like the other strings in this record, so an unset text reads as
    /// empty and not as null.
    /// </summary>
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public string icon { get; set; } = "";
    [Tag(4)] public string bg { get; set; } = "";
    [Tag(5)] public string banner { get; set; } = "";
    [Tag(6)] public string ef { get; set; } = "";
    [Tag(7)] public uint statement { get; set; }
    [Tag(8)] public uint objId { get; set; }
    [Tag(9)] public uint cost1 { get; set; }
    [Tag(10)] public uint cost2 { get; set; }
    [Tag(11)] public uint ensure { get; set; }
    [Tag(12)] public string upEnsure { get; set; } = "";
    [Tag(13)] public uint currencyId1 { get; set; }
    [Tag(14)] public uint cost3 { get; set; }
    [Tag(15)] public uint gift { get; set; }
    [Tag(16)] public uint newhero { get; set; }
    [Tag(17)] public string UPFighter { get; set; } = "";
    /// <summary>
    /// Text, as is ensureDropId, while id and objId are numbers; it has to be parsed before it can
    /// be compared with a numeric id.
    /// </summary>
    [Tag(18)] public string dropId { get; set; } = "";
    [Tag(19)] public string ensureDropId { get; set; } = "";
    [Tag(20)] public uint type { get; set; }
}

public sealed class stSysGift : Record
{
    [Tag(1)] public uint sysid { get; set; }
    [Tag(2)] public uint payid { get; set; }
    [Tag(3)] public uint buytimes { get; set; }
}

public sealed class t_UserBaseRecod : Record
{
    /// <summary>
    /// Null until set, whereas fightpower beside it simply reads 0.
    /// </summary>
    [Tag(1)] public t_UserBase? user { get; set; }
    [Tag(2)] public uint fightpower { get; set; }
}
