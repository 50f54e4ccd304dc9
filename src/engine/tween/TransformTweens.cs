using System.Numerics;

namespace Engine;

/// <summary>Short forms for moving, turning and scaling. They end with the object that they move.</summary>
public static class TransformTweens
{
    public static Tween Move(this Transform t, Vector3 end, float seconds) =>
        Tweens.To(() => t.Position, v => t.Position = v, end, seconds).Target(t);

    public static Tween MoveX(this Transform t, float end, float seconds) =>
        Tweens.To(() => t.Position.X, v => t.Position = t.Position with { X = v }, end, seconds).Target(t);

    public static Tween MoveY(this Transform t, float end, float seconds) =>
        Tweens.To(() => t.Position.Y, v => t.Position = t.Position with { Y = v }, end, seconds).Target(t);

    public static Tween MoveZ(this Transform t, float end, float seconds) =>
        Tweens.To(() => t.Position.Z, v => t.Position = t.Position with { Z = v }, end, seconds).Target(t);

    public static Tween LocalMove(this Transform t, Vector3 end, float seconds) =>
        Tweens.To(() => t.LocalPosition, v => t.LocalPosition = v, end, seconds).Target(t);

    public static Tween LocalMoveX(this Transform t, float end, float seconds) =>
        Tweens.To(() => t.LocalPosition.X, v => t.LocalPosition = t.LocalPosition with { X = v }, end, seconds).Target(t);

    public static Tween LocalMoveY(this Transform t, float end, float seconds) =>
        Tweens.To(() => t.LocalPosition.Y, v => t.LocalPosition = t.LocalPosition with { Y = v }, end, seconds).Target(t);

    public static Tween LocalMoveZ(this Transform t, float end, float seconds) =>
        Tweens.To(() => t.LocalPosition.Z, v => t.LocalPosition = t.LocalPosition with { Z = v }, end, seconds).Target(t);

    /// <summary>Turns the shorter way to these angles, in degrees.</summary>
    public static Tween Rotate(this Transform t, Vector3 end, float seconds) =>
        Tweens.To(() => t.Rotation, v => t.Rotation = v, MathX.FromEuler(end), seconds).Target(t);

    /// <inheritdoc cref="Rotate"/>
    public static Tween LocalRotate(this Transform t, Vector3 end, float seconds) =>
        Tweens.To(() => t.LocalRotation, v => t.LocalRotation = v, MathX.FromEuler(end), seconds).Target(t);

    public static Tween Scale(this Transform t, Vector3 end, float seconds) =>
        Tweens.To(() => t.LocalScale, v => t.LocalScale = v, end, seconds).Target(t);

    public static Tween Scale(this Transform t, float end, float seconds) => t.Scale(new Vector3(end), seconds);

    /// <summary>Moves the anchored position.</summary>
    public static Tween Anchor(this RectTransform t, Vector2 end, float seconds) =>
        Tweens.To(() => t.anchoredPosition, v => t.anchoredPosition = v, end, seconds).Target(t);

    /// <summary>Moves at an even pace along a smooth line through world points.</summary>
    /// <param name="resolution">Steps between two points in which the length is measured.</param>
    public static Tween Path(this Transform t, Vector3[] points, float seconds, int resolution = 10) =>
        Tweens.Add(new PathTween(() => t.Position, v => t.Position = v, points, seconds, resolution)).Target(t);

    /// <param name="strength">The widest swing on each axis.</param>
    /// <param name="vibrato">Swings a second.</param>
    /// <param name="randomness">Degrees by which a swing may leave the line of the one before.</param>
    public static Tween ShakePosition(this Transform t, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90, bool snap = false, bool fadeOut = true, bool fullyRandom = true) =>
        Shake(t, new ShakeTween(t, static t => t.LocalPosition, static (t, v) => t.LocalPosition = v, seconds, strength, vibrato, randomness) { Snaps = snap, FadesOut = fadeOut, IsFullyRandom = fullyRandom });

    /// <inheritdoc cref="ShakePosition"/>
    public static Tween ShakeRotation(this Transform t, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90, bool snap = false, bool fadeOut = true, bool fullyRandom = true) =>
        Shake(t, new ShakeTween(t, static t => t.LocalEuler, static (t, v) => t.LocalEuler = v, seconds, strength, vibrato, randomness) { Snaps = snap, FadesOut = fadeOut, IsFullyRandom = fullyRandom });

    private static Tween Shake(Transform t, ShakeTween shake) => Tweens.Add(shake).Ease(EaseKind.Linear).Target(t);
}
