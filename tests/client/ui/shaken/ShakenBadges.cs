/*
 * Fills a grid of three columns with fresh objects, scrolls or selects at random and checks that
 * each item in view has its own cell in its own place. The constructor sets columns, spaces and
 * padding, and Fault works out the places from the same numbers, so both must change together.
 */
using System.Numerics;
using Engine;
using Gallery;
using Model;

namespace Client.Tests.ui.shaken;

/// <summary>A list whose cells are copies of a template inside it.</summary>
public sealed class ShakenBadges : Shaken
{
    private readonly List<object> items = [];
    private readonly UIList2 list;

    public ShakenBadges(Transform canvas)
    {
        list = RenderedLists.Put<Badge>(canvas, BadgeLook.Make, items, 50, 100, 480, 530);
        (list._align, list._alignNum, list._spaceX, list._spaceY, list._padding) = (UIList2.Align.Horizontal, 3, 10, 12, new(6, 6, 6, 6));
        (list.Layout, list._scrollRect.Horizontal) = (UIList2.ListLayout.Grid, false);
    }

    public override Component Widget => list;

    public override RectTransform View => list._viewport;

    /// <summary>The list notices by itself.</summary>
    public override void Fill(int count)
    {
        items.Clear();
        // Each item is a new object, so a cell that still holds old data is told apart by
        // reference.
        for (var i = 0; i < count; i++) items.Add(new object());
        list.SetData(items);
    }

    public override void Wish(Random random)
    {
        // The index may be one past the last item, and a selection may be -1.
        if (random.Next(2) == 0) list.ScrollToIndex(random.Next(items.Count + 1), 0.2f + random.NextSingle());
        else list.SetSelectIndex(random.Next(items.Count + 1) - 1, scrollTo: true);
    }

    public override string? Fault()
    {
        if (FaultOf(list._scrollRect) is { } fault) return fault;
        var (step, size) = (new Vector2(BadgeLook.Width + 10, BadgeLook.Height + 12), new Vector2(BadgeLook.Width, BadgeLook.Height));
        for (var i = 0; i < items.Count; i++)
        {
            // The middle of the cell, with y going down: item 4 is in column 1 and row 1, one step
            // right and one step down from the first.
            var place = new Vector2(6 + i % 3 * step.X + size.X / 2, -6 - i / 3 * step.Y - size.Y / 2);
            if (!Sees(list._content.PointToWorld(new Vector3(place, 0)), size)) continue;
            if (list._content.Find("Cell_" + i)?.Object.Get<UIListCellRender>() is not { } cell) return $"item {i} of {items.Count} is not shown";
            if (((Badge)cell.Cell!).Data != items[i]) return $"the cell of item {i} shows another one";
            // Half a cell to the right and down leads from the cell's upper left corner to its
            // middle.
            if (Vector2.Distance(cell.RectTransform.anchoredPosition + size / 2 * new Vector2(1, -1), place) > 0.1f) return $"item {i} lies elsewhere";
        }
        return list._content.ChildCount > items.Count ? $"{list._content.ChildCount} cells for {items.Count} items" : null;
    }

    private sealed class Badge : UIListCellBase
    {
        public object? Data { get; private set; }

        public override void OnData(object? data) => Data = data;
    }
}
