using System.Numerics;

namespace Qelix;

/// <summary>
/// Turns what the pointer, the fingers and the wheel do outside the interface into gestures. Places are pixels of the screen.
/// </summary>
public sealed class InputComponent : SingletonMono<InputComponent>
{
    public static event Action<Vector3>? OnInputDown;

    public static event Action<Vector3>? OnInputUp;

    /// <summary>A press without movement; true if it began over the interface.</summary>
    public static event Action<Vector3, bool>? OnClick;

    public static event Action<Vector3>? OnDragBegin;

    public static event Action<Vector3>? OnDragEnd;

    /// <summary>The place before and the one now.</summary>
    public static event Action<Vector3, Vector3>? OnDrag;

    /// <summary>The seconds for which the resting pointer has been down.</summary>
    public static event Action<Vector3, float>? OnHold;

    public static event Action<float>? OnScroll;

    public static event Action<Vector3>? OnTouch;

    public static event Action<Vector3>? OnTouchScaleBegin;

    public static event Action<float>? OnTouchScale;

    public static bool IsDraging { get; set; }

    public override void Clear()
    {
        base.Clear();
        (OnInputDown, OnInputUp, OnClick, OnDragBegin) = (null, null, null, null);
        (OnDragEnd, OnDrag, OnHold, OnScroll) = (null, null, null, null);
        (OnTouch, OnTouchScaleBegin, OnTouchScale) = (null, null, null);
        IsDraging = false;
    }
}
