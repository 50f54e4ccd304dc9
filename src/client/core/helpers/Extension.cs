using System.Text.RegularExpressions;
using Engine;

namespace zub;

/// <summary>Small operations on texts, numbers, places, objects, files and collections.</summary>
[LuaClass("zub.Extension")]
public static partial class Extension
{
    [GeneratedRegex(@"^-?[0-9]+\.?[0-9]*\z")]
    private static partial Regex _numMatch { get; }

    /// <summary>Whether the text is a decimal number, with a minus sign and a decimal point at most.</summary>
    [Lua]
    public static bool IsNum(this string str) => _numMatch.IsMatch(str);

    [Lua]
    public static string? TrimEndString(this string? s, string? searchStr) =>
        s != null && searchStr != null && s.EndsWith(searchStr, StringComparison.Ordinal) ? s[..^searchStr.Length] : s;

    [Lua]
    public static string ToInitialUpper(this string str) => char.ToUpperInvariant(str[0]) + str[1..];

    /// <summary>The texts that the filter accepts.</summary>
    [Lua]
    public static string[] Match(this string[] arr, Func<string, bool> filter) => [.. arr.Where(filter)];

    /// <summary>The sign as +1 or -1; 0 has none and gives "not a number".</summary>
    [Lua]
    public static float Normalize(this float val) => val / MathF.Abs(val);

    [Lua]
    public static int NormalizeToInt(this float val) => MathF.Sign(val);

    [Lua]
    public static int NormalizeToInt(this int val) => Math.Sign(val);
}
