/*
 * Shows ways to lay out and decorate text in one scene, from upright columns at the top to a
 * running line at the bottom. Build places the samples, with Column for upright texts and Put for
 * rows of full width, and then adds one effect component to a text or sets its fields. Samples
 * stand alone, except that the growing label near the end also drives the frame behind it.
 */
using System.Numerics;
using Orvy;
using uiext;
using zub.ui.component;
using zub.ui.ext;

namespace Gallery;

/// <summary>Texts in columns, with lines below, apart, coloured, and running.</summary>
internal static class TextLooks
{
    [GalleryScene("text-looks")]
    private static void Build()
    {
        var canvas = Panel.Open().Transform;

        var poem = Column(canvas, 40, "海上生明月，\n天涯共此时。\n情人怨遥夜，\n竟夕起相思。");
        // The first column has its lines run from the right, the second from the left; the third
        // goes from the right too and turns its words.
        poem.isRightToLeft = true;
        Column(canvas, 290, "灯屿港\n守灯人").isRightToLeft = false;
        var turned = Column(canvas, 480, "Lantern Harbour\nKeepers");
        (turned.isRightToLeft, turned.isWordsRotate) = (true, true);

        var spread = Put(canvas, 430, 130, "第一行灯\n第二行船\nThird row").Object.Add<TextExpand>();
        (spread.useAlign, spread.wordSpace, spread.lineSpace, spread.useUnderline, spread.lineColor) = (true, 8, -6, true, Shapes.Coral);
        // Unlike the text above, this one gives its own index pairs, and the switch for them is
        // set along with the array.
        var some = Put(canvas, 600, 80, "只有这几个字下面有线，not this").Object.Add<TextExpand>();
        (some.useUnderline, some.useCustomLineIndexArray, some.customLineIndexArray, some.lineHeight) = (true, true, [new Vector2(5, 2), new Vector2(12, 14)], 3);
        var glow = Put(canvas, 650, 60, "四角渐变 Four corners", 44).Object.Add<TextExpand>();
        (glow.useGradientColor, glow.gradientColor1, glow.gradientColor2, glow.gradientColor3) = (true, Shapes.Coral, Shapes.Gold, Shapes.Sea);

        // The same words with alignment 0, 1 and 2, in rows at 730, 775 and 820, so the effect of
        // the spacing can be compared.
        for (var alignment = 0; alignment < 3; alignment++)
        {
            var apart = Put(canvas, 730 + 45 * alignment, 40, "字间距 spacing");
            apart.Alignment = alignment;
            apart.Object.Add<TextSpacing>()._textSpacing = 6;
        }
        // The colour tag is there to show what the grey effect does with a text that brings its
        // own colour.
        Put(canvas, 870, 50, "<color=red>灰</color>字 grey").Object.Add<UIGrayText>();
        var shaded = Put(canvas, 910, 50, "一层影子 One shadow", 36).Object.Add<OutlineExt>();
        (shaded.Color, shaded.Distance) = (Shapes.Coral, new Vector2(2, -2));

        // Words longer than the box with BestFit on, so that the size has to come down from at
        // most 60.
        var fitted = Panel.Put<ShrinkText>(canvas, 40, 970, 670, 70);
        (fitted.BestFit, fitted.MaxSize, fitted.text) = (true, 60, "这一行会缩小到刚好放得下为止，as large as it fits into these two lines, and no larger");

        var frame = Panel.PutImage(canvas, Panel.Frame, 40, 1060, 300, 120, ImageKind.Sliced);
        // A height of 10 is just a start, as the vertical fitter sets it from the text; the width
        // stays 260.
        var label = Panel.Put<XText>(canvas, 60, 1075, 260, 10);
        (label._sizeFitter, label.text, label.Size) = (XText.AutoSize.Vertical, "框随着字变高，the frame grows with the text", 26);
        // With the pivot on the upper edge, a change of height moves the lower edge and leaves the
        // top where it is.
        label.Object.Rect!.pivot = new Vector2(0.5f, 1);
        // The paddings count both sides together: 260 + 40 is the frame's width of 300, and the
        // label starts 20 to the right of the frame's corner and 15 below it, half of 40 and 30.
        var behind = label.Object.Add<TextBackImg>();
        (behind.target, behind.paddingX, behind.paddingY) = (frame.Object.Rect, 40, 30);

        var mask = Panel.Put<ClipMask>(canvas, 380, 1070, 320, 50);
        // Placed inside the mask, so its position counts from there. The first fourteen characters
        // alone take about 392 at size 28, more than the 320 there is, so the text has cause to
        // move.
        var running = Panel.PutText(mask.Transform, "太长的公告会慢慢地向左移动，A notice too long for its frame", 0, 5, 320, 40, 28);
        running.Object.Add<TextLimitMoveEffect>();
    }

    private static VerticalText Column(Transform canvas, float x, string text)
    {
        var put = Panel.Put<VerticalText>(canvas, x, 30, 200, 380);
        (put.text, put.Size, put.Color) = (text, 36, Shapes.Warm);
        return put;
    }

    /// <summary>
    /// One row of the page: the left edge and width are fixed, so callers choose just height, place
    /// and size.
    /// </summary>
    private static UiText Put(Transform canvas, float y, float height, string text, int size = 30) => Panel.PutText(canvas, text, 40, y, 670, height, size);
}
