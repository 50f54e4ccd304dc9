using System.Numerics;
using Engine;
using zub.util;
using static zub.Listeners;

namespace Qelix;

/// <summary>
/// Turns what the pointer, the fingers and the wheel do outside the interface into gestures. Places are pixels of the screen.
/// The order of the events within a frame is fixed: wheel, press, fingers, release, then what the held pointer does.
/// </summary>
public sealed class InputComponent : SingletonMono<InputComponent>
{
    /// <summary>What a notch of the wheel is worth in pixels between two fingers.</summary>
    private const float PixelsPerNotch = 300;

    private const float LeastWheel = 0.01f;

    /// <summary>Pixels up to which the pointer counts as resting.</summary>
    public float MoveDistance = 5;

    private bool _isGetMouse;
    private Vector3 _beginPos;
    private float _beginTime;
    private bool _isMoved;
    private bool _inputDownOverUI;
    private bool _dragBeginInvoke;
    private Vector3 _positionCache;
    private float _oldTouchDis;

    public static event Action<Vector3>? OnInputDown;

    public static event Action<Vector3>? OnInputUp;

    /// <summary>A press without movement; true if it began over the interface.</summary>
    public static event Action<Vector3, bool>? OnClick;

    public static event Action<Vector3>? OnDragBegin;

    /// <summary>Comes twice for a release outside the interface.</summary>
    public static event Action<Vector3>? OnDragEnd;

    /// <summary>The place before and the one now.</summary>
    public static event Action<Vector3, Vector3>? OnDrag;

    /// <summary>The seconds for which the resting pointer has been down.</summary>
    public static event Action<Vector3, float>? OnHold;

    public static event Action<float>? OnScroll;

    public static event Action<Vector3>? OnTouch;

    /// <summary>The place between the two fingers.</summary>
    public static event Action<Vector3>? OnTouchScaleBegin;

    /// <summary>By how many pixels the fingers moved apart.</summary>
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

    protected override void EachFrame()
    {
        var (at, fingers) = (Input.Pointer, Input.Touches);
        if (MathF.Abs(Input.Wheel) > LeastWheel) Turn(Input.Wheel, at);
        if (Input.Down(0) && fingers.Count <= 1 && !Press(at)) return;
        if (fingers.Count > 1) Pinch(fingers[0], fingers[1]);
        // A second finger ends the gesture of the first.
        if ((Input.Up(0) || fingers.Count > 1) && !Release(at)) return;
        if (_isGetMouse) Follow(at);
        _positionCache = at;
    }

    private static void Turn(float notches, Vector3 at)
    {
        Tell(OnScroll, notches);
        Tell(OnTouchScaleBegin, at);
        Tell(OnTouchScale, notches * PixelsPerNotch);
    }

    /// <summary>False over the interface.</summary>
    private bool Press(Vector3 at)
    {
        (_beginPos, _beginTime, _isGetMouse) = (at, Clock.Now, true);
        (_dragBeginInvoke, _isMoved) = (true, false);
        _inputDownOverUI = UGUIUtil.IsPointerOverGameObject();
        if (!_inputDownOverUI) Tell(OnInputDown, at);
        return !_inputDownOverUI;
    }

    private void Pinch(Touch first, Touch second)
    {
        var distance = Vector2.Distance(first.Position, second.Position);
        if (first.Phase == TouchPhase.Began) Tell(OnTouchScaleBegin, new Vector3((first.Position + second.Position) / 2, 0));
        else if (first.Phase == TouchPhase.Moved || second.Phase == TouchPhase.Moved) Tell(OnTouchScale, distance - _oldTouchDis);
        else return;
        _oldTouchDis = distance;
    }

    /// <summary>False over the interface.</summary>
    private bool Release(Vector3 at)
    {
        _isGetMouse = false;
        if (IsDraging) EndDrag(at);
        if (UGUIUtil.IsPointerOverGameObject()) return false;
        Tell(OnInputUp, at);
        if (_isMoved) EndDrag(at);
        else if (Input.Tapped) Tell(OnClick, at, _inputDownOverUI);
        return true;
    }

    private void Follow(Vector3 at)
    {
        Tell(OnTouch, at);
        _isMoved |= Vector3.Distance(at, _beginPos) > MoveDistance;
        if (!_isMoved)
        {
            Tell(OnHold, at, Clock.Now - _beginTime);
            return;
        }
        if (_dragBeginInvoke)
        {
            (_dragBeginInvoke, IsDraging, _positionCache) = (false, true, at);
            Tell(OnDragBegin, at);
        }
        if (IsDraging) Tell(OnDrag, _positionCache, at);
    }

    private static void EndDrag(Vector3 at)
    {
        IsDraging = false;
        Tell(OnDragEnd, at);
    }
}
