/*
 * Assigns context.textSpace from the curve between startValue and endValue; it replaces the value
 * there and does not add to it.
 */
using Engine;

namespace Qelix;

/// <summary>Moves the characters of a text apart.</summary>
[Stored("Qelix.TATextSpacing")]
public sealed class TATextSpacing : TACellBase
{
    public Curve curve = new();
    public float startValue;
    public float endValue;

    public override void Simple(TextAnimator.Context context) =>
        context.textSpace = curve.Between(startValue, endValue, ProgressAt(context.curTime));
}
