/*
 * Writes the curve's mix of two colours into the sampled character's ColorOverlay, whose reset
 * state is default, not white.
 */
using Engine;

namespace Qelix;

/// <summary>Paints a colour over characters.</summary>
public sealed class TextAnimationColorOverlap : TextAnimationCell
{
    public Color fromColor = Color.White;
    public Color toColor = Color.White;
    public Curve curve = new();

    protected override void OnSimple(float at) => Data.ColorOverlay = curve.Between(fromColor, toColor, at);
}
