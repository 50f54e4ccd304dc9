namespace zub.sdk;

/// <summary>The events by which the publisher's SDK answers.</summary>
public static class SDKEventType
{
    public const string INIT_READY = "sdk.init.ready";
    public const string INIT_READY_BI_CHANNEL = "sdk.init.ready.bi.channel";
    public const string LOGIN_SUCCESS = "sdk.login.success";
    public const string SHOW_USER_CENTER = "sdk.user.center";
    public const string LOGIN_FAILED = "sdk.login.failed";
    public const string ADDICTED_SUCCESS = "sdk.addicted.success";
    public const string ADDICTED_FAILED = "sdk.addicted.failed";
    public const string ADDICTED_NOTSUPPORT = "sdk.addicted.notsupport";
    public const string GETPRODUCTINFO = "sdk.getproductinfo";
    public const string GETPRODUCTINFO_SUCCESS = "sdk.getproductinfo.success";
    public const string SHARE_FACEBOOK_SUCCESS = "sdk.share.facebook.success";
}
