/*
 * Builds the bag in two templates. Compose makes the frame: three tabs, the room for their pages,
 * and a panel whose texts stay empty until something is chosen. ComposePage makes the one page
 * that the three tabs share through the name in Page, a grid of thing cards. Both hand their parts
 * to Lua by name, so a part renamed here must be renamed in its script too.
 */
using Content.Art;
using Engine;
using Orvy;
using zub.ui.ext;

namespace Content.Screens.Bag;

/// <summary>What the player owns, sorted under tabs, and the thing that they have chosen.</summary>
internal static class BagScreen
{
    private const float TabWidth = 218;
    private const string Page = "bag_page";

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("bag");
        blocks.Backdrop(root);
        var back = blocks.BackButton(root);
        blocks.Words(root.Child("Title", 400, 64).HangsOn(0.5f, 1).At(0, -80), "行囊", 44, Palette.Gold, TextStyle.Bold);

        var tabs = root.Child("Tabs", 702, 88).HangsOn(0.5f, 1).At(0, -184).Add<TabContainer>();
        // Tabs stand 242 apart and are 218 wide, which leaves gaps of 24; together they take 2 *
        // 242 + 218 = 702, the width of their row.
        blocks.PageTab(tabs, "all", "全部", TabWidth, Page).At(-242, 0);
        blocks.PageTab(tabs, "useful", "用品", TabWidth, Page);
        blocks.PageTab(tabs, "keepsakes", "纪念品", TabWidth, Page).At(242, 0);
        // The offsets replace the plain fill. The panel ends 204 + 344 / 2 = 376 above the bottom
        // and the pages begin at 400; the tabs end 228 below the top and the pages begin at 248.
        var pages = root.Child("Pages").Fills();
        (pages.Rect!.offsetMin, pages.Rect.offsetMax) = (new(16, 400), new(-16, -248));
        tabs.content = pages.Transform;

        var panel = blocks.Panel(root, "Panel", 702, 344).HangsOn(0.5f, 0).At(0, 204);
        var picture = blocks.Picture(panel.Child("Picture", 168, 168).At(-235, 44), "goods_oil");
        var owned = blocks.Words(panel.Child("Owned", 200, 40).At(-235, -88), "", 26, Palette.Gold);
        var name = blocks.Words(panel.Child("Name", 440, 48).At(92, 120), "", 34, Palette.Gold, TextStyle.Bold);
        var story = blocks.Body(panel, "Story", "", 440, 112).At(92, 32);
        foreach (var text in (UiText[])[name, story]) text.Alignment = 3;
        var use = blocks.MainButton(panel, "Use", "使用", 264).At(92, -100);
        return root.Fades().LedBy(blocks, "bag/Bag",
            ("back", back), ("tabs", tabs), ("panel", panel), ("picture", picture), ("owned", owned), ("name", name), ("story", story), ("use", use.Object));
    }

    /// <summary>The things of one tab, in rows of four.</summary>
    public static SceneObject ComposePage(Blocks blocks)
    {
        var page = Blocks.Screen(Page);
        var window = page.Child("Window", 702).HangsOn(0.5f, 0.5f);
        (window.Rect!.anchorMin, window.Rect.anchorMax) = (new(0.5f, 0), new(0.5f, 1));
        Blocks.TakesPresses(window);
        window.Add<ClipMask>();
        var view = window.Add<ScrollView>();
        (view.Content, view.Viewport, view.Horizontal) = (window.Child("Things").Rect, window.Rect, false);
        var list = window.Add<XUIList>();
        blocks.Fill(list, "ui/bag.qpk", ThingCard.Name);
        (list.Layout, list.Selectable, list.ScrollToSelectIndex) = (UIListLayout.Grid, true, false);
        // The cast needs a UIListGrid and throws on another kind of list, so it comes after Layout
        // has been set to Grid.
        var grid = (UIListGrid)list._uiList!;
        (grid.XCount, grid.Space) = (4, new(16, 16));
        list.Padding = new(7, 0, -8, 0);
        var empty = blocks.Nothing(page, "bag", "这里还是空的，去<a href=shop/Shop>杂货铺</a>看看吧");
        return page.ItemOf(blocks, "bag/BagPage", ("list", list), ("empty", empty));
    }
}
