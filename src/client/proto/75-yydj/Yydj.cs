/*
 * Holds the messages of command type 75, an arena across servers with scores, fights, reward cards
 * and a hall of fame. Subtypes 1 to 17, 19 to 22, 24 and 25 are in use. Subtypes 2 to 7 are all _S
 * messages, each with one part of the arena's state, and only 1 has the matching request form.
 * Later numbers cover setting teams, looking at another player, starting a fight and choosing a
 * card. An opponent is nested three deep: t_YydjEnemy holds teams, each team is a
 * t_CrossYydjOneTeam, and that holds the heroes.
 */
namespace ProtoCmd;

// Arena and other players

public sealed class stGetYydjCrossInfoCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 1;
    [Tag(4)] public uint type { get; set; }
}

public sealed class stGetYydjCrossInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 2;
    [Tag(4)] public uint timeCfgId { get; set; }
    [Tag(5)] public uint myScore { get; set; }
    [Tag(6)] public uint myCrossRanNum { get; set; }
    [Tag(7)] public uint seasonID { get; set; }
    [Tag(8)] public uint currBuff { get; set; }
    /// <summary>
    /// This field and the next two return in stGetYydjCrossDaliyReward_S, where their tags are 5, 6
    /// and 7 instead of 9, 10 and 11. A change to one of them usually concerns both classes.
    /// </summary>
    [Tag(9)] public uint hasReward { get; set; }
    [Tag(10)] public uint winTimes { get; set; }
    [Tag(11)] public uint changeTimes { get; set; }
    [Tag(12)] public uint defFight { get; set; }
}

public sealed class stGetYydjCrossDefTeamInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 3;
    [Tag(4)] public List<t_TeamBasic> team { get; } = [];
}

public sealed class stGetYydjCrossEnemyListInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 4;
    [Tag(4)] public List<t_YydjEnemy> enmey { get; } = [];
}

public sealed class stGetYydjCrossRankInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 5;
    [Tag(4)] public uint rank { get; set; }
    [Tag(5)] public uint score { get; set; }
    [Tag(6)] public uint size { get; set; }
    /// <summary>
    /// The rank and score above are single values outside this list, so they can be given even when
    /// users is empty.
    /// </summary>
    [Tag(7)] public List<t_RankBaseItem> users { get; } = [];
}

public sealed class stGetYydjCrossFameHallInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 6;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public List<t_FameHallItem> data { get; } = [];
}

public sealed class stGetYydjCrossFigthRecordInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 7;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_CrossFightDetailBase> records { get; } = [];
}

public sealed class stYydjCrossSetTeamCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 8;
    /// <summary>
    /// Independent of defendTeam.Count, so code that fills the list sets this as well. The layout
    /// equals stStageRaceCrossSetTeamCmd_R, but that one is type 70, subtype 3.
    /// </summary>
    [Tag(4)] public uint teamNum { get; set; }
    [Tag(5)] public List<t_TeamBasic> defendTeam { get; } = [];
}

public sealed class stGetYydjCrossSetTeamResult_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 9;
    [Tag(4)] public uint result { get; set; }
}

/// <summary>
/// Has no fields, so the type and subtype are the entire request.
/// </summary>
public sealed class stYydjCrossRefreshPlayerCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 75, SUBTYPE = 10; }

public sealed class stYydjCrossOtherBeatMeData_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 11;
    [Tag(4)] public uint attackUserID { get; set; }
    [Tag(5)] public uint isAttackWin { get; set; }
}

public sealed class stYydjCrossReqOtherTeamCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 12;
    [Tag(4)] public uint targetUid { get; set; }
}

public sealed class stGetYydjCrossReqTeam_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 13;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Repeats the uid that was asked for, at tag 5 instead of 4, so a late answer can be matched
    /// to the right player.
    /// </summary>
    [Tag(5)] public uint targetUid { get; set; }
    /// <summary>
    /// Signed, unlike the uint rank in stGetYydjCrossRankInfoCmd_S. Check for a negative value
    /// before converting.
    /// </summary>
    [Tag(6)] public int rank { get; set; }
    [Tag(7)] public List<uint> destinyLev { get; } = [];
    /// <summary>
    /// Nothing ties this list to destinyLev, so compare both counts before reading them with one
    /// index.
    /// </summary>
    [Tag(8)] public List<t_TeamBaseInfo> teams { get; } = [];
}

// Score and daily reward

public sealed class stGetYydjCrossOnline_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 14;
    [Tag(4)] public uint curScore { get; set; }
    /// <summary>
    /// Signed so that a loss fits: -15 stays -15, where a uint would hold 4294967281. curScore is
    /// unsigned, so mixing the two in C# arithmetic gives a long.
    /// </summary>
    [Tag(5)] public int addScore { get; set; }
}

public sealed class stGetYydjCrossCrossReqReward_C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 15;
    [Tag(4)] public uint id { get; set; }
}

public sealed class stGetYydjCrossDaliyReward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 16;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint hasReward { get; set; }
    [Tag(6)] public uint winTimes { get; set; }
    [Tag(7)] public uint changeTimes { get; set; }
}

// Fights and cards

public sealed class stYydjCrossStartFightPvpCmd_C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 17;
    [Tag(4)] public uint enemyUid { get; set; }
    /// <summary>
    /// An entry of t_YydjEnemy has a rebootID too, and the uid in its base record, so one entry can
    /// supply both this and enemyUid.
    /// </summary>
    [Tag(5)] public uint rebootID { get; set; }
    [Tag(6)] public uint type { get; set; }
    [Tag(7)] public uint p1 { get; set; }
    [Tag(8)] public uint p2 { get; set; }
    [Tag(9)] public string fightVersion { get; set; } = "";
    [Tag(10)] public uint size { get; set; }
    /// <summary>
    /// A list of teams with its own size at tag 10; adding a team does not raise that number.
    /// </summary>
    [Tag(11)] public List<t_TeamBasic> team { get; } = [];
}

public sealed class stYydjCrossFightEndCardCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 19;
    [Tag(4)] public List<IdVal> cards { get; } = [];
}

public sealed class stYydjCrossChoseCardCmd_C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 20;
    [Tag(4)] public uint buyCardId { get; set; }
}

public sealed class stYydjCrossChoseCardCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 21;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint buyCardId { get; set; }
    /// <summary>
    /// Has the same element type as the cards in stYydjCrossFightEndCardCmd_S, so one routine can
    /// read both, but the tag is 6 here and 4 there.
    /// </summary>
    [Tag(6)] public List<IdVal> cards { get; } = [];
}

public sealed class stGetYydjCrossReqOneFigthDetail_C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 22;
    [Tag(4)] public uint index { get; set; }
}

public sealed class stYydjCrossClickChallenge_C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 24;
    [Tag(4)] public uint enemyid { get; set; }
}

public sealed class stYydjCrossClickChallenge_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 75, SUBTYPE = 25;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Tells which challenge the result is for, which matters if a second opponent was clicked
    /// before the answer came.
    /// </summary>
    [Tag(5)] public uint enemyid { get; set; }
}

// Records

public sealed class t_CrossYydjOneTeam : Record
{
    /// <summary>
    /// Wraps one team's heroes in a record, so that a list of these keeps the teams apart where a
    /// single hero list would merge them.
    /// </summary>
    [Tag(1)] public List<t_FightHero> herodata { get; } = [];
}

public sealed class t_EnemyBase : Record
{
    /// <summary>
    /// Resembles t_StageRacePlayerBase, but only figthpower has the same tag, 5, in both. For
    /// example uid is 2 here and 1 there, so the records cannot stand in for each other.
    /// </summary>
    [Tag(1)] public uint level { get; set; }
    [Tag(2)] public uint uid { get; set; }
    [Tag(3)] public uint face { get; set; }
    [Tag(4)] public uint fame { get; set; }
    [Tag(5)] public uint figthpower { get; set; }
    [Tag(6)] public string name { get; set; } = "";
    [Tag(7)] public string zone { get; set; } = "";
}

public sealed class t_FameHallItem : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint face { get; set; }
    [Tag(3)] public uint fightPower { get; set; }
    [Tag(4)] public uint scores { get; set; }
    [Tag(5)] public uint rank { get; set; }
    [Tag(6)] public string name { get; set; } = "";
}

public sealed class t_YydjEnemy : Record
{
    [Tag(1)] public uint rebootID { get; set; }
    /// <summary>
    /// The @ lets a C# keyword serve as a name and is not part of it: reflection sees "base". The
    /// value is null until set.
    /// </summary>
    [Tag(2)] public t_EnemyBase? @base { get; set; }
    /// <summary>
    /// Signed, while score below is not.
    /// </summary>
    [Tag(3)] public int rankNum { get; set; }
    [Tag(4)] public uint score { get; set; }
    [Tag(5)] public List<t_CrossYydjOneTeam> teams { get; } = [];
}
