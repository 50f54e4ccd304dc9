using System.Text;

namespace Engine;

/// <summary>A text of which more and more characters are shown, with the tags around them in place.</summary>
public sealed class GrowingText
{
    /// <summary>Stands for a picture among the characters.</summary>
    private const char Gap = '\u00A0';

    private readonly string text;
    private readonly List<TextTag> tags = [];
    private readonly StringBuilder part = new();

    /// <param name="shownBy">What is a tag to it is none of the characters.</param>
    public GrowingText(string text, UiText? shownBy)
    {
        this.text = text;
        if (shownBy.Alive()) shownBy.FindTags(text, tags);
        else TextTags.Find(text, tags);
        var at = 0;
        foreach (var tag in tags)
        {
            part.Append(text, at, tag.Start - at);
            if (tag.Kind == TagKind.Quad) part.Append(Gap);
            at = tag.End;
        }
        Plain = part.Append(text, at, text.Length - at).ToString();
    }

    /// <summary>The characters that are shown one by one: those outside of tags, and a blank for each picture.</summary>
    public string Plain { get; }

    /// <summary>The text up to so many characters, without the tags that would hold none.</summary>
    public string Part(int count)
    {
        if (count >= Plain.Length) return text;
        part.Clear();
        var (at, leftOut) = (0, 0);
        foreach (var tag in tags)
        {
            Take(tag.Start);
            at = tag.End;
            if (!tag.Closes && count == 0)
            {
                if (tag.Kind != TagKind.Quad) leftOut++;
                continue;
            }
            if (tag.Closes && leftOut > 0)
            {
                leftOut--;
                continue;
            }
            part.Append(text, tag.Start, tag.End - tag.Start);
            if (tag.Kind == TagKind.Quad) count--;
        }
        Take(text.Length);
        return part.ToString();

        void Take(int end)
        {
            var taken = Math.Min(count, end - at);
            if (taken <= 0) return;
            part.Append(text, at, taken);
            count -= taken;
            // Half a character shows nothing good.
            if (char.IsHighSurrogate(part[^1])) part.Length--;
        }
    }
}
