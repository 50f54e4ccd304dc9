namespace ProtoCmd;

// Luck draw

public sealed class stLuckDrawUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 157;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
    [Tag(6)] public uint cardtype { get; set; }
}

public sealed class stLuckDrawUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 158;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint cardtype { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drop { get; } = [];
}

public sealed class stLuckDrawInfoUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 159;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
}

public sealed class stLuckDrawInfoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 160;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint unDrawCnt { get; set; }
    [Tag(8)] public uint unAworded { get; set; }
}

public sealed class stLuckDrawExchangeUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 254;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint exchangeid { get; set; }
}

public sealed class stLuckDrawExchangeUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 255;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint exchangeid { get; set; }
    [Tag(7)] public uint exchangetime { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Drop> drop { get; } = [];
}

// Last award and next layer

public sealed class stSetLastAwardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 179;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public List<uint> awardID { get; } = [];
}

public sealed class stSetLastAwardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 180;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public List<uint> awardID { get; } = [];
    [Tag(6)] public uint result { get; set; }
}

public sealed class stGoNextLayerUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 181;
    [Tag(4)] public uint id { get; set; }
}

public sealed class stGoNextLayerUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 182;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint curLayer { get; set; }
    [Tag(6)] public uint result { get; set; }
}

public sealed class stKaiUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 183;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint idx { get; set; }
}

public sealed class stKaiUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 184;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint curLayer { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint idx { get; set; }
    [Tag(8)] public uint awardID { get; set; }
    [Tag(9)] public uint size { get; set; }
    [Tag(10)] public List<t_Drop> awards { get; } = [];
}

// Dice

public sealed class stDiceGoUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 185;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint diceType { get; set; }
    [Tag(6)] public uint diceNum { get; set; }
}

public sealed class stDiceGoUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 186;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint diceType { get; set; }
    [Tag(7)] public uint diceNum { get; set; }
    [Tag(8)] public uint idx { get; set; }
    [Tag(9)] public uint quizID { get; set; }
    [Tag(10)] public uint lastTemplate { get; set; }
    [Tag(11)] public uint curTemplate { get; set; }
    [Tag(12)] public uint nextTemplate { get; set; }
    [Tag(13)] public uint curPos { get; set; }
    [Tag(14)] public uint curMeters { get; set; }
    [Tag(15)] public List<uint> gonePos { get; } = [];
    [Tag(16)] public uint size { get; set; }
    [Tag(17)] public List<t_Drop> drop { get; } = [];
}

public sealed class stDiceQuizQuEventUser_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 189;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint quizID { get; set; }
    [Tag(6)] public uint answer { get; set; }
}

public sealed class stDiceQuizQuEventUser_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 190;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint quizID { get; set; }
    [Tag(6)] public uint answer { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drops { get; } = [];
}

// Ranking

public sealed class stVActivityGetRankUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 187;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint actType { get; set; }
}

public sealed class stVActivityGetRankResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 188;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint rankSelf { get; set; }
    [Tag(7)] public uint scoreSelf { get; set; }
    [Tag(8)] public uint fightPowerSelf { get; set; }
    [Tag(9)] public uint size { get; set; }
    [Tag(10)] public uint actType { get; set; }
    [Tag(11)] public List<t_ArenaItem> users { get; } = [];
}

// Roulette

public sealed class stRouletteDiamondsBuyItemCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 243;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint buyCfgId { get; set; }
}

public sealed class stRouletteBuyItemCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 244;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint buyId { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint tp { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Drop> drop { get; } = [];
}

public sealed class stRouletteConvertCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 245;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint cfgId { get; set; }
    [Tag(6)] public uint num { get; set; }
}

public sealed class stRouletteConvertCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 246;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint cfgId { get; set; }
    [Tag(6)] public uint num { get; set; }
    [Tag(7)] public uint result { get; set; }
}

public sealed class stRouletteSetBuyItemCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 247;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint cfgId { get; set; }
    [Tag(6)] public List<uint> setIndex { get; } = [];
}

public sealed class stRouletteSetBuyItemCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 248;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint cfgId { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public List<uint> setIndex { get; } = [];
}
