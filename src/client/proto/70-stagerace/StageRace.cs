/*
 * Holds the messages of command type 70, a race between servers, as plain data classes with no
 * logic of their own. Each message passes its TYPE and SUBTYPE constants to the Message
 * constructor, and the subtypes run from 1 to 13 without a gap. Requests end in _R or _C and are
 * followed by an _S answer with the next number, as 3 and 4 do for setting teams; 9, 10 and 13 are
 * _S messages with no such partner. Tags count from 4 in the messages and from 1 in the record at
 * the end.
 */
namespace ProtoCmd;

// Stage race between servers

public sealed class stGetStageRaceCrossInfoCmd_R() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// The base constructor call reads these before the object exists, so they have to be constants
    /// or static, not instance members. No two classes here share a pair, and a new message needs a
    /// free SUBTYPE.
    /// </summary>
    public const byte TYPE = 70, SUBTYPE = 1;
    [Tag(4)] public uint type { get; set; }
}

public sealed class stGetStageRaceCrossInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 70, SUBTYPE = 2;
    [Tag(4)] public uint curGardId { get; set; }
    [Tag(5)] public uint maxGardId { get; set; }
    [Tag(6)] public uint buyTime { get; set; }
    [Tag(7)] public uint figthTimes { get; set; }
    [Tag(8)] public uint figthWinTimes { get; set; }
    [Tag(9)] public uint consecutiveWinTimes { get; set; }
    [Tag(10)] public uint st { get; set; }
    [Tag(11)] public uint recovertime { get; set; }
    [Tag(12)] public uint cdtimes { get; set; }
    /// <summary>
    /// The list exists from construction and has no setter, so fill it with Add; it cannot be
    /// replaced or set to null from outside.
    /// </summary>
    [Tag(13)] public List<t_TeamBasic> team { get; } = [];
    /// <summary>
    /// A stored number, not a computed one: adding to team or rewardId leaves it unchanged.
    /// </summary>
    [Tag(14)] public uint size { get; set; }
    [Tag(15)] public List<uint> rewardId { get; } = [];
}

public sealed class stStageRaceCrossSetTeamCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 70, SUBTYPE = 3;
    [Tag(4)] public uint teamNum { get; set; }
    [Tag(5)] public List<t_TeamBasic> defendTeam { get; } = [];
}

public sealed class stStageRaceCrossSetTeamCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 70, SUBTYPE = 4;
    [Tag(4)] public uint result { get; set; }
}

public sealed class stStageRaceCrossMatchPlayermd_C() : Message(TYPE, SUBTYPE) { public const byte TYPE = 70, SUBTYPE = 5; }

public sealed class stStageRaceCrossMatchPlayermd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 70, SUBTYPE = 6;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint rebootId { get; set; }
    /// <summary>
    /// Stays null until set, so an answer can hold a result and no opponent. Test it before reading
    /// the player.
    /// </summary>
    [Tag(6)] public t_StageRacePlayerBase? enemy { get; set; }
}

public sealed class stGetStageRaceCrossReqReward_C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 70, SUBTYPE = 7;
    [Tag(4)] public uint id { get; set; }
}

public sealed class stGetStageRaceCrossReqReward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 70, SUBTYPE = 8;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> drop { get; } = [];
}

public sealed class stMatchCrossReturnRankData_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 70, SUBTYPE = 9;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint rank { get; set; }
    [Tag(6)] public uint garde { get; set; }
    [Tag(7)] public uint fightPower { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_RankBaseItem> users { get; } = [];
}

public sealed class stStageRaceReturnFigthRecordData_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 70, SUBTYPE = 10;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_CrossFightDetailBase> records { get; } = [];
}

public sealed class stStageRaceCrossBuyTimeCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 70, SUBTYPE = 11;
    [Tag(4)] public uint type { get; set; }
}

public sealed class stStageRaceCrossBuyTimeCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 70, SUBTYPE = 12;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint result { get; set; }
    /// <summary>
    /// st and buyTime also occur in stGetStageRaceCrossInfoCmd_S under other tags: 10 and 6 there,
    /// 6 and 7 here. Copy between the two by name, not by tag.
    /// </summary>
    [Tag(6)] public uint st { get; set; }
    [Tag(7)] public uint buyTime { get; set; }
    [Tag(8)] public uint cdtime { get; set; }
}

public sealed class stStageRaceCrossSettleCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 70, SUBTYPE = 13;
    [Tag(4)] public uint ischallege { get; set; }
    [Tag(5)] public uint rankid { get; set; }
    [Tag(6)] public uint gradeId { get; set; }
}

// Record

public sealed class t_StageRacePlayerBase : Record
{
    [Tag(1)] public uint uid { get; set; }
    [Tag(2)] public uint face { get; set; }
    [Tag(3)] public uint frame { get; set; }
    [Tag(4)] public uint level { get; set; }
    [Tag(5)] public uint figthpower { get; set; }
    [Tag(6)] public uint grade { get; set; }
    [Tag(7)] public string name { get; set; } = "";
    [Tag(8)] public string zone { get; set; } = "";
}
