using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Engine;
using uiext;
using zub;
using zub.game.evt;

namespace common;

/// <summary>A notice whose coloured links the scripts open: <c>&lt;a href=https://example.org&gt;more&lt;/a&gt;</c>.</summary>
[Stored("common.LinkButton")]
public sealed partial class LinkButton : UiText, IPointerClick
{
    /// <summary>How far beside a link a finger may come down: with it, a line is large enough to touch.</summary>
    private const float Reach = 26;

    private readonly List<HrefInfo> m_HrefInfos = [];
    private readonly StringBuilder s_TextBuilder = new();

    private string? converted;
    private string shown = "";

    /// <summary>The tag before every link; the next text takes it.</summary>
    [Stored] public string linkColor { get; set; } = "<color=yellow>";

    /// <summary>Kept for templates; clicks are an event of the game.</summary>
    public UiEvent<string> onHrefClick { get; set; } = new();

    protected override string DrawnText
    {
        get
        {
            if (converted != text) Convert(text);
            return shown;
        }
    }

    public override void FindTags(string written, List<TextTag> into)
    {
        base.FindTags(written, into);
        foreach (Match link in s_HrefRegex().Matches(written)) AddTags(into, link, link.Groups[2]);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!UiSpace.ScreenToLocal(OwnRect, e.Position, e.PressCamera, out var point)) return;
        LayOut();
        var nearest = m_HrefInfos.MinBy(DistanceTo);
        if (nearest != null && DistanceTo(nearest) <= Reach) Messenger.Tell(UIEventType.NOTICE_LINK, nearest.name);

        float DistanceTo(HrefInfo link)
        {
            TextPlaces.Boxes(this, link.startIndex, link.endIndex, link.boxes);
            return link.boxes.Select(box => Vector2.Distance(point, Vector2.Clamp(point, box.Min, box.Max))).DefaultIfEmpty(float.MaxValue).Min();
        }
    }

    private void Convert(string written)
    {
        converted = written;
        s_TextBuilder.Clear();
        m_HrefInfos.Clear();
        var read = 0;
        foreach (Match link in s_HrefRegex().Matches(written))
        {
            var (start, words) = (s_TextBuilder.Append(written, read, link.Index - read).Length, link.Groups[2].Value);
            s_TextBuilder.Append(linkColor).Append(words).Append("</color>");
            m_HrefInfos.Add(new HrefInfo(start, s_TextBuilder.Length, link.Groups[1].Value, words));
            read = link.Index + link.Length;
        }
        shown = s_TextBuilder.Append(written, read, written.Length - read).ToString();
    }

    [GeneratedRegex(@"<a href=([^>\n\s]+)>(.*?)(</a>)", RegexOptions.Singleline)]
    private static partial Regex s_HrefRegex();

    /// <summary>A link, by the characters of the shown text from the first up to the one behind the last.</summary>
    /// <param name="name">Where it leads.</param>
    /// <param name="url">Its words.</param>
    private sealed record HrefInfo(int startIndex, int endIndex, string name, string url)
    {
        public List<Rect> boxes { get; } = [];
    }
}
