/*
 * Defines type 3 messages about the player: the profile and other data around login, then portrait
 * frame, name, shown heroes, weekend and function rewards, and redeemed codes. The profile travels
 * as one t_MainUserData record inside stMainUserDataUserCmd, while changes of frame, name or
 * heroes have small messages of their own, where a request carries the wish and a separate message
 * brings the result. Gifts.cs shares type 3 and takes subtypes from 50 to 77, so a new subtype
 * must be free in both. The classes stand by subject, not in order of subtype.
 */
namespace ProtoCmd;

// The player's data, sent after login

public sealed class t_MainUserData : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public string zone { get; set; } = "";
    [Tag(4)] public uint level { get; set; }
    [Tag(5)] public uint exp { get; set; }
    [Tag(6)] public uint firstChangeName { get; set; }
    [Tag(7)] public string guideStep { get; set; } = "";
    [Tag(8)] public uint vip { get; set; }
    [Tag(9)] public uint refreshtime { get; set; }
    [Tag(10)] public uint sex { get; set; }
    [Tag(11)] public uint occupy { get; set; }
    [Tag(12)] public uint face { get; set; }
    [Tag(13)] public uint frame { get; set; }
    /// <summary>
    /// A double holds whole numbers exactly up to 9,007,199,254,740,992, far beyond the
    /// 4,294,967,295 of a uint. The finalCount of stMoneyChangePropertyUserCmd is a double too, so
    /// a balance can pass from one to the other without a cast.
    /// </summary>
    [Tag(14)] public List<double> moneys { get; } = [];
    [Tag(15)] public uint vipexp { get; set; }
    [Tag(16)] public uint userpower { get; set; }
    [Tag(17)] public uint createtime { get; set; }
    [Tag(18)] public uint dailyOnlineTime { get; set; }
    [Tag(19)] public uint compain { get; set; }
    [Tag(20)] public string zname { get; set; } = "";
}

public sealed class stMainUserDataUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 1;
    /// <summary>
    /// Null until set, so a reader checks it before using the profile; silent is a plain number and
    /// reads as 0 when unset.
    /// </summary>
    [Tag(4)] public t_MainUserData? data { get; set; }
    [Tag(5)] public uint silent { get; set; }
}

public sealed class stMainUserDataZoneListUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 2;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// Holds numbers, whereas zone in t_MainUserData is a string, so comparing the two takes a
    /// conversion.
    /// </summary>
    [Tag(5)] public List<uint> zoneid { get; } = [];
}

public sealed class stDataOpenTimeUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 131;
    [Tag(4)] public uint bossbattleT { get; set; }
    [Tag(5)] public uint petT { get; set; }
}

public sealed class stNotifyClientUpdateS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 133;
    [Tag(4)] public uint version { get; set; }
    [Tag(5)] public uint type { get; set; }
}

public sealed class stNewUserGuideStatisticsUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 206;
    [Tag(4)] public uint id { get; set; }
}

public sealed class stEndOfInitDataDataUserCmd() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// The highest subtype a byte can hold, so a new message of type 3 has to take a free number
    /// below it.
    /// </summary>
    public const byte TYPE = 3, SUBTYPE = 255;
    [Tag(4)] public uint time { get; set; }
}

// Portrait frame, name and shown heroes

public sealed class stGetFrameListUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 3, SUBTYPE = 4; }

public sealed class stGetFrameListResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 5;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// IdVal also serves stGetItemUseBottomInfoUserCmd_S, so a change to that record reaches the
    /// item messages too.
    /// </summary>
    [Tag(5)] public List<IdVal> data { get; } = [];
}

public sealed class stChangeFrameUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 6;
    [Tag(4)] public uint frame { get; set; }
}

public sealed class stChangeFrameResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 7;
    /// <summary>
    /// Comes with a result, so the presence of a frame number does not by itself say that the
    /// change took place.
    /// </summary>
    [Tag(4)] public uint frame { get; set; }
    [Tag(5)] public uint result { get; set; }
}

public sealed class stChangeNameUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 12;
    [Tag(4)] public string name { get; set; } = "";
    [Tag(5)] public string zone { get; set; } = "";
}

public sealed class stChangeNameResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 13;
    [Tag(4)] public string name { get; set; } = "";
    /// <summary>
    /// Name and zone come back together, so the receiver can update its copy without remembering
    /// stChangeNameUserCmd; unset, both are empty strings and not null.
    /// </summary>
    [Tag(5)] public string zone { get; set; } = "";
    [Tag(6)] public uint result { get; set; }
}

/// <summary>
/// The weekend messages, 16 to 18, stand here by their subtype, ahead of the section whose heading
/// names them.
/// </summary>
public sealed class stUserWeekEndRewardInforUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 16;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// Spelled with ID here but with Id in the two messages that follow; C# names are
    /// case-sensitive, so code copied between them has to change.
    /// </summary>
    [Tag(5)] public List<uint> rewardCfgID { get; } = [];
}

public sealed class stUserWeekEndRewardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 17;
    [Tag(4)] public uint rewardCfgId { get; set; }
}

public sealed class stUserWeekEndRewardResultUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 18;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint rewardCfgId { get; set; }
}

public sealed class stGetMyShowHerosUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 3, SUBTYPE = 20; }

public sealed class stGetMyShowHeroResultsUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 21;
    [Tag(4)] public List<uint> heros { get; } = [];
}

public sealed class stSetMyShowHerosUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 22;
    [Tag(4)] public List<uint> heroUids { get; } = [];
}

/// <summary>
/// Brings only a result, so the sender keeps the heroUids it sent, or asks again with
/// stGetMyShowHerosUserCmd, to know which heroes are shown.
/// </summary>
public sealed class stSetMyShowHeroResultsUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 23;
    [Tag(4)] public uint result { get; set; }
}

// Weekend and function rewards, redeemed codes

public sealed class stUserFunctionOpenRewardInforUserCmd_S() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// The fields equal those of the weekend message with subtype 16, so the subtype is what tells
    /// the two apart; keep a separate handler for each.
    /// </summary>
    public const byte TYPE = 3, SUBTYPE = 80;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> rewardCfgID { get; } = [];
}

public sealed class stUserFunctionOpenRewardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 81;
    [Tag(4)] public uint rewardCfgId { get; set; }
}

public sealed class stUserFunctionOpenRewardResultUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 82;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint rewardCfgId { get; set; }
}

public sealed class stIWannaBeStrongerUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 3, SUBTYPE = 129; }

public sealed class stIWannaBeStrongerResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 130;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<IdVal2> item { get; } = [];
}

/// <summary>
/// Has no result field, so it can list drops but give no reason for a failure. Its 253 comes before
/// the 254 of the message that sends the key, so numeric order does not give the order of sending.
/// </summary>
public sealed class stCDKeyExchangeAwardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 253;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_Drop> drops { get; } = [];
}

public sealed class stCDKeyExchangeUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 254;
    [Tag(4)] public string key { get; set; } = "";
}
