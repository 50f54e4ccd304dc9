using System.Text.RegularExpressions;
using Engine;

namespace Teskor;

/// <summary>Checks and cleans what players write.</summary>
public static partial class LuaUtil
{
    /// <summary>Letters, digits and Chinese characters, also the compatible ones, and no underline.</summary>
    [GeneratedRegex(@"^[\w\u4E00-\u9FA5\uF900-\uFA2D-[_]]*\z")]
    private static partial Regex NamePattern { get; }

    [GeneratedRegex(@"(\ud83c[\udf00-\udfff])|(\ud83d[\udc00-\ude4f\ude80-\udeff])|[\u2600-\u2B55]")]
    private static partial Regex EmojiPattern { get; }

    /// <summary>Some patterns take for ever with some names.</summary>
    private static TimeSpan LongestMatch => TimeSpan.FromSeconds(1);

    /// <summary>Whether all characters stand for numbers, in any script.</summary>
    [Lua] public static bool IsNumeric(string? str) => !string.IsNullOrEmpty(str) && str.All(char.IsNumber);

    /// <summary>Whether nothing but 0 to 9 is in the text.</summary>
    [Lua] public static bool IsNumber(string strNumber) => strNumber.All(char.IsAsciiDigit);

    /// <summary>Whether a name is allowed, by the usual pattern or another one.</summary>
    [Lua]
    public static bool MatchNameStr(string s, string? pattern) => string.IsNullOrEmpty(pattern) ? NamePattern.IsMatch(s) : Regex.IsMatch(s, pattern, RegexOptions.None, LongestMatch);

    /// <summary>Lets no line break at a space.</summary>
    [Lua] public static string NoBreakSpace(string str) => str.Replace(' ', '\u00A0');

    /// <summary>
    /// What a player has written, for a text with tags: it is shown as it was typed, and nothing in it works as a tag.
    /// </summary>
    [Lua] public static string AsTyped(string? str) => str?.Replace("<", "<\u200B") ?? "";

    /// <summary>Removes all characters beyond the first 65,536, such as most emoji.</summary>
    [Lua] public static string DisposeEmoji(string strText) => string.Concat(strText.Where(static c => !char.IsSurrogate(c)));

    /// <summary>Whether there is an emoji of the chat; gives the text without them.</summary>
    [Lua]
    public static bool ChatMatchEmoji(string str, out string result)
    {
        result = EmojiPattern.Replace(str, "");
        return result.Length < str.Length;
    }
}
