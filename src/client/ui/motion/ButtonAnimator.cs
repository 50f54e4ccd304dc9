using System.Numerics;
using Engine;

namespace zub;

/// <summary>Shrinks a button while it is pressed and lets it spring back.</summary>
[Stored("zub.ButtonAnimator")]
public sealed class ButtonAnimator : Component, IPointerDown, IPointerUp, IPointerExit
{
    public Button? button;
    public float upDuration = 1;
    public float downDuration = 0.15f;

    /// <summary>As a share of the size at rest.</summary>
    public Vector3 downScale = new(0.9f, 0.9f, 1);

    public int easeType = (int)EaseKind.OutElastic;

    private Vector3 startScale;
    private Tween? motion;

    public void OnPointerDown(PointerEvent e)
    {
        if (button is not { Interactable: true }) return;
        // On its way back it is not at rest, and while it grows in it has no size at rest yet.
        if (motion == null && Tweens.IsOnItsWay(Transform)) return;
        if (motion == null) startScale = Transform.LocalScale;
        motion?.Kill();
        motion = Transform.Scale(startScale * downScale, downDuration).RealTime();
    }

    public void OnPointerUp(PointerEvent e) => SpringBack();

    public void OnPointerExit(PointerEvent e) => SpringBack();

    protected override void WhenCreated() => button ??= Object.Get<Button>();

    protected override void WhenDisabled()
    {
        if (motion == null) return;
        motion.Kill();
        motion = null;
        Transform.LocalScale = startScale;
    }

    private void SpringBack()
    {
        // Also when the press has switched the button off.
        if (motion == null) return;
        motion.Kill();
        motion = Transform.Scale(startScale, upDuration).Ease(easeType).RealTime().OnDone(() => motion = null);
    }
}
