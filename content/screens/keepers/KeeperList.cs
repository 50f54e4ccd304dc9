/*
 * Builds the list of keepers and the template for a card in it. Compose puts a title, a count and
 * three tabs for the order at the top, and a scrolling grid below them that takes the rest of the
 * window. The grid is tied to the card by the name keeper_card, and both use the same card size.
 * Sorting and filling are left to the scripts keepers/KeeperList and keepers/KeeperCard, which get
 * the parts by key.
 */
using Content.Art;
using Engine;

namespace Content.Screens.Keepers;

/// <summary>All keepers that the player has met, in an order of the player's choice.</summary>
internal static class KeeperList
{
    private const float CardWidth = 224, CardHeight = 296;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("keeper_list");
        blocks.Backdrop(root);
        var back = blocks.BackButton(root);
        blocks.Words(root.Child("Title", 400, 64).HangsOn(0.5f, 1).At(0, -80), "守灯人", 44, Palette.Gold, TextStyle.Bold);
        var count = blocks.Words(root.Child("Count", 160, 48).HangsOn(1, 1).At(-104, -80), "", 28, Palette.WarmWhite);

        var orders = root.Child("Orders", 702, 88).HangsOn(0.5f, 1).At(0, -184);
        // Three tabs of 218 at a step of 242 leave gaps of 24, and the outer ones end at 351 on
        // either side, just where the row of 702 does.
        var byPower = blocks.Tab(orders, "ByPower", "战力", 218).At(-242, 0);
        var byLevel = blocks.Tab(orders, "ByLevel", "等级", 218);
        var byStar = blocks.Tab(orders, "ByStar", "星级", 218).At(242, 0);

        // Stretched to the window with 16 free at the sides. It starts 248 below the top edge, 20
        // below the tabs, whose row ends at 184 + 44 = 228; if that row moves, this must follow.
        var page = root.Child("Page").Fills();
        (page.Rect!.offsetMin, page.Rect.offsetMax) = (new(16, 0), new(-16, -248));
        var cards = page.Child("Cards");
        // Three columns on a phone, and as many as fit in a wide window. The list runs on below the window's edge; its end
        // stands clear of it.
        Blocks.ArrangesInColumns(cards, Blocks.AsManyAsFit, CardWidth, CardHeight).Padding = new(0, 0, 8, 32);
        Blocks.Scrolls(page, cards);
        return root.Fades().LedBy(blocks, "keepers/KeeperList",
            ("back", back), ("count", count), ("byPower", byPower), ("byLevel", byLevel), ("byStar", byStar), ("cards", blocks.ListOf(cards, "keeper_card", @long: true)));
    }

    public static SceneObject ComposeCard(Blocks blocks)
    {
        var card = SceneObject.Template("keeper_card", rect: true);
        card.Layer = SceneLayers.Interface;
        card.Size(CardWidth, CardHeight);
        // The back takes the pointer for the whole card, which has no button of its own.
        blocks.Picture(card.Child("Back").Fills(-4), "card").TakesPointer = true;
        var face = blocks.Picture(card.Child("Face", 168, 168).At(0, 54), "keeper_01");
        // Made after the face, since it lies over the face's lower right corner.
        var badge = card.Child("Badge", 72, 34).At(44, -12);
        blocks.Picture(badge, "badge");
        var level = blocks.Words(badge.Child("Level").Fills(), "", 22, Palette.Gold, TextStyle.Bold);
        var name = blocks.Words(card.Child("Name", 200, 44).At(0, -54), "", 30, Palette.WarmWhite, TextStyle.Bold);
        var stars = blocks.Words(card.Child("Stars", 200, 32).At(0, -86), "", 24, Palette.Gold);
        var power = blocks.Words(card.Child("Power", 200, 32).At(0, -114), "", 22, Palette.SeaGreen);
        return card.ItemOf(blocks, "keepers/KeeperCard", ("face", face), ("level", level), ("name", name), ("stars", stars), ("power", power));
    }
}
