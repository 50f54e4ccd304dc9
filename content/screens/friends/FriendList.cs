/*
 * Builds the list of friends and the template for one line of it. Compose sets up a sheet with a
 * scrolling column and a notice for when there is nobody to show; ListOf ties the column to the
 * template by the name friend_line, so ComposeLine must give its template that same name. Both
 * methods end by handing their parts, under fixed keys, to the scripts friends/FriendList and
 * friends/FriendLine. Names, descriptions and the like are blank until then.
 */
using Content.Art;
using Engine;

namespace Content.Screens.Friends;

/// <summary>The player's friends, those who ask to be one, and people to get to know.</summary>
internal static class FriendList
{
    /// <summary>
    /// Shared by the column's cells and the template, so that a line is as large as its cell.
    /// </summary>
    private const float Width = 632, Height = 128;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("friend_list");
        Blocks.Veil(root);
        var panel = blocks.Sheet(root);
        var close = blocks.RoundButton(panel, "Close", "back").HangsOn(0, 1).At(64, -60);
        blocks.Title(panel, "Title", "好友");
        var chat = blocks.RoundButton(panel, "Chat", "chat").HangsOn(1, 1).At(-64, -60);
        var page = panel.Child("Page", Width + 16, 776).At(0, -56);
        var lines = page.Child("Lines");
        Blocks.ArrangesInColumns(lines, 1, Width, Height);
        Blocks.Scrolls(page, lines);
        var empty = blocks.Nothing(page, "keepers", "附近还没有别的守灯人");
        return root.Fades().LedBy(blocks, "friends/FriendList", ("close", close), ("chat", chat), ("lines", blocks.ListOf(lines, "friend_line", @long: true)), ("empty", empty));
    }

    public static SceneObject ComposeLine(Blocks blocks)
    {
        var line = SceneObject.Template("friend_line", rect: true);
        line.Layer = SceneLayers.Interface;
        line.Size(Width, Height);
        blocks.Picture(line.Child("Back").Fills(-4), "card");
        var face = blocks.Picture(line.Child("Face", 88, 88).HangsOn(0, 0.5f).At(64, 0), "keeper_01");
        var name = blocks.Words(line.Child("Name", 288, 44).At(-48, 20), "", 32, Palette.WarmWhite, TextStyle.Bold);
        var about = blocks.Words(line.Child("About", 288, 36).At(-48, -24), "", 24, Palette.WarmWhite.Fade(0.7f));
        foreach (var text in (UiText[])[name, about]) Blocks.OnOneLine(text, 14).Alignment = 3;
        // One of the first three shows, as it fits.
        var talk = Button("Talk", "chat", -164);
        // Accept stands where Talk does, and Leave where Ask does: two places, 164 and 60 in from
        // the right edge. Two buttons shown in one place would cover each other.
        var accept = Button("Accept", "check", -164);
        var ask = Button("Ask", "plus", -60);
        var leave = Button("Leave", "cross", -60);
        return line.ItemOf(blocks, "friends/FriendLine",
            ("face", face), ("name", name), ("about", about), ("talk", talk), ("news", blocks.Mark(talk, 34, 34)), ("accept", accept), ("ask", ask), ("leave", leave));

        SceneObject Button(string name, string icon, float x) => blocks.RoundButton(line, name, icon).HangsOn(1, 0.5f).At(x, 0);
    }
}
