using Engine;
using zub.game;
using zub.sdk;
using zub.util;

namespace Teskor;

/// <summary>Facts about device, network and build.</summary>
public static partial class LuaUtil
{
    [Lua] public static bool NetAvailable => Device.Reach != Reach.None;

    [Lua] public static bool IsWifi => Device.Reach == Reach.Local;

    [Lua] public static bool isApplePlatform => Device.Platform == PlatformKind.Ios || OperatingSystem.IsMacOS();

    public static bool isLogin => Scenes.Active.Name == "login";

    public static bool isMain => Scenes.Active.Name == "main";

    public static bool isFight => Scenes.Active.Name == "fight";

    [Lua]
    public static string GetPlatForm() => Device.Platform switch
    {
        PlatformKind.Ios => "iOS",
        PlatformKind.Android => "Android",
        _ => "other",
    };

    /// <summary>Pixels that the notch takes at the top.</summary>
    [Lua] public static int GetPhoneTopOff() => Screen.Height - (int)Screen.SafeArea.Max.Y;

    [Lua] public static int GetPhoneBottomOff() => (int)Screen.SafeArea.Min.Y;

    [Lua] public static int GetNotchHeight() => AndroidUtil.getNotchHeight();

    [Lua] public static void SetFrameRate(int rate) => App.TargetRate = rate;

    [Lua] public static string GetVersion() => App.Version;

    [Lua] public static string GetAppVersion() => AndroidUtil.GetVersionName();

    [Lua] public static string GetCpuInfo() => AndroidUtil.GetCpuInfo();

    [Lua] public static int getSubGameID() => AndroidUtil.getSubGameID();

    [Lua] public static string GetCDNUrl() => WEBGLUtil.GetCDNUrl();

    /// <summary>All devices count as equally fast.</summary>
    [Lua] public static float GetBenchmark() => 2;

    /// <summary>Empty by design, as the next four: scripts call them.</summary>
    [Lua]
    public static void SetBenchmark(float Ratio)
    {
    }

    [Lua]
    public static void Vibrate()
    {
    }

    [Lua]
    public static void reportBIData(string data)
    {
    }

    [Lua]
    public static void BeginSample(string name)
    {
    }

    [Lua]
    public static void EndSample()
    {
    }

    /// <summary>Whether the player is connected to the game.</summary>
    [Lua] public static bool GetatewayIsOpening() => ServerHandler.OpenGatewaySocket;
}
