/*
 * Builds the chat as a sheet over a veil, and the template for one of its lines. Compose stacks
 * the lines, a row of emoji, and a field with its button, then hands them to the script by name.
 * The list of lines is a long one, so only those in view have objects. A hidden ruler is set up
 * like a line, so what changes the look of one must change the other.
 */
using Content.Art;
using Engine;
using uiext;

namespace Content.Screens.Chat;

/// <summary>What people tell each other, in the bay or alone with a friend, with a line to write and emoji to choose from.</summary>
internal static class ChatScreen
{
    private const float Width = 632, Touch = 88;
    private const int EmojiCount = 18;
    private const int LineSize = 28;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("chat");
        Blocks.Veil(root);
        var panel = blocks.Sheet(root);
        var close = blocks.RoundButton(panel, "Close", "back").HangsOn(0, 1).At(64, -60);
        var title = blocks.Title(panel, "Title", "");
        var friends = blocks.RoundButton(panel, "Friends", "keepers").HangsOn(1, 1).At(-64, -60);

        // It shares its middle with the page and is larger by 32 and 24, so a rim of 16 at the
        // sides and 12 above and below stays around the lines.
        blocks.Picture(panel.Child("Hollow", Width + 32, 572).At(0, 54), "field");
        var page = panel.Child("Page", Width, 548).At(0, 54);
        var lines = page.Child("Lines");
        var column = lines.Add<ColumnGroup>();
        (column.Spacing, column.ExpandWidth, column.ExpandHeight, column.Padding) = (14, true, false, new(4, 4, 8, 8));
        Blocks.Scrolls(page, lines);
        var empty = blocks.Nothing(page, "chat", "海面很安静，说点什么吧");
        // The column keeps 4 free on each side, so a line is 632 - 8 = 624 wide. The ruler has the
        // same width and text size, and so breaks a text at the same places.
        var ruler = Blocks.MarkedText(page.Child("Ruler", Width - 8), LineSize);
        ruler.Object.SetActive(false);

        var emoji = Emoji(blocks, panel.Child("Emoji", Width + 24, Touch).At(0, -286));
        // The field reaches from -332 to 148 and the button from 172 to 332: a gap of 24, and
        // together as wide as the hollow above.
        var field = blocks.Field<EmojiLine>(panel, "Field", "说点什么……", 480, limit: 100).At(-92, -388);
        // Grey until there is something to send.
        var send = blocks.MainButton(panel, "Send", "发送", 160).At(252, -388);
        send.Object.Add<GrayObject>().SetGray(true);
        return root.Fades().LedBy(blocks, "chat/Chat",
            ("close", close), ("title", title), ("friends", friends), ("newFriends", blocks.Mark(friends, 34, 34)),
            ("page", page.Rect!), ("lines", blocks.ListOf(lines, "chat_line", @long: true)), ("empty", empty), ("ruler", ruler), ("emoji", emoji.Transform), ("field", field), ("send", send.Object));
    }

    /// <summary>One row to drag sideways; the scripts paint it.</summary>
    private static SceneObject Emoji(Blocks blocks, SceneObject window)
    {
        Blocks.TakesPresses(window);
        window.Add<ClipMask>();
        var row = window.Child("Row", EmojiCount * Touch, Touch);
        (row.Rect!.anchorMin, row.Rect.anchorMax, row.Rect.pivot) = (new(0, 0.5f), new(0, 0.5f), new(0, 0.5f));
        // Anchors and pivot are at the left middle by now, so this lays the row's left edge on the
        // window's. With the pivot in the middle, half of its 18 * 88 = 1584 would lie out of
        // reach on the left.
        row.At(0, 0);
        for (var i = 0; i < EmojiCount; i++)
        {
            // Names count from 1 but places from 0: "1" has its middle at 44 and "18" at 1540,
            // which ends exactly with the row.
            var emoji = row.Child($"{i + 1}", Touch, Touch).HangsOn(0, 0.5f).At((i + 0.5f) * Touch, 0);
            Blocks.TakesPresses(emoji);
            // A soft light until the emoji is there; an image without a picture is a white square.
            blocks.Picture(emoji.Child("Face", 64, 64), "glow");
        }
        var view = window.Add<ScrollRectEx>();
        (view.Content, view.Viewport, view.Vertical) = (row.Rect, window.Rect, false);
        return row;
    }

    public static SceneObject ComposeLine(Blocks blocks)
    {
        var line = SceneObject.Template("chat_line", rect: true);
        line.Layer = SceneLayers.Interface;
        line.Size(Width, 40);
        // The text sits on the line itself, not on a child, and so takes the line's width.
        return line.ItemOf(blocks, "chat/ChatLine", ("text", Blocks.MarkedText(line, LineSize)));
    }
}
