/*
 * Award and gift commands of type 42, grouped by feature rather than by subtype number. Most
 * features follow one pattern: an init or info message brings the current state, a request names
 * an entry by id or index, and the answer repeats that key with a result and often a list of
 * t_Drop. State comes in typed records for some activities and as a plain string for others.
 * Answers don't share a fixed tag order, so the place of result must be read from each class.
 */
namespace ProtoCmd;

// Rank activity and awards for a limited time

public sealed class stComplexRankActInitUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 17;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint actStatus { get; set; }
    [Tag(6)] public uint actDBId { get; set; }
    [Tag(7)] public uint size { get; set; }
    /// <summary>
    /// The state is one string, so its inner layout isn't covered by tags and has to be parsed
    /// separately. It starts as an empty string, not null.
    /// </summary>
    [Tag(8)] public string data { get; set; } = "";
}

public sealed class stComplexLimitTimeAwardInitUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 18;
    /// <summary>
    /// A typed object in place of the string used by the rank activity. It is null until set, so
    /// check it before use.
    /// </summary>
    [Tag(4)] public LimitTimeAwardStatusClient? data { get; set; }
}

// Level award

public sealed class stComplexLevelAwardInitUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 21;
    [Tag(4)] public LevelAwardStatusClient? data { get; set; }
}

/// <summary>
/// Names the activity by actId and the award within it by idx. The answer, subtype 23, repeats
/// both, so a caller can tell which claim it belongs to.
/// </summary>
public sealed class stComplexLevelAwardGetAwardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 22;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
}

public sealed class stComplexLevelAwardGetAwardBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 23;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint size { get; set; }
    /// <summary>
    /// Filled in place, since it has no setter. With three drops added, size still has to be set to
    /// 3 by hand.
    /// </summary>
    [Tag(8)] public List<t_Drop> data { get; } = [];
}

// Pop-up gifts

public sealed class stPopGiftSetAwardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 24;
    [Tag(4)] public uint id { get; set; }
    /// <summary>
    /// A list, so one request can carry several indexes. Unlike the drop lists, it has no size
    /// field beside it.
    /// </summary>
    [Tag(5)] public List<uint> index { get; } = [];
}

/// <summary>
/// Repeats id and index at the same tags as the request and adds result after them at tag 6.
/// </summary>
public sealed class stPopGiftSetAwardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 25;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public List<uint> index { get; } = [];
    [Tag(6)] public uint result { get; set; }
}

public sealed class stComplexPopGiftInfoBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 121;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_PopGiftInfo> info { get; } = [];
}

/// <summary>
/// Puts result first, at tag 4, and id second. The set-award answer above has id at tag 4 and
/// result at tag 6, so the two can't share code that goes by tag number.
/// </summary>
public sealed class stComplexPopGiftBuyBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 122;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

// VIP gift of the week

public sealed class stComplexVIPWeekGiftInitUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 27;
    [Tag(4)] public VIPWeekGiftStatusClient? data { get; set; }
}

/// <summary>
/// Same fields and tags as the level award claim, subtype 22, but sent as subtype 28; the subtype
/// keeps a purchase from being taken for a claim.
/// </summary>
public sealed class stComplexVIPWeekGiftBuyUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 28;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
}

public sealed class stComplexVIPWeekGiftBuyBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 29;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> data { get; } = [];
}

// Activity status, claims, questionnaires and reminders

public sealed class stActivityStatusUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 140;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint type { get; set; }
    [Tag(6)] public uint cfgId { get; set; }
    [Tag(7)] public uint openTime { get; set; }
    [Tag(8)] public uint endTime { get; set; }
    [Tag(9)] public uint closeTime { get; set; }
    [Tag(10)] public uint activityStatus { get; set; }
    [Tag(11)] public uint redDot { get; set; }
    /// <summary>
    /// Tag 12 here but tag 11 in the data message, which has no redDot. Reusing one layout for both
    /// would read redDot as pos.
    /// </summary>
    [Tag(12)] public uint pos { get; set; }
}

public sealed class stActivityDataReqUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 141;
    [Tag(4)] public uint id { get; set; }
}

public sealed class stActivityDataUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 142;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint type { get; set; }
    [Tag(6)] public uint cfgId { get; set; }
    [Tag(7)] public uint openTime { get; set; }
    [Tag(8)] public uint endTime { get; set; }
    [Tag(9)] public uint closeTime { get; set; }
    [Tag(10)] public uint activityStatus { get; set; }
    [Tag(11)] public uint pos { get; set; }
    /// <summary>
    /// Belongs to the string that follows, not to a list. Assigning data doesn't update it.
    /// </summary>
    [Tag(12)] public uint size { get; set; }
    [Tag(13)] public string data { get; set; } = "";
}

public sealed class stActivityGetAwardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 143;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint awardId { get; set; }
    /// <summary>
    /// Extra numbers for the claim, empty when there are none. The result message repeats them at
    /// tag 7, after its leading result field has moved the others up by one.
    /// </summary>
    [Tag(6)] public List<uint> param { get; } = [];
}

public sealed class stActivityGetAwardResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 144;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint awardId { get; set; }
    [Tag(7)] public List<uint> param { get; } = [];
    [Tag(8)] public uint size { get; set; }
    /// <summary>
    /// Kept apart from param: these are the drops, and size stands directly before them at tag 8,
    /// while param has no size of its own.
    /// </summary>
    [Tag(9)] public List<t_Drop> awards { get; } = [];
}

public sealed class stActivityQuestionnaireAnswerUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 145;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint questionid { get; set; }
    [Tag(6)] public string answer { get; set; } = "";
}

/// <summary>
/// Returns the question and the answer text along with result, so it can be handled without
/// remembering what was sent.
/// </summary>
public sealed class stActivityQuestionnaireAnswerResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 146;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint questionid { get; set; }
    [Tag(7)] public string answer { get; set; } = "";
}

/// <summary>
/// Names just the activity, with no awardId, unlike the normal claim of subtype 143.
/// </summary>
public sealed class stActivityQuickGetAwardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 147;
    [Tag(4)] public uint id { get; set; }
}

public sealed class stActivitySetAwardRemindUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 148;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint type { get; set; }
    [Tag(6)] public uint awardId { get; set; }
    [Tag(7)] public uint yor { get; set; }
}

/// <summary>
/// Leaves out the type sent in the request, so awardId moves from tag 6 to tag 5, and tag 6 holds
/// remind instead.
/// </summary>
public sealed class stActivitySetAwardRemindResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 149;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint awardId { get; set; }
    [Tag(6)] public uint remind { get; set; }
    [Tag(7)] public uint result { get; set; }
}

/// <summary>
/// Differs from the pop-up gift request by awardid at tag 5, which moves index to tag 6. The name
/// is spelled awardid here and awardId in the claim messages, and C# treats these as different
/// names.
/// </summary>
public sealed class stActivitySpecialGiftSetAwardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 150;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint awardid { get; set; }
    [Tag(6)] public List<uint> index { get; } = [];
}

public sealed class stActivitySpecialGiftSetAwardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 151;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint awardid { get; set; }
    [Tag(6)] public List<uint> index { get; } = [];
    [Tag(7)] public uint result { get; set; }
}

// Gifts for all and free gifts

public sealed class stComplexAllGiftInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 117;
    [Tag(4)] public uint giftType { get; set; }
}

/// <summary>
/// Answers for one giftType, which it repeats from subtype 117. leftTime applies to the message as
/// a whole, while the entries in info hold their own purchase counts.
/// </summary>
public sealed class stComplexAllGiftInfoBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 118;
    [Tag(4)] public uint giftType { get; set; }
    [Tag(5)] public uint leftTime { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_GiftInfo> info { get; } = [];
}

public sealed class stComplexAllGiftBuyBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 119;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Together with objID this takes the place of giftType, which the purchase answer doesn't
    /// carry.
    /// </summary>
    [Tag(5)] public uint logicType { get; set; }
    [Tag(6)] public uint objID { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drop { get; } = [];
}

public sealed class stComplexGetFreeGiftUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 120;
    [Tag(4)] public uint giftType { get; set; }
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public uint objID { get; set; }
}

public sealed class stAllGiftSetAwardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// SUBTYPE is a byte, so these constants must stay within 0 to 255; a larger one wouldn't
    /// compile.
    /// </summary>
    public const byte TYPE = 42, SUBTYPE = 238;
    [Tag(4)] public uint giftType { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public List<uint> index { get; } = [];
}

public sealed class stAllGiftSetAwardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 239;
    /// <summary>
    /// id comes before giftType here, but the request has giftType at tag 4 and id at tag 5. Both
    /// are uint, so swapping them would go unnoticed by the compiler.
    /// </summary>
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint giftType { get; set; }
    [Tag(6)] public List<uint> index { get; } = [];
    [Tag(7)] public uint result { get; set; }
}

// Gifts for new players

public sealed class stComplexNoviceGiftDaliyReward_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 133;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint rewardDayIndex { get; set; }
}

public sealed class stComplexNoviceGiftDaliyReward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 134;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint rewardDayIndex { get; set; }
    [Tag(6)] public uint result { get; set; }
    /// <summary>
    /// One t_NewGift entry sent with the reward, the same record type as in the full list of
    /// subtype 138. It is null until set, so check it before reading.
    /// </summary>
    [Tag(7)] public t_NewGift? data { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Drop> drop { get; } = [];
}

public sealed class stComplexNoviceGiftItemBuy_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 135;
    [Tag(4)] public uint id { get; set; }
}

/// <summary>
/// Returns id and result without drops or a t_NewGift, so buying gives less detail here than the
/// daily reward answer.
/// </summary>
public sealed class stComplexNoviceGiftItemBuy_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 136;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint result { get; set; }
}

/// <summary>
/// Has no fields; type and subtype are the whole request. The answer, subtype 138, lists t_NewGift
/// entries.
/// </summary>
public sealed class stComplexNoviceGiftInfoUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 42, SUBTYPE = 137; }

public sealed class stComplexNoviceGiftInfoBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 138;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_NewGift> info { get; } = [];
}
