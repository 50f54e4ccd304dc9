/*
 * Measures and rewrites texts for the scripts. GetTextPreferredSize strips the tags with
 * WithoutTags, adds up the characters' advances to count lines, and takes the line height from
 * CalculateLineHeight. GetRichIconString turns links into colour tags in the shared s_TextBuilder,
 * then emoji marks into quads. Smaller helpers send a dialog message, rebuild a layout, set a font
 * or replace spaces.
 */
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Engine;
using zub.game.evt;
using zub.ui.ctrl;

namespace zub.ui;

/// <summary>What the scripts need for texts: their sizes, their marks and their fonts.</summary>
[LuaClass("zub.ui.UIUtil")]
public static partial class UIUtil
{
    /// <summary>What stands for an emoji in a text, by its number in two digits and its size.</summary>
    internal const string WrapImgStr = "<quad img=emoji{0}obj0 size={1} width=1.1 height=1 />";

    internal const int EmojiCount = 27;

    private static readonly Regex[] _richMatches = [ColorTag(), BoldTag(), ItalicTag(), SizeTag()];
    /// <summary>
    /// Shared by all calls, so each use clears it first; two threads must not build a text at once.
    /// </summary>
    private static readonly StringBuilder s_TextBuilder = new();

    [Lua]
    public static void ShowDialog(string name, LuaTable? data) =>
        Messenger.Tell(UIEventType.SHOW_DIALOG, name, new ShowDialogData { data = data, isHideCamera = false });

    [Lua]
    public static float CalculateLineHeight(UiText text)
    {
        Canvas.UpdateAll();
        var settings = text.SettingsFor(text.Shown.Extents * 0.5f);
        // The height is measured at the scale of the settings; dividing by it gives the height in
        // the text's own units.
        return text.Measuring.PreferredHeight("A", settings) * text.LineSpacing / settings.Scale;
    }

    /// <summary>The size of a text that is broken, between any two characters, where a line reaches the width.</summary>
    [Lua]
    public static Vector2 GetTextPreferredSize(UiText text, string content, float maxWidth, out int line)
    {
        var font = text.Font ?? Font.System;
        font.Request(content, text.Size, text.Style);
        line = 1;
        var (current, widest, largest) = (0, 0f, 0f);
        foreach (var character in WithoutTags(content))
        {
            if (character == '\n') continue;
            font.TryAdvance(character, text.Size, text.Style, out var exact);
            var advance = (int)exact;
            // A line that would exactly reach the width breaks too. With maxWidth 100 and advances
            // of 30, the fourth character would make 120, so line becomes 2 and current restarts
            // at 30.
            if (maxWidth <= current + advance)
            {
                line++;
                current = 0;
            }
            current += advance;
            widest = Math.Max(widest, current);
            largest = Math.Max(largest, advance);
        }
        // A text with no room left for its largest character takes the full width: with maxWidth
        // 100 and largest 30, a widest of 90 gives 100, but 60 stays 60.
        return new Vector2(largest > maxWidth - widest ? maxWidth : widest, CalculateLineHeight(text) * line);
    }

    /// <summary>Spaces at which a line does not break.</summary>
    [Lua] public static string ReplaceEmptyToUnicode(string content) => content.Replace(' ', '\u00A0');

    /// <summary>Shows links as yellow words, and a "%" with a number from 01 to 27 as that emoji.</summary>
    [Lua]
    public static string GetRichIconString(string txt, int imgSize)
    {
        s_TextBuilder.Clear();
        var end = 0;
        // The text between links is copied unchanged: "a<a href=x>b</a>c" becomes
        // "a<color=yellow>b</color>c".
        foreach (Match link in s_HrefRegex().Matches(txt))
        {
            s_TextBuilder.Append(txt, end, link.Index - end).Append("<color=yellow>").Append(link.Groups[2].ValueSpan).Append("</color>");
            end = link.Index + link.Length;
        }
        s_TextBuilder.Append(txt, end, txt.Length - end);
        // This runs after the links, so marks inside a link's words are replaced too. "%05"
        // becomes the quad of emoji05, with both digits kept; "%00" and "%28" stay as they are.
        return s_ImgReg().Replace(s_TextBuilder.ToString(), emoji =>
            int.TryParse(emoji.Groups[1].ValueSpan, out var number) && number is >= 1 and <= EmojiCount ? string.Format(WrapImgStr, emoji.Groups[1].Value, imgSize) : emoji.Value);
    }

    [Lua] public static void ForceRebuildLayoutImmediate(RectTransform rectTran) => Layout.RebuildNow(rectTran);

    [Lua]
    public static void SetTextFont(UiText? text, string fontName)
    {
        if (text.Alive()) text.Font = AssetBundleHelper.LoadUI<Font>($"font/ttf/{fontName}.qpk", fontName);
    }

    private static string WithoutTags(string content)
    {
        // Each pattern works on what the one before left: "<color=red><b>Hi</b></color>" becomes
        // "<b>Hi</b>", then "Hi".
        foreach (var tag in _richMatches)
        {
            foreach (Match match in tag.Matches(content)) content = content.Replace(match.Value, match.Groups[1].Value);
        }
        return content;
    }

    [GeneratedRegex(@"<color=\w*>(.*)</color>")]
    private static partial Regex ColorTag();

    [GeneratedRegex("<b>(.*)</b>")]
    private static partial Regex BoldTag();

    [GeneratedRegex("<i>(.*)</i>")]
    private static partial Regex ItalicTag();

    [GeneratedRegex("<size=[0-9]+>(.*)</size>")]
    private static partial Regex SizeTag();

    /// <summary>
    /// The words of a link may run over several lines, and end at the first closing tag.
    /// </summary>
    [GeneratedRegex(@"<a[0-9]?\s*href=([^>\n\s]+)>(.*?)(</a>)", RegexOptions.Singleline)]
    private static partial Regex s_HrefRegex();

    [GeneratedRegex(@"%(\d{2})")]
    private static partial Regex s_ImgReg();
}
