/*
 * Defines the type 16 messages for the sea arena and the dream land rankings, with two of the
 * records they carry. Several requests hold a compainid or a type, and their answers repeat it
 * beside a result, so an answer can be matched to its question. Both groups draw on one run of
 * subtypes: dream land has 7, 8, 23 and 24, the arena has numbers before and between them, so look
 * through both before choosing a new one.
 */
namespace ProtoCmd;

// Sea arena

public sealed class stSeaAreAskInfoCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 16, SUBTYPE = 1; }

public sealed class stSeaAreReturnInfoCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 16, SUBTYPE = 2;
    [Tag(4)] public uint openid { get; set; }
    [Tag(5)] public List<stBuff> buff { get; } = [];
    /// <summary>
    /// A boss that isn't there is null and needs a check, while buff and compain are then just
    /// empty and can be looped over.
    /// </summary>
    [Tag(6)] public stStatusHero? boss { get; set; }
    [Tag(7)] public uint bossFightTime { get; set; }
    /// <summary>
    /// Stands directly before compain; buff has no count field of its own, so its length comes from
    /// the list.
    /// </summary>
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<SeaAreCompain> compain { get; } = [];
}

/// <summary>
/// Holds no compainid, unlike the award and record answers, so the receiver must already know which
/// fight is meant.
/// </summary>
public sealed class stSeaAreBattleResultCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 16, SUBTYPE = 4;
    [Tag(4)] public uint result { get; set; }
}

public sealed class stSeaAreGetAwardCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 16, SUBTYPE = 5;
    [Tag(4)] public uint compainid { get; set; }
}

public sealed class stSeaAreGetAwardResultCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 16, SUBTYPE = 6;
    [Tag(4)] public uint compainid { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> data { get; } = [];
}

/// <summary>
/// type and TYPE differ only in case: TYPE is the fixed 16 of the message, while type is set for
/// each request.
/// </summary>
public sealed class stSeaAreAskRecordCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 16, SUBTYPE = 17;
    [Tag(4)] public uint compainid { get; set; }
    [Tag(5)] public uint type { get; set; }
}

/// <summary>
/// Repeats both compainid and type, as two requests for the same compainid can differ in type
/// alone.
/// </summary>
public sealed class stSeaAreReturnRecordCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 16, SUBTYPE = 18;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint compainid { get; set; }
    [Tag(6)] public uint type { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_OneFightRecord> data { get; } = [];
}

public sealed class stSeaAreAddFightTimesCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 16, SUBTYPE = 21;
    [Tag(4)] public uint compainid { get; set; }
}

/// <summary>
/// result comes first and compainid second, the opposite of stSeaAreGetAwardResultCmd, so one
/// reader that goes by tag number can't serve both.
/// </summary>
public sealed class stSeaAreAddFightTimesResultCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 16, SUBTYPE = 22;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint compainid { get; set; }
}

// Dream land

public sealed class stDreamLandGetRankDataCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 16, SUBTYPE = 7;
    [Tag(4)] public uint type { get; set; }
}

/// <summary>
/// The three Self values stand outside users, so they can be filled even when the list is empty or
/// has no row for the player.
/// </summary>
public sealed class stDreamLandReturnRankDataCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 16, SUBTYPE = 8;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint rankSelf { get; set; }
    [Tag(7)] public uint dataSelf { get; set; }
    [Tag(8)] public uint fightPowerSelf { get; set; }
    [Tag(9)] public uint size { get; set; }
    [Tag(10)] public List<t_ArenaItem> users { get; } = [];
}

public sealed class stDreamLandGetLastRankDataCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 16, SUBTYPE = 23;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint season { get; set; }
}

/// <summary>
/// result has tag 4 and type tag 5, swapped against stDreamLandReturnRankDataCmd, and the rows are
/// t_UserExRankBase instead of t_ArenaItem.
/// </summary>
public sealed class stDreamLandReturnLastRankDataCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 16, SUBTYPE = 24;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint type { get; set; }
    [Tag(6)] public uint season { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_UserExRankBase> data { get; } = [];
}

// Records

public sealed class SeaAreCompain : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint time { get; set; }
    [Tag(3)] public uint fightTimes { get; set; }
}

/// <summary>
/// rank is stored in the row, so it survives sorting or filtering; nothing checks it against the
/// row's place in the list.
/// </summary>
public sealed class t_UserExRankBase : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public string zone { get; set; } = "";
    [Tag(4)] public uint face { get; set; }
    [Tag(5)] public uint frame { get; set; }
    [Tag(6)] public uint level { get; set; }
    [Tag(7)] public uint titleId { get; set; }
    [Tag(8)] public uint rank { get; set; }
    [Tag(9)] public uint rankData { get; set; }
}
