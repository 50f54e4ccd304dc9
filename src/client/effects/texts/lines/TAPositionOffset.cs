/*
 * Assigns context.offset from one shared progress but a curve for each axis; TextAnimator adds it
 * after scaling, so an offset of 10 stays 10 at scale 2.
 */
using System.Numerics;
using Engine;

namespace Qelix;

/// <summary>Moves a text away from its place.</summary>
[Stored("Qelix.TAPositionOffset")]
public sealed class TAPositionOffset : TACellBase
{
    public Curve curveX = new();
    public Curve curveY = new();
    public Vector2 startValue;
    public Vector2 endValue;

    public override void Simple(TextAnimator.Context context)
    {
        var progress = ProgressAt(context.curTime);
        context.offset = new Vector2(curveX.Between(startValue.X, endValue.X, progress), curveY.Between(startValue.Y, endValue.Y, progress));
    }
}
