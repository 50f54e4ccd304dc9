/*
 * Assigns context.alpha from the curve and clamps it, so that a curve which overshoots to 1.2
 * still gives 1.
 */
using Engine;

namespace Qelix;

/// <summary>Lets a text come or vanish.</summary>
[Stored("Qelix.TAFadeOut")]
public sealed class TAFadeOut : TACellBase
{
    public Curve curve = new();
    public float startValue;
    public float endValue;

    public override void Simple(TextAnimator.Context context) =>
        context.alpha = Math.Clamp(curve.Between(startValue, endValue, ProgressAt(context.curTime)), 0, 1);
}
