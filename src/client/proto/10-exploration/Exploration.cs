/*
 * Declares the type 10 messages for exploration, the cave, the dark door and two kinds of
 * claimable bonus. State arrives in wide messages such as stCaveExploreMainS2C and
 * stDarkDoorMainS2C, while actions are small messages. Exploration actions use separate request
 * and result classes; the cave, dark door and bonus actions put the arguments and res in one
 * class. The cave records come last, though messages above refer to them, which C# allows because
 * declaration order does not matter.
 */
namespace ProtoCmd;

// Exploration

public sealed class stExploreInfoCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 10;
    [Tag(4)] public uint HangTime { get; set; }
    [Tag(5)] public uint SpeedCount { get; set; }
    [Tag(6)] public uint SpeedBuyCount { get; set; }
    [Tag(7)] public uint resettime { get; set; }
    [Tag(8)] public uint SpeedBuyAdd { get; set; }
    [Tag(9)] public uint GoldAdd { get; set; }
    [Tag(10)] public uint HeroExpAdd { get; set; }
}

public sealed class stExploreAwardCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 15;
    [Tag(4)] public uint tp { get; set; }
}

public sealed class stExploreAwardResultCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 16;
    /// <summary>
    /// The result takes tag 4, so tp moves to 5, although the request has it at 4.
    /// </summary>
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint tp { get; set; }
    [Tag(6)] public uint passtime { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drop { get; } = [];
}

public sealed class stSpeedExploreCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 10, SUBTYPE = 17; }

public sealed class stSpeedExploreResultCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 18;
    /// <summary>
    /// The matching request, stSpeedExploreCmd, has no fields, so this result has no argument to
    /// repeat.
    /// </summary>
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> drop { get; } = [];
}

// Cave

public sealed class stCaveExploreMainS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 25;
    [Tag(4)] public uint level { get; set; }
    [Tag(5)] public uint st { get; set; }
    [Tag(6)] public uint exp { get; set; }
    [Tag(7)] public uint trun { get; set; }
    [Tag(8)] public uint state { get; set; }
    [Tag(9)] public uint buytimes { get; set; }
    [Tag(10)] public uint recovertime { get; set; }
    /// <summary>
    /// The only nested record in this message. It is null until assigned, so reading type or p1
    /// needs a check first.
    /// </summary>
    [Tag(11)] public stCaveEvent? eventdata { get; set; }
    [Tag(12)] public uint curlevelbonus { get; set; }
}

public sealed class stCaveExploreStartCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 26;
    /// <summary>
    /// The sole field, so with res left at its initial 0 the object carries nothing beyond its type
    /// and subtype.
    /// </summary>
    [Tag(4)] public uint res { get; set; }
}

public sealed class stCaveExploreGetBonusCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 27;
    [Tag(4)] public uint res { get; set; }
}

public sealed class stCaveExploreBuyTimesCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 28;
    [Tag(4)] public uint res { get; set; }
    /// <summary>
    /// The outcome, times and st share one class, so a handler must know which direction the
    /// message is going before it trusts res.
    /// </summary>
    [Tag(5)] public uint times { get; set; }
    [Tag(6)] public uint st { get; set; }
}

public sealed class stCaveExploreBossRankCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 29;
    [Tag(4)] public uint id { get; set; }
    /// <summary>
    /// A double here, but ulong in the stCaveRankBase rows. Whole numbers above 9007199254740992
    /// may be rounded: 9007199254740993 becomes 9007199254740992 as a double, so an equality test
    /// between the two can mislead.
    /// </summary>
    [Tag(5)] public double damage { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<stCaveRankBase> data { get; } = [];
}

public sealed class stCaveExploreBossAllBonusS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 30;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stPairDW> data { get; } = [];
}

public sealed class stCaveExploreLevelBonusCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 31;
    /// <summary>
    /// The argument comes first and res second; the dark door actions below use the opposite order.
    /// </summary>
    [Tag(4)] public uint level { get; set; }
    [Tag(5)] public uint res { get; set; }
}

// Dark door

public sealed class stDarkDoorMainS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 39;
    [Tag(4)] public uint talentindex { get; set; }
    [Tag(5)] public uint todaytimes { get; set; }
    [Tag(6)] public uint killnum { get; set; }
    [Tag(7)] public uint todaykillnum { get; set; }
    [Tag(8)] public uint bonusnum { get; set; }
    /// <summary>
    /// Has no size field, unlike the lists in the boss and bonus messages, so its length comes from
    /// learn.Count.
    /// </summary>
    [Tag(9)] public List<uint> learn { get; } = [];
}

public sealed class stDarkDoorLearnCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 40;
    /// <summary>
    /// In the three dark door actions res is tag 4 and the other value tag 5. All are uint, so a
    /// mix-up would not show as a type error.
    /// </summary>
    [Tag(4)] public uint res { get; set; }
    [Tag(5)] public uint learnindex { get; set; }
}

public sealed class stDarkDoorKillBonusCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 41;
    [Tag(4)] public uint res { get; set; }
    [Tag(5)] public uint id { get; set; }
}

public sealed class stDarkDoorSweepCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 43;
    [Tag(4)] public uint res { get; set; }
    /// <summary>
    /// Also present in stDarkDoorMainS2C under the same tag, so two messages can supply this
    /// counter and the receiver should keep one copy of it.
    /// </summary>
    [Tag(5)] public uint todaytimes { get; set; }
}

// Invitation and client bonuses

public sealed class stWebInviteBonusInfoS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 50;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> data { get; } = [];
}

public sealed class stGetWebInviteBonusCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 51;
    /// <summary>
    /// Here id is tag 4 and res tag 5, the reverse of stDarkDoorKillBonusCSC. stGetClientBonusCSC
    /// matches this layout exactly and differs only in its subtype, 53.
    /// </summary>
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint res { get; set; }
}

public sealed class stClientBonusInfoS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 52;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> data { get; } = [];
}

public sealed class stGetClientBonusCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 10, SUBTYPE = 53;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint res { get; set; }
}

// Records

public sealed class stCaveEvent : Record
{
    /// <summary>
    /// The element type of stCaveExploreMainS2C.eventdata; p1 and p2 are plain numbers whose
    /// meaning this record does not define.
    /// </summary>
    [Tag(1)] public uint type { get; set; }
    [Tag(2)] public uint p1 { get; set; }
    [Tag(3)] public uint p2 { get; set; }
}

public sealed class stCaveRankBase : Record
{
    /// <summary>
    /// Held as a member rather than inherited, so user details are reached through parentfield,
    /// which is null until set.
    /// </summary>
    [Tag(1)] public t_UserBase? parentfield { get; set; }
    [Tag(2)] public string iid { get; set; } = "";
    /// <summary>
    /// Unsigned 64-bit, so subtracting a larger damage from a smaller one wraps round in unchecked
    /// code instead of going negative.
    /// </summary>
    [Tag(3)] public ulong damage { get; set; }
}
