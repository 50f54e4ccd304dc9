/*
 * Puts the game's requests to the publisher's SDK as calls on the host's activity. Init must come
 * first, because it builds the "sdkconnector" object whose Connector turns the SDK's later
 * messages into events. Actions go through the callSdkApi without a result, questions through the
 * generic one, and Text adds a guard against null. Members that are not overridden keep the
 * defaults of BaseSDKInterface.
 */
using Engine;
using zub.game.evt;
using zub.util;

namespace zub.sdk;

/// <summary>
/// Calls the publisher's SDK by the names of its methods on the host's activity. The SDK answers with messages to the
/// object "sdkconnector".
/// </summary>
public sealed class DalvFusionSDK : BaseSDKInterface
{
    /// <summary>
    /// These two points continue after the last value of kTandelEventReportType, which is 8.
    /// </summary>
    private const int PrivacyPoint = 9;
    private const int RegisterPoint = 10;

    private SceneObject? connector;

    /// <summary>
    /// Asks the host at each read and keeps nothing, so the value follows a change of account.
    /// IsLogined rests on it.
    /// </summary>
    public override string loginUin => Text("SdkUid");

    public override string loginSdkchannelUid => Text("SdkchannelUid");

    public override string sessionId => Text("SdkTokenId");

    public override string nickName => Text("SdkNickName");

    public override string extraInfo => Text("SdkExtraInfo");

    public override string biUid => Text("SdkbiUid");

    public override string biChannnel => Text("SdkbiChannnel");

    public override string biImei => Text("SdkbiImei");

    public override string pfChannel => Text("SdkpfChannel");

    /// <summary>Starts the SDK at the first call.</summary>
    public override void Init()
    {
        // While the object lives, a further Init ends here, which prevents a second receiver of
        // the same name and a second start of the SDK.
        if (connector.Alive()) return;
        connector = new SceneObject("sdkconnector");
        // Answers can arrive long after the scene of the start-up is gone, so their receiver has
        // to outlive it.
        connector.KeepAcrossScenes();
        connector.Add<Connector>();
        // Comes last, since the SDK's answers need the connector in place. INIT_READY is not
        // raised here but by Connector.InitResult, when the SDK reports back.
        LoaderStart();
    }

    public override void LoaderStart() => callSdkApi("SdkLoaderStart");

    public override void Login(int param) => callSdkApi("SdkLogin", param);

    public override int Logout(int param)
    {
        // The param is not passed on, and the 0 returned below is fixed, so it says nothing about
        // how the SDK fared.
        callSdkApi("SdkLoginOut");
        return 0;
    }

    public override bool IsLogined() => !string.IsNullOrEmpty(loginUin);

    public override int IsSdkPause() => callSdkApi<int>("IsSdkPause");

    public override void GetProductInfo() => callSdkApi("GetProductInfo");

    public override void Expenditure(
        string orderId, string productId, string productName, int price, int count, string desc, object?[] param)
    {
        // Multiplies as long because the product of two ints can exceed an int. For 65536 times
        // 65536 it yields 4294967296, which is refused below; unchecked int arithmetic would wrap
        // to 0 and pass the check. A product of exactly 0 is let through.
        var amount = (long)price * count;
        if (amount is < 0 or > int.MaxValue)
        {
            LoggerHelper.Error($"The order {orderId} is no purchase: {count} times {price}.", true);
            // The SDK is not called for this order and will send no result, so the failure has to
            // be told here to release whoever waits for one.
            Messenger.Tell(TradeEventType.PAY_SDK_FAILED);
            return;
        }
        // The SDK gets the total, not the price of one piece, and the order's id only in fourth
        // place. The check above makes the cast exact. The param array is not forwarded.
        callSdkApi("SdkPay", productId, productName, (int)amount, orderId, desc, "");
    }

    public override void ShowUserCenter() => callSdkApi("doSdkShowUserCenter");

    /// <summary>
    /// Not part of ISDKInterface, so a caller that holds the interface needs a cast to reach this
    /// or SdkChangeServer.
    /// </summary>
    public void SdkSwitchAccount() => callSdkApi("SdkSwitchAccount");

    public void SdkChangeServer() => callSdkApi("SdkChangeServer");

    public override void SdkUpExternDataInfo(
        string action, string phylum, string classfield, string serverId, string SeverName, string roleLevel,
        string balance, string vipLevel, string faction, string roleName, string roleid) =>
        callSdkApi("SdkUpExternDataInfo",
            action, phylum, classfield, serverId, SeverName, roleLevel, balance, vipLevel, faction, roleName, roleid);

    public override void SdkUpExternData(
        string serverId, string SeverName, string roleLevel, string balance, string vipLevel, string faction,
        string roleName, string roleid) =>
        callSdkApi("SdkUpExternData", serverId, SeverName, roleLevel, balance, vipLevel, faction, roleName, roleid);

    public override void SdkUpExternDataCreateRole(
        string serverId, string SeverName, string roleLevel, string balance, string vipLevel, string faction,
        string roleName, string roleid) =>
        callSdkApi("SdkUpExternDataCreateRole", serverId, SeverName, roleLevel, balance, vipLevel, faction, roleName, roleid);

    public override void SdkUpExternDataLevelup(
        string serverId, string SeverName, string roleLevel, string balance, string vipLevel, string faction,
        string roleName, string roleid) =>
        callSdkApi("SdkUpExternDataLevelup", serverId, SeverName, roleLevel, balance, vipLevel, faction, roleName, roleid);

    public override void Ads(string adsId, string adsDesc, string adsExtra) => callSdkApi("SdkAds", adsId, adsDesc, adsExtra);

    public override void JaxoEventExternReport(int point)
    {
        // Other numbers, among them 0 to 8 of the enum, match neither line and are not reported.
        if (point == RegisterPoint) callSdkApi("doSdkregister");
        if (point == PrivacyPoint) callSdkApi("doSdkprivacy");
    }

    public override void CopyLabelText(string str) => callSdkApi("CopyLabelText", str);

    public override void sendBIData(string metric, string jsonData) => callSdkApi("SdkSendBIData", metric, jsonData);

    public override void SdkOpenUrl(string urlPath) => callSdkApi("SdkOpenUrl", urlPath);

    public override void SelectImageFromAlbum() => callSdkApi("SdkSelectImageFromAlbum");

    /// <summary>
    /// Ignores the url and opens the store's page by App.Name, which therefore has to be the
    /// package's id.
    /// </summary>
    public override void ScoreOnAppStore(string url) => App.OpenUrl("market://details?id=" + App.Name);

    private static void callSdkApi(string method, params object?[] args)
    {
        // The handle belongs to this call and is released even when the call throws. A HostError
        // for a missing activity goes on to the caller.
        using var activity = AndroidUtil.FindActivity();
        activity.Call(method, args);
    }

    private static ReturnType? callSdkApi<ReturnType>(string method, params object?[] args)
    {
        using var activity = AndroidUtil.FindActivity();
        // The result is fetched before the using declaration releases the activity.
        return activity.Call<ReturnType>(method, args);
    }

    private static string Text(string method) => callSdkApi<string>(method) ?? "";
}
