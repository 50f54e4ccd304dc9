using Engine;
using zub;

/// <summary>A second set of the client's configuration for the scripts; later changes of the first don't reach it.</summary>
[LuaClass("ZubGameConfig")]
public static class ZubGameConfig
{
    [Lua]
    public const string assetBase = "";

    [Lua]
    public const string modelBase = "/res/model";

    [Lua]
    public const string mapBase = "/res/map";

    [Lua]
    public static string? resBaseUrl { get; set; }

    [Lua]
    public static string? appBaseUrl { get; set; }

    [Lua]
    public static string? srvListUrl { get; set; }

    [Lua]
    public static string? appidYunVa { get; set; }

    [Lua]
    public static string? ptid { get; set; }

    [Lua]
    public static string? dataBaseUrl { get; set; }

    [Lua]
    public static string? dbBaseUrl { get; set; }

    [Lua]
    public static string? baseUrl { get; set; }

    [Lua]
    public static string? urlNew { get; set; }

    [Lua]
    public static string? cdnNum { get; set; }

    [Lua]
    public static string? errorReportUrl { get; set; }

    [Lua]
    public static string? reportListUrl { get; set; }

    [Lua]
    public static string? reportDataUrl1 { get; set; }

    [Lua]
    public static string? reportDataUrl2 { get; set; }

    [Lua]
    public static string? reviewId { get; set; }

    [Lua]
    public static string key { get; set; } = Deployment.Text("socketKey");

    [Lua]
    public static string[]? baseUrlArr { get; set; }

    [Lua]
    public static bool isReview { get; set; }

    [Lua]
    public static int slgMapkind { get; set; }

    [Lua]
    public static bool isCDK { get; set; } = true;

    [Lua]
    public static bool sdkInited { get; set; }

    [Lua]
    public static bool isPhoneBind { get; set; } = true;

    [Lua]
    public static bool isAllCheckCDN { get; set; }

    [Lua]
    public static bool isProcotol { get; set; } = true;

    [Lua]
    public static bool openDLgame { get; set; }

    [Lua]
    public static string ip { get; set; } = "";
}
