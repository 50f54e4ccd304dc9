/*
 * Defines the type 80 messages of a treasure hunt as four question and answer pairs on subtypes 1
 * to 8: full state, free refresh, lottery and score reward. Each request names a type and each
 * answer repeats it, so several hunts can run side by side. The full state comes from subtype 2,
 * and the later answers return only the parts that their action touches.
 */
namespace ProtoCmd;

// Treasure hunt

public sealed class stTanBaoInfoUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 80, SUBTYPE = 1;
    [Tag(4)] public uint type { get; set; }
}

public sealed class stTanBaoInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 80, SUBTYPE = 2;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint type { get; set; }
    [Tag(6)] public uint totalLotteryCount { get; set; }
    [Tag(7)] public uint score { get; set; }
    [Tag(8)] public uint scoreLevel { get; set; }
    [Tag(9)] public uint maxHasGetId { get; set; }
    [Tag(10)] public uint nextRefreshTime { get; set; }
    /// <summary>
    /// No count stands beside goods; size sits next to posts. Use goods.Count for this list.
    /// </summary>
    [Tag(11)] public List<IdVal> goods { get; } = [];
    [Tag(12)] public uint size { get; set; }
    [Tag(13)] public List<stNameIdVal> posts { get; } = [];
}

public sealed class stTanBaoFreeRefreshUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 80, SUBTYPE = 3;
    [Tag(4)] public uint type { get; set; }
}

/// <summary>
/// Returns goods and nextRefreshTime as subtype 2 does, but goods is tag 7 here and 11 there.
/// result follows type, at tag 5.
/// </summary>
public sealed class stTanBaoFreeRefreshUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 80, SUBTYPE = 4;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint nextRefreshTime { get; set; }
    [Tag(7)] public List<IdVal> goods { get; } = [];
}

public sealed class stTanBaoLotteryUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 80, SUBTYPE = 5;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint count { get; set; }
}

public sealed class stTanBaoLotteryUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 80, SUBTYPE = 6;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint type { get; set; }
    [Tag(6)] public uint count { get; set; }
    /// <summary>
    /// Carries slot numbers and no t_Drop entries, so a client has to look up what each slot holds,
    /// for which subtypes 2 and 4 supply goods.
    /// </summary>
    [Tag(7)] public List<uint> getSlots { get; } = [];
}

public sealed class stTanBaoGetScoreRewardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 80, SUBTYPE = 7;
    /// <summary>
    /// The request names no reward level. Which rewards are paid is therefore the receiver's
    /// decision, and level and maxHasGetId in the answer report where things stand.
    /// </summary>
    [Tag(4)] public uint type { get; set; }
}

public sealed class stTanBaoGetScoreRewardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 80, SUBTYPE = 8;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint score { get; set; }
    [Tag(7)] public uint level { get; set; }
    [Tag(8)] public uint maxHasGetId { get; set; }
    [Tag(9)] public uint size { get; set; }
    [Tag(10)] public List<t_Drop> drops { get; } = [];
}
