using System.Globalization;
using System.Text;
using Engine;
using zub.util;

namespace Teskor;

/// <summary>Hashes, codes, numbers and times.</summary>
public static partial class LuaUtil
{
    /// <summary>As 32 small hexadecimal digits.</summary>
    [Lua] public static string md5(string source) => CommonUtil.Md5Sum(source);

    [Lua] public static string HashToMD5Hex(string sourceStr) => CommonUtil.Md5Sum(sourceStr);

    [Lua]
    public static string md5file([GameFile] string file)
    {
        try
        {
            return CommonUtil.Md5File(file);
        }
        catch (Exception failure)
        {
            throw new IOException("md5file() fail, error:" + failure.Message, failure);
        }
    }

    /// <summary>A text as Base64.</summary>
    [Lua] public static string Encode(string message) => Convert.ToBase64String(Encoding.UTF8.GetBytes(message));

    [Lua] public static string Decode(string message) => Encoding.UTF8.GetString(Convert.FromBase64String(message));

    /// <summary>The nearest whole number, of two the even one.</summary>
    [Lua] public static int Int(object? o) => Convert.ToInt32(o, CultureInfo.InvariantCulture);

    [Lua] public static long Long(object? o) => Convert.ToInt64(o, CultureInfo.InvariantCulture);

    /// <summary>With two decimal places.</summary>
    [Lua] public static float Float(object? o) => (float)(Math.Round((double)NumberOf(o) * 100) / 100);

    /// <summary>From <paramref name="min"/> on and below <paramref name="max"/>.</summary>
    [Lua] public static int Random(int min, int max) => Rand.Range(min, max);

    [Lua] public static float Random(float min, float max) => Rand.Range(min, max);

    /// <summary>What follows the last "_".</summary>
    [Lua] public static string Uid(string uid) => uid[(uid.LastIndexOf('_') + 1)..];

    [Lua] public static Dictionary<string, string> LuaTableToDictionary(LuaTable luaTable) => luaTable.ToTexts();

    /// <summary>Milliseconds since the beginning of 1970, world time.</summary>
    [Lua] public static long GetTime() => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    /// <summary>The local time of an instant in seconds since the beginning of 1970.</summary>
    public static DateTime GetDateTime(long timeStamp) => DateTimeOffset.FromUnixTimeSeconds(timeStamp).LocalDateTime;

    private static float NumberOf(object? o) => Convert.ToSingle(o, CultureInfo.InvariantCulture);
}
