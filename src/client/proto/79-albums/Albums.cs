/*
 * Defines the type 79 messages for albums and saved battle teams. Albums have state lists plus an
 * activate and a level-up exchange, where the answer gives the album's new level. Battle teams are
 * saved, asked for and announced through one shared record, t_SaveFightTeam, declared at the end.
 * Subtypes run from 1 to 11 and must stay unique within the type.
 */
namespace ProtoCmd;

// Albums and saved battle teams

public sealed class stAlbumHeroQualityRecordUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 79, SUBTYPE = 1;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<IdVal> heroQuality { get; } = [];
}

/// <summary>
/// Easily confused with the _R and _S types below: this one lists many albums as IdVal entries and
/// has no result, while those handle a single albumId.
/// </summary>
public sealed class stActivateAlbumUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 79, SUBTYPE = 2;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<IdVal> activedAlbum { get; } = [];
}

public sealed class stActivateAlbumUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 79, SUBTYPE = 3;
    [Tag(4)] public uint albumId { get; set; }
}

public sealed class stActivateAlbumUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 79, SUBTYPE = 4;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint albumId { get; set; }
    /// <summary>
    /// Gives the level itself and not a step, so a client can store it as it is. Subtype 6 has the
    /// same layout and differs only in its subtype.
    /// </summary>
    [Tag(6)] public uint level { get; set; }
}

public sealed class stLevelupAlbumUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 79, SUBTYPE = 5;
    [Tag(4)] public uint albumId { get; set; }
}

public sealed class stLevelupAlbumUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 79, SUBTYPE = 6;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint albumId { get; set; }
    [Tag(6)] public uint level { get; set; }
}

public sealed class stBattleTeamSaveUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 79, SUBTYPE = 7;
    [Tag(4)] public t_SaveFightTeam? saveTeam { get; set; }
}

public sealed class stBattleTeamSaveUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 79, SUBTYPE = 8;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// The answer holds a whole team again, so a client can take its state from here. Null until
    /// assigned, so test it even when result looks good.
    /// </summary>
    [Tag(5)] public t_SaveFightTeam? saveTeam { get; set; }
}

public sealed class stBattleTeamInfoUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 79, SUBTYPE = 9;
    [Tag(4)] public uint type { get; set; }
}

/// <summary>
/// Has no result: a null team is the only way this type can show that there is nothing to return.
/// The type asked for can be compared with team.type.
/// </summary>
public sealed class stBattleTeamInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 79, SUBTYPE = 10;
    [Tag(4)] public t_SaveFightTeam? team { get; set; }
}

public sealed class stBattleTeamNtfUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 79, SUBTYPE = 11;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_SaveFightTeam> teams { get; } = [];
}

// Record

public sealed class t_SaveFightTeam : Record
{
    [Tag(1)] public uint type { get; set; }
    [Tag(2)] public uint size { get; set; }
    [Tag(3)] public List<t_TeamBasic> team { get; } = [];
}
