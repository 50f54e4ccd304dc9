using Engine;
using zub.sdk;
using zub.util;

namespace Teskor;

/// <summary>What scripts ask of the publisher's SDK. Services that this build lacks only leave a line in the console.</summary>
public static partial class LuaUtil
{
    /// <summary>The player's id with the publisher; before the login that of the device.</summary>
    [Lua] public static string SdkLoginUin() => SDKFactory.getInterface.loginUin is { Length: > 0 } id ? id : ReportUtil.UDID;

    [Lua] public static string getBIChannnel() => SDKFactory.getInterface.biChannnel.ToLowerInvariant();

    [Lua] public static bool SdkIsLogined() => SDKFactory.getInterface.IsLogined();

    [Lua] public static void SDKEventReportType(int type) => SDKFactory.getInterface.JaxoEventExternReport(type);

    [Lua] public static string WXSDKGetSceneIds() => "";

    [Lua] public static void WXSDKShare() => Engine.Log.Info("WXSDKShare OK");

    [Lua] public static void WXSDKGetGameClubDatas(int gameId) => Engine.Log.Info("WXSDKGetGameClubDatas OK:" + gameId);

    [Lua] public static void WXGetGameClubBtn(SceneObject? Objs, SceneObject? pos1, SceneObject? pos2) => Engine.Log.Info("WXGetGameClubBtn OK:");

    [Lua] public static void WXCloseGameClubBtn() => Engine.Log.Info("WXCloseGameClubBtn OK:");

    [Lua]
    public static bool WXSDKUploadPhoto()
    {
        Engine.Log.Info("UPHeadShot OK");
        return true;
    }

    [Lua] public static void WXSDKGetUseInfo(SceneObject? btn1, SceneObject? btn2) => Engine.Log.Info("WXSDKGetUseInfo OK");

    [Lua] public static void WXSDKCloseUseBtn() => Engine.Log.Info("WXSDKCloseUseBtn OK");
}
