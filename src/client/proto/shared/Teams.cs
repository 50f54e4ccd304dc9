/*
 * Two forms of a line-up: t_TeamBasic names its heroes by id and adds their bonds, t_TeamBaseInfo
 * embeds hero records; both share stFormation, null until set.
 */
namespace ProtoCmd;

// Line-ups and their formation

public sealed class t_TeamBasic : Record
{
    [Tag(1)] public List<uint> heroIDs { get; } = [];
    [Tag(2)] public List<t_HeroBond> heroBonds { get; } = [];
    [Tag(3)] public stFormation? formation { get; set; }
}

public sealed class t_TeamBaseInfo : Record
{
    [Tag(1)] public List<t_HeroBase> heros { get; } = [];
    [Tag(2)] public uint fightPower { get; set; }
    [Tag(3)] public stFormation? formation { get; set; }
}

public sealed class stFormation : Record
{
    [Tag(1)] public List<uint> pos { get; } = [];
}
