/*
 * Declares the type 5 messages for the honour hall, hero talents and the hero tree as plain tagged
 * properties, with no logic of their own. Each message hands its TYPE and SUBTYPE constants to the
 * Message constructor, and since the type is the same throughout, the subtype tells them apart.
 * Tags run upward from 4 in messages and from 1 in the record t_HeroProAdd, which forms the rows
 * of stHeroTreeInfoCmd_S.
 */
namespace ProtoCmd;

// Honour hall, talents and hero tree

public sealed class t_HeroProAdd : Record
{
    [Tag(1)] public uint profession { get; set; }
    [Tag(2)] public uint level { get; set; }
}

public sealed class stHonorHallUpdataS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 120;
    [Tag(4)] public uint init { get; set; }
    [Tag(5)] public uint mainlevel { get; set; }
    [Tag(6)] public uint sublevel { get; set; }
    [Tag(7)] public uint allexp { get; set; }
}

public sealed class stHonorHallUpgradeCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 121;
    [Tag(4)] public uint times { get; set; }
    [Tag(5)] public uint res { get; set; }
    [Tag(6)] public uint size { get; set; }
    /// <summary>
    /// The list starts empty and has no setter, so it is filled with Add; that leaves size as it
    /// was.
    /// </summary>
    [Tag(7)] public List<uint> data { get; } = [];
}

public sealed class stHonorHallPromotionCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 122;
    [Tag(4)] public uint res { get; set; }
}

public sealed class stHeroTalentLearnCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 123;
    [Tag(4)] public uint heroid { get; set; }
    [Tag(5)] public uint learnindex { get; set; }
    [Tag(6)] public uint res { get; set; }
}

public sealed class stHeroTreeInfoCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 212;
    [Tag(4)] public uint heroGloryLevel { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_HeroProAdd> data { get; } = [];
}

public sealed class stGetHeroSoulCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 5, SUBTYPE = 213; }
public sealed class stHeroTreeLevelupCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 5, SUBTYPE = 215; }

public sealed class stHeroTreeLevelupCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 216;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint afterlv { get; set; }
}
