/*
 * Declares the messages for activating, levelling and wearing treasures, and for treasure cards.
 * An action travels as an _R type holding its inputs and is answered by an _S type holding result
 * plus the new state, so a handler replaces what it has with the returned record. The state comes
 * as tTreasure for a treasure, tHeroTreasure for what a hero wears, and stTreasureCard for the
 * cards. The numbers run from 110 to 134 under TYPE 59, below the constellation messages that
 * begin at 140.
 */
namespace ProtoCmd;

// Treasures

public sealed class stTreasureAllActivate_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 59, SUBTYPE = 110; }

public sealed class stTreasureAllActivate_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 111;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<tTreasure> data { get; } = [];
}

public sealed class stTreasureHeroInfor_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 112;
    [Tag(4)] public uint heroid { get; set; }
}

public sealed class stTreasureHeroInfor_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 113;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<tHeroTreasure> data { get; } = [];
}

public sealed class stTreasureActivate_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 114;
    [Tag(4)] public uint id { get; set; }
}

public sealed class stTreasureActivate_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 115;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public tTreasure? data { get; set; }
}

public sealed class stTreasureLevelUp_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 116;
    [Tag(4)] public uint id { get; set; }
    /// <summary>
    /// The materials have no separate count here, so their number is material.Count; an empty list
    /// is what a new message holds.
    /// </summary>
    [Tag(5)] public List<IdVal> material { get; } = [];
}

public sealed class stTreasureLevelUp_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 117;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public tTreasure? data { get; set; }
}

public sealed class stTreasureWear_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 118;
    [Tag(4)] public uint heroid { get; set; }
    [Tag(5)] public uint pos { get; set; }
    [Tag(6)] public uint treasureid { get; set; }
    /// <summary>
    /// srcheroid and srcpos name a second place besides heroid and pos. Left unset they are 0,
    /// which the type cannot tell apart from a real 0.
    /// </summary>
    [Tag(7)] public uint srcheroid { get; set; }
    [Tag(8)] public uint srcpos { get; set; }
}

public sealed class stTreasureWear_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 119;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    /// <summary>
    /// A list, while stTreasureAutoWear_S and stTreasureTakeoff_S return one tHeroTreasure:
    /// stTreasureWear_R can name two heroes, so there is room for both.
    /// </summary>
    [Tag(6)] public List<tHeroTreasure> data { get; } = [];
}

public sealed class stTreasureAutoWear_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 120;
    [Tag(4)] public uint heroid { get; set; }
    /// <summary>
    /// Plain numbers without a slot field beside them, so keep the order of the entries when
    /// copying.
    /// </summary>
    [Tag(5)] public List<uint> slot2Id { get; } = [];
}

public sealed class stTreasureAutoWear_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 121;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public tHeroTreasure? data { get; set; }
}

public sealed class stTreasureTakeoff_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 122;
    [Tag(4)] public uint heroid { get; set; }
    [Tag(5)] public uint takeOffPos { get; set; }
}

public sealed class stTreasureTakeoff_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 123;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public tHeroTreasure? data { get; set; }
}

// Treasure cards

public sealed class stTreasureCardInfor_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 59, SUBTYPE = 124; }

public sealed class stTreasureCardInfor_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 125;
    [Tag(4)] public uint currId { get; set; }
    /// <summary>
    /// The same record type sits at tag 6 in stTreasureCard_S, where result and cardNum come first.
    /// Null until set.
    /// </summary>
    [Tag(5)] public stTreasureCard? data { get; set; }
}

public sealed class stTreasureCardSetReward_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 126;
    [Tag(4)] public uint setid { get; set; }
}

public sealed class stTreasureCardSetReward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 127;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint setid { get; set; }
}

public sealed class stTreasureCard_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 128;
    [Tag(4)] public uint cardNum { get; set; }
}

public sealed class stTreasureCard_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 129;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint cardNum { get; set; }
    [Tag(6)] public stTreasureCard? data { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drop { get; } = [];
}

/// <summary>
/// Has no _R partner and no result, so it reports items without saying which draw they belong to.
/// </summary>
public sealed class stTreasureCardExtGetItem_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 130;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_Drop> drop { get; } = [];
}

public sealed class stTreasureCardGetRecordCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 59, SUBTYPE = 131; }

/// <summary>
/// Its number is 134, three above the _R partner's 131, so this pair breaks the plus-one pattern of
/// the others. Do not compute an answer's SUBTYPE from the request's.
/// </summary>
public sealed class stTreasureCardGetRecordCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 134;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stCardRecod> data { get; } = [];
}
