/*
 * Declares the type 8 messages that fetch ranking lists and claim their awards. Most requests name
 * a list by type or an award by id, and the result repeats that value so that it can be matched.
 * The rows come from records declared first, such as t_RankItem and t_RankAward, while the records
 * at the end stand apart from these messages. There is no behaviour here beyond passing the type
 * and subtype to Message.
 */
namespace ProtoCmd;

// Ranks and their awards

public sealed class t_RankItem : Record
{
    /// <summary>
    /// Null until assigned, so check it before showing a row.
    /// </summary>
    [Tag(1)] public t_UserBase? userbase { get; set; }
    [Tag(2)] public uint rank { get; set; }
    /// <summary>
    /// A double reaches beyond the range of uint, but holds whole numbers exactly only up to
    /// 9007199254740992. Above that, two close scores can compare as equal.
    /// </summary>
    [Tag(3)] public double data { get; set; }
    [Tag(4)] public uint dvalue { get; set; }
    [Tag(5)] public uint updatetime { get; set; }
}

public sealed class t_RankAward : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public List<t_UserBase> users { get; } = [];
    /// <summary>
    /// A separate list from users. Nothing in the record ties their lengths together, so check both
    /// counts before using one index for both.
    /// </summary>
    [Tag(3)] public List<uint> usertimes { get; } = [];
    [Tag(4)] public uint got { get; set; }
}

public sealed class t_RankBaseItem : Record
{
    [Tag(1)] public t_UserBase? user { get; set; }
    [Tag(2)] public uint fightPower { get; set; }
    [Tag(3)] public double scores { get; set; }
    [Tag(4)] public uint rank { get; set; }
}

public sealed class stRankGetAllAwardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 8, SUBTYPE = 45;
    [Tag(4)] public uint type { get; set; }
}

public sealed class stRankGetAllAwardResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 8, SUBTYPE = 46;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Follows result here, at tag 5, while the request has type at tag 4.
    /// </summary>
    [Tag(5)] public uint type { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drops { get; } = [];
}

public sealed class stRankGetBaseUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 8, SUBTYPE = 100; }

public sealed class stRankGetBaseResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 8, SUBTYPE = 101;
    [Tag(4)] public List<t_RankItem> data { get; } = [];
    /// <summary>
    /// Neither list has a size field, and data and award are filled independently, so take each
    /// length from its own Count.
    /// </summary>
    [Tag(5)] public List<uint> award { get; } = [];
}

public sealed class stRankGetUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 8, SUBTYPE = 102;
    [Tag(4)] public uint type { get; set; }
}

public sealed class stRankGetResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 8, SUBTYPE = 103;
    [Tag(4)] public uint type { get; set; }
    /// <summary>
    /// A row held outside data and null until set, so a reader must cope with its absence even when
    /// data has rows.
    /// </summary>
    [Tag(5)] public t_RankItem? self { get; set; }
    [Tag(6)] public uint award { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_RankItem> data { get; } = [];
}

public sealed class stRankAwardListUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 8, SUBTYPE = 104;
    [Tag(4)] public uint type { get; set; }
}

public sealed class stRankAwardListResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 8, SUBTYPE = 105;
    /// <summary>
    /// Repeats the type from the request, which lets lists that arrive out of order be told apart.
    /// </summary>
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_RankAward> data { get; } = [];
}

public sealed class stRankGetAwardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 8, SUBTYPE = 106;
    [Tag(4)] public uint awardid { get; set; }
}

public sealed class stRankGetAwardResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 8, SUBTYPE = 107;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// The award id rather than a ranking type is what links this result to stRankGetAwardUserCmd.
    /// </summary>
    [Tag(5)] public uint awardid { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drops { get; } = [];
}

public sealed class stRankNtfWeekAwardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 8, SUBTYPE = 108;
    [Tag(4)] public uint hasgot { get; set; }
}

public sealed class stRankWeekAwardUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 8, SUBTYPE = 109; }

public sealed class stRankWeekAwardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 8, SUBTYPE = 110;
    [Tag(4)] public uint result { get; set; }
}

// Records that no message carries

public sealed class t_BaseRankInfo : Record
{
    [Tag(1)] public uint userID { get; set; }
    [Tag(2)] public uint rank { get; set; }
}

public sealed class t_RankDataExt : Record
{
    [Tag(1)] public uint fightPower { get; set; }
    /// <summary>
    /// Signed, unlike the other whole numbers in these records, so it can be negative; a cast to
    /// uint would turn -1 into 4294967295.
    /// </summary>
    [Tag(2)] public int param { get; set; }
}

public sealed class t_AchieveRankData : Record
{
    [Tag(1)] public uint power { get; set; }
    /// <summary>
    /// Null until assigned, while power always has a value, 0 at first.
    /// </summary>
    [Tag(2)] public t_AchieveData? achieveData { get; set; }
}

public sealed class RankActivityStatus : Record
{
    [Tag(1)] public uint actId { get; set; }
    [Tag(2)] public uint actStatus { get; set; }
    [Tag(3)] public uint actDBId { get; set; }
    [Tag(4)] public uint beginTime { get; set; }
    [Tag(5)] public uint endTime { get; set; }
}
