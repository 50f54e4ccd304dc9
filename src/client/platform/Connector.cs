/*
 * Receives the SDK's answers on the scene object that DalvFusionSDK.Init creates, and passes them
 * on through Messenger. The SDK picks a method by its name, usually with one string, so renaming a
 * method or changing its parameters cuts off that answer without a compile error. Most methods
 * forward the string as it came, some drop it, and a few raise nothing. WhenPaused runs the other
 * way and tells the SDK about the game.
 */
using Engine;
using zub.game;
using zub.game.evt;

namespace zub.sdk;

/// <summary>Turns the SDK's messages to "sdkconnector" into events. The methods' names are those that the SDK sends.</summary>
[Stored("zub.sdk.Connector")]
public class Connector : Component
{
    /// <summary>
    /// Compared by exact, case-sensitive match in shareCallback.
    /// </summary>
    private const string ShareSucceeded = "errcode_success";

    public void InitResult(string json) => Messenger.Tell(SDKEventType.INIT_READY);

    public void LoginResultSuccess(string uin) => Messenger.Tell(SDKEventType.LOGIN_SUCCESS, uin);

    /// <summary>
    /// A changed account raises the same event as a first login, so listeners of LOGIN_SUCCESS must
    /// cope with a new uin while another is in use.
    /// </summary>
    public void LoginResultChangeOk(string uin) => Messenger.Tell(SDKEventType.LOGIN_SUCCESS, uin);

    public void LoginResultFail(string info) => Messenger.Tell(SDKEventType.LOGIN_FAILED, info);

    /// <summary>Empty by design: the game goes on by itself.</summary>
    public void PauseExit()
    {
    }

    // The game does not react to a payment that the player or the line broke off.
    public void PayResultUserCancel(string result)
    {
    }

    public void PayResultNetworkFail(string result)
    {
    }

    public void PayResultServerReturnError(string result)
    {
    }

    public void PayResultOrderSerialSubmitted(string result)
    {
    }

    /// <summary>
    /// This and PayResultFailed drop the reason. DalvFusionSDK.Expenditure raises the same event
    /// for an order it refuses, so listeners cannot tell these cases apart.
    /// </summary>
    public void PayResultOtherError(string result) => Messenger.Tell(TradeEventType.PAY_SDK_FAILED);

    public void PayResultFailed(string result) => Messenger.Tell(TradeEventType.PAY_SDK_FAILED);

    public void PayResultSuccess(string result) => Messenger.Tell(TradeEventType.PAY_SDK_SUCCESS, result);

    public void AdsResultSuccess(string adsMsg) => Messenger.Tell(TradeEventType.ADS_RESULT_SUCCESS, adsMsg);

    public void AdsResultClose(string adsMsg) => Messenger.Tell(TradeEventType.ADS_RESULT_CLOSE, adsMsg);

    public void AdsResultError(string adsMsg) => Messenger.Tell(TradeEventType.ADS_RESULT_ERROR, adsMsg);

    public void SessionInvalid(string result) => Messenger.Tell(UIEventType.SWITCH_ACCOUT, false);

    public void QQPaySuccess(string result) => Messenger.Tell(PlayerCommonEvent.PAY_FROM_QQ_RESULT, result);

    public void OnGetToken(string result) => Messenger.Tell(PlayerCommonEvent.GET_TOKEN_RESULT, result);

    public void OnCheckNeedUpdateInfo(string result) => Messenger.Tell(PlayerCommonEvent.CHECK_UPDATE_INFO, result);

    /// <summary>
    /// Reduces the answer to two codes: "errcode_success" becomes "0", and any other text, an empty
    /// one included, becomes "-2". PlayerShareController.onShareBack compares with the same two
    /// strings, so change them together.
    /// </summary>
    public void shareCallback(string re) =>
        Messenger.Tell(UIEventType.LITTLE_LETTER_SHARE_BACK, re == ShareSucceeded ? "0" : "-2");

    public void DoSdkAddictedSuccess(string param) => Messenger.Tell(SDKEventType.ADDICTED_SUCCESS, param);

    public void DoSdkAddictedFaild(string param) => Messenger.Tell(SDKEventType.ADDICTED_FAILED);

    public void DoSdkAddictedNotSupport() => Messenger.Tell(SDKEventType.ADDICTED_NOTSUPPORT);

    public void GetProductInfoSuccess(string param) => Messenger.Tell(SDKEventType.GETPRODUCTINFO_SUCCESS, param);

    /// <summary>Empty by design: the game has prices of its own.</summary>
    public void GetProductInfoFail(string param)
    {
    }

    public void FacebookShareSuccess(string param) => Messenger.Tell(SDKEventType.SHARE_FACEBOOK_SUCCESS, param);

    /// <summary>Empty by design: nobody waits for it.</summary>
    public void FacebookShareFail(string param)
    {
    }

    public void CheckPermissionResult(string param)
    {
        // Any answer but "1" passes without an event, so a listener must not wait for a refusal.
        if (param == "1") Messenger.Tell(SDKEventType.TRACKING_GRANTED);
    }

    public void CameraUsageGranted(string param) => Messenger.Tell(SDKEventType.CAMERA_GRANTED);

    public void AlbumUsageGranted(string param) => Messenger.Tell(SDKEventType.ALBUM_GRANTED);

    public void GetImagePathFromAlbum(string path) => Messenger.Tell(SDKEventType.IMAGE_CHOSEN, path);

    public void ImageUploadResult(string imageKey) => Messenger.Tell(SDKEventType.IMAGE_UPLOADED, imageKey);

    protected override void WhenPaused(bool paused)
    {
        // Only the start of a pause is passed on; the return to the game calls nothing.
        if (paused) SDKFactory.getInterface.Pause();
    }
}
