/*
 * Defines the type 24 messages for choosing a role, making one and checking a name.
 * stUserInfoUserCmd lists the existing roles, and stLoginSelectUserCmd or stCreateSelectUserCmd
 * then says which to enter or what to create. The classes don't enforce that order or check a
 * name.
 */
namespace ProtoCmd;

// Choosing or making a role after login

public sealed class SelectUserInfo : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public string zone { get; set; } = "";
    [Tag(3)] public string name { get; set; } = "";
    [Tag(4)] public uint userType { get; set; }
    [Tag(5)] public uint level { get; set; }
    [Tag(6)] public uint sex { get; set; }
    [Tag(7)] public uint face { get; set; }
    [Tag(8)] public uint bitmask { get; set; }
}

public sealed class stUserInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 24, SUBTYPE = 1;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<SelectUserInfo> charInfo { get; } = [];
}

public sealed class stCreateSelectUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 24, SUBTYPE = 2;
    [Tag(4)] public string strUserName { get; set; } = "";
    [Tag(5)] public uint charType { get; set; }
    [Tag(6)] public uint sex { get; set; }
    [Tag(7)] public uint face { get; set; }
    [Tag(8)] public string zname { get; set; } = "";
    [Tag(9)] public uint productId { get; set; }
}

/// <summary>
/// charNo is a separate value from SelectUserInfo.id, and nothing here shows they are equal, so
/// don't fill one from the other unchecked.
/// </summary>
public sealed class stLoginSelectUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 24, SUBTYPE = 3;
    [Tag(4)] public uint charNo { get; set; }
    [Tag(5)] public string zname { get; set; } = "";
    [Tag(6)] public uint productId { get; set; }
}

/// <summary>
/// The name and err_code share one class, so a new object already reads err_code 0 before a check
/// has taken place.
/// </summary>
public sealed class stCheckNameSelectUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 24, SUBTYPE = 5;
    [Tag(4)] public string zone { get; set; } = "";
    [Tag(5)] public string name { get; set; } = "";
    [Tag(6)] public uint err_code { get; set; }
}
