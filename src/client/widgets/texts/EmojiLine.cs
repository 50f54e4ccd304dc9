using System.Globalization;
using System.Numerics;
using Engine;

namespace uiext;

/// <summary>
/// Shows a line that the player writes with emoji in it. Each is one character there, from U+E001 on for the first, so that
/// the caret passes it in one step; whoever sends the line turns it into "#01".
/// </summary>
[Stored("uiext.EmojiLine")]
public sealed class EmojiLine : PicturedText
{
    private const char BeforeFirst = '\uE000', Last = '\uE01B';

    /// <summary>As wide as an emoji, and empty.</summary>
    private const char Gap = '\u3000';

    /// <summary>Of its width; the rest parts it from the next one.</summary>
    private const float Share = 0.92f;

    private readonly List<Emoji> emoji = [];
    private string drawn = "";

    public override string text
    {
        get => base.text;
        set
        {
            value ??= "";
            if (value == base.text) return;
            drawn = string.Create(value.Length, value, static (to, from) =>
            {
                for (var i = 0; i < to.Length; i++) to[i] = IsEmoji(from[i]) ? Gap : from[i];
            });
            base.text = value;
            ShowEmoji(value);
        }
    }

    protected override string DrawnText => drawn;

    private protected override IReadOnlyList<IInlinePicture> Pictures => emoji;

    private protected override Rect? RoomOf(IInlinePicture picture)
    {
        var letter = Shown.Chars[picture.Tag];
        return TextPlaces.BoxOf(this, letter.Line, letter.X, letter.X + letter.Advance);
    }

    private protected override void Place(int i, Rect gap)
    {
        var rect = emoji[i].img.Object.Rect!;
        rect.sizeDelta = new Vector2(gap.Width * Share);
        rect.anchoredPosition = TextPlaces.FromMiddle(this, gap.Center);
    }

    private static bool IsEmoji(char letter) => letter is > BeforeFirst and <= Last;

    private void ShowEmoji(string value)
    {
        var count = 0;
        for (var i = 0; i < value.Length; i++)
        {
            if (!IsEmoji(value[i])) continue;
            if (count == emoji.Count) emoji.Add(new Emoji(InlinePictures.Make(this)));
            emoji[count].Tag = i;
            InlinePictures.Show(emoji[count++].img, string.Create(CultureInfo.InvariantCulture, $"emoji{value[i] - BeforeFirst:00}obj0"));
        }
        foreach (var spare in emoji[count..]) InlinePictures.Drop(spare.img.Transform);
        emoji.RemoveRange(count, emoji.Count - count);
    }

    private sealed class Emoji(Image img) : IInlinePicture
    {
        public Image img { get; } = img;

        public int Tag { get; set; }

        public Sprite? Placed { get; set; }
    }
}
