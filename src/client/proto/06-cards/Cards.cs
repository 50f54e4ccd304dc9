/*
 * Declares the type 6 messages for loading, drawing and looking back on hero cards and artifact
 * cards. Hero cards use subtypes 1 to 8 and artifact cards 21 to 26, with each odd subtype an _R
 * class and the next even one its _S partner. Requests that need no arguments are empty classes,
 * so their type and subtype are the whole content. Both groups share the history record
 * stCardRecod, but each has its own card state record.
 */
namespace ProtoCmd;

// Hero cards

public sealed class stCardInfo : Record
{
    /// <summary>
    /// A row of stLoadNewCardUserCmd_S.page_data, with cardId naming the card the other numbers
    /// belong to.
    /// </summary>
    [Tag(1)] public uint cardId { get; set; }
    [Tag(2)] public uint unSumCount { get; set; }
    [Tag(3)] public uint tenTimes { get; set; }
    [Tag(4)] public uint dailyCount { get; set; }
    [Tag(5)] public uint bottom { get; set; }
    [Tag(6)] public uint urbottom { get; set; }
}

public sealed class stArtifactCard : Record
{
    [Tag(1)] public uint cardId { get; set; }
    [Tag(2)] public uint orangebottom { get; set; }
    [Tag(3)] public uint redbottom { get; set; }
}

public sealed class stCardRecod : Record
{
    /// <summary>
    /// Used by the history replies of both card groups. Nothing in the record says which group a
    /// row came from, so take that from the message subtype, 6 or 26.
    /// </summary>
    [Tag(1)] public uint cardId { get; set; }
    [Tag(2)] public uint item { get; set; }
    [Tag(3)] public uint num { get; set; }
    [Tag(4)] public uint timeStamp { get; set; }
}

public sealed class stLoadNewCardUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 6, SUBTYPE = 1; }

public sealed class stLoadNewCardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 6, SUBTYPE = 2;
    /// <summary>
    /// This field and noRewardTotalNun reappear in stNewCardGetRewardCmd_S one tag later, because a
    /// result takes tag 4 there.
    /// </summary>
    [Tag(4)] public uint currRewardId { get; set; }
    [Tag(5)] public uint noRewardTotalNun { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<stCardInfo> page_data { get; } = [];
}

public sealed class stNewExtraCardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 6, SUBTYPE = 3;
    [Tag(4)] public uint cardId { get; set; }
    [Tag(5)] public uint cardtype { get; set; }
}

public sealed class stNewExtraCardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 6, SUBTYPE = 4;
    /// <summary>
    /// Neither cardId nor cardtype comes back with the drops, so a caller that must know which draw
    /// this answers has to remember its request.
    /// </summary>
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> drop { get; } = [];
}

public sealed class stNewCardGetRecordCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 6, SUBTYPE = 5; }

public sealed class stNewCardGetRecordCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 6, SUBTYPE = 6;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stCardRecod> data { get; } = [];
}

public sealed class stNewCardGetRewardCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 6, SUBTYPE = 7; }

public sealed class stNewCardGetRewardCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 6, SUBTYPE = 8;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint currRewardId { get; set; }
    [Tag(6)] public uint noRewardTotalNun { get; set; }
    [Tag(7)] public uint size { get; set; }
    /// <summary>
    /// A list of bare ids that starts empty and cannot be replaced, only added to or cleared.
    /// </summary>
    [Tag(8)] public List<uint> hasRewardIds { get; } = [];
}

// Artifact cards

public sealed class stArtifactCardInforUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 6, SUBTYPE = 21; }

public sealed class stArtifactCardInforUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 6, SUBTYPE = 22;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stArtifactCard> page_data { get; } = [];
}

public sealed class stArtifactCardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 6, SUBTYPE = 23;
    [Tag(4)] public uint cardId { get; set; }
    [Tag(5)] public uint cardNum { get; set; }
}

public sealed class stArtifactCardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 6, SUBTYPE = 24;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// Unlike the hero card result, this one repeats cardId and cardNum, so it can be matched to a
    /// draw by itself.
    /// </summary>
    [Tag(5)] public uint cardId { get; set; }
    [Tag(6)] public uint cardNum { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drop { get; } = [];
}

public sealed class stArtifactCardGetRecordCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 6, SUBTYPE = 25; }

public sealed class stArtifactCardGetRecordCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 6, SUBTYPE = 26;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stCardRecod> data { get; } = [];
}
