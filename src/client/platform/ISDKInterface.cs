/*
 * Sets the contract between the game and a publisher's SDK, with BaseSDKInterface as the default
 * and DalvFusionSDK as an adapter on top of it. Callers such as PlayerController take the current
 * adapter from SDKFactory.getInterface. Methods without a result only start something, and its
 * outcome, if there is one, arrives through Messenger. A new member needs a default in
 * BaseSDKInterface, or that class no longer compiles.
 */
namespace zub.sdk;

/// <summary>Everything the game asks of the publisher's SDK. Answers come later, as events.</summary>
public interface ISDKInterface
{
    void Init();

    void Login(int param);

    void GuestLogin();

    /// <summary>
    /// Both BaseSDKInterface and DalvFusionSDK return 0 whatever happens, so the number does not
    /// prove a logout.
    /// </summary>
    int Logout(int param);

    int IsSdkPause();

    /// <summary>
    /// The price is for one piece: DalvFusionSDK multiplies it by count, so 30 and 2 are charged as
    /// 60. Passing a total would multiply it again.
    /// </summary>
    void Expenditure(
        string orderId, string productId, string productName, int price, int count, string desc, object?[] param);

    void ShowToolBar(int point);

    void ShowUserCenter();

    void HideToolBar();

    void Pause();

    bool IsLogined();

    void WXCloseUseBtn();

    void OnServerPaySuccess(string orderId);

    void CheckFailedPay();

    void WXGetPlayerUseInfo(string worldPosition);

    void OnServerLogined();

    void SetloginInfo(string logininfo);

    void WXGetGameClubDatas(int id);

    void WXGetGameClubBtns(string btnInfo);

    void WXCloseGameClubBtns();

    void WXShare();

    void UPHeadShot();

    void SDKReportInfo(
        string serverId, string serverName, string roleId, string roleName, string roleLevel, string vipLevel,
        string roleChangeTime, string jhMNum, string createRoleTime, string familyName, string roleCategory,
        string extras, string uploadRoleAction);

    void JaxoEventExternReport(int point);

    void OnGetToken(int reason);

    /// <summary>
    /// Reading an identity property may cost a call to the host, as in DalvFusionSDK; keep the
    /// value in a local when it is needed repeatedly.
    /// </summary>
    string loginUin { get; }

    string loginSdkchannelUid { get; }

    string sessionId { get; }

    string nickName { get; }

    string extraInfo { get; }

    string biUid { get; }

    int subChannel { get; }

    string biChannnel { get; }

    string userSceneIds { get; }

    void RegisterWithAccountID(string accountId);

    void LoginWithAccountID(string accountId);

    void Payment(string curTransactionId, string payment, string currency, string currencyNum);

    bool bAutoUpdate { get; }

    void CheckUpdate();

    void DoUpdate(int param);

    void OpenQQVip(int tp);

    void SdkOpenUrl(string urlPath);

    /// <summary>
    /// Takes the same eight strings as the three methods below, in the same order, after action,
    /// phylum and classfield. As all are strings, a swapped pair compiles and is noticed only in
    /// the reported data.
    /// </summary>
    void SdkUpExternDataInfo(
        string action, string phylum, string classfield, string serverId, string SeverName, string roleLevel,
        string balance, string vipLevel, string faction, string roleName, string roleid);

    void SdkUpExternData(
        string serverId, string SeverName, string roleLevel, string balance, string vipLevel, string faction,
        string roleName, string roleid);

    void SdkUpExternDataCreateRole(
        string serverId, string SeverName, string roleLevel, string balance, string vipLevel, string faction,
        string roleName, string roleid);

    void SdkUpExternDataLevelup(
        string serverId, string SeverName, string roleLevel, string balance, string vipLevel, string faction,
        string roleName, string roleid);

    void CopyLabelText(string str);

    void SdkFacebookShareTexture(string path);

    /// <summary>
    /// DalvFusionSDK.Init already calls this, so it needs no separate call after Init.
    /// </summary>
    void LoaderStart();

    void sendBIData(string metric, string jsonData);

    void ScoreOnAppStore(string url);

    void Ads(string adsId, string adsDesc, string adsExtra);

    string biImei { get; }

    string pfChannel { get; }

    void GetProductInfo();

    void SavePhoto(string filePath, bool shareMark);

    void OpenPermissionRequest();

    bool CheckPermission();

    /// <summary>
    /// Returns before a picture is chosen; its path comes later with IMAGE_CHOSEN.
    /// </summary>
    void SelectImageFromAlbum();

    void UploadImageToCloud(string imgName, string key);

    void BindAcctount(int funCode);

    bool RequestAlbumUsage();

    bool RequestCameraUsage();

    bool GetPermissionStatus();

    void RequestPermission();
}
