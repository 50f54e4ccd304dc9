/*
 * Describes players for use inside other records. t_UserBase is the common core, and
 * t_UserBasePlus and t_ArenaItem wrap it in a nullable property instead of inheriting from it, so
 * their readers must allow for a missing user. The remaining records stand alone.
 */
namespace ProtoCmd;

// How other players appear in lists and fights

public sealed class t_UserBase : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public string zone { get; set; } = "";
    [Tag(4)] public uint face { get; set; }
    [Tag(5)] public uint frame { get; set; }
    [Tag(6)] public uint level { get; set; }
    [Tag(7)] public uint sex { get; set; }
    [Tag(8)] public uint fightpower { get; set; }
    [Tag(9)] public uint halllevel { get; set; }
}

public sealed class t_UserBasePlus : Record
{
    [Tag(1)] public t_UserBase? userBase { get; set; }
    /// <summary>
    /// Independent of the fightpower inside userBase; setting one leaves the other unchanged, and
    /// the names differ only in a capital letter.
    /// </summary>
    [Tag(2)] public uint fightPower { get; set; }
    [Tag(3)] public string zoneName { get; set; } = "";
}

public sealed class t_UserJoin : Record
{
    [Tag(1)] public uint userid { get; set; }
    [Tag(2)] public uint qualified { get; set; }
}

public sealed class t_ArenaItem : Record
{
    [Tag(1)] public t_UserBase? user { get; set; }
    [Tag(2)] public uint fightPower { get; set; }
    [Tag(3)] public uint scores { get; set; }
    [Tag(4)] public uint rank { get; set; }
}

// Outside every command group

public class stNullUserCmd : Record
{
    /// <summary>
    /// The class is not sealed, so a derived record inherits this property and the two after it.
    /// </summary>
    [Tag(1)] public uint byCmd { get; set; }
    [Tag(2)] public uint byParam { get; set; }
    [Tag(3)] public uint dwTimestamp { get; set; }
}

public sealed class tTestNull : Record
{
    [Tag(1)] public uint t { get; set; }
}
