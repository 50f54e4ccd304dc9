namespace zub.sdk;

/// <summary>The events by which the publisher's SDK answers.</summary>
public static class SDKEventType
{
    public const string INIT_READY = "sdk.init.ready";
    public const string INIT_READY_BI_CHANNEL = "sdk.init.ready.bi.channel"; // string json
    public const string LOGIN_SUCCESS = "sdk.login.success"; // string account
    public const string SHOW_USER_CENTER = "sdk.user.center";
    public const string LOGIN_FAILED = "sdk.login.failed"; // string reason
    public const string ADDICTED_SUCCESS = "sdk.addicted.success"; // string answer
    public const string ADDICTED_FAILED = "sdk.addicted.failed";
    public const string ADDICTED_NOTSUPPORT = "sdk.addicted.notsupport";
    public const string GETPRODUCTINFO = "sdk.getproductinfo";
    public const string GETPRODUCTINFO_SUCCESS = "sdk.getproductinfo.success"; // string products
    public const string SHARE_FACEBOOK_SUCCESS = "sdk.share.facebook.success"; // string answer
    public const string TRACKING_GRANTED = "app.idfa.permission.granted";
    public const string CAMERA_GRANTED = "app.camera.usage.granted";
    public const string ALBUM_GRANTED = "app.album.usage.granted";
    public const string IMAGE_CHOSEN = "upload.image.path.return"; // string path
    public const string IMAGE_UPLOADED = "image.upload.result"; // string key
    public const string DOWNLOAD_STATE = "OnDownloadAppStateChanged"; // string state
    public const string DOWNLOAD_PROGRESS = "OnDownloadAppProgressChanged"; // string progress
    public const string PAY_LOG = "OnPayLog"; // string text
    public const string VIP_OPENED = "OpenQQVipSuccess";
}
