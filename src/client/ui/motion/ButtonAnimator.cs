using System.Numerics;
using Engine;

namespace zub;

/// <summary>Shrinks a button while it is pressed and lets it spring back.</summary>
[Stored("zub.ButtonAnimator")]
public sealed class ButtonAnimator : Component, IPointerDown, IPointerUp, IPointerExit
{
    private const int OutElastic = 24;

    public Button? button;
    public float upDuration = 1;
    public float downDuration = 0.15f;

    /// <summary>As a share of the size at rest.</summary>
    public Vector3 downScale = new(0.9f, 0.9f, 1);

    public int easeType = OutElastic;

    private Vector3 startScale;
    private Tween? upTween;
    private Tween? exitTween;

    public void OnPointerDown(PointerEvent e)
    {
        if (button is not { Interactable: true }) return;
        upTween?.Pause();
        exitTween?.Pause();
        Transform.Scale(startScale * downScale, downDuration);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (button is { Interactable: true }) upTween = SpringBack(upTween);
    }

    public void OnPointerExit(PointerEvent e)
    {
        if (button is { Interactable: true }) exitTween = SpringBack(exitTween);
    }

    protected override void WhenCreated()
    {
        startScale = Transform.LocalScale;
        button ??= Object.Get<Button>();
    }

    private Tween SpringBack(Tween? old)
    {
        old?.Kill();
        return Transform.Scale(startScale, upDuration).Ease(easeType);
    }
}
