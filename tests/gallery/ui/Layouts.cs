using System.Numerics;
using Orvy;
using uiext;
using zub.ui.ext;

namespace Gallery;

/// <summary>The game's own ways to arrange and to fit: stacks inside a stack, margins, and boxes around their content.</summary>
public static class Layouts
{
    [GalleryScene("layouts")]
    public static void Build()
    {
        var canvas = Panel.Open().Transform;

        // A column of three rows, each aligned differently, in a frame that follows them.
        var column = Stack(Panel.PutImage(canvas, Panel.Frame, 40, 40, 670, 100, ImageKind.Sliced), 1);
        (column.AutoSizeY, column.Space, column.Padding, column.RepaintInUpdate) = (true, 16, new Vector4(20), true);
        column.Object.Rect!.pivot = new Vector2(0.5f, 1);
        column.Object.Rect.anchoredPosition = new Vector2(375, -40);
        foreach (var align in Enum.GetValues<UILayout.Align>())
        {
            var row = Stack(Panel.PutImage(column.Transform, Shapes.Square, 0, 0, 630, 110), 0);
            (row.AlignX, row.AlignY, row.Space, row.RepaintInUpdate) = (align, align, 12, true);
            row.Object.Get<Image>()!.Color = Shapes.Night;
            Color[] colors = [Shapes.Sea, Shapes.Gold, Shapes.Coral];
            for (var i = 0; i < 3; i++) Panel.PutImage(row.Transform, Shapes.Square, 0, 0, 80 + i * 40, 40 + i * 25).Color = colors[i];
        }

        // Bubbles around their texts: the second one breaks its lines.
        PutBubble(canvas, 500, "灯塔亮了");
        PutBubble(canvas, 590, "海雾散开以前，守灯人要数清港口里的每一条船，再把名字写进册子。");

        // The middle entry keeps its distance from both neighbours.
        var margins = Panel.Put<HorizontalLayoutGroupOffset>(canvas, 40, 780, 670, 90);
        (margins.ExpandWidth, margins.ExpandHeight) = (false, false);
        for (var i = 0; i < 3; i++)
        {
            var entry = Panel.PutImage(margins.Transform, Shapes.Disc, 0, 0, 90, 90).Object;
            var size = entry.Add<SizeElement>();
            (size.preferredWidth, size.preferredHeight) = (90, 90);
            if (i == 1) entry.Add<LayoutElementOffset>().offset = new Padding(60, 120, 0, 0);
        }

        // A frame as large as the box around two loose areas.
        var box = Panel.PutImage(canvas, Panel.Frame, 40, 920, 10, 10, ImageKind.Sliced).Object;
        box.Rect!.pivot = Vector2.UnitY;
        box.Rect.anchoredPosition = new Vector2(40, -920);
        Panel.PutImage(box.Transform, null, 0, 0, 100, 100).Color = Shapes.Sea;
        Panel.PutImage(box.Transform, null, 250, 60, 140, 140).Color = Shapes.Gold;
        var fitter = box.Add<ChildrenSizeFitter>();
        (fitter.autoWidth, fitter.autoHeight) = (true, true);
    }

    private static UILayout Stack(Image back, int direction)
    {
        var stack = back.Object.Add<UILayout>();
        stack.Direction = direction;
        return stack;
    }

    private static void PutBubble(Transform canvas, float y, string text)
    {
        var shown = Panel.PutText(canvas, text, 40, y, 100, 100, 32);
        shown.Wraps = true;
        shown.Object.Rect!.pivot = Vector2.UnitY;
        shown.Object.Rect.anchoredPosition = new Vector2(40, -y);
        var fitter = shown.Object.Add<ContentFitterWithMax>();
        (fitter.Horizontal, fitter.Vertical, fitter.maxWidth) = (FitMode.Preferred, FitMode.Preferred, 500);
    }
}
