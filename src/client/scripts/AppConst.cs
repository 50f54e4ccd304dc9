/*
 * Mixes compile-time constants with three settable connection values, which stay empty or 0 until
 * something assigns them.
 */
using Engine;

/// <summary>Constants of the scripts' host.</summary>
public static class AppConst
{
    public const bool DebugMode = true;
    public const bool ApplicationDataPath = false;
    public const bool ExampleMode = false;
    public const bool UpdateMode = false;
    public const bool LuaByteMode = true;
    public const bool LuaBundleMode = true;
    public const int TimerInterval = 1;
    public const int GameFrameRate = 30;
    public const string AppName = "Teskor";
    public const string LuaTempDir = "Lua/";
    /// <summary>
    /// Follows AppName, so it is "Teskor_" now.
    /// </summary>
    public const string AppPrefix = AppName + "_";
    /// <summary>
    /// LuaLoader.AddBundle cuts this ending off a package's name: "lua/lua.qpk" is registered as
    /// "lua".
    /// </summary>
    public const string ExtName = ".qpk";
    public const string AssetDir = "StreamingAssets";
    public const string WebUrl = "http://127.0.0.1:7000/";

    public static string UserId { get; set; } = "";

    public static int SocketPort { get; set; }

    public static string SocketAddress { get; set; } = "";

    /// <summary>
    /// Built anew at each read from the application folder, giving a path that ends in "/Teskor".
    /// </summary>
    public static string FrameworkRoot => Folders.Application + "/" + AppName;
}
