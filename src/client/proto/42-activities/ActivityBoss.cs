/*
 * Commands of type 42, subtypes 161 to 178, for an activity boss: reading its state, browsing
 * fight records, switching boss, and ending or sweeping a fight for drops. Most messages open with
 * id and eventid at tags 4 and 5, and answers repeat these so that they can be matched to the
 * activity. Boss state travels in t_ActBoss and past fights in t_ActBossRecord. Damage and hit
 * points are doubles throughout.
 */
namespace ProtoCmd;

// Activity boss

public sealed class stGetActBossInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 161;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
}

public sealed class stActBossInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 162;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
    [Tag(6)] public uint result { get; set; }
    /// <summary>
    /// One record despite the plural name, and null until it is set.
    /// </summary>
    [Tag(7)] public t_ActBoss? bosses { get; set; }
}

public sealed class stGetActBossRecordUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 165;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
    [Tag(6)] public uint bossId { get; set; }
}

public sealed class stActBossRecordUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 166;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
    [Tag(6)] public uint result { get; set; }
    /// <summary>
    /// bossId sits at tag 7 here and at tag 6 in the matching request, because result takes tag 6.
    /// Copy it by name, not by tag number.
    /// </summary>
    [Tag(7)] public uint bossId { get; set; }
    /// <summary>
    /// Stored apart from size, and neither follows record.Count; each has to be set by whoever
    /// fills the message.
    /// </summary>
    [Tag(8)] public uint totalNum { get; set; }
    [Tag(9)] public uint size { get; set; }
    [Tag(10)] public List<t_ActBossRecord> record { get; } = [];
}

/// <summary>
/// Picks one recorded fight by userId and recordId. The boss isn't named in the request; its bossId
/// comes back in the result, subtype 168.
/// </summary>
public sealed class stActBossDetailedRecordUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 167;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
    [Tag(6)] public uint userId { get; set; }
    [Tag(7)] public uint recordId { get; set; }
}

public sealed class stActBossDetailedRecordResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 168;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
    [Tag(6)] public uint result { get; set; }
    [Tag(7)] public uint bossId { get; set; }
    [Tag(8)] public uint recordId { get; set; }
    /// <summary>
    /// A single nested fight record rather than a list, so there is no size beside it, and it is
    /// null until set.
    /// </summary>
    [Tag(9)] public t_OneFightRecord? recordGroup { get; set; }
}

/// <summary>
/// Leaves out id and eventid, so bossId moves up to tag 4. The answer, subtype 170, puts result at
/// tag 4 and bossId at tag 5.
/// </summary>
public sealed class stActChangeBossUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 169;
    [Tag(4)] public uint bossId { get; set; }
}

public sealed class stChangeActBossResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 170;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint bossId { get; set; }
}

/// <summary>
/// Delivers the drops of a finished fight. It has no result field, so nothing in it can signal a
/// failure by code.
/// </summary>
public sealed class stActBossFightEndResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 172;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
    [Tag(6)] public uint bossId { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drop { get; } = [];
}

/// <summary>
/// Has the same three fields and tags as the sweep confirmation, subtype 175. The subtype alone
/// tells them apart, so a wrong constant would turn one command into the other.
/// </summary>
public sealed class stActBossFightOneKeySweepEndUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 173;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
    [Tag(6)] public uint bossId { get; set; }
}

public sealed class stActBossFightOneKeySweepEndDropListBackUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 174;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
    [Tag(6)] public uint result { get; set; }
    /// <summary>
    /// A double can pass the uint limit of 4,294,967,295, and it keeps whole numbers exact up to
    /// 9,007,199,254,740,992.
    /// </summary>
    [Tag(7)] public double damage { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Drop> data { get; } = [];
}

public sealed class stActBossFightOneKeySweepConfirmUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 175;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
    [Tag(6)] public uint bossId { get; set; }
}

/// <summary>
/// Carries a result but no drops; for a sweep those come in subtype 174, together with the damage.
/// </summary>
public sealed class stActBossFightOneKeySweepConfirmResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 176;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
    [Tag(6)] public uint result { get; set; }
}

public sealed class stActBossFinalComfirmUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 177;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
    /// <summary>
    /// Tag 6 holds type here, where the sweep commands hold bossId. Both are uint, so the compiler
    /// won't catch a mix-up.
    /// </summary>
    [Tag(6)] public uint type { get; set; }
}

public sealed class stActBossFinalComfirmResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 42, SUBTYPE = 178;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint eventid { get; set; }
    [Tag(6)] public uint result { get; set; }
}

// Records

public sealed class t_ActBoss : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint fightCount { get; set; }
    [Tag(3)] public uint bossType { get; set; }
    [Tag(4)] public uint level { get; set; }
    [Tag(5)] public uint maxCount { get; set; }
    [Tag(6)] public double lastDamage { get; set; }
    /// <summary>
    /// A double like lastDamage, so the two can be compared or divided without an integer division
    /// cutting off the fraction.
    /// </summary>
    [Tag(7)] public double maxHP { get; set; }
}

public sealed class t_ActBossRecord : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint timeStamp { get; set; }
    [Tag(3)] public t_UserBase? user { get; set; }
    [Tag(4)] public double damage { get; set; }
    [Tag(5)] public double bossHP { get; set; }
    [Tag(6)] public uint fightTime { get; set; }
    /// <summary>
    /// At most one drop per record and null until set, whereas the fight-end and sweep messages
    /// hold lists of t_Drop.
    /// </summary>
    [Tag(7)] public t_Drop? drop { get; set; }
}
