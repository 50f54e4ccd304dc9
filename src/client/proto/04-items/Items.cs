/*
 * Defines the type 4 messages for holding, using, selling, combining and exchanging items, for
 * cool-downs and settings, and for changes of money. Stock arrives as t_Item entries, first as a
 * list and then as count changes. An action is a request that names the items and an answer that
 * brings a result, in some cases with drops. Using and combining carry an rpcSeq that joins answer
 * to request; the other actions have only the repeated fields, such as itemID or tp, to go by.
 */
namespace ProtoCmd;

// Items

public sealed class t_Item : Record
{
    [Tag(1)] public uint id { get; set; }
    /// <summary>
    /// Has no sign, so a loss cannot appear as a negative number, not even in
    /// stItemCountChangeUserCmd.
    /// </summary>
    [Tag(2)] public uint num { get; set; }
}

public sealed class t_ItemUseCd : Record
{
    [Tag(1)] public uint itemid { get; set; }
    [Tag(2)] public uint nexttime { get; set; }
}

public sealed class stItemListUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 1;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_Item> items { get; } = [];
}

/// <summary>
/// Has the same fields as stItemListUserCmd, so only subtype 2 instead of 1 marks it as a change.
/// Taking a change with one item for the list would drop all other items from the receiver's copy.
/// </summary>
public sealed class stItemCountChangeUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 2;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_Item> items { get; } = [];
}

public sealed class stItemUseUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 3;
    /// <summary>
    /// Comes back in stItemUseResultUserCmd, so two uses of the same item and count can be told
    /// apart, provided that each pending request has its own number.
    /// </summary>
    [Tag(4)] public uint rpcSeq { get; set; }
    [Tag(5)] public uint itemID { get; set; }
    [Tag(6)] public uint itemCount { get; set; }
    [Tag(7)] public uint itemObj { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Item> data { get; } = [];
}

public sealed class stItemUseResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 4;
    /// <summary>
    /// The way back to the request: itemObj and data are not repeated in the answer, so a sender
    /// that needs them looks them up by this number.
    /// </summary>
    [Tag(4)] public uint rpcSeq { get; set; }
    [Tag(5)] public uint itemID { get; set; }
    [Tag(6)] public uint itemCount { get; set; }
    [Tag(7)] public uint result { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Drop> drops { get; } = [];
}

public sealed class stRPCItemSellUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 5;
    [Tag(4)] public uint tp { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Item> item { get; } = [];
}

public sealed class stRPCItemSellResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 6;
    /// <summary>
    /// The one field repeated from the request. There is no item list and no rpcSeq, so the sender
    /// keeps the items it offered until the answer comes.
    /// </summary>
    [Tag(4)] public uint tp { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint money { get; set; }
}

public sealed class stRPCItemCompositeUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 7;
    [Tag(4)] public uint rpcSeq { get; set; }
    [Tag(5)] public uint itemid { get; set; }
    [Tag(6)] public uint count { get; set; }
}

public sealed class stRPCItemCompositeResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 8;
    [Tag(4)] public uint rpcSeq { get; set; }
    [Tag(5)] public uint itemid { get; set; }
    [Tag(6)] public uint count { get; set; }
    [Tag(7)] public uint result { get; set; }
}

public sealed class stUseExpItemUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 9;
    [Tag(4)] public uint itemID { get; set; }
    [Tag(5)] public uint itemCount { get; set; }
}

public sealed class stUseExpItemUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 10;
    [Tag(4)] public uint itemID { get; set; }
    [Tag(5)] public uint itemCount { get; set; }
    [Tag(6)] public uint result { get; set; }
}

public sealed class stItemExchangeUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 11;
    [Tag(4)] public uint heroID { get; set; }
    [Tag(5)] public uint itemnum { get; set; }
    [Tag(6)] public uint useItemID { get; set; }
}

public sealed class stItemExchangeUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 12;
    /// <summary>
    /// Stands first and so moves the repeated fields up by one: heroID has tag 4 in the request and
    /// 5 here, useItemID 6 and 7. In stUseExpItemUserCmd_S the result comes last, and the repeated
    /// tags stay equal.
    /// </summary>
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint heroID { get; set; }
    [Tag(6)] public uint itemnum { get; set; }
    [Tag(7)] public uint useItemID { get; set; }
}

public sealed class stUserDropCommonCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 13;
    /// <summary>
    /// No item and no rpcSeq come with these drops, so this number and param are what a receiver
    /// has to tell one source from another.
    /// </summary>
    [Tag(4)] public uint dropsystemtype { get; set; }
    [Tag(5)] public uint param { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

public sealed class stItemCampChoseUserCmd_C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 14;
    [Tag(4)] public uint itemID { get; set; }
    [Tag(5)] public uint choseIndex { get; set; }
    [Tag(6)] public uint choseItemId { get; set; }
}

public sealed class stItemCampChoseUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 15;
    [Tag(4)] public uint itemID { get; set; }
    /// <summary>
    /// Of the request only itemID returns beside this; a sender that needs choseIndex or
    /// choseItemId afterwards has to remember them.
    /// </summary>
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

// Item settings and cool-downs

public sealed class stGetItemUseCdInfoUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 4, SUBTYPE = 26; }

public sealed class stGetItemUseCdInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 27;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_ItemUseCd> data { get; } = [];
}

public sealed class stGetItemUseBottomInfoUserCmd_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 4, SUBTYPE = 28; }

public sealed class stGetItemUseBottomInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 29;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<IdVal> data { get; } = [];
}

public sealed class stSystemSettingsUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 30;
    /// <summary>
    /// Null until assigned, as is data. Assigning an array stores a reference, so a later change to
    /// the caller's array shows here too.
    /// </summary>
    [Tag(4)] public byte[]? bySettings { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public byte[]? data { get; set; }
}

// Money

public sealed class stMoneyChangePropertyUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 50;
    [Tag(4)] public uint moneyType { get; set; }
    /// <summary>
    /// The one signed number among the item and money messages, so it can carry a loss such as
    /// -120. As finalCount brings the new balance, a receiver can store that instead of adding up
    /// changes, and one missed message then does not leave its balance wrong for good.
    /// </summary>
    [Tag(5)] public int changeCount { get; set; }
    [Tag(6)] public double finalCount { get; set; }
}

public sealed class stMoneyChangeBIUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 4, SUBTYPE = 51;
    [Tag(4)] public uint payDiamond { get; set; }
    [Tag(5)] public uint gameDiamond { get; set; }
    [Tag(6)] public string kingdom { get; set; } = "";
    [Tag(7)] public string phylum { get; set; } = "";
}

// Records that no message carries

public sealed class t_SumAward : Record
{
    /// <summary>
    /// Tags start at 1 as in the other records, and there is no TYPE or SUBTYPE, so this can travel
    /// only as a field of some message.
    /// </summary>
    [Tag(1)] public uint needType { get; set; }
    [Tag(2)] public uint markIndex { get; set; }
    [Tag(3)] public uint maxCount { get; set; }
    [Tag(4)] public uint getStatus { get; set; }
}

public sealed class t_SumPay : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint getStatus { get; set; }
}
