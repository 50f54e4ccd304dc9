/*
 * Declares the type 9 messages for loading, refreshing and buying from a shop, plus one that
 * carries several shops at once. Each request names its shop by shopID, and each of the three
 * results carries the shop's goods list again along with its counters, so a receiver can take the
 * new state from the result itself. t_ShopGoods is the row type used throughout.
 */
namespace ProtoCmd;

// Shop

public sealed class t_ShopGoods : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint goodsID { get; set; }
    [Tag(3)] public uint buyCount { get; set; }
}

public sealed class t_ShopOnline : Record
{
    [Tag(1)] public uint shopID { get; set; }
    [Tag(2)] public uint refreshNum { get; set; }
    [Tag(3)] public uint updatetime { get; set; }
    /// <summary>
    /// Each shop in stShopUserOnline brings its own goods, and this inner list has no size field
    /// beside it; use goods.Count.
    /// </summary>
    [Tag(4)] public List<t_ShopGoods> goods { get; } = [];
}

public sealed class stShopLoad() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 9, SUBTYPE = 1;
    [Tag(4)] public uint shopID { get; set; }
}

public sealed class stShopLoadResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 9, SUBTYPE = 2;
    [Tag(4)] public uint shopID { get; set; }
    [Tag(5)] public uint refreshNum { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint idx { get; set; }
    [Tag(8)] public uint updatetime { get; set; }
    [Tag(9)] public uint size { get; set; }
    [Tag(10)] public List<t_ShopGoods> goods { get; } = [];
}

public sealed class stShopRefresh() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 9, SUBTYPE = 3;
    [Tag(4)] public uint shopID { get; set; }
}

public sealed class stShopRefreshResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 9, SUBTYPE = 4;
    /// <summary>
    /// Tags 4 to 10 match stShopLoadResult field for field, so a change to one layout should be
    /// weighed against the other.
    /// </summary>
    [Tag(4)] public uint shopID { get; set; }
    [Tag(5)] public uint refreshNum { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint idx { get; set; }
    [Tag(8)] public uint updatetime { get; set; }
    [Tag(9)] public uint size { get; set; }
    [Tag(10)] public List<t_ShopGoods> goods { get; } = [];
}

public sealed class stShopBuy() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 9, SUBTYPE = 5;
    [Tag(4)] public uint shopID { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint goodsCount { get; set; }
}

public sealed class stShopBuyResult() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 9, SUBTYPE = 6;
    [Tag(4)] public uint shopID { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint goodsCount { get; set; }
    /// <summary>
    /// The bought id and count take tags 5 and 6, which pushes the shared fields back by two:
    /// refreshNum is 7 here but 5 in the load and refresh results, and goods is 12 instead of 10.
    /// </summary>
    [Tag(7)] public uint refreshNum { get; set; }
    [Tag(8)] public uint result { get; set; }
    [Tag(9)] public uint idx { get; set; }
    [Tag(10)] public uint updatetime { get; set; }
    [Tag(11)] public uint size { get; set; }
    [Tag(12)] public List<t_ShopGoods> goods { get; } = [];
}

public sealed class stShopUserOnline() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 9, SUBTYPE = 7;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_ShopOnline> shop { get; } = [];
}
