/*
 * Lays out small records of ids with counts, scores or values, for use by themselves or inside
 * larger records. Types with the same tags and kinds of field, such as IdVal and UidToScore, give
 * the same bytes, so only the expected type tells them apart. The names set no limits: a field
 * declared as uint takes the whole range of uint.
 */
namespace ProtoCmd;

// Things gained and lists of ids with values

public sealed class t_Drop : Record
{
    [Tag(1)] public uint tp { get; set; }
    [Tag(2)] public uint id { get; set; }
    [Tag(3)] public uint count { get; set; }
    [Tag(4)] public uint heroAdd { get; set; }
    [Tag(5)] public uint heroStar { get; set; }
    [Tag(6)] public int param { get; set; }
    [Tag(7)] public uint dropid { get; set; }
}

/// <summary>
/// With id 5 and val 300 the fields are 08 05 and 10 AC 02; with val 0 only the first is sent.
/// </summary>
public sealed class IdVal : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint val { get; set; }
}

public sealed class IdVal2 : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint v1 { get; set; }
    [Tag(3)] public uint v2 { get; set; }
}

public sealed class IdShortVal : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint val { get; set; }
}

/// <summary>
/// The nested record numbers its own fields, so its tag 2 does not clash with tp.
/// </summary>
public sealed class TypeIdShortVal : Record
{
    [Tag(1)] public IdShortVal? parentfield { get; set; }
    [Tag(2)] public uint tp { get; set; }
}

public sealed class IdFLoat : Record
{
    [Tag(1)] public uint id { get; set; }
    /// <summary>
    /// Written in 64 bits; a 32-bit float is also accepted and widened.
    /// </summary>
    [Tag(2)] public double fval { get; set; }
}

public sealed class IdFLoat2 : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public double fv1 { get; set; }
    [Tag(3)] public double fv2 { get; set; }
}

public sealed class IdStr : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public string str { get; set; } = "";
}

public sealed class ByteVal : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint val { get; set; }
}

public sealed class BytePair : Record
{
    [Tag(1)] public uint v1 { get; set; }
    [Tag(2)] public uint v2 { get; set; }
}

public sealed class UidToScore : Record
{
    [Tag(1)] public uint uid { get; set; }
    [Tag(2)] public uint score { get; set; }
}

public sealed class stPairDW : Record
{
    [Tag(1)] public uint p1 { get; set; }
    [Tag(2)] public uint p2 { get; set; }
}

public sealed class t_Triple : Record
{
    [Tag(1)] public uint v1 { get; set; }
    [Tag(2)] public uint v2 { get; set; }
    [Tag(3)] public uint v3 { get; set; }
}
