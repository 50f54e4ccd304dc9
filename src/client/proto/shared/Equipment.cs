/*
 * Lays out what heroes wear, along with treasure, amulet and suitcase data, as plain records with
 * no logic. The property type decides the form on the wire: a list of uint goes packed and even
 * when empty, a list of int as one field for each number and not at all when empty. Animas and
 * amulets have a shorter form for fights, with other tags, so values must be copied by name and
 * not as encoded bytes.
 */
namespace ProtoCmd;

// What heroes wear

public sealed class t_Artifact : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint uid { get; set; }
    [Tag(3)] public int lv { get; set; }
    [Tag(4)] public uint exp { get; set; }
    [Tag(5)] public uint breakId { get; set; }
}

public sealed class t_Anima : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint uid { get; set; }
    [Tag(3)] public uint strentotalexp { get; set; }
    [Tag(4)] public uint breakid { get; set; }
}

public sealed class t_Amulet : Record
{
    [Tag(1)] public uint uid { get; set; }
    [Tag(2)] public int id { get; set; }
    [Tag(3)] public uint lv { get; set; }
    [Tag(4)] public uint isLock { get; set; }
    /// <summary>
    /// Holding 3 and -1, this writes key 40 twice, with one byte and then ten bytes of value.
    /// </summary>
    [Tag(5)] public List<int> subAtt { get; } = [];
}

public sealed class tTreasure : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint lv { get; set; }
}

public sealed class tHeroTreasure : Record
{
    [Tag(1)] public uint heroid { get; set; }
    [Tag(2)] public List<uint> slot2Id { get; } = [];
}

/// <summary>
/// Plain numbers throughout: while all are 0 the record encodes to nothing at all.
/// </summary>
public sealed class stTreasureCard : Record
{
    [Tag(1)] public uint times { get; set; }
    [Tag(2)] public uint orangebottom { get; set; }
    [Tag(3)] public uint redbottom { get; set; }
    [Tag(4)] public uint setId { get; set; }
    [Tag(5)] public uint curRewardId { get; set; }
    [Tag(6)] public uint notRewardTime { get; set; }
}

public sealed class stAmuletDecomposeSet : Record
{
    [Tag(1)] public uint itemSource { get; set; }
    [Tag(2)] public List<uint> qualityIds { get; } = [];
    [Tag(3)] public List<uint> qualityDrawIds { get; } = [];
}

/// <summary>
/// Has the same layout as t_EquipProp, so a change to the tags of one parts their encodings.
/// </summary>
public sealed class t_AnimaProp : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint val { get; set; }
    [Tag(3)] public double growval { get; set; }
}

public sealed class t_EquipProp : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint val { get; set; }
    [Tag(3)] public double growval { get; set; }
}

public sealed class prop_set : Record
{
    [Tag(1)] public uint type { get; set; }
    [Tag(2)] public uint num { get; set; }
}

public sealed class t_SuitcaseInfo : Record
{
    [Tag(1)] public uint foodid { get; set; }
    [Tag(2)] public uint armorid { get; set; }
    [Tag(3)] public uint luckyid { get; set; }
    [Tag(4)] public uint trainval { get; set; }
}
