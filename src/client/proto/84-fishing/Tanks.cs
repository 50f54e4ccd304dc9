/*
 * Declares the messages of command group 84 that deal with tanks and tools, with no logic of their
 * own. RecordType reads the tagged properties by reflection when a class is first used, and
 * MessageCodec encodes and decodes by them. Each class numbers its own members from 4, which
 * leaves tags 1 to 3 to the header of Message, and the numbers must run on without a gap. Scripts
 * look up classes and members by these exact names, so a rename here changes what scripts must
 * write.
 */
namespace ProtoCmd;

// Tanks

public sealed class stFishingGetAllTankUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 84, SUBTYPE = 7; }

public sealed class stFishingGetAllTankUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 8;
    [Tag(4)] public uint level { get; set; }
    [Tag(5)] public uint strLevel { get; set; }
    [Tag(6)] public uint endTime { get; set; }
    [Tag(7)] public uint coolTime { get; set; }
    /// <summary>
    /// Set by whoever builds the message: the codec neither derives it from tanks nor compares it
    /// with tanks.Count, so the two can differ.
    /// </summary>
    [Tag(8)] public uint size { get; set; }
    /// <summary>
    /// Without a setter the list can only be filled in place; it is empty, not null, when no tank
    /// came.
    /// </summary>
    [Tag(9)] public List<t_Tank> tanks { get; } = [];
}

public sealed class stFishingTankLevelUpUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 84, SUBTYPE = 9; }

public sealed class stFishingTankLevelUpUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 10;
    [Tag(4)] public uint result { get; set; }
}

public sealed class stFishingCollectUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 11;
    [Tag(4)] public uint tankId { get; set; }
}

public sealed class stFishingCollectUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 12;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public t_Fish? curFish { get; set; }
}

public sealed class stFishingTankUpdateUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 27;
    /// <summary>
    /// Stays null after decoding a body that has no field 4, so test it before use.
    /// </summary>
    [Tag(4)] public t_Tank? tank { get; set; }
}

public sealed class stFishingGetPlusAward_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 84, SUBTYPE = 28; }

public sealed class stFishingGetPlusAward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 29;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> drops { get; } = [];
}

public sealed class stFishingTankReduceLvUpTimeUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 30;
    [Tag(4)] public uint costType { get; set; }
}

public sealed class stFishingTankReduceLvUpTimeUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 31;
    /// <summary>
    /// Takes tag 4 here and pushes result to 5, while stFishingTankLevelUpUserCmd_S has result at
    /// 4. The tag decides what the bytes mean, so reordering tags breaks the exchange with the
    /// peer.
    /// </summary>
    [Tag(4)] public uint costType { get; set; }
    [Tag(5)] public uint result { get; set; }
}

/// <summary>
/// Repeats the first four members of stFishingGetAllTankUserCmd_S under the same tags 4 to 7, but
/// without the tanks.
/// </summary>
public sealed class stFishingTankLevelUpTimeInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 32;
    [Tag(4)] public uint level { get; set; }
    [Tag(5)] public uint strLevel { get; set; }
    [Tag(6)] public uint endTime { get; set; }
    [Tag(7)] public uint coolTime { get; set; }
}

// Tools and refreshing

public sealed class stFishingToolLevelUpUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 13;
    [Tag(4)] public uint toolId { get; set; }
}

public sealed class stFishingToolLevelUpUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 14;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint toolId { get; set; }
    [Tag(6)] public uint level { get; set; }
    [Tag(7)] public uint progress { get; set; }
}

public sealed class stFishingToolSuccinctUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 15;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint toolId { get; set; }
}

public sealed class stFishingToolSuccinctUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 16;
    /// <summary>
    /// The order of toolId and result is the reverse of stFishingToolLevelUpUserCmd_S, where result
    /// comes first.
    /// </summary>
    [Tag(4)] public uint toolId { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public t_FishTool? fishtool { get; set; }
}

public sealed class stFishingBuyRefresh_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 84, SUBTYPE = 19; }

public sealed class stFishingBuyRefresh_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 84, SUBTYPE = 20;
    [Tag(4)] public uint result { get; set; }
}
