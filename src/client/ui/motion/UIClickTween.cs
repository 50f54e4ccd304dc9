using System.Numerics;
using Engine;

namespace ui.ext;

/// <summary>Shrinks a part of the interface while it is pressed.</summary>
[Stored("ui.ext.UIClickTween")]
public sealed class UIClickTween : Component, IPointerDown, IPointerUp, IPointerExit
{
    private Tween? _tween;
    private Vector3 _startScale;
    private bool _isClick;

    /// <summary>As a share of the size at rest.</summary>
    [Stored] public float minScale { get; set; } = 0.8f;

    /// <summary>Seconds.</summary>
    [Stored] public float downTime { get; set; } = 0.2f;

    /// <summary>Seconds.</summary>
    [Stored] public float upTime { get; set; } = 0.2f;

    public void OnPointerDown(PointerEvent e)
    {
        // On its way back it is not at rest, and while it grows in it has no size at rest yet.
        if (_tween == null && Tweens.IsOnItsWay(Transform)) return;
        if (_tween == null && !_isClick) _startScale = Transform.LocalScale;
        _isClick = true;
        ScaleTo(_startScale * minScale, downTime);
    }

    public void OnPointerUp(PointerEvent e) => Return();

    public void OnPointerExit(PointerEvent e) => Return();

    protected override void WhenDisabled()
    {
        if (_tween == null && !_isClick) return;
        _tween?.Kill();
        (_tween, _isClick) = (null, false);
        Transform.LocalScale = _startScale;
    }

    private void Return()
    {
        if (!_isClick) return;
        _isClick = false;
        ScaleTo(_startScale, upTime);
    }

    private void ScaleTo(Vector3 size, float seconds)
    {
        _tween?.Kill();
        _tween = Transform.Scale(size, seconds).RealTime().OnDone(() => _tween = null);
    }
}
