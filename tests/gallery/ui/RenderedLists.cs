/*
 * Builds a framed UIList2 in code and fills it with badges. The generic Put wires frame, clipped
 * view, content and scroll view together, sets the template and the renderer type, and hands over
 * the items last; the shorter Put picks BadgeRenderer. Build then sets the grid and selects a
 * badge.
 */
using System.Collections;
using Model;

namespace Gallery;

/// <summary>Ten thousand badges in columns of seven, whose template lies inside the list.</summary>
public static class RenderedLists
{
    public static UIList2 Put(Transform parent, IList items, float x, float y, float width, float height) =>
        Put<BadgeRenderer>(parent, BadgeLook.Make, items, x, y, width, height);

    /// <summary>A list in a frame, with the template of its cells.</summary>
    public static UIList2 Put<T>(Transform parent, Func<Transform, SceneObject> template, IList items, float x, float y, float width, float height)
        where T : UIListCellBase, new()
    {
        var frame = Panel.PutImage(parent, Panel.Frame, x, y, width, height, ImageKind.Sliced);
        // Fifteen units stay free on each side: the scene's 690 by 1170 frame leaves a view of 660
        // by 1140.
        var view = Panel.Put<ClipMask>(frame.Transform, 15, 15, width - 30, height - 30).Object.Rect!;
        var scroll = frame.Object.Add<ScrollView>();
        (scroll.Content, scroll.Viewport) = (new SceneObject("content", view, rect: true).Rect, view);
        var list = frame.Object.Add<UIList2>();
        (list._scrollRect, list._content, list._viewport) = (scroll, scroll.Content!, view);
        list._templete = template(frame.Transform).Add<UIListCellRender>();
        list.SetCellRender<T>();
        list.SetData(items);
        return list;
    }

    [GalleryScene("renderer-list")]
    private static void Build()
    {
        var canvas = Panel.Open().Transform;
        Panel.PutText(canvas, "徽章长卷", 40, 36, 670, 60, 40).Alignment = 4;
        var list = Put(canvas, BadgeLook.Numbers(), 30, 110, 690, 1170);
        (list._align, list._alignNum, list._spaceX, list._spaceY, list._padding) = (UIList2.Align.Vertical, 7, 12, 12, new(6, 6, 6, 6));
        (list.Layout, list._scrollRect.Vertical) = (UIList2.ListLayout.Grid, false);
        list.SelectHandler += (_, _) => { };
        list.SetSelectIndex(9, scrollTo: false);
    }

    private sealed class BadgeRenderer : UIListCellBase
    {
        private BadgeLook look = null!;

        /// <summary>
        /// The look sits on the cell's own object and is null until this has run, so it must come
        /// before OnData and OnSelect.
        /// </summary>
        public override void OnAwake() => look = new BadgeLook(Parent.Object);

        /// <summary>
        /// Unboxes the item: the list must hold int values, and null or another type throws here.
        /// </summary>
        public override void OnData(object? data) => look.Show((int)data!);

        public override void OnSelect(bool select) => look.Select(select);
    }
}
