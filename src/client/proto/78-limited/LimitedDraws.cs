/*
 * Defines the type 78 messages for draws, card picks, a roulette and map activities, plus one
 * record that the gift messages reuse. Type 78 is shared with LimitedGifts.cs, and the two sets of
 * subtypes do not overlap, so a new number must be checked against both. Classes are grouped by
 * subject and not by subtype. Most operations are an _R type with ids and an _S type that repeats
 * them and adds a result, and draws also return t_Drop lists. Properties are tagged from 4 in
 * messages and from 1 in the record.
 */
namespace ProtoCmd;

// Draws, cards and roulette

public sealed class stHundredDayThousandDrawInfoCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 78, SUBTYPE = 20; }

public sealed class stHundredDayThousandDrawInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 21;
    /// <summary>
    /// A raw block of bytes, null until assigned. This class says nothing of its layout, so whoever
    /// reads it must agree on that with whoever writes it.
    /// </summary>
    [Tag(4)] public byte[]? data { get; set; }
}

public sealed class stHundredDayThousandDrawSiginCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 22;
    /// <summary>
    /// Repeated in subtype 23, so the answer shows which index it belongs to.
    /// </summary>
    [Tag(4)] public uint sigInIndex { get; set; }
}

public sealed class stHundredDayThousandDrawSiginCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 23;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint sigInIndex { get; set; }
}

public sealed class stFourTypeCardChooseUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 45;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint cfgid { get; set; }
    [Tag(6)] public uint index { get; set; }
}

/// <summary>
/// The answer returns cfgid and index but not id. A receiver that needs the id must keep it from
/// the request.
/// </summary>
public sealed class stFourTypeCardChooseUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 46;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint cfgid { get; set; }
    [Tag(6)] public uint index { get; set; }
}

public sealed class stFourTypeCardDrawUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 47;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint cfgid { get; set; }
    /// <summary>
    /// Spelled cardtype here and in subtypes 48 and 63, but cardType in subtype 62. C# treats these
    /// as different names, which matters to code that looks properties up by name.
    /// </summary>
    [Tag(6)] public uint cardtype { get; set; }
}

public sealed class stFourTypeCardDrawUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 48;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint cfgid { get; set; }
    [Tag(6)] public uint cardtype { get; set; }
    [Tag(7)] public uint size { get; set; }
    /// <summary>
    /// Starts empty and cannot be replaced. A reply that reports a failure can leave it so, and
    /// readers get an empty list instead of null.
    /// </summary>
    [Tag(8)] public List<t_Drop> drop { get; } = [];
}

public sealed class stWishCardChoseHero_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 60;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint choseHeroId { get; set; }
}

public sealed class stWishCardChoseHero_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 61;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint choseHeroId { get; set; }
    /// <summary>
    /// Here result comes last, at tag 6, while the sister message on subtype 63 has it at tag 4. Go
    /// by the property and not by a fixed tag.
    /// </summary>
    [Tag(6)] public uint result { get; set; }
}

public sealed class stWishCardDo_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 62;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint cardType { get; set; }
}

/// <summary>
/// Besides the drops this returns cardTimes, bottom and choseHeroItem, so a client can refresh its
/// counters from the draw's answer without a second request.
/// </summary>
public sealed class stWishCardDo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 63;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint cardtype { get; set; }
    [Tag(7)] public uint cardTimes { get; set; }
    [Tag(8)] public uint bottom { get; set; }
    [Tag(9)] public uint choseHeroItem { get; set; }
    [Tag(10)] public uint size { get; set; }
    [Tag(11)] public List<t_Drop> drop { get; } = [];
}

/// <summary>
/// Has no _R partner, so a handler cannot assume that it asked for this message.
/// </summary>
public sealed class stWishCardRecord_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 64;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<IdVal2> records { get; } = [];
}

public sealed class stLuackyRouletteCardDo_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 65;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint cardTimes { get; set; }
}

/// <summary>
/// Returns more than the request held: the slot, the running totals and the drops. The id and
/// cardTimes are repeated from subtype 65, at tags 5 and 7 instead of 4 and 5.
/// </summary>
public sealed class stLuackyRouletteCardDo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 66;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint appSlotId { get; set; }
    [Tag(7)] public uint cardTimes { get; set; }
    [Tag(8)] public uint totaTimes { get; set; }
    /// <summary>
    /// Stands before size, which sits directly in front of drop. Take this list's length from its
    /// own Count and not from size.
    /// </summary>
    [Tag(9)] public List<uint> slot2times { get; } = [];
    [Tag(10)] public uint size { get; set; }
    [Tag(11)] public List<t_Drop> drop { get; } = [];
}

/// <summary>
/// One class holds both the id and the result, where the neighbouring operations split them over
/// two types. In a new object result is 0, so that value alone does not show that an answer has
/// been given.
/// </summary>
public sealed class stLuackyRouletteReset_CSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 67;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint result { get; set; }
}

/// <summary>
/// Identifies no single draw or user of its own: the details are in the stNameIdVal entries, with
/// type to tell kinds of broadcast apart.
/// </summary>
public sealed class stLuackyRouletteBroadcast_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 68;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<stNameIdVal> data { get; } = [];
}

// Treasure hunt and map activity

public sealed class stReqRpgActBonusCmdC2S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 49;
    [Tag(4)] public uint actid { get; set; }
    [Tag(5)] public uint bonusid { get; set; }
}

public sealed class stReqRpgActSaveVerCmdC2S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 50;
    [Tag(4)] public uint actid { get; set; }
    /// <summary>
    /// Initialised, so it is not null in a new object, unlike the nullable byte arrays and records.
    /// </summary>
    [Tag(5)] public string version { get; set; } = "";
}

public sealed class stActivityTanbaoSetAwardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 55;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint choseId { get; set; }
}

/// <summary>
/// Repeats both request fields at the same tags, 4 and 5, and puts result after them.
/// </summary>
public sealed class stActivityTanbaoSetAwardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 56;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint choseId { get; set; }
    [Tag(6)] public uint result { get; set; }
}

public sealed class stActivityTanbaoDrawUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 57;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint cardTimes { get; set; }
}

public sealed class stActivityTanbaoDrawUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 58;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint cardTimes { get; set; }
    [Tag(6)] public uint result { get; set; }
    /// <summary>
    /// ids and drop are separate lists, and nothing here ties their lengths or order together. size
    /// stands next to drop.
    /// </summary>
    [Tag(7)] public List<uint> ids { get; } = [];
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Drop> drop { get; } = [];
}

// Record

public sealed class stChooseGiftPack : Record
{
    [Tag(1)] public uint type { get; set; }
    [Tag(2)] public uint action { get; set; }
    [Tag(3)] public uint param { get; set; }
    [Tag(4)] public uint payid { get; set; }
    [Tag(5)] public uint size { get; set; }
    /// <summary>
    /// A nullable byte array and not a list: it has a setter, must be assigned whole, and needs a
    /// null test before its length is read.
    /// </summary>
    [Tag(6)] public byte[]? index { get; set; }
}
