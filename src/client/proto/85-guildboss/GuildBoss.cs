/*
 * Declares the messages of command group 85, which cover the guild boss's state, ranks, fights and
 * lottery, and the records nested in them. The TYPE and SUBTYPE of a message go through its
 * constructor into the header, and RecordType learns the remaining layout from the Tag numbers.
 * Messages count their own members from 4 because the header takes 1 to 3; the t_ records have no
 * header and count from 1. Either way a gap in the numbers makes RecordType fail when the class is
 * first used. Names also serve as keys for scripts, so odd spellings such as seasionID and befor
 * are part of the interface.
 */
namespace ProtoCmd;

// State, ranks and fights

public sealed class stGuildBossInfoCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 1;
    [Tag(4)] public uint type { get; set; }
}

public sealed class stGuildBossBaseInfor_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 2;
    [Tag(4)] public uint seasionID { get; set; }
    [Tag(5)] public List<uint> teamNum { get; } = [];
    [Tag(6)] public List<t_GuildBoss> bosses { get; } = [];
    /// <summary>
    /// Null until a value is set or decoded, unlike the lists around it, which start empty.
    /// </summary>
    [Tag(7)] public t_GBTimesEx? lotterytimes { get; set; }
    /// <summary>
    /// This list and the three after it are encoded independently: nothing here makes them equally
    /// long, so check each Count before using one index for several of them.
    /// </summary>
    [Tag(8)] public List<t_GBTimes> battleCount { get; } = [];
    [Tag(9)] public List<double> damageMax { get; } = [];
    [Tag(10)] public List<double> lastDamageMax { get; } = [];
    [Tag(11)] public List<uint> maxLv { get; } = [];
}

public sealed class stGuildBossPlayerData_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 3;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_GBPlayerData> data { get; } = [];
}

public sealed class stGuildBossRankList_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 4;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint myrank { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_BossBattleRank> data { get; } = [];
}

public sealed class stGuildBossDamageBroadcas_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 5;
    /// <summary>
    /// Uses the same record as bosses in stGuildBossBaseInfor_S, but for a single boss, and is null
    /// if the field did not come.
    /// </summary>
    [Tag(4)] public t_GuildBoss? boss { get; set; }
}

public sealed class stGuildBossLvUp_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 6;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint befor { get; set; }
    [Tag(6)] public uint lv { get; set; }
}

public sealed class stGuildBossEndItemTreat_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 7;
    [Tag(4)] public uint seasionID { get; set; }
    [Tag(5)] public uint itemNum { get; set; }
    /// <summary>
    /// Travels as a number of its own. Adding to drops does not change it, and decoding does not
    /// compare it with drops.Count.
    /// </summary>
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drops { get; } = [];
}

public sealed class stGuildBossSweep_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 8;
    [Tag(4)] public uint id { get; set; }
}

public sealed class stGuildBossSweep_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 9;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    /// <summary>
    /// A single record here and in stGuildBossBattleResult_S, but a list under the same name in
    /// stGuildBossBaseInfor_S, so code for one does not fit the other.
    /// </summary>
    [Tag(6)] public t_GBTimes? battleCount { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drops { get; } = [];
}

public sealed class stGuildBossBattleResult_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 10;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint teamNum { get; set; }
    [Tag(6)] public uint bossid { get; set; }
    /// <summary>
    /// A double goes far beyond the 4,294,967,295 of a uint, yet holds each whole number exactly
    /// only up to 9,007,199,254,740,992; larger sums may be rounded.
    /// </summary>
    [Tag(7)] public double damage { get; set; }
    [Tag(8)] public double maxDamage { get; set; }
    [Tag(9)] public t_GBTimes? battleCount { get; set; }
    [Tag(10)] public uint beforEnergy { get; set; }
    [Tag(11)] public uint size { get; set; }
    [Tag(12)] public List<t_Drop> drops { get; } = [];
}

public sealed class stGuildBossOtherMaxDamageTeam_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 11;
    [Tag(4)] public uint fromid { get; set; }
    [Tag(5)] public uint uid { get; set; }
    [Tag(6)] public uint bossid { get; set; }
}

public sealed class stGuildBossOtherMaxDamageTeam_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 12;
    /// <summary>
    /// Pushes the three members shared with stGuildBossOtherMaxDamageTeam_R one tag back: fromid is
    /// 4 there and 5 here. Match the two messages by name, not by tag.
    /// </summary>
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint fromid { get; set; }
    [Tag(6)] public uint uid { get; set; }
    [Tag(7)] public uint bossid { get; set; }
    [Tag(8)] public t_GBTeam? teams { get; set; }
}

public sealed class stGuildBossRecord_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 13;
    [Tag(4)] public uint bossid { get; set; }
}

public sealed class stGuildBossRecord_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 14;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint bossid { get; set; }
    [Tag(6)] public uint size { get; set; }
    /// <summary>
    /// A list of uid and damage pairs, whereas teams in stGuildBossOtherMaxDamageTeam_S is one
    /// t_GBTeam.
    /// </summary>
    [Tag(7)] public List<t_GBRecordData> teams { get; } = [];
}

public sealed class stGuildBossSetFocusFire_R() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// Sub-commands do not follow the order of the declarations: 15 to 19 and 22 stand further down
    /// with the lottery. Look through the whole group before giving out a number, since two classes
    /// with the same one could not be told apart by their header.
    /// </summary>
    public const byte TYPE = 85, SUBTYPE = 20;
    [Tag(4)] public uint bossId { get; set; }
}

public sealed class stGuildBossSetFocusFire_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 21;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint bossId { get; set; }
}

public sealed class stGuildBossGuildRank_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 23;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint myUnionRank { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_GuildBossRankItem> data { get; } = [];
}

// Lottery

public sealed class stGuildBossLotteryRecord_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 15;
    [Tag(4)] public uint isGetMax { get; set; }
    /// <summary>
    /// Null if the field did not come; isGetMax is a separate number, and nothing here ties the two
    /// together.
    /// </summary>
    [Tag(5)] public t_GBMaxLottery? maxData { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_GBLottery> data { get; } = [];
}

public sealed class stGuildBossLotteryMaxRecordUpdate_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 16;
    [Tag(4)] public t_GBMaxLottery? maxData { get; set; }
}

public sealed class stGuildBossLotteryRecordUpdate_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 17;
    /// <summary>
    /// At tag 4 here but at 6 in stGuildBossLotteryRecord_S, which has isGetMax and maxData in
    /// front.
    /// </summary>
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_GBLottery> data { get; } = [];
}

public sealed class stGuildBossLottery_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 18;
    [Tag(4)] public uint times { get; set; }
}

public sealed class stGuildBossLottery_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 19;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public t_GBTimesEx? lotterytimes { get; set; }
    /// <summary>
    /// Signed, unlike the uint lists in this group: a script's -1 stays -1 here, where a uint would
    /// turn it into 4294967295.
    /// </summary>
    [Tag(6)] public List<int> idx { get; } = [];
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drops { get; } = [];
}

public sealed class stGuildBossAddLotteryTimes_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 85, SUBTYPE = 22;
    [Tag(4)] public t_GBTimesEx? lotterytimes { get; set; }
}

// Records

public sealed class t_GuildBoss : Record
{
    /// <summary>
    /// Tag 1 is free because a plain Record has no header members; starting at 4 as the messages do
    /// would leave a gap and fail.
    /// </summary>
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint focusFire { get; set; }
    [Tag(3)] public uint totalEnergy { get; set; }
    [Tag(4)] public List<uint> buffid { get; } = [];
}

public sealed class t_GBTimes : Record
{
    [Tag(1)] public uint times1 { get; set; }
    [Tag(2)] public uint times2 { get; set; }
}

public sealed class t_GBTimesEx : Record
{
    [Tag(1)] public uint times1 { get; set; }
    /// <summary>
    /// A list, where times2 of t_GBTimes is one number, so a script gets a table here and the two
    /// records cannot stand in for each other.
    /// </summary>
    [Tag(2)] public List<uint> times2 { get; } = [];
}

public sealed class t_GBPlayerData : Record
{
    [Tag(1)] public uint uid { get; set; }
    [Tag(2)] public List<t_GBTimes> battleTimes { get; } = [];
    [Tag(3)] public List<double> damageMax { get; } = [];
}

public sealed class t_GBRecordData : Record
{
    [Tag(1)] public uint uid { get; set; }
    [Tag(2)] public double damage { get; set; }
}

public sealed class t_GBTeam : Record
{
    /// <summary>
    /// The wrapper lets its owner tell a missing team, where the record is null, from an empty one,
    /// where this list has no elements.
    /// </summary>
    [Tag(1)] public List<t_GBTeamBase> team { get; } = [];
}

public sealed class t_GBTeamBase : Record
{
    [Tag(1)] public uint teamId { get; set; }
    [Tag(2)] public List<t_HeroBase> heros { get; } = [];
}

public sealed class t_GBLottery : Record
{
    [Tag(1)] public uint uid { get; set; }
    /// <summary>
    /// Starts as an empty text, so a lottery entry decoded without a name gives "" and not null.
    /// </summary>
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public uint itemid { get; set; }
    [Tag(4)] public uint num { get; set; }
}

public sealed class t_GBMaxLottery : Record
{
    [Tag(1)] public uint uid { get; set; }
    [Tag(2)] public uint time { get; set; }
    [Tag(3)] public string name { get; set; } = "";
}

public sealed class t_GuildBossRankItem : Record
{
    /// <summary>
    /// The one member here that can be null; the numbers start at 0.
    /// </summary>
    [Tag(1)] public t_UnionBase? unionBase { get; set; }
    [Tag(2)] public uint updateTime { get; set; }
    [Tag(3)] public uint rankVal { get; set; }
}
