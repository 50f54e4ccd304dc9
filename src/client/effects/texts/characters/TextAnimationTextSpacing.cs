/*
 * Sets Data.TextSpace, replacing the spacing that the player stored there; TextAnimationPlayer
 * adds it before each character but the first, so the line's width changes too.
 */
using Engine;

namespace Qelix;

/// <summary>Moves characters apart.</summary>
public sealed class TextAnimationTextSpacing : TextAnimationCell
{
    public Curve curve = new();
    public float startValue;
    public float endValue;

    /// <summary>Kept for authors.</summary>
    public enum Align
    {
        Left = 0,
        Center = 1,
        Right = 2,
    }

    protected override void OnSimple(float at) => Data.TextSpace = curve.Between(startValue, endValue, at);
}
