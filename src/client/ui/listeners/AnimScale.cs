/*
 * Presses and releases both end in Go, which starts a tween, or jumps by way of Set while one is
 * running. Init must come first: without a live transform nothing is resized.
 */
using System.Numerics;
using Engine;

namespace zub.ui.ext;

/// <summary>Shrinks something while it is pressed, and lets it grow back.</summary>
public sealed class AnimScale
{
    private bool canAnim = true;
    private Transform? trans;

    public float rate { get; set; } = 0.85f;

    public float during { get; set; } = 0.1f;

    /// <summary>The size at rest.</summary>
    public Vector3 originScale { get; set; }

    /// <summary>From a press to its end.</summary>
    public bool IsPressed { get; private set; }

    public void Init(Transform transform)
    {
        trans = transform;
        originScale = transform.LocalScale;
    }

    public void clickScale()
    {
        IsPressed = true;
        // Depth is left alone: at rate 0.85 a rest size of (2, 2, 1) goes to (1.7, 1.7, 1).
        Go(originScale * new Vector3(rate, rate, 1));
    }

    public void reClickScale()
    {
        IsPressed = false;
        Go(originScale);
    }

    public void SetCanAnim(bool b) => canAnim = b;

    /// <summary>Back to rest at once.</summary>
    public void Recover()
    {
        IsPressed = false;
        if (trans.Alive()) Set(originScale);
    }

    private void Go(Vector3 target)
    {
        if (!trans.Alive()) return;
        if (canAnim) trans.Scale(target, during).Ease(EaseKind.InOutQuart).RealTime().OnStart(() => canAnim = false).OnDone(() => canAnim = true);
        else Set(target);
    }

    /// <summary>
    /// Callers have checked that trans is alive. It turns canAnim on without waiting for the killed
    /// tween's OnDone, so SetCanAnim(false) lasts only until the next jump.
    /// </summary>
    private void Set(Vector3 size)
    {
        Tweens.Kill(trans!);
        trans!.LocalScale = size;
        canAnim = true;
    }
}
