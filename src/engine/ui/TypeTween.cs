using System.Text;

namespace Engine;

/// <summary>Reveals a text from its first character to its last, with all of its tags in place.</summary>
internal sealed class TypeTween(UiText target, string end, float seconds) : ShareTween(seconds)
{
    private readonly List<TextTag> tags = [];
    private readonly StringBuilder shown = new();

    /// <summary>Characters outside of tags, and quads.</summary>
    private int length;

    private int count = -1;

    private protected override void ReadStart()
    {
        if (target.RichText) TextTags.Find(end, tags);
        length = end.Length;
        foreach (var tag in tags) length -= tag.End - tag.Start - (tag.Kind == TagKind.Quad ? 1 : 0);
    }

    private protected override void Show(float share)
    {
        var now = (int)MathF.Round(Math.Clamp(share, 0, 1) * length);
        if (now == count) return;
        count = now;
        target.text = now == length ? end : Part(now);
    }

    private string Part(int left)
    {
        shown.Clear();
        var at = 0;
        foreach (var tag in tags)
        {
            Take(at, tag.Start);
            if (tag.Kind != TagKind.Quad || left-- > 0) shown.Append(end, tag.Start, tag.End - tag.Start);
            at = tag.End;
        }
        Take(at, end.Length);
        if (shown.Length > 0 && char.IsHighSurrogate(shown[^1])) shown.Length--;
        return shown.ToString();

        void Take(int from, int to)
        {
            var taken = Math.Clamp(left, 0, to - from);
            shown.Append(end, from, taken);
            left -= taken;
        }
    }
}
