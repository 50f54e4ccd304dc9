/*
 * Supplies a harmless default for each member of ISDKInterface, so that an adapter such as
 * DalvFusionSDK overrides only what its SDK offers. Actions return without doing anything, and
 * questions get a fixed answer. Init is the exception, since it raises INIT_READY itself. Other
 * events that an SDK would send, such as login and payment results, do not come from here.
 */
namespace zub.sdk;

/// <summary>An adapter that does nothing and lets everybody in. Real ones override what their SDK can do.</summary>
public class BaseSDKInterface : ISDKInterface
{
    /// <summary>
    /// The four identity getters below return this same text, so an adapter that knows real
    /// accounts has to override each of them.
    /// </summary>
    private const string NoAccount = "AMD-BRENNIC";

    /// <summary>Points of the start-up that can be reported.</summary>
    public enum kTandelEventReportType
    {
        /// <summary>
        /// The members count up from 0, so this one is 0 and kTandelEventReportTypeSelectServer is
        /// 8. Inserting a member in the middle shifts the numbers after it; DalvFusionSDK's own
        /// points, 9 and 10, begin just past the end.
        /// </summary>
        kTandelEventReportTypeGetAllUrl,
        kTandelEventReportTypeHotUpdate,
        kTandelEventReportTypeHotUpdateResult,
        kTandelEventReportTypeGameInit,
        kTandelEventReportTypeGameInitResult,
        kTandelEventReportTypeOpenSeversChoice,
        kTandelEventReportTypeopenServerLogin,
        kTandelEventReportTypePressServerButton,
        kTandelEventReportTypeSelectServer,
    }

    /// <summary>
    /// With no SDK to answer, the event is raised here, the same one that Connector.InitResult
    /// raises. An override that does not call this one must see to it that INIT_READY comes another
    /// way, or whoever waits for it waits on.
    /// </summary>
    public virtual void Init() => Messenger.Tell(SDKEventType.INIT_READY);

    /// <summary>
    /// Raises neither LOGIN_SUCCESS nor LOGIN_FAILED; IsLogined answers true without any login.
    /// </summary>
    public virtual void Login(int param)
    {
    }

    public virtual void GuestLogin()
    {
    }

    public virtual int Logout(int param) => 0;

    public virtual int IsSdkPause() => 0;

    /// <summary>
    /// No payment event follows, so a caller cannot learn from here how the purchase ended.
    /// </summary>
    public virtual void Expenditure(
        string orderId, string productId, string productName, int price, int count, string desc, object?[] param)
    {
    }

    public virtual void ShowToolBar(int point)
    {
    }

    public virtual void ShowUserCenter()
    {
    }

    public virtual void HideToolBar()
    {
    }

    public virtual void Pause()
    {
    }

    /// <summary>
    /// DalvFusionSDK replaces this fixed answer with a check for a user id.
    /// </summary>
    public virtual bool IsLogined() => true;

    public virtual void WXCloseUseBtn()
    {
    }

    public virtual void OnServerPaySuccess(string orderId)
    {
    }

    public virtual void CheckFailedPay()
    {
    }

    public virtual void WXGetPlayerUseInfo(string worldPosition)
    {
    }

    public virtual void OnServerLogined()
    {
    }

    public virtual void SetloginInfo(string logininfo)
    {
    }

    public virtual void WXGetGameClubDatas(int id)
    {
    }

    public virtual void WXGetGameClubBtns(string btnInfo)
    {
    }

    public virtual void WXCloseGameClubBtns()
    {
    }

    public virtual void WXShare()
    {
    }

    public virtual void UPHeadShot()
    {
    }

    public virtual void SDKReportInfo(
        string serverId, string serverName, string roleId, string roleName, string roleLevel, string vipLevel,
        string roleChangeTime, string jhMNum, string createRoleTime, string familyName, string roleCategory,
        string extras, string uploadRoleAction)
    {
    }

    public virtual void JaxoEventExternReport(int point)
    {
    }

    public virtual void OnGetToken(int reason)
    {
    }

    public virtual string loginUin => NoAccount;

    public virtual string loginSdkchannelUid => NoAccount;

    public virtual string sessionId => NoAccount;

    public virtual string nickName => NoAccount;

    public virtual string extraInfo => "";

    public virtual string biUid => "";

    /// <summary>
    /// Not to be confused with ChannelConstant.subChannel, a static field that is set on its own
    /// and does not read this property.
    /// </summary>
    public virtual int subChannel => 0;

    /// <summary>
    /// ChannelConstant.biPf appends this to pf after a hyphen: "7" gives "ADALV-7", and a non-empty
    /// extraChannel follows after an underscore.
    /// </summary>
    public virtual string biChannnel => "";

    public virtual string userSceneIds => "";

    public virtual void RegisterWithAccountID(string accountId)
    {
    }

    public virtual void LoginWithAccountID(string accountId)
    {
    }

    public virtual void Payment(string curTransactionId, string payment, string currency, string currencyNum)
    {
    }

    /// <summary>
    /// DalvFusionSDK inherits this answer together with the empty CheckUpdate and DoUpdate.
    /// </summary>
    public virtual bool bAutoUpdate => true;

    public virtual void CheckUpdate()
    {
    }

    public virtual void DoUpdate(int param)
    {
    }

    public virtual void OpenQQVip(int tp)
    {
    }

    public virtual void SdkOpenUrl(string urlPath)
    {
    }

    public virtual void SdkUpExternDataInfo(
        string action, string phylum, string classfield, string serverId, string SeverName, string roleLevel,
        string balance, string vipLevel, string faction, string roleName, string roleid)
    {
    }

    public virtual void SdkUpExternData(
        string serverId, string SeverName, string roleLevel, string balance, string vipLevel, string faction,
        string roleName, string roleid)
    {
    }

    public virtual void SdkUpExternDataCreateRole(
        string serverId, string SeverName, string roleLevel, string balance, string vipLevel, string faction,
        string roleName, string roleid)
    {
    }

    public virtual void SdkUpExternDataLevelup(
        string serverId, string SeverName, string roleLevel, string balance, string vipLevel, string faction,
        string roleName, string roleid)
    {
    }

    public virtual void CopyLabelText(string str)
    {
    }

    public virtual void SdkFacebookShareTexture(string path)
    {
    }

    public virtual void LoaderStart()
    {
    }

    public virtual void sendBIData(string metric, string jsonData)
    {
    }

    public virtual void ScoreOnAppStore(string url)
    {
    }

    public virtual void Ads(string adsId, string adsDesc, string adsExtra)
    {
    }

    public virtual string biImei => "";

    public virtual string pfChannel => "";

    public virtual void GetProductInfo()
    {
    }

    public virtual void SavePhoto(string filePath, bool shareMark)
    {
    }

    public virtual void OpenPermissionRequest()
    {
    }

    /// <summary>
    /// The defaults of the permission questions differ: this one and the two Request...Usage
    /// methods say true, GetPermissionStatus says false. Check which of them a caller reads before
    /// changing one.
    /// </summary>
    public virtual bool CheckPermission() => true;

    public virtual void SelectImageFromAlbum()
    {
    }

    public virtual void UploadImageToCloud(string imgName, string key)
    {
    }

    public virtual void BindAcctount(int funCode)
    {
    }

    /// <summary>
    /// The answer comes at once and no ALBUM_GRANTED event goes with it; that event is raised by
    /// Connector when the SDK reports the grant.
    /// </summary>
    public virtual bool RequestAlbumUsage() => true;

    public virtual bool RequestCameraUsage() => true;

    public virtual bool GetPermissionStatus() => false;

    public virtual void RequestPermission()
    {
    }
}
