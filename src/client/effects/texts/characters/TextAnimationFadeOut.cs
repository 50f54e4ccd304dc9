/*
 * Writes the sampled character's Alpha from the curve, clamped so that an overshoot to 1.2 gives
 * 1.
 */
using Engine;

namespace Qelix;

/// <summary>Lets characters come or vanish.</summary>
public sealed class TextAnimationFadeOut : TextAnimationCell
{
    public Curve curve = new();
    public float startValue;
    public float endValue;

    protected override void OnSimple(float at) => Data.Alpha = Math.Clamp(curve.Between(startValue, endValue, at), 0, 1);
}
