/*
 * Lays out a fight from the top down: t_FightInfo holds two cells, a cell its heroes and extras,
 * and a hero what it carries. Results mirror this with a list of t_FightResultObj for each side,
 * and t_ClientResult pairs such a result with skill sequences and a randseed. Lists exist from the
 * start and are filled in place, while nested records are null until set or read. Nested parts
 * that a side does not have stay null and cost no bytes.
 */
namespace ProtoCmd;

// What is fought: the sides, their heroes and what they carry

public sealed class t_FightInfo : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public t_FightBaseParam? p { get; set; }
    [Tag(3)] public t_FighterCell? attacker { get; set; }
    [Tag(4)] public t_FighterCell? defender { get; set; }
    [Tag(5)] public uint randseed { get; set; }
    [Tag(6)] public uint timestamp { get; set; }
    [Tag(7)] public uint failedRate { get; set; }
    [Tag(8)] public uint robotAttrID { get; set; }
    [Tag(9)] public uint robotTeamID { get; set; }
    [Tag(10)] public string fightVersion { get; set; } = "";
    [Tag(11)] public List<stBuff> buff { get; } = [];
    [Tag(12)] public eSeaAttr? seaCompain { get; set; }
    [Tag(13)] public List<t_CastSkillSeq> skillSeqs { get; } = [];
}

public sealed class t_FightBaseParam : Record
{
    [Tag(1)] public uint type { get; set; }
    [Tag(2)] public uint dupID { get; set; }
    [Tag(3)] public uint whichteam { get; set; }
    [Tag(4)] public uint numteam { get; set; }
    [Tag(5)] public uint skip { get; set; }
    /// <summary>
    /// Packed and so sent even when empty: a p with only zeros still writes key 50 with length 0.
    /// </summary>
    [Tag(6)] public List<uint> param { get; } = [];
}

public sealed class t_FighterCell : Record
{
    [Tag(1)] public uint userid { get; set; }
    [Tag(2)] public List<t_FightHero> heros { get; } = [];
    [Tag(3)] public uint fightPower { get; set; }
    [Tag(4)] public List<stStatusHero> herostatus { get; } = [];
    [Tag(5)] public List<uint> destinyLev { get; } = [];
    [Tag(6)] public List<t_HeroBond> heroBonds { get; } = [];
    /// <summary>
    /// Tags 7 to 14 have no partner in t_10FighterCell, so a cell read from such bytes keeps null
    /// or 0 from here on.
    /// </summary>
    [Tag(7)] public stFormation? formation { get; set; }
    [Tag(8)] public uint vipLevel { get; set; }
    [Tag(9)] public t_FishFight? fish { get; set; }
    [Tag(10)] public t_RelicFight? relic { get; set; }
    [Tag(11)] public uint artifactbooklevel { get; set; }
    [Tag(12)] public uint halllevel { get; set; }
    [Tag(13)] public uint hallexp { get; set; }
    [Tag(14)] public t_ConstellationFight? constellation { get; set; }
}

public sealed class t_FightHero : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint level { get; set; }
    [Tag(3)] public uint subFightlevel { get; set; }
    [Tag(4)] public uint starLevel { get; set; }
    [Tag(5)] public uint qua { get; set; }
    /// <summary>
    /// The packed lists equip and talentdata are sent for each hero, empty or not, while the record
    /// lists between them cost nothing when empty.
    /// </summary>
    [Tag(6)] public List<uint> equip { get; } = [];
    [Tag(7)] public List<IdVal2> artifact { get; } = [];
    [Tag(8)] public List<t_FightAnima> anima { get; } = [];
    [Tag(9)] public List<t_AmuletFight> amulet { get; } = [];
    [Tag(10)] public t_TreasureFight? treasure { get; set; }
    [Tag(11)] public uint fightPower { get; set; }
    [Tag(12)] public uint talent { get; set; }
    [Tag(13)] public List<uint> talentdata { get; } = [];
}

/// <summary>
/// Tag 2 is uid in t_Anima but strentotalexp here. Bytes of a t_Anima would be read without an
/// error, with uid landing in strentotalexp and strentotalexp in breakid, so copy by name.
/// </summary>
public sealed class t_FightAnima : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint strentotalexp { get; set; }
    [Tag(3)] public uint breakid { get; set; }
}

/// <summary>
/// Leaves out uid and isLock of t_Amulet and numbers the rest anew: id moves from tag 2 to 1, lv
/// from 3 to 2 and subAtt from 5 to 3.
/// </summary>
public sealed class t_AmuletFight : Record
{
    [Tag(1)] public int id { get; set; }
    [Tag(2)] public uint lv { get; set; }
    [Tag(3)] public List<int> subAtt { get; } = [];
}

/// <summary>
/// The wrapper lets treasure be null, so a missing part can be told from an empty list.
/// </summary>
public sealed class t_TreasureFight : Record
{
    [Tag(1)] public List<tTreasure> data { get; } = [];
}

public sealed class stStatusHero : Record
{
    [Tag(1)] public uint uid { get; set; }
    [Tag(2)] public uint hp { get; set; }
    [Tag(3)] public uint anger { get; set; }
}

public sealed class stBuff : Record
{
    [Tag(1)] public uint buffid { get; set; }
    [Tag(2)] public uint param { get; set; }
}

/// <summary>
/// Wraps one inner list of skillSeqs. An entry with no times still writes key 10 and length 0, so
/// the entries after it keep their index.
/// </summary>
public sealed class t_CastSkillSeq : Record
{
    [Tag(1)] public List<uint> time { get; } = [];
}

// Fish, relics and constellations of a fighter

public sealed class t_FishFight : Record
{
    [Tag(1)] public List<t_Fish> fishItem { get; } = [];
    [Tag(2)] public List<uint> fishBooks { get; } = [];
}

public sealed class t_Fish : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public double len { get; set; }
}

public sealed class t_RelicFight : Record
{
    [Tag(1)] public List<t_Relic> relics { get; } = [];
}

public sealed class t_Relic : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint lv { get; set; }
}

public sealed class t_ConstellationFight : Record
{
    [Tag(1)] public List<uint> strenLV { get; } = [];
    [Tag(2)] public List<stConstellation> wear { get; } = [];
}

public sealed class stConstellation : Record
{
    [Tag(1)] public uint id { get; set; }
    /// <summary>
    /// Pairs in a list and not a map: two entries with the same id are both kept, in the order
    /// sent.
    /// </summary>
    [Tag(2)] public List<IdVal> wearItem2lv { get; } = [];
}

public sealed class eSeaAttr : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public stAdaptionAttr? attr { get; set; }
}

public sealed class stAdaptionAttr : Record
{
    [Tag(1)] public uint level { get; set; }
    [Tag(2)] public uint talent { get; set; }
    [Tag(3)] public uint star { get; set; }
    [Tag(4)] public uint relic { get; set; }
    [Tag(5)] public uint equiplevel { get; set; }
    [Tag(6)] public uint quality { get; set; }
}

// Results and how they are checked

public sealed class t_FightResult : Record
{
    [Tag(1)] public uint battleResult { get; set; }
    [Tag(2)] public uint usetime { get; set; }
    [Tag(3)] public uint winstar { get; set; }
    [Tag(4)] public List<t_FightResultObj> attacker { get; } = [];
    [Tag(5)] public List<t_FightResultObj> defender { get; } = [];
}

public sealed class t_FightResultObj : Record
{
    [Tag(1)] public double damages { get; set; }
    [Tag(2)] public double cures { get; set; }
    [Tag(3)] public double behurts { get; set; }
    [Tag(4)] public uint dead { get; set; }
    /// <summary>
    /// Null means that no status was sent; a status of all zeros still arrives as a record.
    /// </summary>
    [Tag(5)] public stStatusHero? st { get; set; }
}

/// <summary>
/// Carries skillSeqs and randseed as t_FightInfo does, but at tags 1 and 2 instead of 13 and 5.
/// </summary>
public sealed class stFightVerifyEx : Record
{
    [Tag(1)] public List<t_CastSkillSeq> skillSeqs { get; } = [];
    [Tag(2)] public uint randseed { get; set; }
}

public sealed class t_ClientResult : Record
{
    [Tag(1)] public stFightVerifyEx? verify { get; set; }
    [Tag(2)] public t_FightResult? result { get; set; }
}
