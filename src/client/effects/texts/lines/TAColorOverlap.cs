/*
 * Assigns context.colorOverlay, not colorBlend, from the curve between both colours; the earlier
 * overlay is replaced, not mixed with the new one.
 */
using Engine;

namespace Qelix;

/// <summary>Paints a colour over a text.</summary>
[Stored("Qelix.TAColorOverlap")]
public sealed class TAColorOverlap : TACellBase
{
    public Color fromColor = new(1, 1, 1, 1);
    public Color toColor = new(1, 1, 1, 1);
    public Curve curve = new();

    public override void Simple(TextAnimator.Context context) =>
        context.colorOverlay = curve.Between(fromColor, toColor, ProgressAt(context.curTime));
}
