/*
 * Holds the lost land messages, which use command type 73 with subtypes 37 to 52. The world map
 * messages share that type and take 16 to 23 and 30 to 36, so a new number must be free in both
 * sets. S2C classes report state, such as the whole run in stLostLandMainS2C. CSC classes serve as
 * request and answer in one: all but stLostLandFormationCSC have a res field, next to the input
 * where there is any.
 */
namespace ProtoCmd;

// Lost land

public sealed class stLostLandStartCmdCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 37;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint job { get; set; }
    /// <summary>
    /// Is 0 in a new object, so a 0 seen in a request is only the default and says nothing about an
    /// outcome.
    /// </summary>
    [Tag(6)] public uint res { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<uint> heroids { get; } = [];
}

/// <summary>
/// Has the same layout as stLostLandNpcStatusS2C except that tag 5 is missionid here and param1
/// there. The subtypes, 38 and 46, keep the two apart.
/// </summary>
public sealed class stNpcStatusCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 38;
    [Tag(4)] public uint battletype { get; set; }
    [Tag(5)] public uint missionid { get; set; }
    [Tag(6)] public List<stStatusHero> status { get; } = [];
}

public sealed class stLostLandMainS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 39;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint finishid { get; set; }
    [Tag(6)] public uint status { get; set; }
    [Tag(7)] public uint eventid { get; set; }
    [Tag(8)] public uint floor { get; set; }
    [Tag(9)] public uint job { get; set; }
    [Tag(10)] public uint curroutid { get; set; }
    [Tag(11)] public uint curmap { get; set; }
    [Tag(12)] public uint talentlv { get; set; }
    /// <summary>
    /// None of the seven lists in this message has a count field; each starts empty and its Count
    /// is the length.
    /// </summary>
    [Tag(13)] public List<uint> talentdata { get; } = [];
    /// <summary>
    /// Holds stBuff records despite the name, while choosebuffs below holds plain numbers.
    /// </summary>
    [Tag(14)] public List<stBuff> buffid { get; } = [];
    [Tag(15)] public List<uint> gotbonus { get; } = [];
    [Tag(16)] public List<stPairDW> map { get; } = [];
    [Tag(17)] public List<uint> choosebuffs { get; } = [];
    [Tag(18)] public List<uint> traveled { get; } = [];
    [Tag(19)] public List<stPairDW> goods { get; } = [];
}

public sealed class stLostLandChooseRoutCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 40;
    [Tag(4)] public uint routid { get; set; }
    [Tag(5)] public uint res { get; set; }
}

public sealed class stLostLandChooseBuffCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 41;
    /// <summary>
    /// A position rather than an id, so it only makes sense against a list whose order has not
    /// changed since the choice was made.
    /// </summary>
    [Tag(4)] public uint index { get; set; }
    [Tag(5)] public uint res { get; set; }
}

public sealed class stLostLandDoEventCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 42;
    [Tag(4)] public uint p1 { get; set; }
    [Tag(5)] public uint p2 { get; set; }
    [Tag(6)] public uint p3 { get; set; }
    [Tag(7)] public uint select { get; set; }
    [Tag(8)] public uint res { get; set; }
    [Tag(9)] public uint eventid { get; set; }
}

public sealed class stLostLandClearS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 43;
    [Tag(4)] public uint id { get; set; }
}

public sealed class stLostLandFistBonusCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 44;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint res { get; set; }
}

public sealed class stLostLandCloseCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 45;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint res { get; set; }
}

public sealed class stLostLandNpcStatusS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 46;
    [Tag(4)] public uint battletype { get; set; }
    [Tag(5)] public uint param1 { get; set; }
    [Tag(6)] public List<stStatusHero> status { get; } = [];
}

public sealed class stLostLandLearnCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 47;
    /// <summary>
    /// Comes before the input here: tag 5 is learnindex, while in stLostLandChooseBuffCSC tag 5 is
    /// res. Do not copy tags from a neighbouring class.
    /// </summary>
    [Tag(4)] public uint res { get; set; }
    [Tag(5)] public uint learnindex { get; set; }
}

public sealed class stLostLandTalentMainS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 48;
    [Tag(4)] public uint level { get; set; }
    [Tag(5)] public List<uint> learn { get; } = [];
}

public sealed class stLostLandResetBufCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 49;
    /// <summary>
    /// The only field, so a request has nothing to fill in.
    /// </summary>
    [Tag(4)] public uint res { get; set; }
}

public sealed class stLostLandFormationCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 50;
    /// <summary>
    /// To reuse a message for another formation, call Clear and then Add, since the list itself
    /// cannot be replaced.
    /// </summary>
    [Tag(4)] public List<uint> heros { get; } = [];
}

public sealed class stLostLandBookBonusMainS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 51;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> data { get; } = [];
}

public sealed class stLostLandGetBookBonusCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 73, SUBTYPE = 52;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint res { get; set; }
}
