using System.Numerics;
using Engine;
using zub.util;

namespace ui;

/// <summary>Tells of every press whether it fell into its rectangle, and can close its object when it did not.</summary>
[Stored("ui.ClickInRect")]
public sealed class ClickInRect : UiComponent
{
    /// <summary>The press that opened the object falls into this time and does not count.</summary>
    private const float OpeningSeconds = 0.01f;

    public bool SetActiveWhenClickOutside;

    /// <summary>Whether only presses on the interface count.</summary>
    public bool ClickOnUI = true;

    private Canvas? _canvas;
    private float _enableTime;

    [Stored] public UiEvent<bool> OnClickInArea { get; private set; } = new();

    protected override void WhenStarted() => _canvas = Object.GetUp<Canvas>();

    protected override void WhenEnabled() => _enableTime = Clock.RealNow;

    protected override void EachFrame()
    {
        if (PressedAt() is not { } place || Clock.RealNow - _enableTime < OpeningSeconds) return;
        if (ClickOnUI && !UGUIUtil.IsPointerOverGameObject()) return;
        var inside = UiSpace.Contains(OwnRect, place, _canvas?.Camera);
        if (!inside && SetActiveWhenClickOutside) Object.SetActive(false);
        OnClickInArea.Invoke(inside);
    }

    /// <summary>Where a press begins in this frame.</summary>
    private static Vector2? PressedAt() => Input.Down(0) ? new Vector2(Input.Pointer.X, Input.Pointer.Y) : null;
}
