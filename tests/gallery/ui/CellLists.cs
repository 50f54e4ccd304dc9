/*
 * Fills a scrolling grid with numbered badges through a cell class. WithBadges opens a package
 * with the badge template, and only in its callback puts up the list, sets layout, cell and data,
 * and hands the list on. Each BadgeCell wraps its object in a BadgeLook and passes data and
 * selection to it.
 */
using System.Numerics;
using Orvy;

namespace Gallery;

/// <summary>Ten thousand badges in rows of five, shown by the cells of one view.</summary>
public static class CellLists
{
    /// <summary>An empty list in a frame; its cells are made from the template.</summary>
    public static XUIList Put(Transform parent, string cell, float x, float y, float width, float height)
    {
        var frame = Panel.PutImage(parent, Panel.Frame, x, y, width, height, ImageKind.Sliced);
        var view = Panel.Put<ClipMask>(frame.Transform, 15, 15, width - 30, height - 30).Object.Rect!;
        var scroll = frame.Object.Add<ScrollView>();
        (scroll.Content, scroll.Viewport) = (new SceneObject("content", view, rect: true).Rect, view);
        var list = frame.Object.Add<XUIList>();
        list.SetCell($"ui/{cell}.qpk", cell);
        return list;
    }

    /// <summary>A list of badges, as soon as their template is there.</summary>
    public static void WithBadges(Transform canvas, Action<XUIList> ready) => OwnPackages.Open([Badge()], () =>
    {
        // The view is 30 narrower than the frame, 660, which just holds five badges and four gaps:
        // 5 * 122 + 4 * 12 = 658.
        var list = Put(canvas, "badge", 30, 110, 690, 1190);
        (list.Layout, list.Selectable, list.Object.Get<ScrollView>()!.Horizontal) = (UIListLayout.Grid, true, false);
        // Comes after Layout is set to Grid, as the cast expects the grid's own type.
        var grid = (UIListGrid)list._uiList!;
        (grid.XCount, grid.Space) = (5, new Vector2(12, 12));
        list.SetCellRender<BadgeCell>();
        list.SetData(BadgeLook.Numbers());
        ready(list);
    });

    [GalleryScene("cell-list")]
    private static void Build()
    {
        var canvas = Panel.Open().Transform;
        Panel.PutText(canvas, "徽章册", 40, 36, 670, 60, 40).Alignment = 4;
        // Runs when the data is already set. Index 7 is the third badge of the second row.
        WithBadges(canvas, list => list.SetSelectIndex(7));
    }

    private static SceneObject Badge()
    {
        var badge = BadgeLook.Make();
        badge.Add<UIListCell>();
        return badge;
    }

    private sealed class BadgeCell : IUIListCell
    {
        private BadgeLook look = null!;

        public override void OnAwake() => look = new BadgeLook(Obj);

        /// <summary>
        /// Unboxes, so the data must be boxed ints, as BadgeLook.Numbers makes them; look is there
        /// only after OnAwake.
        /// </summary>
        public override void OnData(object? data) => look.Show((int)data!);

        public override void OnSelect(bool select) => look.Select(select);
    }
}
