/*
 * Plain data records that describe a hero at several levels of detail, from the full state down to
 * a pair of ids. They hold no logic: each property carries a tag number that identifies it within
 * its own class, so the numbering starts again at 1 in every class. Scalars start at zero and
 * strings at empty. Lists are created with the record and have no setter, so they are filled in
 * place and are never null.
 */
namespace ProtoCmd;

// Heroes as many features carry them

public sealed class t_Hero : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint level { get; set; }
    [Tag(3)] public uint starLevel { get; set; }
    [Tag(4)] public uint qua { get; set; }
    /// <summary>
    /// Holds plain numbers, while artifact, anima, amulet and treasure below hold whole records;
    /// code that walks the gear of a hero has to treat this list differently.
    /// </summary>
    [Tag(5)] public List<uint> equip { get; } = [];
    [Tag(6)] public List<t_Artifact> artifact { get; } = [];
    [Tag(7)] public List<t_Anima> anima { get; } = [];
    [Tag(8)] public uint relic { get; set; }
    [Tag(9)] public List<t_Amulet> amulet { get; } = [];
    [Tag(10)] public List<tTreasure> treasure { get; } = [];
    [Tag(11)] public uint fightPower { get; set; }
    [Tag(12)] public uint exp { get; set; }
    [Tag(13)] public uint prevFightPower { get; set; }
    [Tag(14)] public uint basePower { get; set; }
    [Tag(15)] public uint npcHeroid { get; set; }
    [Tag(16)] public uint talent { get; set; }
    [Tag(17)] public List<uint> talentdata { get; } = [];
}

/// <summary>
/// The first four tags agree with t_Hero, but the fifth does not: tag 5 is talent here and the
/// equip list there, where talent has tag 16. Copy between the two by property, not by tag.
/// </summary>
public sealed class t_HeroBase : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint level { get; set; }
    [Tag(3)] public uint starLevel { get; set; }
    [Tag(4)] public uint qua { get; set; }
    [Tag(5)] public uint talent { get; set; }
    /// <summary>
    /// Signed, unlike the other numbers of this record, so a negative value survives here but needs
    /// a check before any cast to uint.
    /// </summary>
    [Tag(6)] public int subTalent { get; set; }
}

public sealed class t_HeroBond : Record
{
    [Tag(1)] public uint sheroID { get; set; }
    [Tag(2)] public uint oheroID { get; set; }
}

// Hero data that no message carries

public sealed class t_Gallery : Record
{
    [Tag(1)] public uint placeID { get; set; }
    [Tag(2)] public uint status { get; set; }
}

public sealed class t_TrainInfo : Record
{
    [Tag(1)] public uint gender { get; set; }
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public string guideStep { get; set; } = "";
    [Tag(4)] public uint trainStatus { get; set; }
    [Tag(5)] public uint beginTime { get; set; }
    [Tag(6)] public uint waitTime { get; set; }
    [Tag(7)] public uint trainTime { get; set; }
    [Tag(8)] public uint hassendpic { get; set; }
    [Tag(9)] public uint placeID { get; set; }
}

public sealed class stHeroFormation : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint type { get; set; }
    [Tag(3)] public string name { get; set; } = "";
    [Tag(4)] public List<uint> heroid { get; } = [];
}

public sealed class stHeroUpGift : Record
{
    [Tag(1)] public uint awardId { get; set; }
    [Tag(2)] public List<uint> vecindex { get; } = [];
    [Tag(3)] public uint buycount { get; set; }
}

public sealed class stVantorTrainingHero : Record
{
    [Tag(1)] public uint heroid { get; set; }
    [Tag(2)] public uint level { get; set; }
    [Tag(3)] public uint starlevel { get; set; }
    /// <summary>
    /// Separate from equiplevel, and the record does not compare their lengths; check both counts
    /// before reading the two lists with one index.
    /// </summary>
    [Tag(4)] public List<uint> equipquality { get; } = [];
    [Tag(5)] public List<uint> equiplevel { get; } = [];
}
