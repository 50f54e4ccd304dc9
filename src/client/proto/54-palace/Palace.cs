/*
 * Defines the messages that drive a palace run: its overall state, hero selection, fights, awards,
 * floor events, buffs and the choices offered along the way. Most actions are a request followed
 * by a reply on the next SUBTYPE, for example 2 and 3 for a refresh. Where a reply has a result,
 * it sits at tag 4 and pushes echoed values to later tags. The choice messages at 56 to 59 work
 * differently: an offer goes out, and a short message carries back the index or hard value picked.
 * TYPE 54 is shared with Floors.cs, which uses subtypes 12 to 17.
 */
namespace ProtoCmd;

// Palace, its heroes and fights

public sealed class stPalaceInfoUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 1;
    [Tag(4)] public uint teamid { get; set; }
    [Tag(5)] public uint floorID { get; set; }
    [Tag(6)] public uint status { get; set; }
    [Tag(7)] public uint eventid { get; set; }
    /// <summary>
    /// Holds stBuff records despite the name, whereas buffid in stPalaceGetBuffInfoUser_S is a list
    /// of plain numbers.
    /// </summary>
    [Tag(8)] public List<stBuff> buffid { get; } = [];
    [Tag(9)] public List<t_Hero> rentHeros { get; } = [];
    [Tag(10)] public uint boxleft { get; set; }
    [Tag(11)] public uint lastboxstatus { get; set; }
    [Tag(12)] public uint battleStatus { get; set; }
    [Tag(13)] public uint refreshTime { get; set; }
    [Tag(14)] public uint selectedFloorUid { get; set; }
    [Tag(15)] public uint nextFloorID { get; set; }
    /// <summary>
    /// Stored as uint, so it needs an explicit comparison in conditions. It starts at 0, which
    /// makes an unset value look the same as a zero that was sent.
    /// </summary>
    [Tag(16)] public uint isEnteredDungeon { get; set; }
    [Tag(17)] public uint choosehard { get; set; }
    [Tag(18)] public uint hard { get; set; }
    [Tag(19)] public uint relive { get; set; }
    [Tag(20)] public uint initbuffnum { get; set; }
    /// <summary>
    /// Set independently of mayDrops; the class does not keep it in step with that list's Count.
    /// </summary>
    [Tag(21)] public uint size { get; set; }
    [Tag(22)] public List<t_Drop> mayDrops { get; } = [];
}

/// <summary>
/// Declares no fields, so the TYPE and SUBTYPE pair is all this class adds to the base message. The
/// outcome comes in stPalaceRefreshResultUserCmd, one subtype higher.
/// </summary>
public sealed class stPalaceRefreshUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 54, SUBTYPE = 2; }

public sealed class stPalaceRefreshResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 3;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint refreshCost { get; set; }
    [Tag(6)] public List<uint> refreshHeroes { get; } = [];
}

public sealed class stPalaceSetHeroUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 4;
    /// <summary>
    /// Both lists are get-only, so a caller adds ids to them and cannot assign a ready-made list.
    /// </summary>
    [Tag(4)] public List<uint> workHeroes { get; } = [];
    [Tag(5)] public List<uint> refreshHeroes { get; } = [];
}

public sealed class stPalaceSetHeroResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 5;
    [Tag(4)] public uint result { get; set; }
    /// <summary>
    /// The request's two lists return one tag later because result takes tag 4: workHeroes moves
    /// from 4 to 5 and refreshHeroes from 5 to 6. Code that copies by tag number between the two
    /// classes would mix them up.
    /// </summary>
    [Tag(5)] public List<uint> workHeroes { get; } = [];
    [Tag(6)] public List<uint> refreshHeroes { get; } = [];
    [Tag(7)] public uint power { get; set; }
}

public sealed class stPalaceFightUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 54, SUBTYPE = 6; }

public sealed class stPalaceFightResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 7;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint fightCount { get; set; }
}

public sealed class stPalaceFightSuccessUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 54, SUBTYPE = 8; }

/// <summary>
/// Has drops but no result field, so a receiver cannot read success or failure from this class.
/// stPalaceFightSuccessUserCmd_S, on subtype 19, does carry a result.
/// </summary>
public sealed class stPalaceFightSuccessResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 9;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<t_Drop> drops { get; } = [];
}

public sealed class stPalaceGetAwardUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 10;
    [Tag(4)] public uint floorID { get; set; }
}

public sealed class stPalaceGetAwardResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 11;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint floorID { get; set; }
}

/// <summary>
/// Differs from stPalaceFightSuccessUserCmd by its suffix and by SUBTYPE, 19 against 8. That one is
/// empty, while this one reports floor, difficulty, wave, star and drops, so picking the wrong
/// class loses the whole payload.
/// </summary>
public sealed class stPalaceFightSuccessUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 19;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint floorid { get; set; }
    [Tag(6)] public uint difficulty { get; set; }
    [Tag(7)] public uint waveCount { get; set; }
    [Tag(8)] public uint iscrazyDup { get; set; }
    [Tag(9)] public uint victorystar { get; set; }
    [Tag(10)] public uint size { get; set; }
    [Tag(11)] public List<t_Drop> drops { get; } = [];
}

public sealed class stPalaceTrggerEventUser_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 20;
    [Tag(4)] public uint floorid { get; set; }
    /// <summary>
    /// Two general-purpose numbers accompany the floor. The reply echoes param but has no param2,
    /// so a caller that needs the second one later must keep it.
    /// </summary>
    [Tag(5)] public uint param { get; set; }
    [Tag(6)] public uint param2 { get; set; }
}

public sealed class stPalaceTrggerEventUser_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 21;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint floorid { get; set; }
    [Tag(6)] public uint param { get; set; }
    [Tag(7)] public uint size { get; set; }
    [Tag(8)] public List<t_Drop> drops { get; } = [];
}

public sealed class stPalaceMoveNextFoorUser_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 54, SUBTYPE = 24; }

/// <summary>
/// Has floorid and status but no result field, so the outcome has to be read from those two.
/// </summary>
public sealed class stPalaceMoveNextFoorUser_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 25;
    [Tag(4)] public uint floorid { get; set; }
    [Tag(5)] public uint status { get; set; }
}

public sealed class stPalaceUseMoonTearUser_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 54, SUBTYPE = 26; }

public sealed class stPalaceUseMoonTearUser_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 27;
    [Tag(4)] public uint result { get; set; }
}

public sealed class stPalaceGetFinalBoxUser_R() : Message(TYPE, SUBTYPE) { public const byte TYPE = 54, SUBTYPE = 28; }

public sealed class stPalaceGetFinalBoxUser_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 29;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<t_Drop> drops { get; } = [];
}

public sealed class stPalaceChooseBuffUser_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 30;
    [Tag(4)] public uint floorid { get; set; }
    [Tag(5)] public uint buffidx { get; set; }
    /// <summary>
    /// Starts at 0, so an index that was never set cannot be told apart from index 0.
    /// </summary>
    [Tag(6)] public uint replaceidx { get; set; }
}

public sealed class stPalaceChooseBuffUser_S() : Message(TYPE, SUBTYPE)
{
    /// <summary>
    /// The order differs from the request: floorid moves from tag 4 to 6, buffidx stays at 5, and
    /// replaceidx is not returned.
    /// </summary>
    public const byte TYPE = 54, SUBTYPE = 31;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint buffidx { get; set; }
    [Tag(6)] public uint floorid { get; set; }
}

// Choices

public sealed class stPalaceChooseInfoProtoCmdS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 56;
    /// <summary>
    /// Three separate lists make up the offer, and the entries of each carry their own index. The
    /// answer in stPalaceReqChooseCmdCSC is a single index with no field saying which list it
    /// refers to.
    /// </summary>
    [Tag(4)] public List<stChooseMonsterInfo> npcs { get; } = [];
    [Tag(5)] public List<stChooseSupportHero> heros { get; } = [];
    [Tag(6)] public List<stChooseShop> shops { get; } = [];
}

public sealed class stPalaceReqChooseCmdCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 57;
    [Tag(4)] public uint index { get; set; }
}

/// <summary>
/// An empty signal that precedes stPalaceChooseHardCmdCSC, where the hard value itself travels.
/// </summary>
public sealed class stPalaceTriggleChooseHardCmdS2C() : Message(TYPE, SUBTYPE) { public const byte TYPE = 54, SUBTYPE = 58; }

public sealed class stPalaceChooseHardCmdCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 54, SUBTYPE = 59;
    [Tag(4)] public uint hard { get; set; }
}
