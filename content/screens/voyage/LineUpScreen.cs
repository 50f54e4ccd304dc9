/*
 * Builds the screen for choosing who sails, and two templates for it. Compose sets out two panels
 * at the lower edge, the choice with its scrolling cards and the hidden one about a single keeper,
 * and hands their parts to the script voyage/LineUp. ComposeCard makes the card that the list asks
 * for as line_up_card. ComposeName makes the label for a keeper on the stage; it has no script
 * bound here, only a component to follow with.
 */
using Content.Art;
using Engine;
using zub;

namespace Content.Screens.Voyage;

/// <summary>Who sails: over the stage with the chosen keepers, all others to choose from.</summary>
internal static class LineUpScreen
{
    private const float CardWidth = 122, CardHeight = 132;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("line_up");
        // Below all that can be pressed, and no place to press itself.
        var names = root.Child("Names").Fills();

        var back = blocks.BackButton(root);
        var title = Blocks.Rimmed(blocks.Words(root.Child("Title", 420, 64).HangsOn(0.5f, 1).At(0, -66), "", 44, Palette.Gold, TextStyle.Bold));
        var power = Blocks.Rimmed(blocks.Words(root.Child("Power", 420, 40).HangsOn(0.5f, 1).At(0, -114), "", 28, Palette.WarmWhite, TextStyle.Bold));

        // As many side by side as fit into the window.
        var choice = blocks.Panel(root, "Choice", -48, 552).At(0, 292);
        (choice.Rect!.anchorMin, choice.Rect.anchorMax) = (new(0, 0), new(1, 0));
        blocks.Words(choice.Child("Hint", 680, 40).HangsOn(0.5f, 1).At(0, -38), "点头像上阵或下阵，拖动守灯人换位置", 26, Palette.WarmWhite);
        // Part of the third row tells that there are more.
        var page = choice.Child("Page", -12, 364).At(0, 30);
        (page.Rect!.anchorMin, page.Rect.anchorMax) = (new(0, 0.5f), new(1, 0.5f));
        var cards = page.Child("Cards");
        // The page stretches with the window, less 48 for the panel and 12 for itself: a width of
        // 750 leaves 690, room for five cards of 122 before gaps are counted. Its height of 364
        // holds two rows of 132 and at most 100 of the third.
        Blocks.ArrangesInColumns(cards, Blocks.AsManyAsFit, CardWidth, CardHeight);
        Blocks.Scrolls(page, cards);
        var begin = blocks.MainButton(choice, "Begin", "出战", 400).At(0, -210);

        var about = blocks.Panel(root, "About", 686, 300).HangsOn(0.5f, 0).At(0, 182);
        var name = blocks.Words(about.Child("Name", 600, 56).HangsOn(0.5f, 1).At(0, -52), "", 40, Palette.Gold, TextStyle.Bold);
        var strength = blocks.Words(about.Child("Strength", 620, 40).HangsOn(0.5f, 1).At(0, -108), "", 28, Palette.WarmWhite);
        // The two buttons are 312 apart from middle to middle and 296 wide, which leaves a gap of
        // 16.
        var leave = blocks.QuietButton(about, "Leave", "留在岛上", 296).At(-156, -70);
        var stay = blocks.MainButton(about, "Stay", "一起出海", 296).At(156, -70);
        // Hidden at first, as it covers part of the same place as the choice; the script gets both
        // panels and can switch between them.
        about.SetActive(false);
        // The key line_up_card must stay the same as the template name in ComposeCard, and the
        // names on the left are what the script finds its parts by.
        return root.Fades().LedBy(blocks, "voyage/LineUp",
            ("names", names.Transform), ("back", back), ("title", title), ("power", power), ("choice", choice), ("cards", blocks.ListOf(cards, "line_up_card", @long: true)),
            ("begin", begin.Object), ("about", about), ("name", name), ("strength", strength), ("leave", leave.Object), ("stay", stay.Object));
    }

    public static SceneObject ComposeCard(Blocks blocks)
    {
        var card = SceneObject.Template("line_up_card", rect: true);
        card.Layer = SceneLayers.Interface;
        card.Size(CardWidth, CardHeight);
        // The back fills the card and takes the pointer, so the card can be pressed anywhere on it
        // and not just on the face.
        blocks.Picture(card.Child("Back").Fills(-4), "card").TakesPointer = true;
        var lit = card.Child("Lit").Fills(-4);
        blocks.Picture(lit, "card_lit");
        var face = blocks.Picture(card.Child("Face", 108, 108).At(0, 8), "keeper_01");
        var badge = card.Child("Badge", 64, 30).At(0, -48);
        blocks.Picture(badge, "badge");
        var level = blocks.Words(badge.Child("Level").Fills(), "", 20, Palette.Gold, TextStyle.Bold);
        return card.ItemOf(blocks, "voyage/LineUpCard", ("lit", lit), ("face", face), ("level", level));
    }

    /// <summary>The name of a keeper on the stage, at their feet: hats are of any height.</summary>
    public static SceneObject ComposeName(Blocks blocks)
    {
        var name = SceneObject.Template("line_up_name", rect: true);
        name.Layer = SceneLayers.Interface;
        // Sizes here are before the scale below: on the stage the label comes to 180 by 32, with
        // letters of 26 instead of 52.
        name.Size(360, 64);
        // On the stage it has half its size.
        name.Transform.LocalScale = new(0.5f, 0.5f, 1);
        Blocks.Rimmed(blocks.Words(name, "", 52, Palette.WarmWhite, TextStyle.Bold));
        name.Add<UIFollowPrepare>().y = -112;
        return name;
    }
}
