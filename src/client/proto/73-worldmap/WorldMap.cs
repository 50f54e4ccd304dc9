/*
 * Holds the remaining messages of command type 73: a map with events, a dice command, the top time
 * fights and general server data. Map progress travels as raw bytes: subtype 17 asks for it, 18
 * delivers it with a version and size, 19 sends it back for saving and 20 reports the result. The
 * classes are grouped by topic, not by number, so 35 and 36 stand before 23 and 30. Look through
 * the whole set before choosing a new subtype.
 */
namespace ProtoCmd;

// Map with events

public sealed class stRpgMainDataCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 16;
    [Tag(4)] public uint idinprogress { get; set; }
    [Tag(5)] public List<stRpgData> data { get; } = [];
    [Tag(6)] public List<uint> eventids { get; } = [];
}

public sealed class stRpgReqCurDetailDataCmdC2S() : Message(TYPE, SUBTYPE) { public const byte TYPE = 73, SUBTYPE = 17; }

public sealed class stRpgReSCurDetailDataCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 18;
    [Tag(4)] public uint version { get; set; }
    [Tag(5)] public uint size { get; set; }
    /// <summary>
    /// Null until set, which differs from an empty array, so handle both. The real length is
    /// data.Length; size is a separate value.
    /// </summary>
    [Tag(6)] public byte[]? data { get; set; }
}

public sealed class stRpgReQSaveDataCmdC2S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 19;
    [Tag(4)] public uint id { get; set; }
    /// <summary>
    /// Belongs to the bytes in data, so set both together. Nothing in this class compares versions.
    /// </summary>
    [Tag(5)] public uint version { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public byte[]? data { get; set; }
}

public sealed class stRpgReSSaveDataCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 20;
    /// <summary>
    /// Names neither the map nor the version, so the sender has to remember which save it is
    /// waiting for.
    /// </summary>
    [Tag(4)] public uint result { get; set; }
}

public sealed class stRpgBonusCmdCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 21;
    [Tag(4)] public uint bonusid { get; set; }
}

public sealed class stRpgCloseMapCmdCSC() : Message(TYPE, SUBTYPE) { public const byte TYPE = 73, SUBTYPE = 22; }

public sealed class stServerInfoS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 35;
    [Tag(4)] public uint openServerTime { get; set; }
    /// <summary>
    /// Signed, so an offset below zero fits. Reading -5 as uint would give 4294967291.
    /// </summary>
    [Tag(5)] public int serverTimezone { get; set; }
    [Tag(6)] public uint curSeasonId { get; set; }
    [Tag(7)] public uint startSeasonTime { get; set; }
}

public sealed class stRpgSaveEventCmdCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 36;
    [Tag(4)] public uint eventid { get; set; }
}

// Dice

public sealed class stRichDiceGetFreeCmdCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 23;
    [Tag(4)] public uint gettime { get; set; }
}

// Top time

public sealed class stTopTimeBaseHeroInfoNtfUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 30;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<stStatusHero> heroList { get; } = [];
}

/// <summary>
/// Matches stTopTimeBaseHeroInfoNtfUserCmd field for field; only the subtype, 31 instead of 30,
/// tells an update from the base information.
/// </summary>
public sealed class stTopTimeFighteHeroStateUpdateUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 31;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<stStatusHero> heroList { get; } = [];
}

public sealed class stTopTimeHeroSetupUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 32;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint setType { get; set; }
}

public sealed class stTopTimeHeroSetupResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 33;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint type { get; set; }
    [Tag(6)] public uint setType { get; set; }
    [Tag(7)] public uint size { get; set; }
    /// <summary>
    /// Plain numbers, not the stStatusHero records of subtypes 30 and 31, so this answer carries no
    /// hero state.
    /// </summary>
    [Tag(8)] public List<uint> heroList { get; } = [];
}

public sealed class stTopTimeHeroMonsterInfoNtfUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 34;
    [Tag(4)] public uint roomID { get; set; }
    [Tag(5)] public uint posX { get; set; }
    [Tag(6)] public uint posY { get; set; }
    [Tag(7)] public uint battleID { get; set; }
    [Tag(8)] public uint size { get; set; }
    /// <summary>
    /// Uses stHeroStatus, the record below, and not stStatusHero as heroList does. The names are
    /// easily swapped but the types are not interchangeable.
    /// </summary>
    [Tag(9)] public List<stHeroStatus> monsterList { get; } = [];
}

// Records

public sealed class stHeroStatus : Record
{
    [Tag(1)] public uint uid { get; set; }
    /// <summary>
    /// A double can hold fractions, so avoid exact equality on calculated values.
    /// </summary>
    [Tag(2)] public double hp { get; set; }
    [Tag(3)] public double anger { get; set; }
}

public sealed class stRpgData : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint isfinish { get; set; }
    [Tag(3)] public List<uint> gotbonus { get; } = [];
}
