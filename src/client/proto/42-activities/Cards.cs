/*
 * More activity commands of type 42: extra drops, exchange, daily tasks, limited gifts, luck and
 * soul cards, wishes and charges, followed by gift and charge records. Activities with an init
 * message mostly get their state as a string, then exchange requests ending in _R for answers
 * ending in _S. Several answers omit keys that the request held, so a caller may have to remember
 * what it asked for. Messages number their fields from tag 4 and records from tag 1.
 */
namespace ProtoCmd;

// Extra drops, exchange and daily tasks

public sealed class stComplexExtraDropInitUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 78;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint actStatus { get; set; }
    [Tag(6)] public uint actDBId { get; set; }
    [Tag(7)] public uint size { get; set; }
    /// <summary>
    /// Activity state as one string beside its status fields; the exchange init has the same
    /// layout, and the subtype, 78 or 79, tells which activity it is for.
    /// </summary>
    [Tag(8)] public string data { get; set; } = "";
}

public sealed class stComplexExchangeInitUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 79;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint actStatus { get; set; }
    [Tag(6)] public uint actDBId { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public string data { get; set; } = "";
}

public sealed class stComplexExchangeUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 80;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public uint count { get; set; }
}

/// <summary>
/// Repeats actId, idx and count at the tags of the request and appends result at tag 7, so the
/// answer shows which exchange and how many it concerns.
/// </summary>
public sealed class stComplexExchangeUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 81;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public uint count { get; set; }
    [Tag(7)] public uint result { get; set; }
}

/// <summary>
/// Concerns one task, picked by actid and idx, so other tasks needn't be sent again. The key is
/// spelled actid here, not actId.
/// </summary>
public sealed class stComplexDailyTaskUpdateUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 82;
    [Tag(4)] public uint actid { get; set; }
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public uint prog { get; set; }
    [Tag(7)] public uint reward { get; set; }
}

// Gift for a limited time

public sealed class stComplexLimitGiftInitUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 83;
    [Tag(4)] public uint day { get; set; }
    [Tag(5)] public uint size { get; set; }
    /// <summary>
    /// The @ lets a C# keyword serve as a name; the property is really called params, which is what
    /// reflection would report.
    /// </summary>
    [Tag(6)] public List<t_Param> @params { get; } = [];
}

public sealed class stComplexLimitGiftBuyUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 84;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint buynum { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drops { get; } = [];
}

// Luck cards and soul cards

public sealed class stComplexLuckCardInitUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 85;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint actStatus { get; set; }
    /// <summary>
    /// Tag 6 holds size here, but actDBId in the extra drop and exchange inits. This message has no
    /// actDBId, so size and data sit one tag lower.
    /// </summary>
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public string data { get; set; } = "";
}

public sealed class stComplexLuckCardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 86;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint cardType { get; set; }
    [Tag(6)] public uint useFree { get; set; }
}

/// <summary>
/// Omits the actId of the request, so cardType moves from tag 5 to tag 4 and useFree from tag 6 to
/// tag 5.
/// </summary>
public sealed class stComplexLuckCardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 87;
    [Tag(4)] public uint cardType { get; set; }
    [Tag(5)] public uint useFree { get; set; }
    [Tag(6)] public uint result { get; set; }
    /// <summary>
    /// A list, so one draw can report several positions. The size at tag 8 stands before drops, and
    /// idx has no size field.
    /// </summary>
    [Tag(7)] public List<uint> idx { get; } = [];
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Drop> drops { get; } = [];
}

public sealed class stComplexLuckGetRewardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 92;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint rewardId { get; set; }
}

/// <summary>
/// Names neither the activity nor the reward, so the caller must keep the actId and rewardId it
/// sent in order to know what was claimed.
/// </summary>
public sealed class stComplexLuckGetRewardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 93;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> drops { get; } = [];
}

public sealed class stComplexSoulCardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 94;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint cardType { get; set; }
}

/// <summary>
/// Keeps actId, unlike the luck card answer, so cardType stays at tag 5 as in the request.
/// </summary>
public sealed class stComplexSoulCardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 95;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint cardType { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drops { get; } = [];
}

public sealed class stComplexLuckCardTextUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 96;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public string name { get; set; } = "";
}

/// <summary>
/// Same fields and tags as the luck card init, subtype 85; the two differ in subtype alone.
/// </summary>
public sealed class stComplexSoulCardInitUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 97;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint actStatus { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public string data { get; set; } = "";
}

// Wishes

public sealed class stComplexWishInitUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 88;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint actStatus { get; set; }
    /// <summary>
    /// Comes before size and data, which are therefore at tags 7 and 8 rather than 6 and 7 as in
    /// the card inits.
    /// </summary>
    [Tag(6)] public uint wishCount { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public string data { get; set; } = "";
}

public sealed class stComplexWishUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 89;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
}

public sealed class stComplexWishUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 90;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
    /// <summary>
    /// Placed before result, so result is at tag 7 even though the request had just two fields.
    /// </summary>
    [Tag(6)] public uint money { get; set; }
    [Tag(7)] public uint result { get; set; }
}

/// <summary>
/// Pairs a name with an amount of money, where the luck card text, subtype 96, pairs a name with
/// idx. Both use tag 5 for that number.
/// </summary>
public sealed class stComplexWishTextUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 91;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint money { get; set; }
    [Tag(6)] public string name { get; set; } = "";
}

// Charges

public sealed class stComplexGetNormalChargeInfoUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 42, SUBTYPE = 123; }

public sealed class stComplexNormalChargeInfoBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 124;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_NormalChargeInfo> info { get; } = [];
}

public sealed class stComplexNormalChargeBuyBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 125;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

// Records

public sealed class t_GiftInfo : Record
{
    [Tag(1)] public uint idx { get; set; }
    [Tag(2)] public uint canBuyTimes { get; set; }
    /// <summary>
    /// Each entry has its own index list, created empty and filled in place.
    /// </summary>
    [Tag(3)] public List<uint> giftIndex { get; } = [];
}

public sealed class t_NewGift : Record
{
    [Tag(1)] public uint idx { get; set; }
    [Tag(2)] public uint buyTimes { get; set; }
    [Tag(3)] public uint buyTimestamp { get; set; }
    /// <summary>
    /// Can be null, unlike the lists in these records, and has a setter, so the whole array is
    /// replaced at once. Check for null before indexing or taking its length.
    /// </summary>
    [Tag(4)] public byte[]? rewardday { get; set; }
}

public sealed class t_NewGrowthFund : Record
{
    [Tag(1)] public uint idx { get; set; }
    [Tag(2)] public uint isComplete { get; set; }
}

public sealed class t_NormalChargeInfo : Record
{
    [Tag(1)] public uint id { get; set; }
    /// <summary>
    /// Stored as uint, not bool, so it has to be compared with a number in a condition.
    /// </summary>
    [Tag(2)] public uint isFirstCharge { get; set; }
}

public sealed class t_Param : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint count { get; set; }
}

public sealed class t_PopGiftInfo : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint leftTime { get; set; }
    [Tag(3)] public uint heroid { get; set; }
    /// <summary>
    /// Belongs to one gift; a message listing several gifts carries a separate index list for each.
    /// </summary>
    [Tag(4)] public List<uint> vecIndex { get; } = [];
}
