using Content.Art;
using Engine;
using uiext;

namespace Content.Screens.Chat;

/// <summary>What people tell each other, in the bay or alone with a friend, with a line to write and emoji to choose from.</summary>
internal static class ChatScreen
{
    private const float Width = 560;
    private const int LineSize = 28;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("chat");
        Blocks.Veil(root);
        var panel = blocks.Panel(root, "Panel", 656, 1016).Springs();
        var close = blocks.RoundButton(panel, "Close", "back").HangsOn(0, 1).At(64, -60);
        var title = blocks.Title(panel, "Title", "");
        var friends = blocks.RoundButton(panel, "Friends", "keepers").HangsOn(1, 1).At(-64, -60);

        blocks.Picture(panel.Child("Hollow", Width + 32, 584).At(0, 96), "field");
        var page = panel.Child("Page", Width, 560).At(0, 96);
        var lines = page.Child("Lines");
        var column = lines.Add<ColumnGroup>();
        (column.Spacing, column.ExpandWidth, column.ExpandHeight, column.Padding) = (14, true, false, new(4, 4, 8, 8));
        Blocks.Scrolls(page, lines);
        var empty = blocks.Nothing(page, "chat", "海面很安静，说点什么吧");
        var ruler = Blocks.MarkedText(page.Child("Ruler", Width - 8), LineSize);
        ruler.Object.SetActive(false);

        var emoji = Blocks.MarkedText(panel.Child("Emoji", Width, 124).At(0, -276), 30);
        emoji.ImgSize = 56;
        var field = blocks.Field(panel, "Field", "说点什么……", 392, limit: 100).At(-84, -410);
        // Grey until there is something to send.
        var send = blocks.MainButton(panel, "Send", "发送", 140).At(206, -410);
        send.Object.Add<GrayObject>().SetGray(true);
        return root.Fades().LedBy("chat/Chat",
            ("close", close), ("title", title), ("friends", friends), ("newFriends", blocks.Mark(friends, 34, 34)),
            ("page", page.Rect!), ("lines", Scripting.ListOf(lines, "chat_line", @long: true)), ("empty", empty), ("ruler", ruler), ("emoji", emoji), ("field", field), ("send", send.Object));
    }

    public static SceneObject ComposeLine(Blocks blocks)
    {
        var line = SceneObject.Template("chat_line", rect: true);
        line.Layer = SceneLayers.Interface;
        line.Size(Width, 40);
        return line.ItemOf("chat/ChatLine", ("text", Blocks.MarkedText(line, LineSize)));
    }
}
