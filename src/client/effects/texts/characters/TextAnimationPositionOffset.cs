/*
 * Sets Data.Position from two curves, one for each axis, so that a character can follow a bent
 * path between startValue and endValue.
 */
using System.Numerics;
using Engine;

namespace Qelix;

/// <summary>Moves characters away from their places.</summary>
public sealed class TextAnimationPositionOffset : TextAnimationCell
{
    public Curve curveX = new();
    public Curve curveY = new();
    public Vector2 startValue;
    public Vector2 endValue;

    protected override void OnSimple(float at) =>
        Data.Position = new Vector2(curveX.Between(startValue.X, endValue.X, at), curveY.Between(startValue.Y, endValue.Y, at));
}
