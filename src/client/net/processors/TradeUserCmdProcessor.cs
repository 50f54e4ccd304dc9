using System.Globalization;
using Engine;
using ProtoCmd;
using zub.config;
using zub.game.evt;
using zub.sdk;
using zub.ui.view;
using zub.util;

namespace zub.game;

/// <summary>
/// Leads a purchase: a script asks, the game server opens an order, and the publisher's SDK takes the payment for it. The
/// scripts' requests to sign in with the publisher end here too.
/// </summary>
public sealed partial class TradeUserCmdProcessor : BaseCmdProcessor
{
    /// <summary>The kinds of order that are paid with money.</summary>
    private static readonly uint[] paidKinds = [0, 1, 2, 4];

    public TradeUserCmdProcessor()
    {
        addProcessor<stMobileChargeBeginReturnUserCmd>(2, onMobileChargeReturn);
        Messenger.AddListener<LuaTable>(TradeEventType.DO_LUA_PAY, onDoLuaPay);
        Messenger.AddListener(TradeEventType.DO_LUA_REQUEST_LOGIN, onDoLuaRequestLogin);
        Messenger.AddListener(TradeEventType.DO_LUA_LOGIN_CHECK_EVENT, onDoLuaLoginCheck);
    }

    [Inject]
    public IDataRepository _dataRepo { get; set; } = null!;

    private static bool IsSignedIn => SDKFactory.getInterface is var sdk && sdk.IsLogined() && !string.IsNullOrEmpty(sdk.extraInfo);

    public void onDoLuaPay(LuaTable table)
    {
        Messenger.Broadcast<BaseCmd>(ServerHandler.SEND_CMD, new stMobileChargeBeginUserCmd
        {
            objid = Number("objid"),
            num = Number("num"),
            price = Number("price"),
            tp = Number("tp"),
            tag1 = Number("tag1"),
            tag2 = Number("tag2"),
            tag3 = Number("tag3"),
        });

        uint Number(string key) => (uint)Convert.ToInt64(table[key], CultureInfo.InvariantCulture);
    }

    public void onMobileChargeReturn(stMobileChargeBeginReturnUserCmd cmd)
    {
        PlayerController.Instance.onBIExternDataInfo(new PlayerController.BiInfo("pay_begin", -1));
        PlayerController.Instance.onBIExternDataInfo(new PlayerController.BiInfo("tevan_initiated_checkout", -1));
        if (!paidKinds.Contains(cmd.tp)) return;
        var item = ConfigAsset.Instance.GetById<ItemConfig>((int)cmd.objid);
        var storeProduct = ChargeOf(cmd.objid)?.googleID;
        if (item == null || string.IsNullOrEmpty(storeProduct))
        {
            LoggerHelper.Error($"缺少充值数据 objid:{cmd.objid}", true);
            MessageBox.ShowOK(InitConfig.getPayInfoFail is { Length: > 0 } text ? text : "暂时无法购买该商品，请稍后再试", null);
            return;
        }
        SDKFactory.getInterface.Expenditure(cmd.billno, storeProduct, item.name ?? "", (int)cmd.price, (int)cmd.num, item.desc ?? "", []);
    }

    public void onDoLuaRequestLogin()
    {
        if (!IsSignedIn) SDKFactory.getInterface.Login(0);
    }

    public void onDoLuaLoginCheck()
    {
        if (IsSignedIn) Messenger.Tell(TradeEventType.DO_LUA_LOGIN);
        else SDKFactory.getInterface.Login(0);
    }

    /// <summary>Creates the SDK's adapter, if nobody has used it yet.</summary>
    public void onGetProductInfo() => _ = SDKFactory.getInterface;

    /// <summary>The first row for an item; items may have several.</summary>
    private static SupermarketChargeConfig? ChargeOf(uint item) =>
        ConfigAsset.Instance.WalkAll<SupermarketChargeConfig>().FirstOrDefault(row => row.objId == item);
}
