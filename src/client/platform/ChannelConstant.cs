using Engine;
using zub.sdk;

namespace zub.util;

/// <summary>
/// Channel and platform values that logins and tracking points carry. They keep their values through every restart.
/// </summary>
[LuaClass("zub.util.ChannelConstant")]
public sealed class ChannelConstant
{
    [Lua]
    public static string pf = "ADALV";

    [Lua]
    public static string snid = "15";

    /// <summary>The kind of device, set at the very start.</summary>
    [Lua]
    public static string? sourcePlatform;

    [Lua]
    public static int appPtid;

    [Lua]
    public static int subChannel;

    [Lua]
    public static string? extraChannel = "";

    [Lua]
    public static string productName = "";

    /// <summary>The zone of the accepted login.</summary>
    [Lua]
    public static string zone = "";

    [Lua]
    public static string downloadfrom = "";

    [Lua]
    public static string gameId = "78";

    [Lua]
    public static string subGameId = "2370";

    [Lua]
    public ChannelConstant()
    {
    }

    [Lua]
    public static string biPf
    {
        get
        {
            var channel = pf + "-" + SDKFactory.getInterface.biChannnel;
            return string.IsNullOrEmpty(extraChannel) ? channel : channel + "_" + extraChannel;
        }
    }

    [Lua]
    public static string pfChannel => SDKFactory.getInterface.pfChannel;

    [Lua]
    public static string compilePlatform => "Android";
}
