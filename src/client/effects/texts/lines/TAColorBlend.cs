/*
 * Assigns context.colorBlend from the curve between fromColor and toColor, at the progress that
 * the cell's start and length give for curTime.
 */
using Engine;

namespace Qelix;

/// <summary>Tints a text.</summary>
[Stored("Qelix.TAColorBlend")]
public sealed class TAColorBlend : TACellBase
{
    public Color fromColor = new(1, 1, 1, 1);
    public Color toColor = new(1, 1, 1, 1);
    public Curve curve = new();

    public override void Simple(TextAnimator.Context context) =>
        context.colorBlend = curve.Between(fromColor, toColor, ProgressAt(context.curTime));
}
