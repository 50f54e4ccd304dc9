/*
 * Turns an object by blending Euler angles and converting the result to a local rotation at each
 * step.
 */
using System.Numerics;
using Engine;

/// <summary>Turns an object, by its angles in degrees.</summary>
[Stored("MTweenRotation")]
public sealed class MTweenRotation : MTweener
{
    [Stored] public Vector3 from { get; set; }

    [Stored] public Vector3 to { get; set; }

    public Transform cachedTransform => Transform;

    public Quaternion value { get => Transform.LocalRotation; set => Transform.LocalRotation = value; }

    public Quaternion rotation { get => value; set => this.value = value; }

    /// <summary>
    /// Both rotations become angles first, since from and to hold degrees.
    /// </summary>
    public static MTweenRotation Begin(SceneObject go, float duration, Quaternion rotation) =>
        Begin<MTweenRotation>(go, duration, tweener => (tweener.from, tweener.to) = (MathX.ToEuler(tweener.value), MathX.ToEuler(rotation)));

    public override void SetStartToCurrentValue() => from = MathX.ToEuler(value);

    public override void SetEndToCurrentValue() => to = MathX.ToEuler(value);

    public void SetCurrentValueToStart() => value = MathX.FromEuler(from);

    public void SetCurrentValueToEnd() => value = MathX.FromEuler(to);

    /// <summary>
    /// Each angle is blended by itself, not along the shortest arc: from 0 to 350 degrees turns 350
    /// forwards, not 10 back. The clamp stops the turn at its ends even if the curve overshoots.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished) =>
        value = MathX.FromEuler(Vector3.Lerp(from, to, Math.Clamp(factor, 0, 1)));
}
