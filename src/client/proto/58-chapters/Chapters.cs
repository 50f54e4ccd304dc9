/*
 * Describes chapter progress and the actions around it: mission state, star bonuses, tower sweeps,
 * bought attempts and training bonuses, under TYPE 58. Full lists are sent in bulk messages, and
 * smaller updates then replace one chapter, one star or one count. Some actions use separate
 * request and reply classes, while several with the CSC suffix hold the request value and a res
 * field together in one class. The records at the end are the list elements and single values
 * those messages carry.
 */
namespace ProtoCmd;

// Missions

public sealed class stUpdateMissionCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 8;
    /// <summary>
    /// Null until assigned, so check it before reading. This is the single-chapter counterpart of
    /// the chapters list in stSendMissionDataCmdS2C and uses the same record type.
    /// </summary>
    [Tag(4)] public stChapterInfo? chapter { get; set; }
}

public sealed class stSendMissionDataCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 9;
    [Tag(4)] public uint failedRate { get; set; }
    [Tag(5)] public uint towertimes { get; set; }
    [Tag(6)] public uint bonusmission { get; set; }
    /// <summary>
    /// Kept apart from chapters; adding an entry does not raise it.
    /// </summary>
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<stChapterInfo> chapters { get; } = [];
}

// Chapter stars

public sealed class stChapterStarBonusCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 11;
    [Tag(4)] public uint sweep { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<stChapterStarBonus> data { get; } = [];
}

public sealed class stGetChapterStarBonusCmdCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 12;
    [Tag(4)] public uint chapterid { get; set; }
    /// <summary>
    /// Picks one bonus within the chapter, so both numbers are needed to identify the claim.
    /// </summary>
    [Tag(5)] public uint bonusindex { get; set; }
}

public sealed class stReqChapterStarCmdC2S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 13;
    [Tag(4)] public uint chapterid { get; set; }
}

/// <summary>
/// Repeats the requested chapterid, which lets a receiver match the data to its chapter when
/// several requests are open.
/// </summary>
public sealed class stResChapterStarCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 14;
    [Tag(4)] public uint chapterid { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Compain> data { get; } = [];
}

/// <summary>
/// Identifies the change by missionid alone, with no chapterid, so a receiver that stores stars per
/// chapter has to find the chapter from the mission.
/// </summary>
public sealed class stChapterStarUpdateCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 15;
    [Tag(4)] public uint missionid { get; set; }
    [Tag(5)] public uint star { get; set; }
}

public sealed class stGotoNextMissionCmdCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 16;
    [Tag(4)] public uint missionid { get; set; }
}

// Towers and materials

public sealed class stOneKeySweepTimeTowerCmdC2S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 17;
    [Tag(4)] public uint chapterType { get; set; }
    [Tag(5)] public uint sweepType { get; set; }
    [Tag(6)] public uint missionid { get; set; }
    [Tag(7)] public uint times { get; set; }
}

/// <summary>
/// Echoes chapterType, sweepType and missionid, each one tag later than in the request because res
/// takes tag 4. The requested times value is not returned.
/// </summary>
public sealed class stOneKeySweepTimeTowerCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 18;
    [Tag(4)] public uint res { get; set; }
    [Tag(5)] public uint chapterType { get; set; }
    [Tag(6)] public uint sweepType { get; set; }
    [Tag(7)] public uint missionid { get; set; }
}

public sealed class stSendTowerTimesCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 19;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stPairDW> data { get; } = [];
}

/// <summary>
/// Holds both the chapterType and a res field, and no separate reply class accompanies it here.
/// Code filling it as a request leaves res at its initial 0.
/// </summary>
public sealed class stBuyMaterialTimesCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 21;
    [Tag(4)] public uint res { get; set; }
    [Tag(5)] public uint chapterType { get; set; }
}

public sealed class stBuyTowerTimesCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 22;
    /// <summary>
    /// The value comes before res here, while stBuyMaterialTimesCSC has res first. Tag 4 therefore
    /// means num in one and res in the other.
    /// </summary>
    [Tag(4)] public uint num { get; set; }
    [Tag(5)] public uint res { get; set; }
}

public sealed class stUpdateTowerTimesS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 23;
    [Tag(4)] public uint times { get; set; }
}

// Bonuses

public sealed class stChapterTrainDupBonusDataS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 24;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> data { get; } = [];
}

/// <summary>
/// Has the same two fields as stChapterGetMainMissionBonusCSC; only SUBTYPE, 25 against 26,
/// separates the two bonus claims.
/// </summary>
public sealed class stChapterGetTrainDupBonusCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 25;
    [Tag(4)] public uint misid { get; set; }
    [Tag(5)] public uint res { get; set; }
}

public sealed class stChapterGetMainMissionBonusCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 58, SUBTYPE = 26;
    [Tag(4)] public uint misid { get; set; }
    [Tag(5)] public uint res { get; set; }
}

// Records

public sealed class stChapterInfo : Record
{
    [Tag(1)] public uint chapterType { get; set; }
    [Tag(2)] public uint missionid { get; set; }
    [Tag(3)] public uint todaytimes { get; set; }
    [Tag(4)] public uint freeAutoFightNum { get; set; }
    [Tag(5)] public uint todaybuytimes { get; set; }
}

public sealed class stChapterStarBonus : Record
{
    [Tag(1)] public uint chapterid { get; set; }
    [Tag(2)] public uint star { get; set; }
    /// <summary>
    /// Raw bytes that are null until set. Nothing here interprets them, so a reader must handle
    /// both null and an empty array before decoding.
    /// </summary>
    [Tag(3)] public byte[]? starbonus { get; set; }
}

public sealed class t_Compain : Record
{
    [Tag(1)] public uint compaignID { get; set; }
    /// <summary>
    /// Kept beside star as a separate number; setting one does not update the other.
    /// </summary>
    [Tag(2)] public uint top_star { get; set; }
    [Tag(3)] public uint star { get; set; }
    [Tag(4)] public uint reward { get; set; }
}
