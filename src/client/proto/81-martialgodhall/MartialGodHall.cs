/*
 * Declares the type 81 messages as plain data holders for hall state, the guard team, local and
 * cross attacks, ranks and fight records. A class passes its TYPE and SUBTYPE constants to the
 * Message constructor, so a message is identified before a caller sets any property. The pair must
 * stay distinct, because several classes have identical fields or none. Tag numbers are unique
 * within a class and start at 4 on messages, but at 1 on the Record class nested in them. Classes
 * are grouped by topic rather than number, so subtypes 35 and 36 come before 25.
 */
namespace ProtoCmd;

// State, guard team and rivals

public sealed class stMartialGodHallBaseInfo() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// Constants belong to the type, so they may appear as base constructor arguments, where
    /// instance members may not. As bytes they cannot go above 255.
    /// </summary>
    public const byte TYPE = 81, SUBTYPE = 1;
    [Tag(4)] public uint rank { get; set; }
    [Tag(5)] public uint maxRank { get; set; }
    [Tag(6)] public uint grade { get; set; }
    [Tag(7)] public uint maxGrade { get; set; }
    [Tag(8)] public uint rankInCross { get; set; }
    [Tag(9)] public uint maxRankInCross { get; set; }
    [Tag(10)] public uint localRaceNum { get; set; }
    [Tag(11)] public uint crossRaceNum { get; set; }
    [Tag(12)] public uint fightPower { get; set; }
    /// <summary>
    /// List properties have no setter and start empty, so they are filled with Add or a collection
    /// initialiser. The initialiser runs for each new message, so two messages don't share a list.
    /// </summary>
    [Tag(13)] public List<t_TeamBasic> guardTeam { get; } = [];
    [Tag(14)] public List<uint> localGivelike { get; } = [];
    [Tag(15)] public uint crossdaysec { get; set; }
    [Tag(16)] public uint seasonId { get; set; }
    [Tag(17)] public uint seasonStatus { get; set; }
    [Tag(18)] public uint settlementLeftSec { get; set; }
    [Tag(19)] public uint seasonLeftSec { get; set; }
    /// <summary>
    /// Holds fractions, while accumulation takes whole numbers only. Nothing here keeps the two
    /// counts equal, so check both before using one index for both lists.
    /// </summary>
    [Tag(20)] public List<double> accumulationRate { get; } = [];
    [Tag(21)] public List<uint> accumulation { get; } = [];
    [Tag(22)] public uint lastCountTime { get; set; }
}

public sealed class stMartialGodHallOperateReturn() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 2;
    [Tag(4)] public uint errorCode { get; set; }
}

/// <summary>
/// Carries three base info fields under other tags: localRaceNum is 4 instead of 10, crossRaceNum 5
/// instead of 11 and crossdaysec 6 instead of 15.
/// </summary>
public sealed class stMartialGodHallRaceNumUpdate() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 3;
    [Tag(4)] public uint localRaceNum { get; set; }
    [Tag(5)] public uint crossRaceNum { get; set; }
    [Tag(6)] public uint crossdaysec { get; set; }
}

/// <summary>
/// The first six fields keep their base info tags, 4 to 9, but the last three do not:
/// accumulationRate is 10 here and 20 there, accumulation 11 and 21, lastCountTime 12 and 22.
/// </summary>
public sealed class stMartialGodHallRankUpdate() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 4;
    [Tag(4)] public uint rank { get; set; }
    [Tag(5)] public uint maxRank { get; set; }
    [Tag(6)] public uint grade { get; set; }
    [Tag(7)] public uint maxGrade { get; set; }
    [Tag(8)] public uint rankInCross { get; set; }
    [Tag(9)] public uint maxRankInCross { get; set; }
    [Tag(10)] public List<double> accumulationRate { get; } = [];
    [Tag(11)] public List<uint> accumulation { get; } = [];
    [Tag(12)] public uint lastCountTime { get; set; }
}

public sealed class stMartialGodHallGiveLikeUpdate() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 5;
    [Tag(4)] public List<uint> localGivelike { get; } = [];
}

public sealed class stMartialGodHallSetGuard() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 6;
    [Tag(4)] public List<t_TeamBasic> defendTeam { get; } = [];
}

/// <summary>
/// The team sits at tag 5 because fightPower takes 4; in stMartialGodHallSetGuard it is at 4. The
/// base info has the same kind of list under the name guardTeam.
/// </summary>
public sealed class stMartialGodHallGuardUpdate() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 7;
    [Tag(4)] public uint fightPower { get; set; }
    [Tag(5)] public List<t_TeamBasic> defendTeam { get; } = [];
}

public sealed class stMartialGodHallRefreshLocalRival() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 8;
    [Tag(4)] public List<uint> oldRivalId { get; } = [];
}

public sealed class stMartialGodHallLocalRivalsData() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 9;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Entries are the same record that stMartialGodHallRankUserInfo carries singly, so a change to
    /// that record reaches both messages.
    /// </summary>
    [Tag(5)] public List<stMartialGodHallDisplayUser> defenders { get; } = [];
}

public sealed class stMartialGodHallLocalAttackPrepare() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 10;
    [Tag(4)] public uint rivalPosition { get; set; }
    [Tag(5)] public uint rivalId { get; set; }
    [Tag(6)] public uint rivalRank { get; set; }
}

/// <summary>
/// Has the same single field as stMartialGodHallCrossAttackPrepareRe, so only the subtype, 11
/// against 16, tells them apart.
/// </summary>
public sealed class stMartialGodHallLocalAttackPrepareRe() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 11;
    [Tag(4)] public uint result { get; set; }
}

public sealed class stMartialGodHallLocalRivalChange() : Message(TYPE, SUBTYPE) { public const byte TYPE = 81, SUBTYPE = 12; }

/// <summary>
/// Repeats the rival fields of stMartialGodHallLocalAttackPrepare under the same tags, 4 to 6. The
/// objects are not linked, so the rival must be filled in again here.
/// </summary>
public sealed class stMartialGodHallLocalAttack() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 13;
    [Tag(4)] public uint rivalPosition { get; set; }
    [Tag(5)] public uint rivalId { get; set; }
    [Tag(6)] public uint rivalRank { get; set; }
    [Tag(7)] public uint pay { get; set; }
    [Tag(8)] public List<t_TeamBasic> team { get; } = [];
    [Tag(9)] public string fightVersion { get; set; } = "";
}

// Attacks

public sealed class stMartialGodHallCrossAttackPrepare() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 15;
    [Tag(4)] public uint rivalId { get; set; }
    [Tag(5)] public uint rivalRank { get; set; }
}

public sealed class stMartialGodHallCrossAttackPrepareRe() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 16;
    [Tag(4)] public uint result { get; set; }
}

/// <summary>
/// Without a rivalPosition, the shared fields sit one tag lower than in
/// stMartialGodHallLocalAttack: pay is 6 rather than 7, team 7 rather than 8.
/// </summary>
public sealed class stMartialGodHallCrossAttack() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 17;
    [Tag(4)] public uint rivalId { get; set; }
    [Tag(5)] public uint rivalRank { get; set; }
    [Tag(6)] public uint pay { get; set; }
    [Tag(7)] public List<t_TeamBasic> team { get; } = [];
    [Tag(8)] public string fightVersion { get; set; } = "";
}

// Ranks

public sealed class stMartialGodHallRequireRankList() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 19;
    [Tag(4)] public uint grade { get; set; }
}

public sealed class stMartialGodHallRankList() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 20;
    [Tag(4)] public uint ctachtime { get; set; }
    [Tag(5)] public uint grade { get; set; }
    /// <summary>
    /// Does not follow the list: after three calls to rankusers.Add it still reads 0 until it is
    /// assigned.
    /// </summary>
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<stMartialGodHallRankUser> rankusers { get; } = [];
}

public sealed class stMartialGodHallAskAllRankListHEAD() : Message(TYPE, SUBTYPE) { public const byte TYPE = 81, SUBTYPE = 21; }

public sealed class stMartialGodHallReAllRankListHEAD() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 22;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stMartialGodHallRankUser> rankusers { get; } = [];
}

public sealed class stMartialGodHallRequireRankUserInfo() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 23;
    [Tag(4)] public uint userId { get; set; }
    [Tag(5)] public uint grade { get; set; }
}

public sealed class stMartialGodHallRankUserInfo() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 24;
    /// <summary>
    /// Null until assigned, so a handler has to check it before reading the user's teams or rank.
    /// </summary>
    [Tag(4)] public stMartialGodHallDisplayUser? userinfo { get; set; }
}

public sealed class stMartialGodHallRequireAllRankList() : Message(TYPE, SUBTYPE) { public const byte TYPE = 81, SUBTYPE = 35; }

public sealed class stMartialGodHallAllRankList() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 36;
    [Tag(4)] public uint ctachtime { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<stMartialGodHallRankUser> rankusers { get; } = [];
}

// Fight records

public sealed class stMartialGodHallRecordRedDot() : Message(TYPE, SUBTYPE) { public const byte TYPE = 81, SUBTYPE = 25; }
public sealed class stMartialGodHallRequireRecord() : Message(TYPE, SUBTYPE) { public const byte TYPE = 81, SUBTYPE = 26; }

public sealed class stMartialGodHallRecordList() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 81, SUBTYPE = 27;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stMartialGodHallRecord> data { get; } = [];
}

// Record

public sealed class stMartialGodHallDisplayUser : Record
{
    /// <summary>
    /// user and unioninfo start as null, while teams and destinyLev start as empty lists, so a
    /// partly filled record needs null checks for the first two and count checks for the others.
    /// </summary>
    [Tag(1)] public t_UserBase? user { get; set; }
    [Tag(2)] public List<t_TeamBaseInfo> teams { get; } = [];
    [Tag(3)] public t_UnionBase? unioninfo { get; set; }
    [Tag(4)] public List<uint> destinyLev { get; } = [];
    [Tag(5)] public uint fightPower { get; set; }
    [Tag(6)] public uint rank { get; set; }
    [Tag(7)] public uint grade { get; set; }
    [Tag(8)] public uint online { get; set; }
    [Tag(9)] public uint isRobot { get; set; }
}
