/*
 * Defines the messages for union bosses, signing in, help and ranks as plain data classes with no
 * logic of their own. Each passes its TYPE and SUBTYPE constants to the Message constructor, so
 * creating an object settles what kind of message it is; TYPE is 15 throughout and SUBTYPE tells
 * the classes apart. Many boss actions use a request and a result with neighbouring subtypes, such
 * as 110 and 111, while the types ending in CSC hold result and payload in one class. Properties
 * are tagged from 4 upwards. Lists start empty and have no setter, so they are filled in place.
 */
namespace ProtoCmd;

// Union boss

public sealed class stGetUnionBossInfoUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 15, SUBTYPE = 108; }

public sealed class stUnionBossInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 109;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint sign_times { get; set; }
    [Tag(6)] public uint help_time { get; set; }
    /// <summary>
    /// Null until something assigns it, so it needs its own null check before the boss is read.
    /// </summary>
    [Tag(7)] public t_UnionBoss? boss { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<uint> data { get; } = [];
}

public sealed class stUnionBossFightUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 110;
    [Tag(4)] public uint bossId { get; set; }
    [Tag(5)] public uint sweep { get; set; }
}

/// <summary>
/// Carries bossId and sweep back beside the rewards, so an answer can be matched to its request
/// without saved state. Both sit one tag later than in the request, 5 and 6 against 4 and 5,
/// because result takes tag 4.
/// </summary>
public sealed class stUnionBossFightResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 111;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint bossId { get; set; }
    [Tag(6)] public uint sweep { get; set; }
    /// <summary>
    /// A plain number that does not follow the list: adding three rewards to data leaves size at 0
    /// until it is set.
    /// </summary>
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_UnionReward> data { get; } = [];
}

public sealed class stGetUnionBossRecordUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 112;
    [Tag(4)] public uint bossId { get; set; }
}

public sealed class stUnionBossRecordUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 113;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint bossId { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_UnionRecord> record { get; } = [];
}

public sealed class stUnionBossDetailedRecordUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 114;
    [Tag(4)] public uint bossId { get; set; }
    [Tag(5)] public uint recordId { get; set; }
}

/// <summary>
/// Repeats both bossId and recordId, since the request names a record by the pair.
/// </summary>
public sealed class stUnionBossDetailedRecordResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 115;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint bossId { get; set; }
    [Tag(6)] public uint recordId { get; set; }
    [Tag(7)] public t_OneFightRecord? record { get; set; }
}

public sealed class stUnionCallBossUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 116;
    [Tag(4)] public uint bossId { get; set; }
}

public sealed class stUnionCallBossResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 117;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint bossId { get; set; }
}

public sealed class stUnionBossFightOneKeySweepEndUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 119;
    [Tag(4)] public uint bossId { get; set; }
    [Tag(5)] public uint all { get; set; }
}

public sealed class stUnionBossFightOneKeySweepEndDropListBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 120;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint all { get; set; }
    /// <summary>
    /// A double, unlike the uint fields around it, so it can hold totals above 4,294,967,295.
    /// </summary>
    [Tag(6)] public double damage { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> data { get; } = [];
}

public sealed class stUnionBossFightOneKeySweepConfirmUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 121;
    [Tag(4)] public uint bossId { get; set; }
}

/// <summary>
/// Holds only a result, so code that needs to know which boss was confirmed has to remember the
/// bossId it put in the request.
/// </summary>
public sealed class stUnionBossFightOneKeySweepConfirmResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 122;
    [Tag(4)] public uint result { get; set; }
}

public sealed class stUnionBossRealSweepUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 172;
    [Tag(4)] public uint bossId { get; set; }
    [Tag(5)] public uint all { get; set; }
}

/// <summary>
/// Differs from the drop list of subtype 120 by times at tag 5, which moves all, damage, size and
/// data up one tag each. The two layouts are not interchangeable, although they share the other
/// fields.
/// </summary>
public sealed class stUnionBossRealSweepUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 173;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint times { get; set; }
    [Tag(6)] public uint all { get; set; }
    [Tag(7)] public double damage { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Drop> data { get; } = [];
}

public sealed class stUnionReqBossDamageHisCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 179;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_UserBaseDamage> data { get; } = [];
}

public sealed class stUnionBossDamageRankCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 180;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_UnionBossRankItem> data { get; } = [];
}

// Signing in, help and ranks

public sealed class stUnionSignCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 174;
    [Tag(4)] public uint result { get; set; }
}

public sealed class stUnionHelpCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 175;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint updatetime { get; set; }
}

/// <summary>
/// Has init at tag 4, where the other help messages have result, so tag 4 cannot be read as the
/// result for all of them.
/// </summary>
public sealed class stUnionHelpInfoS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 176;
    [Tag(4)] public uint init { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_UnionHelpBoxInfo> data { get; } = [];
}

public sealed class stUnionHelpOtherCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 177;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint otherid { get; set; }
    [Tag(6)] public uint size { get; set; }
    /// <summary>
    /// Holds bare numbers, whereas the list in stUnionHelpInfoS2C holds whole t_UnionHelpBoxInfo
    /// records.
    /// </summary>
    [Tag(7)] public List<uint> data { get; } = [];
}

public sealed class stUnionReqHelpBonusCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 178;
    [Tag(4)] public uint result { get; set; }
}

/// <summary>
/// The status is called res here and sits at tag 5, after type, so shared code that looks for
/// result at tag 4 does not fit this message.
/// </summary>
public sealed class stGlobalUserRankCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 15, SUBTYPE = 181;
    [Tag(4)] public uint type { get; set; }
    [Tag(5)] public uint res { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<stUserRankCommon> data { get; } = [];
}
