using Content.Art;
using Engine;

namespace Content.Screens.Home;

/// <summary>A longer text to read, under a title.</summary>
internal static class Letter
{
    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("letter");
        Blocks.Veil(root);
        var panel = blocks.Panel(root, "Panel", 640, 840).Springs();
        var title = blocks.Title(panel, "Title", "");
        var page = panel.Child("Page", 544, 552).At(0, 16);
        var text = blocks.Words(page.Child("Text", 544, 0), "", 28, Palette.WarmWhite);
        (text.Alignment, text.Wraps, text.LineSpacing) = (0, true, 1.3f);
        Blocks.Scrolls(page, text.Object);
        // Shows that the text goes on; its last line is an empty one.
        var more = panel.Child("More", 544, 72).At(0, -224);
        blocks.Picture(more, "shade");
        var close = blocks.MainButton(panel, "Close", "知道了", 264).At(0, -336);
        return root.Fades().LedBy("common/Letter", ("title", title), ("text", text), ("close", close.Object));
    }
}
