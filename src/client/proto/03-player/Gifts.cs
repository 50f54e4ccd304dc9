/*
 * Defines the type 3 messages, subtypes 50 to 77, for gifts and rewards by VIP level, pack,
 * chapter, week and tower. The usual path is a message that lists what was bought or collected,
 * then one that names the gift wanted, then one that brings a result and, except for stUseDime_S,
 * the t_Drop entries. Player.cs uses type 3 as well, so a new subtype must be free in both.
 * Records number their tags from 1, messages from 4.
 */
namespace ProtoCmd;

// Gifts and rewards by VIP level

public sealed class stVIPPackData : Record
{
    /// <summary>
    /// Tells the packs apart, since stVIPPackInfo holds them in a list and stVIPPackDiamondBuyS
    /// brings back one of them.
    /// </summary>
    [Tag(1)] public uint packid { get; set; }
    [Tag(2)] public uint buytimes { get; set; }
}

public sealed class stSysWeekGift : Record
{
    [Tag(1)] public uint payid { get; set; }
    [Tag(2)] public uint updatetime { get; set; }
    [Tag(3)] public uint dailyrewardnum { get; set; }
}

public sealed class stVIPGiftUserDataCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 50;
    [Tag(4)] public uint refrestTime { get; set; }
    /// <summary>
    /// Has no setter, so the list is filled in place and is never null; the other lists in these
    /// messages work the same way.
    /// </summary>
    [Tag(5)] public List<uint> buyed { get; } = [];
}

public sealed class stVIPGiftBuyUserDataCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 51;
    [Tag(4)] public uint level { get; set; }
}

public sealed class stVIPGiftBuyResultCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 55;
    [Tag(4)] public uint resultid { get; set; }
    [Tag(5)] public uint level { get; set; }
    /// <summary>
    /// Stands beside the list and does not follow it: adding three drops to data leaves size at 0
    /// until it is set.
    /// </summary>
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> data { get; } = [];
}

public sealed class stVIPRewardUserDataCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 56;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> level { get; } = [];
}

/// <summary>
/// Sends only the level; stVipGetRewardCmd_S repeats it, so the answer can be applied without
/// remembering what was asked.
/// </summary>
public sealed class stVipGetRewardCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 57;
    [Tag(4)] public uint level { get; set; }
}

public sealed class stVipGetRewardCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 58;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint level { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> data { get; } = [];
}

public sealed class stUseDime_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 63;
    [Tag(4)] public uint actID { get; set; }
    [Tag(5)] public uint giftID { get; set; }
}

public sealed class stUseDime_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 64;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// The giftID comes back but the actID of stUseDime_R does not, so a sender that needs the
    /// actID later has to keep it.
    /// </summary>
    [Tag(5)] public uint giftID { get; set; }
}

// Gifts of chapters, weeks and towers

public sealed class stChapterGiftBuyedInfo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 65;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<uint> buyedInfo { get; } = [];
}

/// <summary>
/// Keeps two separate lists, so an id can be in one, in both or in neither. There is no size as in
/// stChapterGiftBuyedInfo_S; the Count of each list gives its length.
/// </summary>
public sealed class stChapterGiftAwardedInfo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 66;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public List<uint> awardedid { get; } = [];
    [Tag(6)] public List<uint> freeawardedid { get; } = [];
}

public sealed class stChapterGiftGetAward_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 67;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint awardedid { get; set; }
}

public sealed class stChapterGiftGetAward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 68;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Comes back with awardedid, so the answer can be matched to the pair sent in
    /// stChapterGiftGetAward_R.
    /// </summary>
    [Tag(5)] public uint type { get; set; }
    [Tag(6)] public uint awardedid { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drop { get; } = [];
}

public sealed class stVIPPackInfo() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 69;
    [Tag(4)] public uint daliyReward { get; set; }
    [Tag(5)] public uint daliyFreeVipExp { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<stVIPPackData> packdata { get; } = [];
}

public sealed class stVIPPackDiamondBuyR() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 70;
    [Tag(4)] public uint packid { get; set; }
}

public sealed class stVIPPackDiamondBuyS() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 71;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint daliyReward { get; set; }
    [Tag(6)] public uint daliyFreeVipExp { get; set; }
    /// <summary>
    /// Null until set, so check it before reading. It holds a single pack, where stVIPPackInfo
    /// lists them, and a receiver can find the entry to replace by packid.
    /// </summary>
    [Tag(7)] public stVIPPackData? packdata { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Drop> drop { get; } = [];
}

public sealed class stSysWeekGiftInfoCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 3, SUBTYPE = 72; }

public sealed class stSysWeekGiftInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 73;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stSysWeekGift> data { get; } = [];
}

public sealed class stTowerGiftBuyedInfo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 74;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> buyedInfo { get; } = [];
}

public sealed class stTowerGiftAwardedInfo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 75;
    [Tag(4)] public List<uint> awardedid { get; } = [];
    [Tag(5)] public List<uint> freeawardedid { get; } = [];
}

public sealed class stTowerGiftGetAward_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 76;
    /// <summary>
    /// Has tag 4, where stChapterGiftGetAward_R has its type and puts awardedid at 5; the two
    /// requests look alike, but their tags are not interchangeable.
    /// </summary>
    [Tag(4)] public uint awardedid { get; set; }
}

public sealed class stTowerGiftGetAward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 3, SUBTYPE = 77;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint awardedid { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}
