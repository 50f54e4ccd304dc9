/*
 * Declares the type 84 messages for fishing, bait, selling, grounds, the fish book, tools and day
 * tasks, and the records some of them carry. They hold data only and are told apart by the
 * constants passed to the Message constructor. An _R class has its _S partner one number higher
 * throughout, though the numbers jump between groups: 1 to 6, 21 to 26, 34 to 35 and 37 to 52.
 * Replies don't share one layout: result may have tag 4, 5 or 6, or be absent, so look it up per
 * class.
 */
namespace ProtoCmd;

// Fishing, bait and selling

public sealed class stFishingUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 1;
    [Tag(4)] public uint baitid { get; set; }
}

public sealed class stFishingUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 2;
    [Tag(4)] public uint baitid { get; set; }
    [Tag(5)] public uint fishTotalNum { get; set; }
    /// <summary>
    /// At tag 6, after the bait and the total, where the bait change and selling replies have it at
    /// 4.
    /// </summary>
    [Tag(6)] public uint result { get; set; }
    /// <summary>
    /// Starts as null, so a handler must allow for a reply that brings no fish.
    /// </summary>
    [Tag(7)] public t_Fish? fish { get; set; }
}

public sealed class stFishingChangeBaitUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 3;
    /// <summary>
    /// Spelled baitId here but baitid in the fishing messages and defaultBaitid in the base info,
    /// so the compiler treats them as different names.
    /// </summary>
    [Tag(4)] public uint baitId { get; set; }
}

public sealed class stFishingChangeBaitUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 4;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint baitId { get; set; }
}

public sealed class stFishingSellUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 5;
    [Tag(4)] public uint tankid { get; set; }
}

public sealed class stFishingSellUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 6;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint tankid { get; set; }
}

// Grounds, books and the biggest fish

public sealed class stFishingGetSummaryBookUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 84, SUBTYPE = 37; }

/// <summary>
/// Has no result field, so a handler cannot tell a failed request from an empty book by looking at
/// the fields declared here.
/// </summary>
public sealed class stFishingGetSummaryBookUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 38;
    [Tag(4)] public uint bookid { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<uint> fishBooks { get; } = [];
}

public sealed class stFishingSetGround_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 39;
    [Tag(4)] public uint groundid { get; set; }
}

public sealed class stFishingSetGround_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 40;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint groundid { get; set; }
}

public sealed class stFishingGroundTaskUpdate_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 84, SUBTYPE = 41; }

/// <summary>
/// Carries groundid and lastgroundid together, so both can be compared within one message. The base
/// info has the latter too, but at tag 12 instead of 6.
/// </summary>
public sealed class stFishingGroundTaskUpdate_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 42;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint groundid { get; set; }
    [Tag(6)] public uint lastgroundid { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<IdVal> tasks { get; } = [];
}

public sealed class stFishingBaseInfo_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 84, SUBTYPE = 43; }

/// <summary>
/// Gathers the general state: ground, bait, current fish and tools. curFish is null until assigned,
/// while tools is an empty list and has no separate size field, so use its Count.
/// </summary>
public sealed class stFishingBaseInfo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 44;
    [Tag(4)] public uint unlockdays { get; set; }
    [Tag(5)] public uint awarded { get; set; }
    [Tag(6)] public uint curGround { get; set; }
    [Tag(7)] public uint energyTime { get; set; }
    [Tag(8)] public uint defaultBaitid { get; set; }
    [Tag(9)] public uint fishTotalNum { get; set; }
    [Tag(10)] public t_Fish? curFish { get; set; }
    [Tag(11)] public List<t_FishTool> tools { get; } = [];
    [Tag(12)] public uint lastgroundid { get; set; }
}

public sealed class stFishingToolSuccinctConfirm_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 45;
    [Tag(4)] public uint toolId { get; set; }
}

/// <summary>
/// Returns the tool as a nullable record, with toolId beside it, so the tool in question is known
/// even when fishtool is null.
/// </summary>
public sealed class stFishingToolSuccinctConfirm_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 46;
    [Tag(4)] public uint toolId { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public t_FishTool? fishtool { get; set; }
}

public sealed class stFishingBiggest_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 84, SUBTYPE = 47; }

public sealed class stFishingBiggest_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 48;
    /// <summary>
    /// Must be set as well as the list; adding a fish does not raise it.
    /// </summary>
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_Fish> fish { get; } = [];
}

public sealed class stFishingNotViewInBook_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 84, SUBTYPE = 49; }

public sealed class stFishingNotViewInBook_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 50;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> fishId { get; } = [];
}

public sealed class stFishingViewFishInBook_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 51;
    [Tag(4)] public uint fishId { get; set; }
}

public sealed class stFishingViewFishInBook_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 52;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint fishId { get; set; }
}

// Day tasks

public sealed class stFishingGetAllDayTaskUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 84, SUBTYPE = 21; }

/// <summary>
/// Has only the list, with neither size nor result, so the number of tasks comes from tasks.Count.
/// </summary>
public sealed class stFishingGetAllDayTaskUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 22;
    [Tag(4)] public List<t_FishTask> tasks { get; } = [];
}

public sealed class stFishingRefreshOneDayTaskUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 23;
    [Tag(4)] public uint idx { get; set; }
}

/// <summary>
/// Replaces one entry rather than the whole list: idx says which, and task, null until assigned,
/// holds the data.
/// </summary>
public sealed class stFishingRefreshOneDayTaskUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 24;
    [Tag(4)] public uint idx { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public t_FishTask? task { get; set; }
}

public sealed class stFishingDayTaskTakeRewardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 25;
    [Tag(4)] public uint idx { get; set; }
}

/// <summary>
/// Starts with idx and result in the same tags as the refresh reply, 4 and 5, then differs: tag 6
/// is size here and a task there. Choose the class by subtype before reading further.
/// </summary>
public sealed class stFishingDayTaskTakeRewardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 26;
    [Tag(4)] public uint idx { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> data { get; } = [];
}

/// <summary>
/// Has no idx, unlike the other two single-task requests, so the message itself does not name a
/// task.
/// </summary>
public sealed class stFishingDayTaskHandInFishUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 84, SUBTYPE = 34; }

public sealed class stFishingDayTaskHandInFishUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 35;
    [Tag(4)] public uint result { get; set; }
}

// Records

public sealed class t_FishTask : Record
{
    [Tag(1)] public uint taskId { get; set; }
    [Tag(2)] public uint process { get; set; }
    [Tag(3)] public uint state { get; set; }
}

/// <summary>
/// Describes a tool with its current and new properties kept side by side, so both sets can be
/// shown before a choice is made. Ids and values are in separate lists with nothing tying their
/// lengths: with two ids and one value, reading index 1 of the values throws an
/// ArgumentOutOfRangeException, so compare the counts first.
/// </summary>
public sealed class t_FishTool : Record
{
    [Tag(1)] public uint level { get; set; }
    [Tag(2)] public uint progress { get; set; }
    [Tag(3)] public List<uint> curPropId { get; } = [];
    [Tag(4)] public List<uint> curPropVal { get; } = [];
    [Tag(5)] public List<uint> newPropId { get; } = [];
    [Tag(6)] public List<uint> newPropVal { get; } = [];
}

public sealed class t_Tank : Record
{
    /// <summary>
    /// Null until assigned, while tankId is 0 on a new record, so an unset tank and one numbered 0
    /// look alike.
    /// </summary>
    [Tag(1)] public t_Fish? fish { get; set; }
    [Tag(2)] public uint tankId { get; set; }
    [Tag(3)] public uint type { get; set; }
}
