/*
 * Turns markup into the text that is shown, and notes where its pictures and clickable words lie.
 * Convert walks the tags once, fills two new lists and swaps them in at the end; the text setter
 * calls it first, then MakeImages builds an object for each noted picture. Positions count
 * characters of the shown text, including tags that stay in it, so drawing and clicks can find
 * their places by them.
 */
using System.Text;
using System.Text.RegularExpressions;
using Engine;
using zub.ui;

namespace uiext;

/// <summary>From what was written to what is shown.</summary>
public sealed partial class CustomText
{
    private const int LargestPicture = 500;
    private const string ClickStart = "<click", ClickEnd = "</click";

    /// <summary>
    /// Shared by all texts, so one Convert must be done before another begins.
    /// </summary>
    private static readonly StringBuilder sb = new();

    private List<ClickInfo> mClickList = [];
    private List<ImgInfo> mImgList = [];

    public override void FindTags(string written, List<TextTag> into)
    {
        base.FindTags(written, into);
        foreach (Match tag in mRichRegex().Matches(written))
        {
            // Click tags are found here by their beginning alone, whatever parameters follow.
            var closes = tag.Value.StartsWith(ClickEnd, StringComparison.Ordinal);
            if (closes || tag.Value.StartsWith(ClickStart, StringComparison.Ordinal)) AddTag(into, tag.Index, tag.Index + tag.Length, closes: closes);
        }
    }

    /// <summary>Notes pictures and words to click, and takes the tags of the latter away. Lines break at no blank.</summary>
    private string Convert(string markup)
    {
        // Clears what the last conversion left, including one that ended in an exception.
        sb.Clear();
        var (clicks, pictures) = (new List<ClickInfo>(), new List<ImgInfo>());
        var read = 0;
        foreach (Match tag in mRichRegex().Matches(markup))
        {
            var words = markup[read..tag.Index];
            var name = tag.Value;
            read = tag.Index + tag.Length;
            if (name.StartsWith("<quad", StringComparison.Ordinal))
            {
                sb.Append(words);
                // A size that is missing or too large for an int falls back to the font size; 900
                // becomes 500.
                var size = int.TryParse(mSizeRegex().Match(name).Groups[1].ValueSpan, out var written) ? Math.Min(written, LargestPicture) : Size;
                // The length before the tag is added is the index where the tag will stand.
                pictures.Add(new ImgInfo(sb.Length, mSprireNameRegex().Match(name).Groups[1].Value, size));
                sb.Append(name);
                continue;
            }
            sb.Append(UIUtil.ReplaceEmptyToUnicode(words));
            // For "<click param=shop>Buy</click>" the tag is left out, pos is 0 and len becomes 3
            // at the closing tag. Tags kept in between count too: "<b>Hi</b>" makes it 9.
            if (name.StartsWith(ClickStart, StringComparison.Ordinal)) clicks.Add(new ClickInfo(sb.Length, mParamRegex().Match(name).Groups[1].Value));
            else if (!name.StartsWith(ClickEnd, StringComparison.Ordinal)) sb.Append(name);
            else if (clicks.Count > 0) clicks[^1].len = sb.Length - clicks[^1].pos;
            else throw new FormatException("</click> without <click> in: " + markup);
        }
        // Both lists change only here, after all tags were read, so a FormatException leaves the
        // former ones in place.
        sb.Append(UIUtil.ReplaceEmptyToUnicode(markup[read..]));
        (mClickList, mImgList) = (clicks, pictures);
        return sb.ToString();
    }

    private void MakeImages()
    {
        // Backwards, so that a child leaving the list does not shift those still to come.
        for (var i = Transform.ChildCount - 1; i >= 0; i--) InlinePictures.Drop(Transform.Child(i));
        foreach (var picture in mImgList)
        {
            // Place relies on img being set, so pictures must be made before they are laid out.
            picture.img = InlinePictures.Make(this);
            InlinePictures.Show(picture.img, picture.spriteName);
        }
    }

    /// <summary>
    /// The shortest match ends at the first closing bracket; a tag broken over two lines is not
    /// matched and stays plain text.
    /// </summary>
    [GeneratedRegex("<.*?>")]
    private static partial Regex mRichRegex();

    [GeneratedRegex("img=([a-zA-Z0-9_]+)")]
    private static partial Regex mSprireNameRegex();

    [GeneratedRegex(@"\s+size=([0-9]+)")]
    private static partial Regex mSizeRegex();

    /// <summary>
    /// Takes everything up to the bracket, blanks included, so param should come last in its tag.
    /// </summary>
    [GeneratedRegex(@"\s+param=([^>]+)>?")]
    private static partial Regex mParamRegex();

    /// <summary>A picture, at the character of the shown text where its tag begins.</summary>
    private sealed class ImgInfo(int pos, string spriteName, int size) : IInlinePicture
    {
        public Image? img { get; set; }

        public int Tag { get; } = pos;

        public Sprite? Placed { get; set; }

        public string spriteName { get; } = spriteName;

        /// <summary>Width and height.</summary>
        public int size { get; } = size;
    }

    /// <summary>Words to click, from a character of the shown text on.</summary>
    private sealed class ClickInfo(int pos, string clickParam)
    {
        public int pos { get; } = pos;

        /// <summary>
        /// Stays 0 until the closing tag is read.
        /// </summary>
        public int len { get; set; }

        public string clickParam { get; } = clickParam;

        /// <summary>
        /// Set for a clicked stretch; FillMesh draws the background only while it is true.
        /// </summary>
        public bool isClickEffect { get; set; }

        /// <summary>How far the highlight has grown from below, 0 to 1.</summary>
        public float clickEffectValue { get; set; } = 1;

        /// <summary>One for each line.</summary>
        public List<Rect> boxes { get; } = [];
    }
}
