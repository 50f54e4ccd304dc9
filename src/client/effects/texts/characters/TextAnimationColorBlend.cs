/*
 * Writes the curve's mix of two colours into the sampled character's ColorBlend, where white
 * equals the reset state.
 */
using Engine;

namespace Qelix;

/// <summary>Tints characters.</summary>
public sealed class TextAnimationColorBlend : TextAnimationCell
{
    public Color fromColor = Color.White;
    public Color toColor = Color.White;
    public Curve curve = new();

    protected override void OnSimple(float at) => Data.ColorBlend = curve.Between(fromColor, toColor, at);
}
