/*
 * Rewrites written text into the marked-up string that is drawn, and records where its links land.
 * GetOutputText copies the text piece by piece through AppendWithGaps into one reused builder and
 * refills m_HrefInfos, which OnPointerClick reads to find the link under a click. FindTags
 * searches the written form with the same patterns and the same IsEmoji test, so both agree on
 * what is markup.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Engine;
using zub.ui;

namespace uiext;

/// <summary>From what was written to what is shown.</summary>
public partial class TextWithIcon
{
    private const string ColorStart = "<color=", ColorEnd = "</color>";

    private readonly List<HrefInfo> m_HrefInfos = [];
    private readonly StringBuilder s_TextBuilder = new();

    /// <summary>Colours the links and notes where they are, and turns "#01" to "#27" into gaps for emoji.</summary>
    public string GetOutputText(string txt)
    {
        s_TextBuilder.Clear();
        m_HrefInfos.Clear();
        var read = 0;
        foreach (Match link in s_HrefRegex().Matches(txt))
        {
            AppendWithGaps(txt, read, link.Index);
            // Taken before the colour tag goes in, so the range spans both tags: with a
            // 14-character opening tag, a link "Buy" at the very beginning covers 0 to 25 (14 + 3
            // + 8).
            var (words, start) = (link.Groups[2], s_TextBuilder.Length);
            s_TextBuilder.Append(linkColor);
            AppendWithGaps(txt, words.Index, words.Index + words.Length);
            s_TextBuilder.Append(ColorEnd);
            m_HrefInfos.Add(new HrefInfo(link.Groups[1].Value, start, s_TextBuilder.Length));
            read = link.Index + link.Length;
        }
        AppendWithGaps(txt, read, txt.Length);
        return s_TextBuilder.ToString();
    }

    public override void FindTags(string written, List<TextTag> into)
    {
        base.FindTags(written, into);
        foreach (Match link in s_HrefRegex().Matches(written)) AddTags(into, link, link.Groups[2]);
        foreach (var emoji in s_ImgReg().EnumerateMatches(written))
        {
            if (IsEmoji(written, emoji)) AddTag(into, emoji.Index, emoji.Index + emoji.Length, TagKind.Quad);
        }
    }

    private void AppendWithGaps(string txt, int from, int to)
    {
        // The span is cut at its end but not at its front, so that match indexes stay indexes into
        // txt.
        foreach (var emoji in s_ImgReg().EnumerateMatches(txt.AsSpan(0, to), from))
        {
            if (!IsEmoji(txt, emoji)) continue;
            s_TextBuilder.Append(txt, from, emoji.Index - from).AppendFormat(CultureInfo.InvariantCulture, UIUtil.WrapImgStr, txt.Substring(emoji.Index + 1, 2), ImgSize);
            from = emoji.Index + emoji.Length;
        }
        s_TextBuilder.Append(txt, from, to - from);
    }

    /// <summary>
    /// Digits right behind an opening colour tag are a colour value, so they stay; so do 00 and
    /// numbers above EmojiCount.
    /// </summary>
    private static bool IsEmoji(string txt, ValueMatch found) =>
        int.Parse(txt.AsSpan(found.Index + 1, 2), CultureInfo.InvariantCulture) is >= 1 and <= UIUtil.EmojiCount && !txt.AsSpan(0, found.Index).EndsWith(ColorStart);

    /// <summary>
    /// Singleline lets the words of a link run over line breaks; the lazy group ends them at the
    /// first closing tag.
    /// </summary>
    [GeneratedRegex(@"<a[0-9]?href=([^>\n\s]+)>(.*?)(</a>)", RegexOptions.Singleline)]
    private static partial Regex s_HrefRegex();

    [GeneratedRegex("#([0-9]{2})")]
    private static partial Regex s_ImgReg();
}
