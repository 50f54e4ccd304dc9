/*
 * Defines the type 43 messages for the kept VIP gift, the hero gift, the upgrade gift and the
 * daily hero portion gift. In each group an information message gives the current state, and
 * further messages choose, buy or collect, answering with a result and often a list of t_Drop. The
 * upgrade gift messages share the t_UpgradeGift record, sent as a full list or as one changed
 * entry. Their size fields are signed, unlike those of the other groups.
 */
namespace ProtoCmd;

// Kept VIP gift

public sealed class stUserKeepVIPGiftForverGetInitUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 43, SUBTYPE = 10; }

public sealed class stUserKeepVIPGiftForverInitBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 11;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// A list of bare numbers with no field that says what they index, unlike the single viplv
    /// named in stUserKeepVIPGiftForverBuyUserCmd.
    /// </summary>
    [Tag(5)] public List<uint> data { get; } = [];
}

public sealed class stUserKeepVIPGiftForverBuyUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 12;
    [Tag(4)] public uint viplv { get; set; }
}

public sealed class stUserKeepVIPGiftForverBuyBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 13;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Spelled vipLv here and viplv in the request. C# names are case sensitive, so code cannot use
    /// one spelling for both.
    /// </summary>
    [Tag(5)] public uint vipLv { get; set; }
}

// Gifts for heroes and upgrades

public sealed class stComplexHeroGiftGetInfo_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 43, SUBTYPE = 90; }

public sealed class stComplexHeroGiftGetInfo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 91;
    [Tag(4)] public uint currId { get; set; }
    [Tag(5)] public uint currChoseIndex { get; set; }
    [Tag(6)] public uint isBuyAll { get; set; }
    [Tag(7)] public uint isFreeReward { get; set; }
    /// <summary>
    /// Belongs with buyId, the only list here, and is set separately from it. The flags above it
    /// are numbers too, not bools.
    /// </summary>
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<uint> buyId { get; } = [];
}

public sealed class stComplexHeroGiftChose_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 92;
    [Tag(4)] public uint choseIndex { get; set; }
}

/// <summary>
/// Returns the index beside result, so the caller can apply the choice it names without having kept
/// the request.
/// </summary>
public sealed class stComplexHeroGiftChose_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 93;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint choseIndex { get; set; }
}

public sealed class stComplexHeroGiftRewardFree_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 43, SUBTYPE = 94; }

public sealed class stComplexHeroGiftRewardFree_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 95;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> drop { get; } = [];
}

/// <summary>
/// Adds an id that stComplexHeroGiftRewardFree_S lacks, which moves size and drop one tag further
/// along.
/// </summary>
public sealed class stComplexHeroGiftOnBuyReward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 96;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

public sealed class stComplexUpgradeGift_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 43, SUBTYPE = 105; }

public sealed class stComplexUpgradeGift_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 106;
    /// <summary>
    /// An int, while size in most other type 43 messages is a uint. Shared code that reads both
    /// needs a conversion, and here a negative value is possible.
    /// </summary>
    [Tag(4)] public int size { get; set; }
    [Tag(5)] public List<t_UpgradeGift> data { get; } = [];
}

/// <summary>
/// Carries the gift's state as well as the drops. data may be null even when result is set, so test
/// it before updating a stored gift from it.
/// </summary>
public sealed class stComplexUpgradeGiftBuy_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 107;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public t_UpgradeGift? data { get; set; }
    [Tag(6)] public int size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

/// <summary>
/// Holds one gift with neither result nor size. To merge it into the list from
/// stComplexUpgradeGift_S, match on the id inside data.
/// </summary>
public sealed class stComplexUpdateUpgradeGiftAdd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 108;
    [Tag(4)] public t_UpgradeGift? data { get; set; }
}

/// <summary>
/// Needs three values because the gift is nested: id matches the field of that name in
/// t_UpgradeGift, while rewardId and dayid narrow the choice further.
/// </summary>
public sealed class stComplexUpgradeGiftGetReward_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 109;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint rewardId { get; set; }
    [Tag(6)] public uint dayid { get; set; }
}

/// <summary>
/// Repeats the three request values one tag later, after result, so the drops can be credited to
/// the right gift and day.
/// </summary>
public sealed class stComplexUpgradeGiftGetReward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 110;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint rewardId { get; set; }
    [Tag(7)] public uint dayid { get; set; }
    [Tag(8)] public int size { get; set; }
    [Tag(9)] public List<t_Drop> drop { get; } = [];
}

public sealed class stDailyHeroPortionGiftBaseInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 133;
    [Tag(4)] public uint heroID { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<uint> data { get; } = [];
}

public sealed class stDailyHeroPortionGiftChooseHeroUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 134;
    [Tag(4)] public uint heroID { get; set; }
}

/// <summary>
/// heroID comes before result and so keeps tag 4, unlike stComplexHeroGiftChose_S, where result
/// comes first.
/// </summary>
public sealed class stDailyHeroPortionGiftChooseHeroUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 135;
    [Tag(4)] public uint heroID { get; set; }
    [Tag(5)] public uint result { get; set; }
}

public sealed class stDailyHeroPortionGiftFreeAwardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 136;
    [Tag(4)] public uint idx { get; set; }
}

public sealed class stDailyHeroPortionGiftFreeAwardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 43, SUBTYPE = 137;
    [Tag(4)] public uint idx { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    /// <summary>
    /// Named data but holds t_Drop, while data in the base info message of this group is a list of
    /// uint.
    /// </summary>
    [Tag(7)] public List<t_Drop> data { get; } = [];
}
