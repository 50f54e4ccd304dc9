/*
 * Defines the type 78 messages for gifts, rewards for charging, choice packs, music gifts and
 * signing in. A typical exchange sends an activity id with an award id, and the answer repeats
 * them with a result and a t_Drop list. Some messages have no request beside them, and those
 * ending in CSC use one class where others use an _R and _S pair. Subtypes are shared with
 * LimitedDraws.cs, which also declares the stChooseGiftPack record used here. The classes only
 * hold data, so counts, ids and results are as good as what the caller puts in.
 */
namespace ProtoCmd;

// Gifts and rewards for charging

public sealed class stActivityUpHeroGiftSetAwardUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 1;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint awardid { get; set; }
    /// <summary>
    /// Several indexes can be sent at once. No size accompanies them, so the length is the list's
    /// own Count.
    /// </summary>
    [Tag(6)] public List<uint> index { get; } = [];
}

public sealed class stActivityUpHeroGiftSetAwardUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 2;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint awardid { get; set; }
    [Tag(6)] public List<uint> index { get; } = [];
    /// <summary>
    /// Comes after the repeated fields, at tag 7, where many other answers have result at tag 4.
    /// </summary>
    [Tag(7)] public uint result { get; set; }
}

public sealed class stActivityUpHeroGiftDiamondBuyUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 3;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint awardid { get; set; }
}

/// <summary>
/// Follows the request on subtype 3, though the two names differ, and adds tp, which that request
/// does not have. A handler that needs tp can read it only from here.
/// </summary>
public sealed class stActivityUpHeroGiftBuyUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 4;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint awardid { get; set; }
    [Tag(6)] public uint tp { get; set; }
    [Tag(7)] public uint result { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<t_Drop> drop { get; } = [];
}

/// <summary>
/// Has neither suffix and no result, so it reports state and cannot signal a failure. size stands
/// next to buyId; buyAllTime is a separate figure.
/// </summary>
public sealed class stActivityChargePresentChargeRecordUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 5;
    [Tag(4)] public uint buyAllTime { get; set; }
    [Tag(5)] public uint size { get; set; }
    [Tag(6)] public List<uint> buyId { get; } = [];
}

public sealed class stActivityChargePresentGetPresent_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 6;
    [Tag(4)] public uint id { get; set; }
}

/// <summary>
/// The id is repeated so that drops can be credited to the right present when several requests are
/// open.
/// </summary>
public sealed class stActivityChargePresentGetPresent_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 7;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

/// <summary>
/// Has no _R partner. The four values before size are single figures, and the data list carries
/// plain numbers whose meaning is not fixed here.
/// </summary>
public sealed class stActivityChargeRewardInfor_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 8;
    [Tag(4)] public uint openDayIndex { get; set; }
    [Tag(5)] public uint chargeDay { get; set; }
    [Tag(6)] public uint dayFreeGet { get; set; }
    [Tag(7)] public uint dayIsCharge { get; set; }
    [Tag(8)] public uint size { get; set; }
    [Tag(9)] public List<uint> data { get; } = [];
}

public sealed class stActivityChargeRewardGet_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 9;
    /// <summary>
    /// Only the award is named, with no activity id, unlike subtypes 1, 3 and 11. The receiver must
    /// know the activity from the subtype.
    /// </summary>
    [Tag(4)] public uint awardId { get; set; }
}

public sealed class stActivityChargeRewardGet_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 10;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint awardId { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

public sealed class stActivitySpecialGiftMoneyBuy_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 11;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint awardId { get; set; }
    /// <summary>
    /// A new object holds 0, so the sender has to set this even to buy one.
    /// </summary>
    [Tag(6)] public uint buyCount { get; set; }
}

public sealed class stActivitySpecialGiftMoneyBuy_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 12;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint awardId { get; set; }
    [Tag(7)] public uint buyCount { get; set; }
    [Tag(8)] public uint size { get; set; }
    /// <summary>
    /// Called awards here, while the other answers in this group call their t_Drop list drop.
    /// Shared handling cannot rely on one property name.
    /// </summary>
    [Tag(9)] public List<t_Drop> awards { get; } = [];
}

public sealed class stActivityUpHeroTryRewardCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 15;
    [Tag(4)] public uint id { get; set; }
}

/// <summary>
/// Puts id before result, the reverse of subtypes 7 and 12, so the tags of the two cannot be copied
/// between these classes.
/// </summary>
public sealed class stActivityUpHeroTryRewardCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 16;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint result { get; set; }
    [Tag(6)] public uint size { get; set; }
    [Tag(7)] public List<t_Drop> drop { get; } = [];
}

// Packs and music gifts

public sealed class stSetChoosePackCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 28;
    /// <summary>
    /// One whole pack, null until assigned. There is no result beside it, so the message itself
    /// cannot say that a choice was refused.
    /// </summary>
    [Tag(4)] public stChooseGiftPack? pack { get; set; }
}

public sealed class stSetChoosePackInfoS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 29;
    [Tag(4)] public uint size { get; set; }
    /// <summary>
    /// Each entry is a full stChooseGiftPack with a size of its own. The outer size belongs to this
    /// message and is unrelated to those inside.
    /// </summary>
    [Tag(5)] public List<stChooseGiftPack> data { get; } = [];
}

public sealed class stMusicGiftSelectGroupUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 30;
    [Tag(4)] public uint id { get; set; }
    [Tag(5)] public uint group { get; set; }
}

/// <summary>
/// Returns the group but not the id, so a receiver that handles more than one activity must
/// remember which id it asked about.
/// </summary>
public sealed class stMusicGiftSelectGroupUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 31;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint group { get; set; }
}

public sealed class stMusicGiftLuckDrawUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 32;
    [Tag(4)] public uint id { get; set; }
}

/// <summary>
/// Returns the slot that was hit together with the current group and type, so the display can move
/// on without asking again. Whether the big prize came up is a separate uint and need not be worked
/// out from drop.
/// </summary>
public sealed class stMusicGiftLuckDrawUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 33;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint gotBigPrize { get; set; }
    [Tag(7)] public uint gotSlot { get; set; }
    [Tag(8)] public uint curGroupiId { get; set; }
    [Tag(9)] public uint curType { get; set; }
    [Tag(10)] public uint size { get; set; }
    [Tag(11)] public List<t_Drop> drop { get; } = [];
}

public sealed class stMusicGiftSetAutoUseUserCmd_R() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 34;
    [Tag(4)] public uint id { get; set; }
    /// <summary>
    /// A uint that subtype 35 returns, so a client can set its switch from the answer instead of
    /// assuming that the request was taken.
    /// </summary>
    [Tag(5)] public uint setup { get; set; }
}

public sealed class stMusicGiftSetAutoUseUserCmd_S() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 35;
    [Tag(4)] public uint result { get; set; }
    [Tag(5)] public uint id { get; set; }
    [Tag(6)] public uint setup { get; set; }
}

// Signing in

public sealed class stMonthSignMainDataS2C() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 24;
    [Tag(4)] public uint signTimes { get; set; }
    [Tag(5)] public uint isVip { get; set; }
    [Tag(6)] public uint todaySign { get; set; }
    [Tag(7)] public uint stage { get; set; }
}

public sealed class stReqMonthSignCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 25;
    /// <summary>
    /// The only property: there is no result, so success has to be judged from this number or from
    /// another message.
    /// </summary>
    [Tag(4)] public uint signTimes { get; set; }
}

public sealed class stActSignBonusCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 70;
    [Tag(4)] public uint actid { get; set; }
    [Tag(5)] public uint index { get; set; }
    /// <summary>
    /// Named res here and result in the class below, although both follow the fields that identify
    /// the item.
    /// </summary>
    [Tag(6)] public uint res { get; set; }
}

public sealed class stActChoseRewardItemCSC() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 78, SUBTYPE = 71;
    [Tag(4)] public uint actid { get; set; }
    [Tag(5)] public uint rewardid { get; set; }
    /// <summary>
    /// pos and choseIndex are signed, unlike the ids around them, so they can carry a negative
    /// value. Test for that before indexing an array or list with them.
    /// </summary>
    [Tag(6)] public int pos { get; set; }
    [Tag(7)] public int choseIndex { get; set; }
    [Tag(8)] public uint result { get; set; }
}
