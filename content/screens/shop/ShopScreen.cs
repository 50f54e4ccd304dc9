/*
 * Builds the shop and the templates for its three kinds of entries. Compose puts rolling pictures
 * at the top, two tabs below them, and under those a window onto two pages that lie side by side,
 * goods for oil and charges for money. The window slides sideways from page to page, while each
 * page scrolls up and down. The lists find their entries by the names shop_picture, shop_goods and
 * shop_charge, which the other Compose methods give to their templates. The scripts get the parts
 * by key.
 */
using Content.Art;
using Engine;
using uiext;

namespace Content.Screens.Shop;

/// <summary>The general store: news on pictures that roll by, and two pages of goods, for oil and for money.</summary>
internal static class ShopScreen
{
    private const float Width = 702;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("shop");
        blocks.Backdrop(root);
        var back = blocks.BackButton(root);
        blocks.Words(root.Child("Title", 300, 64).HangsOn(0.5f, 1).At(0, -80), "杂货铺", 44, Palette.Gold, TextStyle.Bold);
        var (chip, oil) = blocks.Chip(root, "Oil", "oil", 200);
        chip.HangsOn(1, 1).At(-124, -80);

        var stall = root.Child("Stall", 750, 1072).At(0, -56);
        // One picture fills it, so that none ends in mid-air beside it.
        var row = stall.Child("Pictures", 716, 322).At(0, 388);
        // The pictures do not take the pointer, so the row does it for them; the LoopScroll added
        // to it at the end needs the touches.
        Blocks.TakesPresses(row);
        row.Add<ClipMask>();
        var pictures = blocks.ListOf(row, "shop_picture");
        // Until the pictures have come; on some evenings none do.
        var waiting = stall.Child("Waiting", 700, 306).At(0, 388);
        blocks.Picture(waiting.Child("Back").Fills(-4), "card");
        blocks.Icon(waiting, "shop", 96, Palette.Gold.Fade(0.4f));

        // Two tabs of 343 with 16 between them end at 351 on either side, level with the window of
        // 702. Their centres lie 120 above the middle of the screen (176 - 56), and the window's
        // upper edge 56 above it.
        var forOil = blocks.Tab(stall, "ForOil", "灯油换物", 343).At(-179.5f, 176);
        var forMoney = blocks.Tab(stall, "ForMoney", "远洋商船", 343).At(179.5f, 176);
        // The goods run on below the window's edge; their end stands clear of it.
        var window = root.Child("Window");
        (window.Rect!.anchorMin, window.Rect.anchorMax) = (new(0.5f, 0), new(0.5f, 0.5f));
        (window.Rect.offsetMin, window.Rect.offsetMax) = (new(-Width / 2, 0), new(Width / 2, 56));
        // Lets a drag begin in the gaps between the cards too. The mask then cuts off the page
        // that is not turned to.
        Blocks.TakesPresses(window);
        window.Add<ClipMask>();
        // Two pages wide, 1404, and fixed by its left edge to the window's left edge, so that the
        // first page shows at the start.
        var content = window.Child("Pages", 2 * Width);
        (content.Rect!.anchorMin, content.Rect.anchorMax, content.Rect.pivot) = (new(0, 0), new(0, 1), new(0, 0.5f));
        content.At(0, 0);
        var view = window.Add<ScrollRectEx>();
        (view.Content, view.Viewport, view.Vertical) = (content.Rect, window.Rect, false);
        var pages = window.Add<PageView>();
        (pages.sensitivity, pages.smooting) = (1, 5);
        // Three cards of 223 take 669 of the 702 and leave 33 for the gaps. The sizes given here
        // must match those in ComposeGoods and ComposeCharge.
        var goods = Page("Goods", -0.5f, 3, 223, 304);
        var charges = Page("Charges", 0.5f, 1, Width - 8, 224);
        return root.Fades().LedBy(blocks, "shop/Shop",
            ("back", back), ("oil", oil), ("pictures", pictures), ("waiting", waiting), ("carousel", row.Add<LoopScroll>()), ("forOil", forOil), ("forMoney", forMoney), ("pages", pages),
            ("goodsView", goods.View), ("goods", blocks.ListOf(goods.Cards, "shop_goods")), ("chargesView", charges.View), ("charges", blocks.ListOf(charges.Cards, "shop_charge")));

        (ScrollRectEx View, SceneObject Cards) Page(string name, float place, int columns, float width, float height)
        {
            // The place counts in pages from the content's middle: -0.5 gives -351, so the page
            // covers the left half, from 0 to 702, and 0.5 the right half.
            var page = content.Child(name, Width).At(place * Width, 0);
            (page.Rect!.anchorMin, page.Rect.anchorMax) = (new(0.5f, 0), new(0.5f, 1));
            var cards = page.Child("Cards");
            Blocks.ArrangesInColumns(cards, columns, width, height).Padding = new(0, 0, 8, 32);
            return (Blocks.Scrolls(page, cards), cards);
        }
    }

    /// <summary>A picture from the web, which comes a moment later.</summary>
    public static SceneObject ComposePicture(Blocks blocks)
    {
        var slide = SceneObject.Template("shop_picture", rect: true);
        slide.Layer = SceneLayers.Interface;
        // As large as the row that shows it, so one slide fills the row. The picture within is 8
        // smaller on each side, the same size as the card that waits in its place.
        slide.Size(716, 322);
        var picture = slide.Child("Picture", 700, 306).Add<RawImage>();
        picture.TakesPointer = false;
        return slide.ItemOf(blocks, "shop/ShopPicture", ("picture", picture));
    }

    public static SceneObject ComposeGoods(Blocks blocks)
    {
        var card = SceneObject.Template("shop_goods", rect: true);
        card.Layer = SceneLayers.Interface;
        card.Size(223, 304);
        blocks.Picture(card.Child("Back").Fills(-4), "card");
        var picture = blocks.Picture(card.Child("Picture", 128, 128).At(0, 68), "goods_oil");
        var name = blocks.Words(card.Child("Name", 200, 40).At(0, -24), "", 26, Palette.WarmWhite, TextStyle.Bold);
        Blocks.OnOneLine(name, 16);
        var buy = blocks.QuietButton(card, "Buy", "", 184).At(0, -96);
        blocks.Icon(buy.Object, "oil", 32, Palette.Gold).At(-40, 3);
        // Finds the button's text by the name Label, so it depends on what QuietButton calls that
        // child. The text moves 16 to the right to make room for the drop of oil on its left, and
        // both stand 3 above the middle.
        var price = buy.Object.Transform.Find("Label")!.Object.Get<UiText>()!;
        price.Object.At(16, 3);
        return card.ItemOf(blocks, "shop/ShopGoods", ("picture", picture), ("name", name), ("buy", buy.Object), ("price", price));
    }

    public static SceneObject ComposeCharge(Blocks blocks)
    {
        var card = SceneObject.Template("shop_charge", rect: true);
        card.Layer = SceneLayers.Interface;
        // Three parts share the width of 694: the picture from -324 to -164, the texts from -150
        // to 150, and the button from 172 to 324. Widening one means moving its neighbour.
        card.Size(Width - 8, 224);
        blocks.Picture(card.Child("Back").Fills(-4), "card");
        var picture = blocks.Picture(card.Child("Picture", 160, 160).At(-244, 0), "goods_oil");
        var name = blocks.Words(card.Child("Name", 300, 48).At(0, 60), "", 32, Palette.WarmWhite, TextStyle.Bold);
        var story = blocks.Body(card, "Story", "", 300, 112).At(0, -28);
        foreach (var text in (UiText[])[name, story]) text.Alignment = 3;
        story.MaxSize = 26;
        var buy = blocks.MainButton(card, "Buy", "", 152).At(248, 0);
        // The button's own label serves as the price, so it is made empty and handed over by
        // itself.
        return card.ItemOf(blocks, "shop/ShopCharge", ("picture", picture), ("name", name), ("story", story), ("buy", buy.Object), ("price", buy.Object.GetDown<UiText>(true)!));
    }
}
