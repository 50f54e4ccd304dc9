/*
 * Covers the amulet part of equipment under TYPE 59: what is in the bag, and the actions that
 * wear, remove, strengthen, lock, rank up, decompose or compose amulets. Subtype 81 sends the bag,
 * and 82 and 83 then add entries or remove them by uid, so a receiver builds its copy from the
 * first and applies the others to it. Actions come as an _R request and an _S reply on the next
 * SUBTYPE. Replies that change one amulet return the whole t_Amulet, and those that yield items
 * return t_Drop lists.
 */
namespace ProtoCmd;

// Amulets

public sealed class stSendAmuletBagUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 81;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_Amulet> data { get; } = [];
}

public sealed class stAmuletBagAddUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 82;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_Amulet> amulet { get; } = [];
}

/// <summary>
/// Removal needs only uids, whereas adding sends full t_Amulet records, so a receiver must already
/// hold the entry to know what is leaving.
/// </summary>
public sealed class stAmuletBagRemoveUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 83;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> amuletuid { get; } = [];
}

/// <summary>
/// Describes a move by its target hero and index, the amulet uid, and a source hero and index.
/// Indexes are unsigned here, so an unchecked cast of -1 would become 4294967295 rather than a
/// negative number.
/// </summary>
public sealed class stHeroWearAmuletUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 84;
    [Tag(4)] public uint herouid { get; set; }
    [Tag(5)] public uint heroamuletindex { get; set; }
    [Tag(6)] public uint amuletuid { get; set; }
    [Tag(7)] public uint srcherouid { get; set; }
    [Tag(8)] public uint srcheroamuletindex { get; set; }
}

/// <summary>
/// Names both heroes but no index, so code that redraws a single position must remember it from the
/// request. The source is called srcheroid here and srcherouid in the request.
/// </summary>
public sealed class stHeroWearAmuletUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 85;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint herouid { get; set; }
    [Tag(6)] public uint srcheroid { get; set; }
}

public sealed class stHeroWearAmuletAutoUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 86;
    [Tag(4)] public uint herouid { get; set; }
    /// <summary>
    /// Sends several uids with no index beside them, so an entry's place in the list is the only
    /// position information in the message.
    /// </summary>
    [Tag(5)] public List<uint> amuletuid { get; } = [];
}

public sealed class stHeroWearAmuletAutoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 87;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint herouid { get; set; }
}

public sealed class stHeroTakeoffAmuletUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 88;
    [Tag(4)] public uint herouid { get; set; }
    [Tag(5)] public uint heroamuletindex { get; set; }
    [Tag(6)] public uint opttype { get; set; }
}

public sealed class stHeroTakeoffAmuletUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 89;
    /// <summary>
    /// Comes before result, unlike most replies here, where result is at tag 4. Reading tag 4 as
    /// the outcome would pick up opttype instead.
    /// </summary>
    [Tag(4)] public uint opttype { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint herouid { get; set; }
}

public sealed class stHeroStrengthAmuletUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 90;
    [Tag(4)] public uint baguid { get; set; }
    [Tag(5)] public uint herouid { get; set; }
    /// <summary>
    /// Signed here, while the wear and take-off requests use uint, so moving a value between them
    /// needs a cast and a check for negatives.
    /// </summary>
    [Tag(6)] public int heroamuletindex { get; set; }
}

public sealed class stHeroStrengthAmuletUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 91;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// May be null, since nothing sets it on construction; test result and this value before
    /// replacing the stored amulet.
    /// </summary>
    [Tag(5)] public t_Amulet? amulet { get; set; }
}

public sealed class stHeroDecomposeAmuletUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 93;
    /// <summary>
    /// Must be set along with data, as it does not follow the list's Count.
    /// </summary>
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> data { get; } = [];
}

public sealed class stHeroDecomposeAmuletUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 94;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> drop { get; } = [];
}

public sealed class stHeroLockAmuletUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 95;
    [Tag(4)] public uint baguid { get; set; }
    [Tag(5)] public uint herouid { get; set; }
    [Tag(6)] public int heroamuletindex { get; set; }
    /// <summary>
    /// A lower-case lock is a reserved word in C# and would need an @ prefix. The value is numeric,
    /// so it can carry both the locked and unlocked state in the same request.
    /// </summary>
    [Tag(7)] public uint Lock { get; set; }
}

public sealed class stHeroLockAmuletUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 96;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public t_Amulet? amulet { get; set; }
}

public sealed class stHeroAmuletDecomposeSetUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 97;
    [Tag(4)] public uint itemSource { get; set; }
    [Tag(5)] public List<uint> qualityIds { get; } = [];
    [Tag(6)] public List<uint> drawqualityIds { get; } = [];
}

/// <summary>
/// Returns the source and both quality lists one tag later than the request sent them, with
/// itemSource moving from 4 to 5 to make room for result.
/// </summary>
public sealed class stHeroAmuletDecomposeSetUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 98;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint itemSource { get; set; }
    [Tag(6)] public List<uint> qualityIds { get; } = [];
    [Tag(7)] public List<uint> drawqualityIds { get; } = [];
}

public sealed class stHeroAmuletRankUpUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 99;
    [Tag(4)] public uint baguid { get; set; }
    [Tag(5)] public uint herouid { get; set; }
    [Tag(6)] public int heroamuletindex { get; set; }
}

public sealed class stHeroAmuletRankUpUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 100;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public t_Amulet? amulet { get; set; }
}

/// <summary>
/// Sends settings as a list of records without a matching request class, whereas subtypes 97 and 98
/// change and confirm one itemSource at a time.
/// </summary>
public sealed class stHeroAmuletDecomposeSystemSet_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 101;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stAmuletDecomposeSet> sets { get; } = [];
}

public sealed class stHeroAmuletCompose_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 102;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint num { get; set; }
}

public sealed class stHeroAmuletCompose_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 103;
    /// <summary>
    /// Here size takes tag 4 and result tag 5, the reverse of stHeroDecomposeAmuletUserCmd_S, so
    /// shared reply handling cannot rely on tag 4 being the result.
    /// </summary>
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public List<t_Drop> drops { get; } = [];
}
