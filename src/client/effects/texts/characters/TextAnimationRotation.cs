/*
 * Sets Data.Angle to the curve's value between startValue and endValue; TextAnimationPlayer turns
 * these degrees into radians.
 */
using Engine;

namespace Qelix;

/// <summary>Turns characters, by degrees.</summary>
public sealed class TextAnimationRotation : TextAnimationCell
{
    public Curve curve = new();
    public float startValue;
    public float endValue;

    protected override void OnSimple(float at) => Data.Angle = curve.Between(startValue, endValue, at);
}
