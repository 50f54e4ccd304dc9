/*
 * Declares the type 14 messages for chat lines, hints, private chat upkeep and the player details
 * that can be opened from chat. Chat text travels either as a string or, in stChatMessageViaID_S
 * and stHintChatUserCmd, as an id to be looked up. Player lookups are request and result pairs
 * whose results repeat the asking id. The classes hold data only; the subtype given to Message
 * selects the handler.
 */
namespace ProtoCmd;

// Messages in all channels

public sealed class stChannelChatUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 1;
    /// <summary>
    /// Sender and recipient both travel in the message, the sender as dwFromID and pstrName, the
    /// recipient as dwToID and toPstrName. The prefixes differ, so take care not to swap the two
    /// names.
    /// </summary>
    [Tag(4)] public uint dwType { get; set; }
    [Tag(5)] public uint dwFromID { get; set; }
    [Tag(6)] public string pstrName { get; set; } = "";
    [Tag(7)] public uint dwFrame { get; set; }
    [Tag(8)] public uint dwFace { get; set; }
    [Tag(9)] public uint specialFlag { get; set; }
    [Tag(10)] public string pstrChat { get; set; } = "";
    [Tag(11)] public uint dwToID { get; set; }
    [Tag(12)] public string toPstrName { get; set; } = "";
}

public sealed class stSysChatUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 2;
    [Tag(4)] public uint dwType { get; set; }
    [Tag(5)] public uint dwChatTime { get; set; }
    [Tag(6)] public string pstrChat { get; set; } = "";
}

public sealed class stChatGetPlayerDataUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 3;
    [Tag(4)] public uint fromid { get; set; }
    [Tag(5)] public string fromzone { get; set; } = "";
    /// <summary>
    /// Two identities are carried, each an id with a zone: fromid with fromzone, and uid with
    /// zoneName. An id should be kept together with its zone.
    /// </summary>
    [Tag(6)] public uint uid { get; set; }
    [Tag(7)] public string zoneName { get; set; } = "";
}

public sealed class stChatGetPlayerDataUserResultCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 4;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// The four identity fields of the request return here at new tags: fromid and fromzone move
    /// from 4 and 5 to 5 and 6, uid and zoneName from 6 and 7 to 10 and 11.
    /// </summary>
    [Tag(5)] public uint fromid { get; set; }
    [Tag(6)] public string fromzone { get; set; } = "";
    [Tag(7)] public uint dwFaceID { get; set; }
    [Tag(8)] public uint dwframeID { get; set; }
    [Tag(9)] public uint dwSex { get; set; }
    [Tag(10)] public uint uid { get; set; }
    [Tag(11)] public string zoneName { get; set; } = "";
    [Tag(12)] public uint ulevel { get; set; }
    [Tag(13)] public uint fightPower { get; set; }
    [Tag(14)] public string pstrName { get; set; } = "";
    [Tag(15)] public string unionName { get; set; } = "";
    [Tag(16)] public string guideStep { get; set; } = "";
    /// <summary>
    /// Has no size field, and neither does destinyLev below, so each length comes from its own
    /// Count.
    /// </summary>
    [Tag(17)] public List<t_FightHero> heros { get; } = [];
    [Tag(18)] public uint unionPost { get; set; }
    [Tag(19)] public uint compain { get; set; }
    [Tag(20)] public uint isRequestFriend { get; set; }
    /// <summary>
    /// Separate from zoneName at tag 11; setting one does not change the other.
    /// </summary>
    [Tag(21)] public string zname { get; set; } = "";
    [Tag(22)] public List<uint> destinyLev { get; } = [];
}

public sealed class stChatDebugInfo_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 5;
    [Tag(4)] public uint tp { get; set; }
    [Tag(5)] public uint tag { get; set; }
    /// <summary>
    /// Sits beside a string, not a list, and is set on its own. Note that data.Length counts UTF-16
    /// units, not encoded bytes: "é" as one character has length 1 but takes 2 bytes in UTF-8.
    /// </summary>
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public string data { get; set; } = "";
}

public sealed class stChatMessageViaID_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 6;
    [Tag(4)] public uint wordid { get; set; }
}

public sealed class stChatClearUserMessageCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 7;
    /// <summary>
    /// Both a chat type and a user are given, so the clearing can be limited to one user within one
    /// type.
    /// </summary>
    [Tag(4)] public uint chatType { get; set; }
    [Tag(5)] public uint userId { get; set; }
}

public sealed class stServerHintChatUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 8;
    [Tag(4)] public uint num { get; set; }
    [Tag(5)] public string msg { get; set; } = "";
}

public sealed class stHintChatUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 9;
    [Tag(4)] public uint dwHintID { get; set; }
    /// <summary>
    /// There is room for exactly three parameters, as separate strings; a hint that needed a fourth
    /// would require a new tag.
    /// </summary>
    [Tag(5)] public string param1 { get; set; } = "";
    [Tag(6)] public string param2 { get; set; } = "";
    [Tag(7)] public string param3 { get; set; } = "";
}

public sealed class stDeletePrivateChatUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 10;
    [Tag(4)] public uint fromid { get; set; }
}

public sealed class stDeletePrivateChatResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 11;
    /// <summary>
    /// Keeps the tag it has in the request, so the result shows which private chat it concerns.
    /// </summary>
    [Tag(4)] public uint fromid { get; set; }
    [Tag(5)] public uint result { get; set; }
}

public sealed class stGetPrivateChatDataUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 12;
    [Tag(4)] public uint fromid { get; set; }
}

// Teams and fights shown in chat

public sealed class stGetMorePlayerFightUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 13;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> userUid { get; } = [];
}

public sealed class stGetMorePlayerFightUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 14;
    [Tag(4)] public uint fromid { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    /// <summary>
    /// Pairs each value with an id, so the receiver can look players up by id and need not rely on
    /// the order of userUid in the request.
    /// </summary>
    [Tag(7)] public List<IdVal> uid2Fight { get; } = [];
}

public sealed class stReqGetPlayerTeamDataUserCmd_C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 20;
    [Tag(4)] public uint fromuid { get; set; }
    [Tag(5)] public uint targetuid { get; set; }
    /// <summary>
    /// Has no size field, though the reply has one; use herouids.Count.
    /// </summary>
    [Tag(6)] public List<uint> herouids { get; } = [];
}

public sealed class stRspGetPlayerTeamDataUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 14, SUBTYPE = 21;
    /// <summary>
    /// Comes first here, with result and fromuid between it and the heros list, whereas other sized
    /// lists in this group follow their size directly.
    /// </summary>
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public uint result { get; set; }
    /// <summary>
    /// The asking id is repeated but targetuid is not, so the caller must remember whose team it
    /// asked for.
    /// </summary>
    [Tag(6)] public uint fromuid { get; set; }
    [Tag(7)] public List<t_FightHero> heros { get; } = [];
}
