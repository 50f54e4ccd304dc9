using Engine;

namespace zub.game.model;

/// <summary>
/// The client's configuration: addresses from the packaged start configuration and the configuration server, and the
/// key of the server connection. Scripts may change everything.
/// </summary>
[LuaClass("zub.game.model.GameConfig")]
public static class GameConfig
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
    public static string wssUrl { get; set; } = "";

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

    /// <summary>The picture of a shop's title, the same for every kind of shop.</summary>
    [Lua]
    public static string ShopTitle(int type) => "rsyz_04";

    /// <summary>The picture of a shop's clerk, the same for every kind of shop.</summary>
    [Lua]
    public static string ShopClerk(int type) => "ranshaoyuanzheng_32";

    /// <summary>Forgets where content comes from, so that the next start asks again.</summary>
    [Lua]
    public static void Clean()
    {
        resBaseUrl = null;
        dataBaseUrl = null;
        dbBaseUrl = null;
    }
}
