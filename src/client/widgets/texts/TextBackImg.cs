/*
 * Sizes target to this object's own rectangle plus padding, once at the start and again whenever
 * that rectangle is resized.
 */
using Engine;

namespace zub.ui.ext;

/// <summary>Keeps what lies behind a text a little larger than the text.</summary>
[Stored("zub.ui.ext.TextBackImg")]
public sealed class TextBackImg : UiComponent
{
    private RectTransform? rectTran;

    [Stored] public RectTransform? target { get; set; }

    [Stored] public float paddingX { get; set; }

    [Stored] public float paddingY { get; set; }

    protected override void WhenStarted()
    {
        rectTran = OwnRect;
        WhenResized();
    }

    protected override void WhenResized()
    {
        // A resize before WhenStarted finds rectTran null and is skipped; WhenStarted makes up for
        // it.
        if (rectTran == null || !target.Alive()) return;
        target.SetSize(0, rectTran.Rect.Width + paddingX);
        target.SetSize(1, rectTran.Rect.Height + paddingY);
    }
}
