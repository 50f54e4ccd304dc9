/*
 * Declares the data carried by the relic, relic card and constellation messages; the classes only
 * hold values. A message passes its TYPE and SUBTYPE constants to the Message constructor, so
 * creating an instance already fixes its number pair. Where a _C or _R type has an _S partner, the
 * partner's SUBTYPE is one higher, as with 62 and 63. Message fields start at tag 4, while
 * stRelicCard, a Record that travels inside a message list, starts at 1. TYPE 59 is shared with
 * the treasure messages, so a new SUBTYPE must be free there too.
 */
namespace ProtoCmd;

// Relics and relic cards

public sealed class stRelicCard : Record
{
    [Tag(1)] public uint cardId { get; set; }
    [Tag(2)] public uint orangebottom { get; set; }
    [Tag(3)] public uint redbottom { get; set; }
    [Tag(4)] public uint purplebottom { get; set; }
    [Tag(5)] public uint firstredbottom { get; set; }
    [Tag(6)] public uint totalTimes { get; set; }
    /// <summary>
    /// The list exists from construction and has no setter: fill it with Add, and clear it before
    /// filling the same instance again, or the old entries stay.
    /// </summary>
    [Tag(7)] public List<uint> redWish { get; } = [];
    [Tag(8)] public List<uint> orangeWish { get; } = [];
}

public sealed class stRelicInforUserCmd_C() : Message(TYPE, SUBTYPE) { public const byte TYPE = 59, SUBTYPE = 60; }

public sealed class stRelicInforUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 61;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Stored on its own, not computed from data: after three Add calls it is still 0 until the
    /// builder sets it to 3.
    /// </summary>
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Relic> data { get; } = [];
}

public sealed class stRelicActivateUserCmd_C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 62;
    [Tag(4)] public uint id { get; set; }
}

public sealed class stRelicActivateUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 63;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Null until it is set, so test it before reading the relic.
    /// </summary>
    [Tag(5)] public t_Relic? data { get; set; }
}

public sealed class stRelicLvUpUserCmd_C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 64;
    [Tag(4)] public uint id { get; set; }
}

public sealed class stRelicLvUpUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 65;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public t_Relic? data { get; set; }
}

/// <summary>
/// Stands alone, without a _C or _R partner. It carries IdVal entries and not t_Relic, so a handler
/// must merge them into relic state it already holds.
/// </summary>
public sealed class stRelicItemUpdataUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 66;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<IdVal> item { get; } = [];
}

public sealed class stRelicCardInforUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 59, SUBTYPE = 70; }

public sealed class stRelicCardInforUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 71;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stRelicCard> page_data { get; } = [];
}

public sealed class stRelicCardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 72;
    [Tag(4)] public uint cardId { get; set; }
    [Tag(5)] public uint cardNum { get; set; }
}

public sealed class stRelicCardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 73;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// cardId and cardNum have tags 5 and 6 here but 4 and 5 in stRelicCardUserCmd_R, because
    /// result takes tag 4. Match them by name, not by tag.
    /// </summary>
    [Tag(5)] public uint cardId { get; set; }
    [Tag(6)] public uint cardNum { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drop { get; } = [];
}

public sealed class stRelicCardGetRecordCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 59, SUBTYPE = 74; }

public sealed class stRelicCardGetRecordCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 75;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stCardRecod> data { get; } = [];
}

public sealed class stRelicCardExtGetItemUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 76;
    [Tag(4)] public uint cardId { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> drop { get; } = [];
}

/// <summary>
/// Input fields and result share this one class, so result is already 0 in a freshly built message,
/// before there is an answer. The single wishId list goes with type, whereas stRelicCard keeps
/// redWish and orangeWish apart.
/// </summary>
public sealed class stRelicCardWishSet_CSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 77;
    [Tag(4)] public uint cardId { get; set; }
    [Tag(5)] public uint type { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public List<uint> wishId { get; } = [];
}

// Constellations

public sealed class stConstellationInfor_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 59, SUBTYPE = 140; }

public sealed class stConstellationInfor_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 141;
    /// <summary>
    /// No count goes with this list, since size is declared beside data; use strenLV.Count.
    /// </summary>
    [Tag(4)] public List<uint> strenLV { get; } = [];
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<stConstellation> data { get; } = [];
}

public sealed class stConstellationItemInfor_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 142;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<IdVal> data { get; } = [];
}

public sealed class stConstellationWear_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 143;
    [Tag(4)] public uint job { get; set; }
    [Tag(5)] public uint pos { get; set; }
    [Tag(6)] public uint itemId { get; set; }
}

public sealed class stConstellationWear_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 144;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public stConstellation? data { get; set; }
}

/// <summary>
/// Names only job and pos, not an itemId as stConstellationWear_R does, so the target is a position
/// and not an item.
/// </summary>
public sealed class stConstellationStarUp_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 145;
    [Tag(4)] public uint job { get; set; }
    [Tag(5)] public uint pos { get; set; }
}

public sealed class stConstellationStarUp_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 146;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public stConstellation? data { get; set; }
}

public sealed class stConstellationDecompose_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 147;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<IdVal2> data { get; } = [];
}

public sealed class stConstellationDecompose_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 148;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// One IdVal comes back even though stConstellationDecompose_R takes a list of IdVal2.
    /// </summary>
    [Tag(5)] public IdVal? data { get; set; }
}

public sealed class stConstellationStrength_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 149;
    [Tag(4)] public uint job { get; set; }
}

/// <summary>
/// Carries the strenLV list but no job; a caller that needs the job must remember it from its
/// stConstellationStrength_R.
/// </summary>
public sealed class stConstellationStrength_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 150;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public List<uint> strenLV { get; } = [];
}
