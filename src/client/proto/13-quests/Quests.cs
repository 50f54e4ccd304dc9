/*
 * Declares the type 13 messages for quest progress and rewards, together with the marquee texts.
 * Because quests and marquee share the type, a handler has to look at the subtype to separate
 * them. Progress comes as a whole in stQuestDaliyWeekUserCmd or for one event in
 * stQuestDayWeekQuestProgressUpdateCmd, and claims go through request and result pairs with
 * neighbouring subtypes.
 */
namespace ProtoCmd;

// Quests

public sealed class MainQuest : Record
{
    [Tag(1)] public uint curId { get; set; }
    [Tag(2)] public uint progress { get; set; }
    [Tag(3)] public uint curMainStatus { get; set; }
}

public sealed class t_Quest : Record
{
    /// <summary>
    /// Keyed by eventid, not by a quest id, so quests that depend on the same event would read the
    /// same progress.
    /// </summary>
    [Tag(1)] public uint eventid { get; set; }
    [Tag(2)] public uint progress { get; set; }
}

public sealed class ProtoSysMarquee : Record
{
    /// <summary>
    /// Offers both a number and a text for a value, with type beside them as the only field that
    /// could say which one applies.
    /// </summary>
    [Tag(1)] public uint type { get; set; }
    [Tag(2)] public uint val { get; set; }
    [Tag(3)] public string str { get; set; } = "";
}

public sealed class SimpeTaskItem : Record
{
    [Tag(1)] public uint taskID { get; set; }
    [Tag(2)] public uint status { get; set; }
    [Tag(3)] public uint progress { get; set; }
}

public sealed class stQuestGetUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 13, SUBTYPE = 1;
    [Tag(4)] public uint type { get; set; }
}

public sealed class stQuestDaliyWeekUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 13, SUBTYPE = 2;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public List<uint> rewardId { get; } = [];
    [Tag(6)] public uint point { get; set; }
    /// <summary>
    /// A byte array that is null until assigned, unlike the rewardId list, which exists from the
    /// start. Each element can hold 0 to 255.
    /// </summary>
    [Tag(7)] public byte[]? rewardPointId { get; set; }
    /// <summary>
    /// Stands directly before event2progress, after two other collections, and is not computed from
    /// any of the three.
    /// </summary>
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Quest> event2progress { get; } = [];
}

public sealed class stQuestMainUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 13, SUBTYPE = 3;
    /// <summary>
    /// Null until assigned; a reader must handle that before using curId.
    /// </summary>
    [Tag(4)] public MainQuest? curMianTask { get; set; }
}

public sealed class stQuestRewardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 13, SUBTYPE = 4;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint questID { get; set; }
}

public sealed class stQuestRewardResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 13, SUBTYPE = 5;
    /// <summary>
    /// Type and questID keep the tags of the request, with result added after them, so a claim can
    /// be matched by both values.
    /// </summary>
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint questID { get; set; }
    [Tag(6)] public uint result { get; set; }
}

public sealed class stQuestPointsGetRewardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 13, SUBTYPE = 6;
    [Tag(4)] public uint tp { get; set; }
}

public sealed class stQuestPointsGetRewardResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 13, SUBTYPE = 7;
    [Tag(4)] public uint tp { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    /// <summary>
    /// Null until set, so succIds.Length throws on a new object even though size reads 0.
    /// </summary>
    [Tag(7)] public byte[]? succIds { get; set; }
}

public sealed class stQuestDayWeekQuestProgressUpdateCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 13, SUBTYPE = 8;
    [Tag(4)] public uint eventId { get; set; }
    /// <summary>
    /// Gives two values for one event, while a t_Quest row has a single progress. A receiver must
    /// therefore choose the right value for each list it updates.
    /// </summary>
    [Tag(5)] public uint dayVal { get; set; }
    [Tag(6)] public uint weekVal { get; set; }
}

public sealed class stTriggleClientQuestR() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 13, SUBTYPE = 53;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint param { get; set; }
}

// Marquee

public sealed class stMarqueeResultUserCmd() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// Subtype 10 comes after 53 in the source, so look through the whole type before picking a
    /// number for a new message.
    /// </summary>
    public const byte TYPE = 13, SUBTYPE = 10;
    [Tag(4)] public string text { get; set; } = "";
}

public sealed class stSysMarqueeUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 13, SUBTYPE = 55;
    [Tag(4)] public uint eventid { get; set; }
    [Tag(5)] public List<ProtoSysMarquee> data { get; } = [];
}
