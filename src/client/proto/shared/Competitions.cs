/*
 * Lays out the records for activities, boss ranks, the martial god hall, arenas and Vantor
 * contests; they hold data and no logic. Each property's Tag is its identity on the wire, so a
 * number may not be reused for another meaning, while a rename leaves the bytes alone. Nested
 * records start as null, texts as empty and lists as empty lists that are filled in place. Numbers
 * at 0, empty texts and null records are not sent, so a reader cannot tell them from fields that
 * were never set.
 */
namespace ProtoCmd;

// Activities

public sealed class stGrowFundInit : Record
{
    [Tag(1)] public uint actId { get; set; }
    [Tag(2)] public uint actStatus { get; set; }
    [Tag(3)] public uint isBuy { get; set; }
    [Tag(4)] public uint chargeNum { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public string data { get; set; } = "";
}

public sealed class stNameIdVal : Record
{
    [Tag(1)] public string name { get; set; } = "";
    [Tag(2)] public uint itemId { get; set; }
    [Tag(3)] public uint itemNum { get; set; }
}

// Boss ranks

public sealed class t_BossBattleRank : Record
{
    [Tag(1)] public t_UserBase? user { get; set; }
    /// <summary>
    /// Travels as 8 bytes whatever its size, after the key 17 (tag 2 times 8, plus wire type 1).
    /// </summary>
    [Tag(2)] public double totalDamage { get; set; }
}

// Martial god hall

public sealed class stMartialGodHallRankUser : Record
{
    [Tag(1)] public t_UserBase? user { get; set; }
    [Tag(2)] public uint fightPower { get; set; }
    [Tag(3)] public string unionName { get; set; } = "";
    [Tag(4)] public uint rank { get; set; }
    [Tag(5)] public uint grade { get; set; }
    [Tag(6)] public uint online { get; set; }
    [Tag(7)] public uint isRobot { get; set; }
}

public sealed class stMartialGodHallRecord : Record
{
    [Tag(1)] public t_UserBase? user { get; set; }
    [Tag(2)] public uint side { get; set; }
    /// <summary>
    /// As a list of uint this goes packed under key 26 (3 times 8, plus 2), with length 0 when it
    /// is empty.
    /// </summary>
    [Tag(3)] public List<uint> fightPower { get; } = [];
    /// <summary>
    /// Null and an empty array stay apart on the wire, unlike an empty fightPower, which reads the
    /// same as a missing one.
    /// </summary>
    [Tag(4)] public byte[]? win { get; set; }
    [Tag(5)] public uint time { get; set; }
    [Tag(6)] public uint attackerWin { get; set; }
    [Tag(7)] public string iid { get; set; } = "";
    [Tag(8)] public uint robotAttrID { get; set; }
    [Tag(9)] public uint robotTeamID { get; set; }
    [Tag(10)] public uint attRankOld { get; set; }
    /// <summary>
    /// Signed, so it can go below zero: -3 takes ten bytes after its key, while 3 takes one.
    /// </summary>
    [Tag(11)] public int attRankChanged { get; set; }
    [Tag(12)] public uint defRankOld { get; set; }
    [Tag(13)] public int defRankChanged { get; set; }
    [Tag(14)] public uint isCross { get; set; }
}

// Top arenas

public sealed class t_TopArenaGuess : Record
{
    [Tag(1)] public t_TopArenaUserGuess? userguess { get; set; }
    [Tag(2)] public t_TopArenaUser? atkuser { get; set; }
    [Tag(3)] public t_TopArenaUser? defuser { get; set; }
    [Tag(4)] public uint fightstatus { get; set; }
    [Tag(5)] public uint atkSupport { get; set; }
    [Tag(6)] public uint defSupport { get; set; }
    [Tag(7)] public double atkOdds { get; set; }
    [Tag(8)] public double defOdds { get; set; }
}

public sealed class t_TopArenaOneFight : Record
{
    [Tag(1)] public uint roundid { get; set; }
    [Tag(2)] public t_TopArenaUser? atkuser { get; set; }
    [Tag(3)] public t_TopArenaUser? defuser { get; set; }
    [Tag(4)] public uint recordid { get; set; }
    [Tag(5)] public uint fightstatus { get; set; }
}

public sealed class t_TopArenaUser : Record
{
    [Tag(1)] public t_UserBase? userbase { get; set; }
    [Tag(2)] public string unionName { get; set; } = "";
    [Tag(3)] public uint fightpower { get; set; }
    [Tag(4)] public uint score { get; set; }
    [Tag(5)] public uint likecount { get; set; }
    /// <summary>
    /// Packed, so even a user with nothing else set encodes to some bytes: key 50 and length 0.
    /// </summary>
    [Tag(6)] public List<uint> destinyLev { get; } = [];
}

public sealed class t_TopArenaUserGuess : Record
{
    [Tag(1)] public uint roundid { get; set; }
    [Tag(2)] public uint recordid { get; set; }
    [Tag(3)] public uint groupid { get; set; }
    [Tag(4)] public uint chooseid { get; set; }
    [Tag(5)] public uint itemid { get; set; }
    [Tag(6)] public uint itemnum { get; set; }
    [Tag(7)] public uint guessresult { get; set; }
}

// Vantor training, Vantor competition and gods war

public sealed class t_CompetitorList : Record
{
    /// <summary>
    /// The record describes one competitor; despite the name of its type, it holds no list.
    /// </summary>
    [Tag(1)] public uint userid { get; set; }
    [Tag(2)] public uint fightPower { get; set; }
    [Tag(3)] public uint score { get; set; }
}

public sealed class t_UserExtraInfo : Record
{
    [Tag(1)] public uint fightPower { get; set; }
    [Tag(2)] public uint vantorScore { get; set; }
    [Tag(3)] public t_UserBase? userBase { get; set; }
}

public sealed class t_VantorRecord : Record
{
    [Tag(1)] public t_UserBase? userBase { get; set; }
    [Tag(2)] public uint fightPower { get; set; }
    [Tag(3)] public uint battleTime { get; set; }
    [Tag(4)] public uint robotID { get; set; }
    [Tag(5)] public int scoreChange { get; set; }
}

public sealed class t_VantorTrainingInfo : Record
{
    [Tag(1)] public uint score { get; set; }
    [Tag(2)] public uint selfRank { get; set; }
    [Tag(3)] public uint seasonOverTime { get; set; }
    [Tag(4)] public uint matchCount { get; set; }
}
