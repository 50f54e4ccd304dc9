/*
 * Builds the tweens that Play joins into one sequence per step. Each public method prepares its
 * start and end values and hands Between a setter for one property; Between writes the start, then
 * adds duration, delay, target and easing.
 */
using System.Numerics;
using Engine;
using zub;

namespace uiext;

/// <summary>The motion of each single property, from a start value that is written at once.</summary>
public sealed partial class QuorvinUIAni
{
    public static Tween MoveTween(RectTransform target, MotionChannel animation, Vector3 startValue, Vector3 endValue) =>
        Between(target, animation, startValue, endValue, place => target.AnchoredPosition3D = place);

    /// <summary>Angles in degrees.</summary>
    [Lua]
    public static Tween RotateTween(RectTransform target, MotionChannel animation, Vector3 startValue, Vector3 endValue) =>
        Between(target, animation, MathX.FromEuler(startValue), MathX.FromEuler(endValue), turn => target.LocalRotation = turn);

    /// <summary>The depth stays as it is made.</summary>
    [Lua]
    public static Tween ScaleTween(RectTransform target, MotionChannel animation, Vector3 startValue, Vector3 endValue) =>
        Between(target, animation, startValue with { Z = 1 }, endValue with { Z = 1 }, scale => target.LocalScale = scale);

    [Lua]
    public static Tween FadeTween(RectTransform target, MotionChannel animation, float startValue, float endValue)
    {
        // Added when missing, since the alpha is written to the group.
        var group = target.Object.GetOrAddComponent<CanvasGroup>();
        // Both ends are held within 0 to 1, so an end of 1.5 fades to 1.
        return Between(target, animation, Math.Clamp(startValue, 0, 1), Math.Clamp(endValue, 0, 1), alpha => group.Alpha = alpha);
    }

    [Lua]
    public static Tween SizeDeltaTween(RectTransform target, MotionChannel animation, Vector2 startValue, Vector2 endValue) =>
        Between(target, animation, startValue, endValue, size => target.sizeDelta = size);

    private static Tween Between<T>(RectTransform target, MotionChannel animation, T start, T end, Action<T> write)
    {
        // Comes before the tween, so that during a delay the part already stands at its start.
        write(start);
        // The getter returns the given start, not what the target shows by then.
        var tween = Tweens.To(() => start, write, end, animation.Duration).Delay(animation.Delay).Target(target);
        // 1 takes the curve, 0 the channel's ease, and another value ease 0.
        return animation.EaseType == 1 ? tween.Ease(animation.Curve) : tween.Ease(animation.EaseType == 0 ? animation.Ease : 0);
    }
}
