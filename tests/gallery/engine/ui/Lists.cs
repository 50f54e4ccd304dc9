/*
 * Builds a scene of layout groups: a row with one flexible child, a grid, and a scrolling column
 * of a hundred texts. Build opens the panel and passes its canvas to PutList, which takes any
 * parent and returns the finished ScrollView. PutList nests frame, clip mask and content, and
 * joins them with the scrollbar at the end, since the ScrollView needs the rectangles of parts
 * that must exist by then.
 */
using System.Numerics;

namespace Gallery;

/// <summary>Groups that arrange their children, and a list to throw with its scrollbar.</summary>
public static class Lists
{
    [GalleryScene("lists")]
    public static void Build()
    {
        var canvas = Panel.Open().Transform;

        var row = Panel.Put<RowGroup>(canvas, 40, 40, 670, 80);
        row.Spacing = 16;
        foreach (var color in new[] { Shapes.Gold, Shapes.Coral, Shapes.Sea }) Panel.PutImage(row.Transform, null, 0, 0, 0, 0).Color = color;
        Panel.Put<SizeElement>(row.Transform, 0, 0, 0, 0).Object.Add<Image>().Color = Shapes.Warm;
        // Index 3 finds the SizeElement only while exactly three images stand before it in the
        // row.
        row.Transform.Child(3).Object.Get<SizeElement>()!.flexibleWidth = 3;

        var grid = Panel.Put<GridGroup>(canvas, 40, 150, 670, 200);
        (grid.CellSize, grid.Spacing, grid.Alignment) = (new Vector2(80, 80), new Vector2(16, 16), 1);
        for (var i = 0; i < 11; i++) Panel.PutImage(grid.Transform, Panel.Arrow, 0, 0, 0, 0);

        PutList(canvas, 40, 400, 670, 880);
    }

    /// <summary>A hundred texts of one to four lines, each as high as it needs.</summary>
    public static ScrollView PutList(Transform parent, float x, float y, float width, float height)
    {
        var frame = Panel.PutImage(parent, Panel.Frame, x, y, width, height, ImageKind.Sliced);
        // The 54 units taken from the width leave room for the bar: at a width of 670 the view
        // spans 12 to 628 and the bar 636 to 650.
        var view = Panel.Put<ClipMask>(frame.Transform, 12, 12, width - 54, height - 24);
        var content = Panel.Put<ColumnGroup>(view.Transform, 0, 0, width - 54, 0);
        (content.Spacing, content.ExpandHeight, content.Padding) = (12, false, new Padding(12, 12, 12, 12));
        content.Object.Add<SizeFitter>().Vertical = FitMode.Preferred;
        // With the pivot on the top edge, a change of height by the fitter moves the bottom and
        // leaves the first text in place.
        content.Object.Rect!.pivot = new Vector2(0.5f, 1);
        content.Object.Rect.anchoredPosition = new Vector2((width - 54) / 2, 0);
        for (var i = 1; i <= 100; i++)
        {
            var line = Panel.PutText(content.Transform, string.Join("，", Enumerable.Repeat($"第{i}座灯塔在夜海里发光", 1 + i % 4)), 0, 0, 0, 0, 28);
            line.TakesPointer = false;
        }

        var bar = Panel.PutImage(frame.Transform, null, width - 34, 16, 14, height - 32);
        bar.Color = Shapes.Night;
        var handle = Panel.PutImage(bar.Transform, null, 0, 0, 0, 0);
        handle.Color = Shapes.Gold;
        var scrollbar = bar.Object.Add<Scrollbar>();
        var rect = (RectTransform)handle.Transform;
        (rect.anchorMin, rect.anchorMax, rect.offsetMin, rect.offsetMax) = (Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
        scrollbar.Handle = rect;

        var scroll = frame.Object.Add<ScrollView>();
        (scroll.Content, scroll.Viewport, scroll.Horizontal, scroll.VerticalBar) = (content.Object.Rect, view.Object.Rect, false, scrollbar);
        return scroll;
    }
}
