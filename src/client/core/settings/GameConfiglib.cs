namespace zub.game;

/// <summary>Content addresses.</summary>
public static class GameConfiglib
{
    public const string assetBase = "";
    public const string modelBase = "/res/model";
    public const string mapBase = "/res/map";

    public static string? resBaseUrl { get; set; }

    public static string? appBaseUrl { get; set; }

    public static string? srvListUrl { get; set; }

    public static string? dataBaseUrl { get; set; }

    public static string? upbyteUrl { get; set; }

    public static string? downbyteUrl { get; set; }

    public static int resVersion { get; set; }

    public static bool LuaEncode { get; set; }
}
