/*
 * Assigns context.scale; at 2, TextAnimator doubles the characters and their distances from the
 * middle, while their lower edge stays in place.
 */
using Engine;

namespace Qelix;

/// <summary>Lets a text grow and shrink.</summary>
[Stored("Qelix.TAScale")]
public sealed class TAScale : TACellBase
{
    public Curve curve = new();
    public float startValue;
    public float endValue;

    public override void Simple(TextAnimator.Context context) =>
        context.scale = curve.Between(startValue, endValue, ProgressAt(context.curTime));
}
