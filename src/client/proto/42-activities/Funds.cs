namespace ProtoCmd;

// Growth fund

public sealed class stComplexGrowFundInitUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 5;
    [Tag(4)] public stGrowFundInit? data { get; set; }
}

public sealed class stComplexGrowFundBuyUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 6;
    [Tag(4)] public uint actId { get; set; }
}

public sealed class stComplexGrowFundBuyBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 7;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

public sealed class stComplexGrowFundLevelAwardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 8;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
}

public sealed class stComplexGrowFundLevelAwardBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 9;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public t_Drop? drop { get; set; }
}

public sealed class stComplexGrowFundGetPeopleNumUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 10;
    [Tag(4)] public uint actId { get; set; }
}

public sealed class stComplexGrowFundPeopleNumUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 11;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint chargeNum { get; set; }
}

public sealed class stComplexGrowFundPeopleAwardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 12;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint chargeNum { get; set; }
}

public sealed class stComplexGrowFundPeopleAwardBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 13;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> data { get; } = [];
}

// Diamond growth fund

public sealed class stComplexGrowFundDiamondInit_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 98;
    [Tag(4)] public stGrowFundInit? data { get; set; }
}

public sealed class stComplexGrowFundDiamondBuy_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 99;
    [Tag(4)] public uint actId { get; set; }
}

public sealed class stComplexGrowFundDiamondBuyResult_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 100;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

public sealed class stComplexGrowFundDiamondLevelAward_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 101;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
}

public sealed class stComplexGrowFundDiamondLevelAwardResult_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 102;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public t_Drop? drop { get; set; }
}

public sealed class stComplexGrowFundDiamondGetPeopleNum_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 103;
    [Tag(4)] public uint actId { get; set; }
}

public sealed class stComplexGrowFundDiamondPeopleNum_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 104;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint chargeNum { get; set; }
}

public sealed class stComplexGrowFundDiamondPeopleAwardResult_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 105;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint chargeNum { get; set; }
}

public sealed class stComplexGrowFundDiamondPeopleAwardResult_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 106;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint idx { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> data { get; } = [];
}

// New growth fund

public sealed class stComplexNewGrowthFundGetInfo_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 42, SUBTYPE = 111; }

public sealed class stComplexNewGrowthFundInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 112;
    [Tag(4)] public uint isBuy { get; set; }
    [Tag(5)] public uint leftTime { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_NewGrowthFund> data { get; } = [];
}

public sealed class stComplexNewGrowthFundBuyUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 113;
    [Tag(4)] public uint actId { get; set; }
}

public sealed class stComplexNewGrowthFundBuyBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 114;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> drop { get; } = [];
}

public sealed class stComplexNewGrowthFundAwardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 115;
    [Tag(4)] public uint idx { get; set; }
}

public sealed class stComplexNewGrowthFundAwardBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 116;
    [Tag(4)] public uint idx { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

// Charge profit

public sealed class stComplexChargeProfitInitUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 14;
    [Tag(4)] public ChargeProfitStatusClient? data { get; set; }
}

public sealed class stComplexChargeProfitBuyUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 15;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint columnId { get; set; }
}

public sealed class stComplexChargeProfitBuyBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 16;
    [Tag(4)] public uint actId { get; set; }
    [Tag(5)] public uint columnId { get; set; }
    [Tag(6)] public uint result { get; set; }
}
