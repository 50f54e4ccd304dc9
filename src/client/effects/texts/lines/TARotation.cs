/*
 * Assigns context.angle in degrees, taken from the curve between startValue and endValue at the
 * cell's progress for curTime.
 */
using Engine;

namespace Qelix;

/// <summary>Turns a text, by degrees.</summary>
[Stored("Qelix.TARotation")]
public sealed class TARotation : TACellBase
{
    public Curve curve = new();
    public float startValue;
    public float endValue;

    public override void Simple(TextAnimator.Context context) =>
        context.angle = curve.Between(startValue, endValue, ProgressAt(context.curTime));
}
