/*
 * Defines the messages of type 1, which take a client from the version check through the login
 * server to the gateway. stUserRequestLoginCmd asks with name and password, and is met by a
 * failure code or by stServerReturnLoginSuccessCmd. The latter carries an address, a port and a
 * loginTempID, which stPasswdLogonUserCmd has a field for as well. Each class passes its own TYPE
 * and SUBTYPE to Message, and that pair must stay unique.
 */
namespace ProtoCmd;

// Login server and gateway

public sealed class stUserVerifyVerCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 1, SUBTYPE = 1;
    [Tag(4)] public uint version { get; set; }
}

public sealed class stUserRequestLoginCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 1, SUBTYPE = 2;
    [Tag(4)] public string zone { get; set; } = "";
    [Tag(5)] public string pstrName { get; set; } = "";
    [Tag(6), Secret] public string pstrPassword { get; set; } = "";
}

public sealed class stServerReturnLoginFailedCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 1, SUBTYPE = 3;
    [Tag(4)] public uint byReturnCode { get; set; }
}

public sealed class stServerReturnLoginSuccessCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 1, SUBTYPE = 4;
    [Tag(4)] public string zone { get; set; } = "";
    [Tag(5)] public string accName { get; set; } = "";
    [Tag(6)] public string nickName { get; set; } = "";
    /// <summary>
    /// Also a field of stPasswdLogonUserCmd, but at tag 4 there and 7 here, so match the two by
    /// property and not by tag.
    /// </summary>
    [Tag(7)] public uint loginTempID { get; set; }
    [Tag(8)] public string pstrIP { get; set; } = "";
    [Tag(9)] public uint wdPort { get; set; }
    [Tag(10)] public uint gender { get; set; }
    [Tag(11), Secret] public string key { get; set; } = "";
}

public sealed class stPasswdLogonUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 1, SUBTYPE = 5;
    [Tag(4)] public uint loginTempID { get; set; }
    [Tag(5)] public string zone { get; set; } = "";
    [Tag(6)] public string pstrName { get; set; } = "";
    [Tag(7), Secret] public string pstrPassword { get; set; } = "";
}

public sealed class stGateReturnLoginFailedCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 1, SUBTYPE = 6;
    [Tag(4)] public uint byReturnCode { get; set; }
}

public sealed class stBackSelectUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 1, SUBTYPE = 10; }

public sealed class stKickOutUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 1, SUBTYPE = 11;
    [Tag(4)] public uint reason { get; set; }
}

public sealed class stMobileLoginUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 1, SUBTYPE = 12;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// Stays null until assigned, unlike the strings above, which start empty; size is a separate
    /// number that assigning the array does not update.
    /// </summary>
    [Tag(5), Secret] public byte[]? str { get; set; }
}
