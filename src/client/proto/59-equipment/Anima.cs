/*
 * Covers the anima part of equipment under TYPE 59, using subtypes 21 to 33 and 37 to 40. The bag
 * is sent in full, then adjusted by add and remove messages. Wear, take-off, strengthen, star
 * level, decompose and break actions each pair an _R request with an _S reply one SUBTYPE higher.
 * Strengthen and break share a layout, taking materials and uids and returning the changed anima
 * with any drops. The bag messages and wear requests closely mirror the amulet ones, but the
 * classes are separate, so a change to one does not reach the other.
 */
namespace ProtoCmd;

// Anima

public sealed class stSendAnimaBagUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 21;
    /// <summary>
    /// Separate from size, so the message can state two different numbers. Neither is calculated
    /// from data.
    /// </summary>
    [Tag(4)] public uint totalsize { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Anima> data { get; } = [];
}

public sealed class stAnimaBagAddUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 22;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_Anima> anima { get; } = [];
}

public sealed class stAnimaBagRemoveUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 23;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// Holds uids only, so a receiver looks each one up in the bag it has already built.
    /// </summary>
    [Tag(5)] public List<uint> animauid { get; } = [];
}

public sealed class stHeroWearAnimaUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 24;
    [Tag(4)] public uint herouid { get; set; }
    [Tag(5)] public uint heroanimaindex { get; set; }
    [Tag(6)] public uint animauid { get; set; }
    /// <summary>
    /// The source hero and index sit beside the target's, so one request can express a move between
    /// two heroes. All of them start at 0, and an unset source looks like a source of 0.
    /// </summary>
    [Tag(7)] public uint srcherouid { get; set; }
    [Tag(8)] public uint srcheroanimaindex { get; set; }
}

/// <summary>
/// Has no anima uid or index, just the two heroes, so the details of what moved have to come from
/// the request.
/// </summary>
public sealed class stHeroWearAnimaUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 25;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint herouid { get; set; }
    [Tag(6)] public uint srcheroid { get; set; }
}

public sealed class stHeroWearAnimaAutoUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 26;
    [Tag(4)] public uint herouid { get; set; }
    /// <summary>
    /// A plain list of uids that replaces the single animauid and source fields of the manual wear
    /// request.
    /// </summary>
    [Tag(5)] public List<uint> animauid { get; } = [];
}

public sealed class stHeroWearAnimaAutoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 27;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint herouid { get; set; }
}

public sealed class stHeroTakeoffAnimaUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 28;
    [Tag(4)] public uint herouid { get; set; }
    [Tag(5)] public uint heroanimaindex { get; set; }
    [Tag(6)] public uint opttype { get; set; }
}

public sealed class stHeroTakeoffAnimaUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 29;
    /// <summary>
    /// Precedes result here, so the outcome is at tag 5 and not at tag 4 as in the other anima
    /// action replies.
    /// </summary>
    [Tag(4)] public uint opttype { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint herouid { get; set; }
}

public sealed class stHeroStrengthAnimaUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 30;
    [Tag(4)] public uint herouid { get; set; }
    /// <summary>
    /// A signed int, while the wear, take-off and star level messages use uint for the same name.
    /// </summary>
    [Tag(5)] public int heroanimaindex { get; set; }
    /// <summary>
    /// Materials go in as IdVal entries, while data holds bare uints. The single size value does
    /// not state which of the two lists it counts.
    /// </summary>
    [Tag(6)] public List<IdVal> material { get; } = [];
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<uint> data { get; } = [];
}

public sealed class stHeroStrengthAnimaUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 31;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Null until assigned. The reply has no hero or index, so this record is what identifies the
    /// changed anima.
    /// </summary>
    [Tag(5)] public t_Anima? anima { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

public sealed class stHeroStarLevelUPAnimaUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 32;
    [Tag(4)] public uint herouid { get; set; }
    [Tag(5)] public uint heroanimaindex { get; set; }
}

/// <summary>
/// Returns the hero and index along with the anima, unlike the strengthen and break replies, so a
/// receiver can find the position without keeping the request.
/// </summary>
public sealed class stHeroStarLevelUPAnimaUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 33;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint herouid { get; set; }
    [Tag(6)] public uint heroanimaindex { get; set; }
    [Tag(7)] public t_Anima? anima { get; set; }
}

public sealed class stHeroDecomposeAnimaUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 37;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> data { get; } = [];
}

public sealed class stHeroDecomposeAnimaUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 38;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> drop { get; } = [];
}

/// <summary>
/// Matches stHeroStrengthAnimaUserCmd_R field for field and tag for tag. SUBTYPE, 39 against 30, is
/// what tells the two actions apart.
/// </summary>
public sealed class stHeroBreakAnimaUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 39;
    [Tag(4)] public uint herouid { get; set; }
    [Tag(5)] public int heroanimaindex { get; set; }
    [Tag(6)] public List<IdVal> material { get; } = [];
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<uint> data { get; } = [];
}

public sealed class stHeroBreakAnimaUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 40;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public t_Anima? anima { get; set; }
    /// <summary>
    /// Refers to a separate count, which the sender must keep in step with drop.
    /// </summary>
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}
