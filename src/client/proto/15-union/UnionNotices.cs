/*
 * Defines type 15 messages for union mail, event notices, automatic joining, withdrawn
 * applications, the declaration text and the union name. Several come in pairs with neighbouring
 * subtypes, such as 101 and 102, where the second adds a result to what the first asked for. The
 * classes check nothing, so limits on text or ids belong to the code that fills or reads them.
 * Type 15 is shared with the Okuyama messages, so a new subtype must not repeat one used there,
 * such as 61.
 */
namespace ProtoCmd;

// Mail, events and notices

public sealed class stUnionSendMailUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 91;
    [Tag(4)] public string title { get; set; } = "";
    [Tag(5)] public string content { get; set; } = "";
}

/// <summary>
/// Doesn't repeat the title or content, so they can't be recovered from this message if sending has
/// to be tried again.
/// </summary>
public sealed class stUnionSendMailResultUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 92;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint sendmailtimes { get; set; }
}

public sealed class stUnionNotifyMasterUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 93;
    [Tag(4)] public uint eventid { get; set; }
}

public sealed class stUnionDupCampLockInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 94;
    [Tag(4)] public uint objChapterId { get; set; }
    [Tag(5)] public uint objCampaignId { get; set; }
    [Tag(6)] public uint attackLockBy { get; set; }
}

public sealed class stUnionOfflineNotifyUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 96;
    /// <summary>
    /// The @ lets a C# keyword serve as a name; the property is really called event, which matters
    /// where names are read by reflection.
    /// </summary>
    [Tag(4)] public t_UnionNotifyEvent? @event { get; set; }
}

public sealed class stUnionSendUnionEventUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 105;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_Union_Event> events { get; } = [];
}

// Applications, declaration and name

public sealed class stUnionAutoJoinUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 99; }

/// <summary>
/// The request has no fields, so unionID here is the only value in the pair that names a union.
/// </summary>
public sealed class stUnionAutoJoinResultUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 100;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint unionID { get; set; }
}

public sealed class stUnionWithdrawApplyUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 101;
    [Tag(4)] public uint unionID { get; set; }
}

/// <summary>
/// The unionID sent at tag 4 comes back at tag 5, because result takes tag 4 here.
/// </summary>
public sealed class stUnionWithdrawApplyResultUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 102;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint unionID { get; set; }
}

public sealed class stUnionDeclarationUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 103;
    [Tag(4)] public string word { get; set; } = "";
}

/// <summary>
/// word keeps the tag 4 it has in the request and result follows it, the reverse of the order in
/// the withdrawal result.
/// </summary>
public sealed class stUnionDeclarationResultUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 104;
    [Tag(4)] public string word { get; set; } = "";
    [Tag(5)] public uint result { get; set; }
}

/// <summary>
/// 200 and 201 still fit the byte constants; a value above 255 would not compile.
/// </summary>
public sealed class stChangeUnionNameUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 200;
    [Tag(4)] public string name { get; set; } = "";
}

public sealed class stChangeUnionNameResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 201;
    [Tag(4)] public string name { get; set; } = "";
    [Tag(5)] public uint result { get; set; }
}
