namespace ProtoCmd;

// Open-service event

public sealed class stOpenServiceUpdataUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 1;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public List<uint> gotPointAwards { get; } = [];
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<ActOpenServiceItem> data { get; } = [];
}

public sealed class stOpenServiceInitDataUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 2;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint actStatus { get; set; }
    [Tag(6)] public uint actDBId { get; set; }
    [Tag(7)] public uint currDay { get; set; }
    [Tag(8)] public List<uint> gotPointAwards { get; } = [];
    [Tag(9)] public uint size { get; set; }
    [Tag(10)] public string data { get; set; } = "";
}

public sealed class stOpenServiceOperatorDataUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 3;
    [Tag(4)] public uint tp { get; set; }
    [Tag(5)] public uint actId { get; set; }
    [Tag(6)] public uint itemId { get; set; }
}

public sealed class stOpenServiceResultDataUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 4;
    [Tag(4)] public uint tp { get; set; }
    [Tag(5)] public uint actId { get; set; }
    [Tag(6)] public uint itemId { get; set; }
    [Tag(7)] public uint result { get; set; }
    [Tag(8)] public ActOpenServiceItem? item { get; set; }
    [Tag(9)] public uint size { get; set; }
    [Tag(10)] public List<t_Drop> data { get; } = [];
}

public sealed class stOpenServiceMaxGoldUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 30;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint goldMax { get; set; }
}

public sealed class stOpenServiceArenaWinUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 31;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint arenaNum { get; set; }
}

public sealed class stOpenServiceHalfShopNumDataUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 32;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<stHalfShopClient> data { get; } = [];
}

public sealed class stOpenServiceTotalProgressUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 45;
    [Tag(4)] public uint actId { get; set; }
}

public sealed class stOpenServiceTotalProgressResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 46;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint progress { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint status { get; set; }
}

public sealed class stOpenServiceTotalRewardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 47;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint grade { get; set; }
}

public sealed class stOpenServiceTotalRewardResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 48;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint grade { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> data { get; } = [];
}

// Diamond awards

public sealed class stOHTDiamondGetAwardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 33;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
}

public sealed class stOHTDiamondGetAwardBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 34;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint actId { get; set; }
    [Tag(6)] public uint idx { get; set; }
    [Tag(7)] public uint vipExp { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Drop> data { get; } = [];
}

public sealed class stOHTDiamondGetInitUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 42, SUBTYPE = 35; }

public sealed class stOHTDiamondInitStatusUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 36;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint actStatus { get; set; }
    [Tag(6)] public uint loginDay { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public string data { get; set; } = "";
}

// Daily charge and purchases for a limited time

public sealed class stActChargeDailyInitUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 56;
    [Tag(4)] public stComplexStatusClient? data { get; set; }
}

public sealed class stActChargeDailyGetRewardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 57;
    [Tag(4)] public uint actId { get; set; }
}

public sealed class stActChargeDailyGetRewardResultUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 58;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> data { get; } = [];
}

public sealed class stCustomizedActivityLimitedTimePurchaseInitUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 59;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public uint flag { get; set; }
    [Tag(6)] public List<t_shopLimitItem_ext> info { get; } = [];
}

// Records

public sealed class ActOpenServiceItem : Record
{
    [Tag(1)] public uint idx { get; set; }
    [Tag(2)] public uint progress { get; set; }
    [Tag(3)] public uint status { get; set; }
}

public sealed class ChargeProfitStatusClient : Record
{
    [Tag(1)] public uint actId { get; set; }
    [Tag(2)] public uint actStatus { get; set; }
    [Tag(3)] public uint actDBId { get; set; }
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public string data { get; set; } = "";
}

public sealed class LevelAwardStatusClient : Record
{
    [Tag(1)] public uint actId { get; set; }
    [Tag(2)] public uint actStatus { get; set; }
    [Tag(3)] public uint size { get; set; }
    [Tag(4)] public string data { get; set; } = "";
}

public sealed class LimitTimeAwardStatusClient : Record
{
    [Tag(1)] public uint actId { get; set; }
    [Tag(2)] public uint actStatus { get; set; }
    [Tag(3)] public uint historyTime { get; set; }
    [Tag(4)] public uint loginTime { get; set; }
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public uint isFinish { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public string data { get; set; } = "";
}

public sealed class VIPWeekGiftStatusClient : Record
{
    [Tag(1)] public uint actId { get; set; }
    [Tag(2)] public uint actStatus { get; set; }
    [Tag(3)] public uint size { get; set; }
    [Tag(4)] public string data { get; set; } = "";
}

public sealed class stComplexStatusClient : Record
{
    [Tag(1)] public uint actId { get; set; }
    [Tag(2)] public uint actStatus { get; set; }
    [Tag(3)] public uint size { get; set; }
    [Tag(4)] public string data { get; set; } = "";
}

public sealed class stHalfShopClient : Record
{
    [Tag(1)] public uint itemId { get; set; }
    [Tag(2)] public uint num { get; set; }
}

public sealed class t_shopLimitItem : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint page { get; set; }
    [Tag(3)] public uint pos { get; set; }
    [Tag(4)] public uint objid { get; set; }
    [Tag(5)] public uint objnum { get; set; }
    [Tag(6)] public string objname { get; set; } = "";
    [Tag(7)] public uint moneyType { get; set; }
    [Tag(8)] public uint oriprice { get; set; }
    [Tag(9)] public List<uint> price { get; } = [];
    [Tag(10)] public List<uint> stageNum { get; } = [];
    [Tag(11)] public uint limitNum { get; set; }
    [Tag(12)] public uint saleNum { get; set; }
    [Tag(13)] public uint totalLimitNum { get; set; }
    [Tag(14)] public uint dayOfWeek { get; set; }
    [Tag(15)] public uint timeBegin { get; set; }
    [Tag(16)] public uint timeEnd { get; set; }
    [Tag(17)] public uint dateBegin { get; set; }
    [Tag(18)] public uint dateEnd { get; set; }
    [Tag(19)] public uint tagType { get; set; }
    [Tag(20)] public uint needVipLevel { get; set; }
    [Tag(21)] public uint level { get; set; }
    [Tag(22)] public string icon { get; set; } = "";
    [Tag(23)] public string title { get; set; } = "";
    [Tag(24)] public string model { get; set; } = "";
    [Tag(25)] public List<uint> awardTypes { get; } = [];
    [Tag(26)] public List<uint> awardIds { get; } = [];
    [Tag(27)] public List<uint> awardNums { get; } = [];
    [Tag(28)] public uint preShow { get; set; }
    [Tag(29)] public string desc { get; set; } = "";
    [Tag(30)] public uint resettype { get; set; }
    [Tag(31)] public uint b_class { get; set; }
    [Tag(32)] public uint prev { get; set; }
    [Tag(33)] public List<uint> post { get; } = [];
}

public sealed class t_shopLimitItem_ext : Record
{
    [Tag(1)] public uint userbuycount { get; set; }
    [Tag(2)] public uint tagType { get; set; }
    [Tag(3)] public t_shopLimitItem? item { get; set; }
}
