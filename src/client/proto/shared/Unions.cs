/*
 * Data records about unions: the union itself, its members, applications, events, rewards, boss
 * damage and the variants used across servers. They contain no logic and refer to each other by
 * nesting or by plain ids that the records do not verify. Several describe nearly the same thing
 * with different tags, so values have to be copied property by property. Strings start empty and
 * lists exist from the start, but nested records are null until assigned.
 */
namespace ProtoCmd;

// Unions and their members

public sealed class t_Union : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public string zone { get; set; } = "";
    [Tag(4)] public uint level { get; set; }
    [Tag(5)] public uint icon { get; set; }
    [Tag(6)] public uint curMembers { get; set; }
    /// <summary>
    /// Stored beside curMembers without any check between them; code that adds a member has to
    /// compare the two itself.
    /// </summary>
    [Tag(7)] public uint maxMembers { get; set; }
    [Tag(8)] public string masterName { get; set; } = "";
    [Tag(9)] public string notice { get; set; } = "";
    [Tag(10)] public uint recruit { get; set; }
    /// <summary>
    /// Together with allowlevel this is only stored; the record does not test an applicant against
    /// either value.
    /// </summary>
    [Tag(11)] public uint allowfightpower { get; set; }
    [Tag(12)] public uint allowlevel { get; set; }
    [Tag(13)] public uint buildCount { get; set; }
    [Tag(14)] public uint vitality { get; set; }
    [Tag(15)] public uint activity { get; set; }
    [Tag(16)] public string declaration { get; set; } = "";
    [Tag(17)] public uint sendmail { get; set; }
    [Tag(18)] public uint changeicon { get; set; }
    [Tag(19)] public uint rank { get; set; }
}

/// <summary>
/// A shorter form of t_Union with two tags swapped: icon is 4 and level 5 here, level is 4 and icon
/// 5 there. Both are uint, so confusing them raises no type error. The member counts are called num
/// and maxnum.
/// </summary>
public sealed class t_UnionBase : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public string zone { get; set; } = "";
    [Tag(4)] public uint icon { get; set; }
    [Tag(5)] public uint level { get; set; }
    [Tag(6)] public uint num { get; set; }
    [Tag(7)] public uint maxnum { get; set; }
}

public sealed class t_UnionMember : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public string zone { get; set; } = "";
    /// <summary>
    /// A second text beside zone, kept separately: changing one does not update the other.
    /// </summary>
    [Tag(4)] public string zname { get; set; } = "";
    [Tag(5)] public uint level { get; set; }
    [Tag(6)] public uint vipLevel { get; set; }
    [Tag(7)] public uint face { get; set; }
    [Tag(8)] public uint frame { get; set; }
    [Tag(9)] public uint offlineTime { get; set; }
    [Tag(10)] public uint fightPower { get; set; }
    [Tag(11)] public uint position { get; set; }
    [Tag(12)] public uint donateType { get; set; }
    [Tag(13)] public uint totalUnionMoney { get; set; }
    /// <summary>
    /// Stored apart from totalUnionMoney; adding to one does not raise the other, so an update has
    /// to set both where both should change.
    /// </summary>
    [Tag(14)] public uint dayUnionMoney { get; set; }
    [Tag(15)] public uint lastDonateTime { get; set; }
    /// <summary>
    /// Numbers are added to this list in place. Clear it first when a record is filled again, or
    /// the old entries stay in front of the new ones.
    /// </summary>
    [Tag(16)] public List<uint> vitalityReward { get; } = [];
    [Tag(17)] public uint activityhist { get; set; }
    [Tag(18)] public uint activitytoday { get; set; }
    [Tag(19)] public uint Chapter { get; set; }
    [Tag(20)] public uint ChapterTime { get; set; }
    [Tag(21)] public uint elite { get; set; }
}

/// <summary>
/// Repeats much of t_Union under other tags: recruit is 8 here and 10 there, rank 13 and 19,
/// declaration 14 and 16. Only a few, such as activity with 15, agree.
/// </summary>
public sealed class t_UnionRequest : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public string zone { get; set; } = "";
    [Tag(4)] public uint level { get; set; }
    [Tag(5)] public uint icon { get; set; }
    [Tag(6)] public uint curMembers { get; set; }
    [Tag(7)] public uint maxMembers { get; set; }
    [Tag(8)] public uint recruit { get; set; }
    [Tag(9)] public uint allowfightpower { get; set; }
    [Tag(10)] public uint allowlevel { get; set; }
    [Tag(11)] public uint power { get; set; }
    [Tag(12)] public uint relflag { get; set; }
    [Tag(13)] public uint rank { get; set; }
    [Tag(14)] public string declaration { get; set; } = "";
    [Tag(15)] public uint activity { get; set; }
}

/// <summary>
/// Shares its first four tags with t_UnionMember and then departs from it: tag 5 is face here and
/// level there, while level has tag 7 here.
/// </summary>
public sealed class t_UnionRequestUser : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public string zone { get; set; } = "";
    [Tag(4)] public string zname { get; set; } = "";
    [Tag(5)] public uint face { get; set; }
    [Tag(6)] public uint frame { get; set; }
    [Tag(7)] public uint level { get; set; }
    [Tag(8)] public uint vipLevel { get; set; }
    [Tag(9)] public uint fightPower { get; set; }
    [Tag(10)] public uint offlineTime { get; set; }
}

public sealed class t_Union_Event : Record
{
    [Tag(1)] public uint eventid { get; set; }
    [Tag(2)] public uint time { get; set; }
    /// <summary>
    /// The three parameters are text whatever they contain, so a number in one has to be parsed.
    /// One that was not set is empty and not null.
    /// </summary>
    [Tag(3)] public string eventpara1 { get; set; } = "";
    [Tag(4)] public string eventpara2 { get; set; } = "";
    [Tag(5)] public string eventpara3 { get; set; } = "";
}

public sealed class t_UnionNotifyEvent : Record
{
    [Tag(1)] public uint flag { get; set; }
    [Tag(2)] public uint time { get; set; }
    [Tag(3)] public string unionname { get; set; } = "";
}

// Help boxes, rewards, boss and ranks

public sealed class t_UnionHelpBoxBase : Record
{
    [Tag(1)] public uint userid { get; set; }
    [Tag(2)] public uint bonusid { get; set; }
    [Tag(3)] public uint helptime { get; set; }
    [Tag(4)] public uint getbonus { get; set; }
}

public sealed class t_UnionHelpBoxInfo : Record
{
    /// <summary>
    /// Null until assigned, so the helper list below can be filled although the box it belongs to
    /// is still missing.
    /// </summary>
    [Tag(1)] public t_UnionHelpBoxBase? parentfield { get; set; }
    [Tag(2)] public List<uint> helpids { get; } = [];
}

public sealed class t_UnionReward : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public List<t_Drop> drops { get; } = [];
}

public sealed class t_UnionBoss : Record
{
    [Tag(1)] public uint sweep { get; set; }
    /// <summary>
    /// A double goes beyond the limit of uint, but holds whole numbers exactly only up to
    /// 9007199254740992; compare larger totals with that in mind.
    /// </summary>
    [Tag(2)] public double maxDamage { get; set; }
}

public sealed class t_UnionBossRankItem : Record
{
    /// <summary>
    /// Test for null before showing the name, since the damage can be set without a union.
    /// </summary>
    [Tag(1)] public t_UnionBase? unionBase { get; set; }
    [Tag(2)] public double damage { get; set; }
}

/// <summary>
/// Differs from t_UserBaseDamage by the leading id, which moves user to tag 2 and damage to tag 3;
/// there they are 1 and 2.
/// </summary>
public sealed class t_UnionRecord : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public t_UserBase? user { get; set; }
    [Tag(3)] public double damage { get; set; }
}

public sealed class t_UserBaseDamage : Record
{
    [Tag(1)] public t_UserBase? userBase { get; set; }
    [Tag(2)] public double damage { get; set; }
}

public sealed class stRankParam : Record
{
    [Tag(1)] public uint p1 { get; set; }
    [Tag(2)] public uint p2 { get; set; }
}

public sealed class stUserRankCommon : Record
{
    /// <summary>
    /// Holds the player as a nested record, the same arrangement as in t_UnionHelpBoxInfo; reach
    /// name and level through it after a null check.
    /// </summary>
    [Tag(1)] public t_UserBase? parentfield { get; set; }
    [Tag(2)] public uint rvalue { get; set; }
    /// <summary>
    /// May be null independently of parentfield, so an entry with a player can still lack its
    /// parameters.
    /// </summary>
    [Tag(3)] public stRankParam? param { get; set; }
}

// Unions of several servers

public sealed class t_CrossUnionbase : Record
{
    [Tag(1)] public uint unionID { get; set; }
    /// <summary>
    /// A number, while the zone of t_Union is text; matching the two needs a conversion.
    /// </summary>
    [Tag(2)] public uint globalZone { get; set; }
    [Tag(3)] public uint icon { get; set; }
    [Tag(4)] public string cheifName { get; set; } = "";
    [Tag(5)] public string name { get; set; } = "";
}

/// <summary>
/// Matches t_CrossUnionbase up to tag 3. Without the cheifName field the name moves up to tag 4,
/// which is the tag of cheifName there.
/// </summary>
public sealed class t_CrossUnionInfo : Record
{
    [Tag(1)] public uint unionID { get; set; }
    [Tag(2)] public uint globalZone { get; set; }
    [Tag(3)] public uint icon { get; set; }
    [Tag(4)] public string name { get; set; } = "";
}

public sealed class t_CrossUnionMember : Record
{
    [Tag(1)] public uint userid { get; set; }
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public uint Face { get; set; }
    [Tag(4)] public uint Frame { get; set; }
    [Tag(5)] public uint Level { get; set; }
    [Tag(6)] public uint fightPower { get; set; }
    [Tag(7)] public uint post { get; set; }
    /// <summary>
    /// A uint here, but a string in t_CrossUnionFightUserInfo, where it also has tag 3 instead of
    /// 8.
    /// </summary>
    [Tag(8)] public uint zone { get; set; }
}

public sealed class t_CrossUnionFightUserInfo : Record
{
    [Tag(1)] public uint uid { get; set; }
    [Tag(2)] public string name { get; set; } = "";
    [Tag(3)] public string zone { get; set; } = "";
    /// <summary>
    /// Face, Frame and Level begin with a capital here and in t_CrossUnionMember, but not in
    /// t_UnionMember; C# and any lookup by exact name tell them apart.
    /// </summary>
    [Tag(4)] public uint Face { get; set; }
    [Tag(5)] public uint Frame { get; set; }
    [Tag(6)] public uint Level { get; set; }
    [Tag(7)] public uint unionID { get; set; }
    [Tag(8)] public uint losePoint { get; set; }
    [Tag(9)] public uint seasonPoint { get; set; }
    [Tag(10)] public uint pos { get; set; }
}

public sealed class t_CrossUnionOddInfo : Record
{
    [Tag(1)] public uint unionID { get; set; }
    /// <summary>
    /// A double, so fractions are kept; avoid testing a calculated value for exact equality.
    /// </summary>
    [Tag(2)] public double odd { get; set; }
}

public sealed class t_WorldArenaUnionRankInfo : Record
{
    [Tag(1)] public uint unionID { get; set; }
    [Tag(2)] public uint rank { get; set; }
    [Tag(3)] public uint userid { get; set; }
}
