/*
 * Defines the type 54 messages for the crazy and boss dungeons, guarantee and star rewards,
 * possible drops, summoned monsters and wiping. Most requests name a floor, often with a level,
 * and most replies repeat those values beside a result so that the answer can be placed. Rewards
 * arrive as t_Drop lists. Some messages have no fields and act as plain signals.
 */
namespace ProtoCmd;

// Crazy and boss dungeons

public sealed class stPalaceSendCrazyDupUser_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 54, SUBTYPE = 32; }

public sealed class stPalaceSendCrazyDupUser_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 33;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<stCrazyDup> data { get; } = [];
}

/// <summary>
/// Uses floor where the other messages that name one use floorid, so a shared helper cannot rely on
/// one property name.
/// </summary>
public sealed class stPalaceCrazyDupSweepUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 37;
    [Tag(4)] public uint floor { get; set; }
    [Tag(5)] public uint level { get; set; }
}

/// <summary>
/// Repeats floor and level one tag later than the request, because result takes tag 4.
/// </summary>
public sealed class stPalaceCrazyDupSweepUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 38;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint floor { get; set; }
    [Tag(6)] public uint level { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drops { get; } = [];
}

public sealed class stPalaceBossDupResetUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 39;
    [Tag(4)] public uint floorid { get; set; }
}

/// <summary>
/// floorid keeps tag 4 and result follows, the opposite of the reward replies below.
/// </summary>
public sealed class stPalaceBossDupResetUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 40;
    [Tag(4)] public uint floorid { get; set; }
    [Tag(5)] public uint result { get; set; }
}

// Guarantee, stars, possible drops and daily reset

public sealed class stPalaceGetInfoUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 54, SUBTYPE = 41; }

public sealed class stPalaceGetGuaranteeRewardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 42;
    [Tag(4)] public uint floorid { get; set; }
    [Tag(5)] public uint level { get; set; }
}

public sealed class stPalaceGetGuaranteeRewardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 43;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint floorid { get; set; }
    [Tag(6)] public uint level { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drops { get; } = [];
}

/// <summary>
/// Needs star as well as floorid and level, so one floor and level can have several separate star
/// requests.
/// </summary>
public sealed class stPalaceGetStarRewardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 44;
    [Tag(4)] public uint floorid { get; set; }
    [Tag(5)] public uint level { get; set; }
    [Tag(6)] public uint star { get; set; }
}

/// <summary>
/// Returns the three request values but no drops, unlike the guarantee reply. A caller learns only
/// whether and for which star the request was answered.
/// </summary>
public sealed class stPalaceGetStarRewardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 45;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint floorid { get; set; }
    [Tag(6)] public uint level { get; set; }
    [Tag(7)] public uint star { get; set; }
}

public sealed class stPalaceGetHeroInfoMonsterUser_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 46;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint floorid { get; set; }
    [Tag(6)] public uint difficulty { get; set; }
    [Tag(7)] public List<uint> formation { get; } = [];
    [Tag(8)] public List<stStatusHero> npchero { get; } = [];
    /// <summary>
    /// The message has three lists and one size, numbered just before hero. formation and npchero
    /// have only their own Count.
    /// </summary>
    [Tag(9)] public uint size { get; set; }
    [Tag(10)] public List<stNpcHero> hero { get; } = [];
}

/// <summary>
/// The name begins stPalce, as does its reply, so a search for Palace misses both.
/// </summary>
public sealed class stPalceGetMayDropUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 47;
    [Tag(4)] public uint floorid { get; set; }
}

public sealed class stPalceGetMayDropUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 48;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint floorid { get; set; }
    [Tag(6)] public uint size { get; set; }
    /// <summary>
    /// Holds the same t_Drop type as drops in the reward replies, but under another name, and its
    /// floorid comes without a level.
    /// </summary>
    [Tag(7)] public List<t_Drop> mayDrops { get; } = [];
}

/// <summary>
/// Has no fields, so it says that a reset took place but not for which floor. A receiver has to
/// work out from its own state what to refresh.
/// </summary>
public sealed class stPalaceDailyResetUserCmd_S() : Message(TYPE, SUBTYPE) { public const byte TYPE = 54, SUBTYPE = 49; }

// Summoned monsters, wiping and rewards at once

public sealed class stProtoPalaceSummonMonsterInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 50;
    [Tag(4)] public uint floorid { get; set; }
    /// <summary>
    /// Comes without a size, so use Count. All entries belong to the one floorid above.
    /// </summary>
    [Tag(5)] public List<stProtoPalaceSummonMonsterInfo> list { get; } = [];
}

public sealed class stProtoPalaceWipeUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 51;
    [Tag(4)] public uint floorid { get; set; }
    [Tag(5)] public uint level { get; set; }
}

public sealed class stProtoPalaceEnterDungeonUserCmd_S() : Message(TYPE, SUBTYPE) { public const byte TYPE = 54, SUBTYPE = 53; }

public sealed class stProtoPalaceOnekeyRewardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// The type and subtype happen to be equal here. They remain two separate numbers, and swapping
    /// them would show in the neighbouring classes but not in this one.
    /// </summary>
    public const byte TYPE = 54, SUBTYPE = 54;
    [Tag(4)] public uint floorid { get; set; }
    [Tag(5)] public uint level { get; set; }
}

/// <summary>
/// Carries only result. The floor and level are not repeated, so the caller must keep them from its
/// request.
/// </summary>
public sealed class stProtoPalaceOnekeyRewardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 55;
    [Tag(4)] public uint result { get; set; }
}
