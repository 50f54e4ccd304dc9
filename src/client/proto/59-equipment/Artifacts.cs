/*
 * Covers the artifact part of equipment under TYPE 59, on subtypes 1 to 15. Three messages send
 * the bag, add to it and remove from it, and the rest are request and reply pairs for wearing,
 * taking off, strengthening, resetting, decomposing and breaking. A request that works on one
 * artifact carries a heroid and pos, most of them with a baguid too. Returned materials are IdVal
 * lists here, not the t_Drop lists of the amulet and anima replies.
 */
namespace ProtoCmd;

// Artifacts

public sealed class stArtifactBagInfo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 1;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_Artifact> data { get; } = [];
}

/// <summary>
/// Has the same fields as stArtifactBagInfo_S, so only SUBTYPE shows whether the entries form the
/// bag or extend it.
/// </summary>
public sealed class stArtifactBagAdd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 2;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_Artifact> data { get; } = [];
}

public sealed class stArtifactBagRemoveUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 3;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// Uids to take out of the bag; full records are not repeated.
    /// </summary>
    [Tag(5)] public List<uint> uid { get; } = [];
}

public sealed class stArtifactWearUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 4;
    [Tag(4)] public uint heroid { get; set; }
    [Tag(5)] public uint pos { get; set; }
    [Tag(6)] public uint baguid { get; set; }
    /// <summary>
    /// Source hero and position, given beside the target so that a move can be described in one
    /// message. The reply returns both heroes but neither position.
    /// </summary>
    [Tag(7)] public uint srcheroid { get; set; }
    [Tag(8)] public uint srcpos { get; set; }
}

public sealed class stArtifactWearUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 5;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint heroid { get; set; }
    [Tag(6)] public uint srcheroid { get; set; }
}

public sealed class stArtifactTakeoffUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 6;
    [Tag(4)] public uint heroid { get; set; }
    [Tag(5)] public uint pos { get; set; }
}

public sealed class stArtifactTakeoffUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 7;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint heroid { get; set; }
}

public sealed class stArtifactStrengthUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 8;
    [Tag(4)] public uint heroid { get; set; }
    /// <summary>
    /// Signed here and in the reset and break messages, but unsigned in wear and take-off, so
    /// sharing a position variable between them needs a cast.
    /// </summary>
    [Tag(5)] public int pos { get; set; }
    [Tag(6)] public uint baguid { get; set; }
    [Tag(7)] public uint desLv { get; set; }
    [Tag(8)] public uint size { get; set; }
    /// <summary>
    /// Materials offered for the upgrade, as IdVal entries. The size field before it is set
    /// separately.
    /// </summary>
    [Tag(9)] public List<IdVal> data { get; } = [];
}

public sealed class stArtifactStrengthUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 9;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Null until set, so check it before updating the stored artifact.
    /// </summary>
    [Tag(5)] public t_Artifact? artifact { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<IdVal> drop { get; } = [];
}

public sealed class stArtifactResetUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 10;
    [Tag(4)] public uint heroid { get; set; }
    [Tag(5)] public int pos { get; set; }
    [Tag(6)] public uint baguid { get; set; }
}

/// <summary>
/// Answers stArtifactResetUserCmd_R: the subtypes are 10 and 11, and heroid, pos and baguid come
/// back one tag later, after result. It has no t_Artifact, so a receiver must locate the artifact
/// by those values.
/// </summary>
public sealed class stArtifactRestUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 11;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint heroid { get; set; }
    [Tag(6)] public int pos { get; set; }
    [Tag(7)] public uint baguid { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<IdVal> drop { get; } = [];
}

public sealed class stArtifactDecomposeUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 12;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// Several artifacts can go in one request, addressed by uid alone with no hero or position.
    /// </summary>
    [Tag(5)] public List<uint> uid { get; } = [];
}

public sealed class stArtifactDecomposeUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 13;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<IdVal> drop { get; } = [];
}

public sealed class stArtifactBreakUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 14;
    [Tag(4)] public uint heroid { get; set; }
    [Tag(5)] public int pos { get; set; }
    [Tag(6)] public uint baguid { get; set; }
}

/// <summary>
/// Returns the changed artifact but no drops and no hero or position, unlike the reset reply.
/// </summary>
public sealed class stArtifactBreakUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 59, SUBTYPE = 15;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public t_Artifact? artifact { get; set; }
}
