/*
 * Carries palace floor queries as plain data: three request and reply pairs under TYPE 54 ask for
 * a floor's heroes, quizzes or buffs, and a set of records supplies nested values. A request holds
 * just a floorid, and its reply has the next SUBTYPE, with result at tag 4 and the payload after
 * it. The classes hold no logic; callers fill the properties, while the constructors hand TYPE and
 * SUBTYPE to the base class. Message tags start at 4 and record tags at 1.
 */
namespace ProtoCmd;

// Floors

public sealed class stPalaceGetHeroInfoUser_R() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// Being constants, these can be passed to the base constructor before any instance exists.
    /// Palace.cs also uses TYPE 54, so a new SUBTYPE must be free in both places.
    /// </summary>
    public const byte TYPE = 54, SUBTYPE = 12;
    [Tag(4)] public uint floorid { get; set; }
}

public sealed class stPalaceGetHeroInfoUser_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 13;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint floorid { get; set; }
    [Tag(6)] public uint difficulty { get; set; }
    /// <summary>
    /// Has no setter: each instance starts with its own empty list, which is filled in place.
    /// Filling the same object twice appends instead of replacing.
    /// </summary>
    [Tag(7)] public List<uint> formation { get; } = [];
    [Tag(8)] public List<stStatusHero> npchero { get; } = [];
    /// <summary>
    /// A stored number, not computed from either neighbouring list, so adding heroes leaves it
    /// unchanged.
    /// </summary>
    [Tag(9)] public uint size { get; set; }
    [Tag(10)] public List<t_Hero> hero { get; } = [];
}

public sealed class stPalaceGetQuizInfoUser_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 14;
    [Tag(4)] public uint floorid { get; set; }
}

/// <summary>
/// Carries no floorid, unlike the hero and buff replies, so this object alone does not tell which
/// floor was asked about.
/// </summary>
public sealed class stPalaceGetQuizInfoUser_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 15;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<stQuiz> quiz { get; } = [];
}

public sealed class stPalaceGetBuffInfoUser_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 16;
    [Tag(4)] public uint floorid { get; set; }
}

public sealed class stPalaceGetBuffInfoUser_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 17;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint needreplace { get; set; }
    [Tag(6)] public uint floorid { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<uint> buffid { get; } = [];
}

// Records

public sealed class stChooseMonsterInfo : Record
{
    /// <summary>
    /// Level and equipment belong to the individual npc entries, while formation and index apply to
    /// the whole choice.
    /// </summary>
    [Tag(1)] public List<tMonsterNpcInfo> npc { get; } = [];
    [Tag(2)] public uint formation { get; set; }
    [Tag(3)] public uint index { get; set; }
}

public sealed class stChooseShop : Record
{
    [Tag(1)] public uint index { get; set; }
    [Tag(2)] public uint shoptype { get; set; }
}

public sealed class stChooseSupportHero : Record
{
    [Tag(1)] public uint index { get; set; }
    [Tag(2)] public List<tMonsterNpcInfo> heros { get; } = [];
}

public sealed class stCrazyDup : Record
{
    [Tag(1)] public uint floor { get; set; }
    [Tag(2)] public uint level { get; set; }
    [Tag(3)] public List<uint> victoryStatus { get; } = [];
    [Tag(4)] public uint ispass { get; set; }
    [Tag(5)] public uint winawardStatus { get; set; }
    [Tag(6)] public uint guaranteeRewardStatus { get; set; }
    [Tag(7)] public List<uint> starRewardStatus { get; } = [];
    [Tag(8)] public uint wavenCount { get; set; }
    [Tag(9)] public List<stStatusHero> heros { get; } = [];
    [Tag(10)] public uint bossFightTime { get; set; }
}

public sealed class stNpcHero : Record
{
    [Tag(1)] public uint uid { get; set; }
    [Tag(2)] public uint heroid { get; set; }
    [Tag(3)] public uint level { get; set; }
    [Tag(4)] public uint starlevel { get; set; }
    [Tag(5)] public List<uint> equiplevel { get; } = [];
    [Tag(6)] public uint overall { get; set; }
    [Tag(7)] public uint professionlv { get; set; }
    [Tag(8)] public uint npcid { get; set; }
}

public sealed class stProtoPalaceSummonMonsterInfo : Record
{
    [Tag(1)] public uint selectid { get; set; }
    /// <summary>
    /// A list here but a single uint in stChooseMonsterInfo, so the two cannot be assigned to each
    /// other.
    /// </summary>
    [Tag(2)] public List<uint> formation { get; } = [];
    [Tag(3)] public List<tMonsterNpcInfo> npc { get; } = [];
}

public sealed class stQuiz : Record
{
    [Tag(1)] public uint quizid { get; set; }
    [Tag(2)] public uint status { get; set; }
}

/// <summary>
/// Shared element type of stChooseMonsterInfo, stChooseSupportHero and
/// stProtoPalaceSummonMonsterInfo; a changed tag or type here alters all three.
/// </summary>
public sealed class tMonsterNpcInfo : Record
{
    [Tag(1)] public uint npcID { get; set; }
    [Tag(2)] public uint level { get; set; }
    [Tag(3)] public uint starLevel { get; set; }
    [Tag(4)] public uint equipquality { get; set; }
    [Tag(5)] public uint equiplevel { get; set; }
}
