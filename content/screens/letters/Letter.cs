using Content.Art;
using Content.Screens.Bag;
using Engine;

namespace Content.Screens.Letters;

/// <summary>A longer text to read, under a title. Below it may lie what came with it.</summary>
internal static class Letter
{
    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("letter");
        // Not over the list of letters, which has its own.
        var veil = Blocks.Veil(root);
        var panel = blocks.Sheet(root);
        var title = blocks.Title(panel, "Title", "");
        var page = panel.Child("Page").Fills();
        (page.Rect!.offsetMin, page.Rect.offsetMax) = (new(48, 160), new(-48, -116));
        var text = Blocks.MarkedText(page.Child("Text", 622, 0), 28);
        (text.Alignment, text.Wraps, text.LineSpacing) = (0, true, 1.3f);
        Blocks.Scrolls(page, text.Object);
        // Shows that the text goes on. As high as its last line, which is an empty one.
        var more = page.Child("More", 622, 44).HangsOn(0.5f, 0).At(0, 22);
        blocks.Picture(more, "fade").Color = Palette.Dusk.ToUi();
        var gifts = panel.Child("Gifts", 622, ThingCard.Height).HangsOn(0.5f, 0).At(0, 236);
        Blocks.RunsAsLine(gifts, 16);
        var close = blocks.MainButton(panel, "Close", "", 264).At(0, -388);
        return root.Fades().LedBy(blocks, "letters/Letter",
            ("veil", veil), ("title", title), ("page", page.Rect), ("text", text), ("gifts", blocks.ListOf(gifts, ThingCard.Name)),
            ("close", close.Object), ("closeLabel", close.Object.GetDown<UiText>(true)!));
    }
}
