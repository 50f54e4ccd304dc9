/*
 * Carries the type 21 messages for signing in: the present state, one sign-in and the reward for a
 * chosen day. stOnSigInUserCmd is empty, so it can't say which day it is for, while the period
 * reward request names a day. The results bring their goods as t_Drop lists.
 */
namespace ProtoCmd;

// Signing in day by day

public sealed class stSigInInitUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 21, SUBTYPE = 1;
    [Tag(4)] public uint sigInCount { get; set; }
    [Tag(5)] public uint sigInFlag { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<IdShortVal> data { get; } = [];
}

public sealed class stOnSigInUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 21, SUBTYPE = 2; }

public sealed class stOnSigInResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 21, SUBTYPE = 3;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> drops { get; } = [];
}

public sealed class stSigInGetPeriodRewardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 21, SUBTYPE = 5;
    [Tag(4)] public uint day { get; set; }
}

/// <summary>
/// Repeats day ahead of result, so the reward can be matched to its request, which
/// stOnSigInResultUserCmd doesn't allow.
/// </summary>
public sealed class stSigInGetPeriodRewardResultUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 21, SUBTYPE = 6;
    [Tag(4)] public uint day { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drops { get; } = [];
}
