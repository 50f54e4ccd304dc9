/*
 * Sets Data.Scale between startValue and endValue; TextAnimationPlayer also multiplies the
 * character's width by it, so later characters shift.
 */
using Engine;

namespace Qelix;

/// <summary>Lets characters grow and shrink.</summary>
public sealed class TextAnimationScale : TextAnimationCell
{
    public Curve curve = new();
    public float startValue;
    public float endValue;

    protected override void OnSimple(float at) => Data.Scale = curve.Between(startValue, endValue, at);
}
