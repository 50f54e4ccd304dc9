namespace zub.ui.view;

/// <summary>An installation's own texts for the first screens. Where one is empty, the client's text is shown.</summary>
public sealed partial class InitConfig
{
    public static string loginErrorTips { get; set; } = "";

    public static string offLineTips { get; set; } = "";

    public static string getPayInfoFail { get; set; } = "";

    public static string facebookShareSuccess { get; set; } = "";

    public static string facebookShareFail { get; set; } = "";

    public static string showTipsNotFindID { get; set; } = "";

    public static string ok { get; set; } = "";

    public static string cancel { get; set; } = "";

    public static string checkRes { get; set; } = "";

    public static string checkError { get; set; } = "";

    public static string checkReconnect { get; set; } = "";

    public static string checkSuccess { get; set; } = "";

    public static string loadResInfo { get; set; } = "";

    public static string loading { get; set; } = "";

    public static string parsRes { get; set; } = "";

    public static string parsResDB { get; set; } = "";

    public static string initGame { get; set; } = "";

    public static string wifiLoadRes { get; set; } = "";

    public static string loadRes { get; set; } = "";

    public static string releaseRes { get; set; } = "";

    public static string toggleSendTips { get; set; } = "";

    public static string sdkInitFailedTips { get; set; } = "";

    public static string permissionTips { get; set; } = "";

    public static string permissionDeniedTips { get; set; } = "";

    public static string languageDownloadSuccess { get; set; } = "";

    public static string tipsTitle { get; set; } = "";

    public static string permissionBeforeTips { get; set; } = "";
}
