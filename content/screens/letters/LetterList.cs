/*
 * Builds the list of letters and the template for one line of it. Compose makes a sheet with a
 * scrolling column and a notice for when no letter has come; ListOf finds the line by the name
 * letter_line, which ComposeLine gives to its template. The scripts letters/LetterList and
 * letters/LetterLine get the parts by key, with title and date still empty.
 */
using Content.Art;
using Engine;

namespace Content.Screens.Letters;

/// <summary>All letters that the player has received.</summary>
internal static class LetterList
{
    private const float Width = 632;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("letter_list");
        Blocks.Veil(root);
        var panel = blocks.Sheet(root);
        var close = blocks.RoundButton(panel, "Close", "back").HangsOn(0, 1).At(64, -60);
        blocks.Title(panel, "Title", "信箱");
        var page = panel.Child("Page", Width + 16, 776).At(0, -56);
        var lines = page.Child("Lines");
        // The height of 128 is written again in ComposeLine; change both together, or lines and
        // cells no longer match.
        Blocks.ArrangesInColumns(lines, 1, Width, 128);
        Blocks.Scrolls(page, lines);
        var empty = blocks.Nothing(page, "letter", "还没有信，海鸥还在路上");
        return root.Fades().LedBy(blocks, "letters/LetterList", ("close", close), ("lines", blocks.ListOf(lines, "letter_line", @long: true)), ("empty", empty));
    }

    public static SceneObject ComposeLine(Blocks blocks)
    {
        var line = SceneObject.Template("letter_line", rect: true);
        line.Layer = SceneLayers.Interface;
        line.Size(Width, 128);
        // Takes the pointer for the whole line, so a press counts anywhere on it.
        blocks.Picture(line.Child("Back").Fills(-4), "card").TakesPointer = true;
        var sign = blocks.Icon(line, "letter", 56, Palette.Gold).HangsOn(0, 0.5f).At(64, 0);
        var title = blocks.Words(line.Child("Title", 400, 48).At(12, 20), "", 32, Palette.WarmWhite, TextStyle.Bold);
        var date = blocks.Words(line.Child("Date", 400, 36).At(12, -26), "", 24, Palette.WarmWhite.Fade(0.7f));
        foreach (var text in (UiText[])[title, date]) Blocks.OnOneLine(text, 20).Alignment = 3;
        // Begins 536 from the line's left edge (632 - 56 - 40), 8 after the title and date end at
        // 528.
        var gifts = line.Child("Gifts", 80, 80).HangsOn(1, 0.5f).At(-56, 0);
        blocks.Picture(gifts, "goods_chest");
        // The mark sits at the sign's upper right corner: 228 left of the line's middle is 88 from
        // its left edge, and the sign ends at 92.
        return line.ItemOf(blocks, "letters/LetterLine", ("sign", sign.Get<Image>()!), ("title", title), ("date", date), ("gifts", gifts), ("mark", blocks.Mark(line, -228, 24)));
    }
}
