/*
 * Builds three kinds of rolling controls out of numbered cards: endless rows, a wheel and a pager.
 * PutRow, PutWheel and PutPages each make the area and its cards first and add the scrolling
 * component afterwards, so that the cards are already children when it starts. PutCard supplies
 * the cards for all three, centred on their parent. The two scenes at the end place these controls
 * on a canvas.
 */
using System.Numerics;
using uiext;

namespace Gallery;

/// <summary>What the player rolls and turns over: rows without an end, a fan of cards, and pages.</summary>
public static class Rolling
{
    private static readonly string[] names = ["阿澜", "小满", "老礁", "星禾", "渡川", "灯婆", "舟子"];

    /// <summary>An endless row of cards.</summary>
    public static T PutRow<T>(Transform parent, float y, int cards) where T : LoopingRow
    {
        var row = Panel.Put<zub.ui.component.UINoDrawRaycast>(parent, 0, y, 750, 240);
        for (var i = 0; i < cards; i++) PutCard(row.Transform, i, 200, 220);
        // Added after the cards, then initialised, and only then told which card to select. Keep
        // this order, as Init should find the cards in place.
        var rolling = row.Object.Add<T>();
        rolling.Init();
        rolling.Select(0);
        return rolling;
    }

    /// <summary>A fan of cards that opens to the right.</summary>
    public static WheelScroll PutWheel(Transform parent, float y, int cards)
    {
        var wheel = Panel.Put<zub.ui.component.UINoDrawRaycast>(parent, -60, y, 700, 700);
        for (var i = 0; i < cards; i++) PutCard(wheel.Transform, i, 190, 110);
        var turning = wheel.Object.Add<WheelScroll>();
        turning.Select(0, false);
        return turning;
    }

    /// <summary>Pages with arrows and points.</summary>
    public static ScrollRectPage PutPages(Transform parent, float y, int pages)
    {
        var view = Panel.Put<ClipMask>(parent, 75, y, 600, 300);
        view.Object.Add<zub.ui.component.UINoDrawRaycast>();
        var content = Panel.Put<zub.ui.component.UINoDrawRaycast>(view.Transform, 0, 0, 600 * pages, 300).Object.Rect!;
        (content.pivot, content.anchoredPosition) = (new Vector2(0, 1), default);
        // Cards are anchored to the middle of the content, so their offsets are counted from
        // there, one page width of 600 apart. Five pages give -1200, -600, 0, 600 and 1200; four
        // give -900, -300, 300 and 900.
        for (var i = 0; i < pages; i++) PutCard(content, i, 560, 280).anchoredPosition = new Vector2((i - (pages - 1) / 2f) * 600, 0);

        var group = Panel.Put<RowGroup>(parent, 75, y + 320, 600, 30);
        (group.Spacing, group.Alignment, group.ExpandWidth, group.ExpandHeight) = (16, 4, false, false);
        var point = Panel.PutImage(group.Transform, Shapes.Disc, 0, 0, 24, 24);
        point.Color = Shapes.Dusk;
        // The group does not expand its children, so the point states its own size of 24 by 24
        // here.
        var size = point.Object.Add<SizeElement>();
        (size.preferredWidth, size.preferredHeight) = (24, 24);
        // Lies on the point as its child and has the same size, so the gold disc covers the dusky
        // one when it is shown.
        var mark = Panel.PutImage(point.Transform, Shapes.Disc, 0, 0, 24, 24);
        (mark.Color, mark.Object.Name) = (Shapes.Gold, "on");

        var pager = view.Object.Add<ScrollRectPage>();
        (pager.Content, pager.Viewport) = (content, view.Object.Rect);
        (pager.PagePointContent, pager.PagePointPrefab) = (group.Object.Add<ToggleGroup>(), point.Object.Add<LayerToggle>());
        (pager.LeftArrow, pager.RightArrow) = (PutArrow(parent, "<", 10, y + 120), PutArrow(parent, ">", 690, y + 120));
        return pager;
    }

    [GalleryScene("carousels")]
    private static void Carousels()
    {
        var canvas = Panel.Open().Transform;
        PutRow<LoopScroll>(canvas, 40, 7);
        PutRow<PalladiumScroll>(canvas, 300, 7);
        PutWheel(canvas, 580, 7);
    }

    [GalleryScene("pages")]
    private static void Pages()
    {
        var canvas = Panel.Open().Transform;
        Panel.PutText(canvas, "守灯人手记", 40, 60, 670, 60, 40).Alignment = 4;
        PutPages(canvas, 180, 5);
    }

    private static RectTransform PutCard(Transform parent, int index, float width, float height)
    {
        var card = Panel.PutImage(parent, Panel.Frame, 0, 0, width, height, ImageKind.Sliced);
        (card.Object.Name, card.TakesPointer) = ($"card {index}", false);
        var rect = card.Object.Rect!;
        // Both anchors meet in the middle, so the card keeps its given size and its position is an
        // offset from the parent's centre.
        rect.anchorMin = rect.anchorMax = new Vector2(0.5f);
        rect.anchoredPosition = default;
        Panel.PutText(rect, $"{index + 1} {names[index % names.Length]}", 0, height / 2 - 25, width, 50, 32).Alignment = 4;
        return rect;
    }

    private static SceneObject PutArrow(Transform parent, string text, float x, float y)
    {
        var arrow = Panel.Put<zub.ui.component.UINoDrawRaycast>(parent, x, y, 50, 60);
        Panel.PutText(arrow.Transform, text, 0, 0, 50, 60, 44).Alignment = 4;
        return arrow.Object;
    }
}
