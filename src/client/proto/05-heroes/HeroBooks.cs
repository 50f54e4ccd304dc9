/*
 * Defines type 5 messages for hero books, built on two records. t_HeroBook keeps the reward status
 * for a heroid and comes in lists or as a single update. stBookCell keeps rank and scores and
 * comes in stHeroBookMainInfoS2C, while smaller messages report added or collected scores and
 * bonuses. Request and answer are either two classes, as with stHeroGetBookRewardCmd_R and
 * stHeroGetBookRewardCmd_S, or one class ending in CSC that has a res field beside the request's
 * own.
 */
namespace ProtoCmd;

// Hero books

public sealed class t_HeroBook : Record
{
    [Tag(1)] public uint heroid { get; set; }
    [Tag(2)] public uint rewardstatus { get; set; }
    [Tag(3)] public uint hasget { get; set; }
}

public sealed class stBookCell : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint rank { get; set; }
    /// <summary>
    /// Goes with id to name a cell: the messages that add a score, collect one or mark a book as
    /// got carry both numbers.
    /// </summary>
    [Tag(3)] public uint type { get; set; }
    [Tag(4)] public uint score { get; set; }
    [Tag(5)] public uint gotbonus { get; set; }
    [Tag(6)] public uint score1 { get; set; }
}

public sealed class stHeroBooksUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 41;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public uint endl { get; set; }
    [Tag(6)] public List<t_HeroBook> data { get; } = [];
}

public sealed class stHeroBookUpdateUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 42;
    [Tag(4)] public uint reason { get; set; }
    [Tag(5)] public uint result { get; set; }
    /// <summary>
    /// Null until set, so check it even when reason and result are there. stHeroBookUpdateCmd_S
    /// brings the same record without those two numbers.
    /// </summary>
    [Tag(6)] public t_HeroBook? data { get; set; }
}

public sealed class stHeroGetBookRewardCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 43;
    [Tag(4)] public uint heroid { get; set; }
}

public sealed class stHeroGetBookRewardCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 44;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> drop { get; } = [];
}

public sealed class stHeroBookUpdateCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 45;
    [Tag(4)] public t_HeroBook? data { get; set; }
}

public sealed class stHeroBookMainInfoS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 48;
    [Tag(4)] public uint level { get; set; }
    [Tag(5)] public uint allscore { get; set; }
    [Tag(6)] public uint allscore1 { get; set; }
    [Tag(7)] public uint bonusindex { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<stBookCell> data { get; } = [];
}

public sealed class stHeroBookAddScoreS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 49;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint rank { get; set; }
    [Tag(7)] public uint addscore { get; set; }
    [Tag(8)] public uint addscore1 { get; set; }
    /// <summary>
    /// Total for the first score only. The second has just its increase here, so a receiver adds it
    /// up: 40 known and an addscore1 of 5 make 45.
    /// </summary>
    [Tag(9)] public uint allscore { get; set; }
}

public sealed class stHeroBookGetBonusCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 50;
    [Tag(4)] public uint bonusindex { get; set; }
    /// <summary>
    /// Reads as 0 until set, so in a class that can serve both ways a 0 does not prove that an
    /// answer has come.
    /// </summary>
    [Tag(5)] public uint res { get; set; }
}

public sealed class stHeroBookGetScoreCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 51;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint allscore { get; set; }
    [Tag(7)] public uint res { get; set; }
    /// <summary>
    /// Tag 8 puts it after res, not next to allscore at 6, so the order differs from
    /// stHeroBookMainInfoS2C, where the two totals adjoin.
    /// </summary>
    [Tag(8)] public uint allscore1 { get; set; }
    [Tag(9)] public uint scoretype { get; set; }
}

public sealed class stBookSetGotCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 57;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint res { get; set; }
}

public sealed class stHeroBookGetFirstBonusCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 60;
    [Tag(4)] public uint heroid { get; set; }
    [Tag(5)] public uint res { get; set; }
}

/// <summary>
/// Brings the same records as stHeroBooksUserCmd but has no endl, so data has tag 5 here and 6
/// there.
/// </summary>
public sealed class stHeroBook_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 114;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_HeroBook> data { get; } = [];
}

public sealed class stHeroBookGetReward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 116;
    /// <summary>
    /// Takes tag 4 and so moves result to 5, while result is 4 in stHeroGetBookRewardCmd_S and
    /// stHeroBookQuickGetReward_S, which have no bookPoint.
    /// </summary>
    [Tag(4)] public uint bookPoint { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drops { get; } = [];
}

public sealed class stHeroBookQuickGetReward_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 118;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> drops { get; } = [];
}
