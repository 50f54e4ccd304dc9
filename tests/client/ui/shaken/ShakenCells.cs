/*
 * Tests a list that reuses its cells, as a row, a column or a grid, with cells of one size or of
 * several. The constructor first opens a package with the cell template and waits for it, because
 * the list finds the template by name. Fill hands over sizes and items, Wish scrolls, selects or
 * rebuilds, and Fault compares each cell in view with the place, data and selection expected of
 * it.
 */
using System.Numerics;
using Client.Tests.res;
using Engine;
using Gallery;
using Orvy;

namespace Client.Tests.ui.shaken;

/// <summary>A list whose cells go round.</summary>
public sealed class ShakenCells : Shaken
{
    private readonly XUIList list;
    private readonly ScrollView scroll;
    private object[] items = [];

    public ShakenCells(Transform canvas, UIListLayout layout, bool isFlexible = false, bool isAsync = false)
    {
        var row = new SceneObject("row", rect: true);
        row.Rect!.sizeDelta = new Vector2(130, 90);
        row.Add<UIListCell>();
        var isReady = false;
        OwnPackages.Open([row], () => isReady = true);
        Store.Until(() => isReady);
        list = CellLists.Put(canvas, "row", 50, 100, 480, 530);
        scroll = list.Object.Get<ScrollView>()!;
        (list.Layout, list.Selectable, list.AsyncLoad) = (layout, true, isAsync);
        (scroll.Horizontal, scroll.Vertical) = (layout == UIListLayout.Horizantal, layout != UIListLayout.Horizantal);
        // Flexible cells get no space between them, because Fault adds up their heights alone.
        if (list._uiList is UIListVertical column) (column.YSpace, column.FlexableCell) = (isFlexible ? 0 : 10, isFlexible);
        if (list._uiList is UIListGrid grid) (grid.XCount, grid.Space) = (3, new Vector2(12, 8));
        list.SetCellRender<Cell>();
    }

    public override Component Widget => list;

    public override string Listening => """
        it.SelectHandler = shaky
        it.SelectCheckHandler = function() shaky() end
        """;

    public override RectTransform View => scroll.Viewport!;

    public override void Fill(int count)
    {
        items = [.. Enumerable.Range(0, count).Select(static _ => new object())];
        // Heights run from 40 to 99: items 0, 1 and 2 get 40, 77 and 54. They are set before the
        // data, so that the list can lay out with them, and Fault repeats the formula.
        for (var i = 0; i < count; i++) list.SetFlexibleCellSize(i, new Vector2(130, 40 + i * 37 % 60));
        list.SetData(items);
    }

    public override void Wish(Random random)
    {
        // May be one past the last item, or 0 in an empty list, so requests out of range are tried
        // too.
        var index = random.Next(items.Length + 1);
        switch (random.Next(5))
        {
            case 0: list.GotoEnd(0.2f + random.NextSingle()); break;
            case 1: list.ScrollToIndex(index, 1); break;
            case 2: list.CenterIndex(index, random.NextSingle(), 30); break;
            case 3: list.SetSelectIndex(index); break;
            default: list.Rebuild(); break;
        }
    }

    public override string? Fault()
    {
        if (FaultOf(scroll) is { } fault) return fault;
        var geometry = list._uiList!;
        var place = Vector2.Zero;
        for (var i = 0; i < items.Length; i++)
        {
            var size = geometry.FlexableCell ? new Vector2(130, 40 + i * 37 % 60) : geometry.CellSize;
            // Cells of one size have their place from the list's geometry. Flexible ones use the
            // running sum kept at the end of the loop: item 2 starts at -(40 + 77) = -117.
            if (!geometry.FlexableCell) place = geometry.GetCellPos(i);
            var middle = scroll.Content!.PointToWorld(new Vector3(place + size * new Vector2(0.5f, -0.5f), 0));
            if (Sees(middle, size))
            {
                if (list.GetViewCell(i) is not { } cell || !cell.Object.ActiveInTree) return $"item {i} of {items.Length} is not shown";
                if (cell.Data != items[i]) return $"the cell of item {i} shows another one";
                if (Vector2.Distance(cell.RectTransform.anchoredPosition, place) > 0.1f) return $"item {i} lies at {cell.RectTransform.anchoredPosition} instead of {place}";
                // The mark is compared with SelectIndex as the list holds it now, not with the
                // index last asked for.
                if (cell.IsSelect != (i == list.SelectIndex)) return $"item {i} is marked wrongly";
            }
            place.Y -= size.Y;
        }
        // Counts active children alone, as cells waiting for reuse may remain under the content.
        var shown = Enumerable.Range(0, scroll.Content!.ChildCount).Count(i => scroll.Content.Child(i).Object.ActiveSelf);
        return shown > items.Length ? $"{shown} cells for {items.Length} items" : null;
    }

    private sealed class Cell : IUIListCell
    {
        public override void OnData(object? data)
        {
        }
    }
}
