/*
 * Commands of type 37 that start fights, report their outcome and fetch recorded ones. A PVE fight
 * runs through subtypes 46 to 49: teams go out, fight data comes back, the client reports its
 * results and a final result follows, with t_FightBaseParam carried in each step. PVP needs just a
 * start and a result, subtypes 50 and 52. Recordings are listed by missionid or fetched singly by
 * iid.
 */
namespace ProtoCmd;

// Starting, reporting and watching fights

public sealed class stStartFightPveCmdC2S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 37, SUBTYPE = 46;
    [Tag(4)] public t_FightBaseParam? param { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_TeamBasic> data { get; } = [];
}

public sealed class stStartFightPveCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 37, SUBTYPE = 47;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Tag 5 here but tag 4 in the start and report messages, because result comes first in this
    /// answer.
    /// </summary>
    [Tag(5)] public t_FightBaseParam? param { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_FightInfo> data { get; } = [];
}

public sealed class stFightPveNpcFightReportC2S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 37, SUBTYPE = 48;
    [Tag(4)] public t_FightBaseParam? param { get; set; }
    [Tag(5)] public string fightversion { get; set; } = "";
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_ClientResult> verify { get; } = [];
}

public sealed class stFightPveResultCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 37, SUBTYPE = 49;
    [Tag(4)] public t_FightBaseParam? param { get; set; }
    [Tag(5)] public uint battleResult { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint star { get; set; }
    [Tag(8)] public uint usetime { get; set; }
    [Tag(9)] public uint size { get; set; }
    [Tag(10)] public List<t_FightRecord> data { get; } = [];
}

public sealed class stStartFightPvpCmdC2S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 37, SUBTYPE = 50;
    [Tag(4)] public t_FightBaseParam? param { get; set; }
    [Tag(5)] public string fightVersion { get; set; } = "";
    /// <summary>
    /// Travels with the teams and fightVersion in the PVP start; the PVE start has neither a seed
    /// nor a version.
    /// </summary>
    [Tag(6)] public uint randseed { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_TeamBasic> data { get; } = [];
}

public sealed class stFightPvpResultCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 37, SUBTYPE = 52;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint attackwin { get; set; }
    [Tag(6)] public uint type { get; set; }
    /// <summary>
    /// Signed, so a loss can be carried: -15 here could stand beside a newAttackerScore of 985. The
    /// new score itself is unsigned.
    /// </summary>
    [Tag(7)] public int attackerScoreChanged { get; set; }
    [Tag(8)] public uint newAttackerScore { get; set; }
    [Tag(9)] public int defenderScoreChanged { get; set; }
    [Tag(10)] public uint newDefenderScore { get; set; }
    [Tag(11)] public uint newdefendrank { get; set; }
    /// <summary>
    /// Signed like the score changes, while newRank is an unsigned position.
    /// </summary>
    [Tag(12)] public int changedRank { get; set; }
    [Tag(13)] public uint newRank { get; set; }
    [Tag(14)] public t_FightUserInfo? userinfo { get; set; }
    [Tag(15)] public uint size { get; set; }
    [Tag(16)] public List<t_FightRecord> records { get; } = [];
}

public sealed class stVideoRequestCmdC2S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 37, SUBTYPE = 53;
    /// <summary>
    /// A string key, unlike the numeric missionid that selects a list below.
    /// </summary>
    [Tag(4)] public string iid { get; set; } = "";
}

public sealed class stVideoResponseCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 37, SUBTYPE = 54;
    [Tag(4)] public t_FightUserInfo? userinfo { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_FightRecord> data { get; } = [];
}

public sealed class stVideoRequestBaseListCmdC2S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 37, SUBTYPE = 55;
    [Tag(4)] public uint missionid { get; set; }
}

public sealed class stVideoRequestBaseListCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 37, SUBTYPE = 56;
    [Tag(4)] public uint missionid { get; set; }
    [Tag(5)] public uint size { get; set; }
    /// <summary>
    /// Holds t_FightRecordBase entries, a different type from the t_FightRecord entries of the
    /// single-video answer, so the two lists can't be exchanged.
    /// </summary>
    [Tag(6)] public List<t_FightRecordBase> data { get; } = [];
}
