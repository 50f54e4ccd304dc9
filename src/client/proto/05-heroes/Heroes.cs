/*
 * Declares the type 5 messages for owning, growing, renting, resetting, rebirthing and exchanging
 * heroes, and for their equipment and artifacts. The classes only hold data: the constructor
 * passes TYPE and SUBTYPE to Message, and callers fill the tagged properties. Requests and results
 * are either two classes with neighbouring subtypes, such as 7 and 8, or one class that has room
 * for both the arguments and the outcome. Small records serve as list rows and number their tags
 * from 1, while messages begin at 4.
 */
namespace ProtoCmd;

// List, growth, rental heroes and reset

public sealed class stHeroUpRankItem : Record
{
    /// <summary>
    /// Ties one hero to one target rank, so a single stHeroUpRankOneTouch_R can ask for a different
    /// rank for each hero it lists.
    /// </summary>
    [Tag(1)] public uint heroUID { get; set; }
    [Tag(2)] public uint targetrank { get; set; }
}

public sealed class stSysHeroCell : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint level { get; set; }
    [Tag(3)] public uint rank { get; set; }
    [Tag(4)] public uint hp { get; set; }
    [Tag(5)] public uint anger { get; set; }
    [Tag(6)] public uint type { get; set; }
    [Tag(7)] public uint equipquality { get; set; }
    [Tag(8)] public uint equiplevel { get; set; }
}

public sealed class stHeroSysData() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 1;
    /// <summary>
    /// No size travels with this list, so destinyLev.Count is the only length to go by. The entries
    /// are bare numbers without a key, which leaves their position as the only thing that
    /// distinguishes them.
    /// </summary>
    [Tag(4)] public List<uint> destinyLev { get; } = [];
}

public sealed class stHeroListUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 2;
    [Tag(4)] public uint reason { get; set; }
    [Tag(5)] public uint endl { get; set; }
    /// <summary>
    /// Held apart from the list and not derived from it: after three calls to data.Add on a new
    /// object, data.Count is 3 and size is still 0.
    /// </summary>
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Hero> data { get; } = [];
}

public sealed class stHeroChangeUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 3;
    [Tag(4)] public uint reason { get; set; }
    /// <summary>
    /// Carries a single hero where stHeroListUserCmd carries a list. It is null until assigned, so
    /// test it before reading.
    /// </summary>
    [Tag(5)] public t_Hero? data { get; set; }
}

public sealed class stHeroBeDeleteUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 4;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> heroUID { get; } = [];
}

public sealed class stHeroAddExpByUseItemUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 7;
    [Tag(4)] public uint heroUID { get; set; }
    [Tag(5)] public uint levelUp { get; set; }
}

public sealed class stHeroAddExpByUseItemResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 8;
    /// <summary>
    /// The first two tags match stHeroAddExpByUseItemUserCmd, so the hero and level can be read
    /// from the result without keeping the request.
    /// </summary>
    [Tag(4)] public uint heroUID { get; set; }
    [Tag(5)] public uint levelUp { get; set; }
    [Tag(6)] public uint result { get; set; }
}

public sealed class stHeroStarUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 9;
    [Tag(4)] public uint heroUID { get; set; }
}

public sealed class stHeroStarResultUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 10;
    [Tag(4)] public uint heroUID { get; set; }
    [Tag(5)] public uint result { get; set; }
}

public sealed class stHeroUpRankOneTouch_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 13;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stHeroUpRankItem> requireItems { get; } = [];
}

public sealed class stHeroUpRankOneTouch_RE() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 14;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// Holds hero ids alone. The target ranks sent in stHeroUpRankOneTouch_R are not repeated, so
    /// code that needs them must get them from somewhere other than this message.
    /// </summary>
    [Tag(5)] public List<uint> heroUID { get; } = [];
}

public sealed class stHeroDestinyLevelUpCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 15;
    [Tag(4)] public uint profession { get; set; }
    [Tag(5)] public uint desLv { get; set; }
}

public sealed class stHeroDestinyResetCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 16;
    [Tag(4)] public uint profession { get; set; }
}

public sealed class stSysHeroRentData() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 19;
    [Tag(4)] public uint all { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<stSysHeroCell> data { get; } = [];
}

public sealed class stRemoveSysHeroRentData() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 20;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// Plain numbers, not stSysHeroCell rows: a removal names entries without repeating their
    /// level, rank or other state.
    /// </summary>
    [Tag(5)] public List<uint> data { get; } = [];
}

public sealed class stRemoveSysHeroRentTypeDataCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 21;
    [Tag(4)] public uint type { get; set; }
}

public sealed class stHeroResetUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 35;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<uint> herouid { get; } = [];
}

public sealed class stHeroResetUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 36;
    /// <summary>
    /// One value answers for the whole herouid list of the request, so it cannot express that some
    /// heroes were reset and others were not.
    /// </summary>
    [Tag(4)] public uint result { get; set; }
}

// Equipment levels, fight value, quality and artifacts

public sealed class stHeroEquipLevelUpCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 46;
    /// <summary>
    /// The hero and index pair addresses the piece of equipment. stHeroEquipResetCSC uses the same
    /// pair at the same tags, but without a level.
    /// </summary>
    [Tag(4)] public uint heroid { get; set; }
    [Tag(5)] public uint index { get; set; }
    [Tag(6)] public uint level { get; set; }
}

public sealed class stHeroEquipResetCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 47;
    [Tag(4)] public uint heroid { get; set; }
    [Tag(5)] public uint index { get; set; }
}

public sealed class stHeroFightValueUpdateS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 52;
    /// <summary>
    /// Both values are sent, so a receiver can show the change without remembering the old one.
    /// They are unsigned: going from 500 to 450, userpower - olduserpower wraps to 4294967246 in
    /// unchecked code, so compare or widen to long before subtracting.
    /// </summary>
    [Tag(4)] public uint olduserpower { get; set; }
    [Tag(5)] public uint userpower { get; set; }
}

public sealed class stHeroFightValueBatchUpdateS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 53;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stPairDW> data { get; } = [];
}

public sealed class stHeroQuaUpCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 54;
    [Tag(4)] public uint heroid { get; set; }
    /// <summary>
    /// A uint starts at 0, so a res that nobody has set looks the same as one set to 0.
    /// </summary>
    [Tag(5)] public uint res { get; set; }
}

public sealed class stHeroAllArtifactInfoS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 55;
    [Tag(4)] public uint artifactalllevel { get; set; }
    [Tag(5)] public uint artifactexp { get; set; }
}

public sealed class stHeroAllArtifactLevelUpCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 56;
    [Tag(4)] public uint res { get; set; }
    [Tag(5)] public uint level { get; set; }
}

// Rebirth and exchange

public sealed class stHeroRebirthViewUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 96;
    [Tag(4)] public uint heroID { get; set; }
}

public sealed class stHeroRebirthViewResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 97;
    /// <summary>
    /// Here result has tag 4 and heroID tag 5; stHeroRebirthResultUserCmd has them the other way
    /// round. The remaining tags, 6 to 9, agree, which makes the difference easy to miss when code
    /// is copied between the two.
    /// </summary>
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint heroID { get; set; }
    [Tag(6)] public uint diamond { get; set; }
    [Tag(7)] public uint gold { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Item> items { get; } = [];
}

public sealed class stHeroRebirthUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 98;
    /// <summary>
    /// Has the same single field as stHeroRebirthViewUserCmd, so only the subtype, 98 against 96,
    /// separates the rebirth from its preview.
    /// </summary>
    [Tag(4)] public uint heroID { get; set; }
}

public sealed class stHeroRebirthResultUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 99;
    /// <summary>
    /// The id comes before the result in this class, so a handler that works by tag number cannot
    /// be shared with the view result.
    /// </summary>
    [Tag(4)] public uint heroID { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint diamond { get; set; }
    [Tag(7)] public uint gold { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Item> items { get; } = [];
}

public sealed class stHeroExchangeCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 5, SUBTYPE = 100;
    /// <summary>
    /// Source and target are both plain uint, so passing them in the wrong order compiles without
    /// complaint. Assign them by name.
    /// </summary>
    [Tag(4)] public uint srcheroid { get; set; }
    [Tag(5)] public uint tarheroid { get; set; }
    [Tag(6)] public uint result { get; set; }
}
