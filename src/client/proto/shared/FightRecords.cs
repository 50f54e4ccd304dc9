/*
 * Lays out stored fights in layers: t_FightRecord joins the fight to its result, and
 * t_OneFightRecord adds the two users. t_FightRecordBase is a short summary, with formations of
 * heroes reduced to a few numbers. The t_10 records repeat the tags of t_FightInfo, t_FightResult
 * and t_FighterCell, but their cell stops at tag 6. Shared tags must keep the same meaning on both
 * sides if bytes are to be read as either. Null records are left out at each level, so code that
 * walks down must test the nested properties.
 */
namespace ProtoCmd;

// Fights kept to be watched again

public sealed class t_FightRecord : Record
{
    [Tag(1)] public t_FightInfo? info { get; set; }
    [Tag(2)] public t_FightResult? result { get; set; }
}

public sealed class t_FightUserInfo : Record
{
    [Tag(1)] public t_UserBase? attacker { get; set; }
    [Tag(2)] public t_UserBase? defender { get; set; }
}

public sealed class t_OneFightRecord : Record
{
    [Tag(1)] public t_FightRecord? info { get; set; }
    [Tag(2)] public t_FightUserInfo? userinfo { get; set; }
}

/// <summary>
/// Differs from t_OneFightRecord at tag 1, which here holds the fight alone, without a result. Both
/// tags carry the same wire type, so mixing the two types up is not caught at this level.
/// </summary>
public sealed class t_OneFightInfo : Record
{
    [Tag(1)] public t_FightInfo? info { get; set; }
    [Tag(2)] public t_FightUserInfo? userinfo { get; set; }
}

public sealed class t_FightRecordBase : Record
{
    [Tag(1)] public uint attackerWin { get; set; }
    [Tag(2)] public t_UserBase? attacker { get; set; }
    [Tag(3)] public t_UserBase? defender { get; set; }
    [Tag(4)] public uint fighttime { get; set; }
    [Tag(5)] public uint fightpower { get; set; }
    [Tag(6)] public uint teamsize { get; set; }
    /// <summary>
    /// A list of lists has no form of its own on the wire, so t_FightBaseFomation wraps each inner
    /// list. An empty formation still sends its key, 58, and so keeps its place: three formations
    /// with an empty middle one are read back as three.
    /// </summary>
    [Tag(7)] public List<t_FightBaseFomation> heros { get; } = [];
    [Tag(8)] public string iid { get; set; } = "";
}

public sealed class t_FightBaseFomation : Record
{
    [Tag(1)] public List<t_HeroDisplayBase> heros { get; } = [];
}

public sealed class t_HeroDisplayBase : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint starLevel { get; set; }
    [Tag(3)] public uint qua { get; set; }
    [Tag(4)] public uint level { get; set; }
}

public sealed class t_FightRecord_WorldBoss : Record
{
    [Tag(1)] public List<t_FightEntity> attHeros { get; } = [];
    [Tag(2)] public List<uint> destinyLev { get; } = [];
    [Tag(3)] public uint bossid { get; set; }
    [Tag(4)] public t_FightHeroResult? bossFightResult { get; set; }
}

/// <summary>
/// With no fields, it can carry nothing but its own presence.
/// </summary>
public sealed class t_MultiFightRecord : Record;

// The same with short fighters

public sealed class t_10FightRecord : Record
{
    [Tag(1)] public t_10FightInfo? info { get; set; }
    [Tag(2)] public t_10FightResult? result { get; set; }
}

public sealed class t_10FightInfo : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public t_FightBaseParam? p { get; set; }
    [Tag(3)] public t_10FighterCell? attacker { get; set; }
    [Tag(4)] public t_10FighterCell? defender { get; set; }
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

/// <summary>
/// Its fields match tags 1 to 6 of t_FighterCell; formation, vipLevel and the rest have no place
/// here and are lost when a full cell is copied into one.
/// </summary>
public sealed class t_10FighterCell : Record
{
    [Tag(1)] public uint userid { get; set; }
    [Tag(2)] public List<t_FightHero> heros { get; } = [];
    [Tag(3)] public uint fightPower { get; set; }
    [Tag(4)] public List<stStatusHero> herostatus { get; } = [];
    [Tag(5)] public List<uint> destinyLev { get; } = [];
    [Tag(6)] public List<t_HeroBond> heroBonds { get; } = [];
}

public sealed class t_10FightResult : Record
{
    [Tag(1)] public uint battleResult { get; set; }
    [Tag(2)] public uint usetime { get; set; }
    [Tag(3)] public uint winstar { get; set; }
    [Tag(4)] public List<t_FightResultObj> attacker { get; } = [];
    [Tag(5)] public List<t_FightResultObj> defender { get; } = [];
}

// Further fight data

public sealed class t_FightEquip : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint strentotalexp { get; set; }
}

public sealed class t_FightUser : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public uint zone { get; set; }
    [Tag(4)] public uint face { get; set; }
    [Tag(5)] public uint frame { get; set; }
    [Tag(6)] public uint level { get; set; }
    [Tag(7)] public uint titleId { get; set; }
    [Tag(8)] public List<uint> medalId { get; } = [];
}

/// <summary>
/// Uses the same three tags as the start of t_FightResultObj; with all three set it takes 27 bytes,
/// a one-byte key and 8 bytes for each.
/// </summary>
public sealed class heroFightResultData : Record
{
    [Tag(1)] public double damages { get; set; }
    [Tag(2)] public double cures { get; set; }
    [Tag(3)] public double behurts { get; set; }
}

// Fights between servers

public sealed class t_FightTeamInfo : Record
{
    [Tag(1)] public List<t_FightHero> heros { get; } = [];
    [Tag(2)] public List<t_HeroBond> heroBonds { get; } = [];
}

public sealed class t_MultiFightData : Record
{
    [Tag(1)] public t_FightUserInfo? userinfo { get; set; }
    /// <summary>
    /// This is a number of its own: adding to records does not change it.
    /// </summary>
    [Tag(2)] public uint recordNum { get; set; }
    [Tag(3)] public List<t_FightRecord> records { get; } = [];
}

public sealed class t_CrossFightDetailBase : Record
{
    [Tag(1)] public t_DetailUser? atk { get; set; }
    [Tag(2)] public t_DetailUser? def { get; set; }
    [Tag(3)] public uint atkIsWin { get; set; }
    [Tag(4)] public uint beforGradeId { get; set; }
    [Tag(5)] public uint afterGradeId { get; set; }
    [Tag(6)] public uint timestamp { get; set; }
}

public sealed class t_DetailUser : Record
{
    [Tag(1)] public uint uid { get; set; }
    [Tag(2)] public uint face { get; set; }
    [Tag(3)] public uint rebootID { get; set; }
    [Tag(4)] public uint figthPower { get; set; }
    [Tag(5)] public string name { get; set; } = "";
}

/// <summary>
/// Holds ids where t_TopArenaOneFight holds whole users. Tags 2 and 3 are varints here and
/// length-prefixed there, so reading one type as the other is refused as soon as such a field
/// arrives.
/// </summary>
public sealed class t_TopArenaOneFightDB : Record
{
    [Tag(1)] public uint roundid { get; set; }
    [Tag(2)] public uint atkid { get; set; }
    [Tag(3)] public uint defid { get; set; }
    [Tag(4)] public uint recordid { get; set; }
    [Tag(5)] public uint fightstatus { get; set; }
}

public sealed class t_WorldArenaFightBaseGroupEx : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint recordNum { get; set; }
    [Tag(3)] public int attackerScoreChange { get; set; }
    [Tag(4)] public int defenderScoreChange { get; set; }
}
