namespace ProtoCmd;

// Boxes, fight records and star bonus at sea

public sealed class stSeaSetChooseBoxCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 204;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<eSeaChooseBox> seaBox { get; } = [];
}

public sealed class stSeaSetChooseBoxResultCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 205;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint result { get; set; }
}

public sealed class stSeaGetChooseBoxCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 206;
    [Tag(4)] public uint activityid { get; set; }
}

public sealed class stSeaGetChooseBoxResultCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 207;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> awards { get; } = [];
}

public sealed class stSeaGetRecordCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 208;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint compainid { get; set; }
    [Tag(6)] public uint level { get; set; }
    [Tag(7)] public uint index { get; set; }
}

public sealed class stSeaGetRecordReslutCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 209;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint compainid { get; set; }
    [Tag(6)] public uint level { get; set; }
    [Tag(7)] public uint index { get; set; }
    [Tag(8)] public uint result { get; set; }
    [Tag(9)] public t_OneFightRecord? record { get; set; }
}

public sealed class stProtoSeaRecordListUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 223;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint compainid { get; set; }
    [Tag(6)] public uint level { get; set; }
}

public sealed class stProtoSeaRecordListUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 224;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint compainid { get; set; }
    [Tag(6)] public uint level { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_UserBaseRecod> users { get; } = [];
}

public sealed class stSeaGetStarBonusCmdCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 249;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint compainid { get; set; }
    [Tag(6)] public uint index { get; set; }
}

// Help at sea

public sealed class stSeaSendAssistCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 210;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint compainid { get; set; }
}

public sealed class stSeaSendAssistResultCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 211;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint compainid { get; set; }
    [Tag(6)] public uint result { get; set; }
}

public sealed class stHeroTrainingBattleResultCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 213;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint compainid { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint assistUserId { get; set; }
    [Tag(8)] public uint star { get; set; }
}

public sealed class stSeaSendAssistRefuseCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 214;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint compainid { get; set; }
    [Tag(6)] public uint userid { get; set; }
}

public sealed class stSeaSendAssistRefuseResultCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 215;
    [Tag(4)] public uint activityid { get; set; }
    [Tag(5)] public uint compainid { get; set; }
    [Tag(6)] public uint userid { get; set; }
    [Tag(7)] public uint result { get; set; }
}

public sealed class stSeaSendAttrCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 216;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<eSeaAttr> seaCompain { get; } = [];
}

public sealed class stSeaSendRewardCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 217;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<eSeaReward> reward { get; } = [];
}

public sealed class stSeaSendChooseBoxCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 218;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<eSeaChooseBox> chooseBox { get; } = [];
}

public sealed class stSeaSendMyAssistCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 219;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<eSeaMyAssist> myAssist { get; } = [];
}

public sealed class stSeaSendGetAssistCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 220;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<eSeaGetAssist> getAssist { get; } = [];
}

public sealed class stSeaSendInfoCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 42, SUBTYPE = 221; }

public sealed class stSeaRedCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 222;
    [Tag(4)] public uint redofCompain { get; set; }
    [Tag(5)] public uint redofChooseBox { get; set; }
    [Tag(6)] public uint redofGetAssist { get; set; }
}
