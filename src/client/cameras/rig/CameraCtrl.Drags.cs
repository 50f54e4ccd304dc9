using System.Numerics;
using Engine;

namespace zub.view;

/// <summary>The player's hand swings the camera around its centre.</summary>
public sealed partial class CameraCtrl
{
    private const float DegreesPerStep = 2, MostDegrees = 180;

    /// <summary>A finger moves the camera like the mouse does: one step for 50 pixels.</summary>
    private const float StepPerPixel = 0.02f;

    private bool dragging;
    private bool isGoldFly;

    /// <summary>The finger that began to drag; -1 for the mouse.</summary>
    private int fingerId;

    /// <summary>Above 0 the player may swing the camera.</summary>
    public int dragType { get; set; }

    public bool CanDrag() => dragable && curTween?.IsRunning != true && animator is not { Enabled: true } && !isGoldFly;

    /// <summary>Whether the pointer is over the interface.</summary>
    public bool CheckGuiRaycastObjects() => EventSystem.Current?.IsOverUi(fingerId) == true;

    public void StopDrag() => dragging = false;

    /// <summary>While gold flies to its counter, the player cannot drag the camera.</summary>
    public void SetGoldFly(bool b) => isGoldFly = b;

    private void handleDrag()
    {
        if (!CanDrag()) return;
        var finger = Input.Touches is [var first, ..] ? first.Finger : -1;
        if (!dragging)
        {
            if (!Input.Down(0)) return;
            fingerId = finger;
            dragging = !CheckGuiRaycastObjects();
            // It swings around what it looks at, wherever it has been put.
            _center = Transform.LocalPosition + Vector3.Transform(Vector3.UnitZ, MathX.FromEuler(curRot)) * _curDist;
            return;
        }
        if (Input.Up(0) || finger != fingerId)
        {
            dragging = false;
            return;
        }
        var way = Input.Touches is [var touch, ..] ? touch.Delta.X * StepPerPixel : Input.PointerMoveX;
        if (way == 0) return;
        curRot.Y = Math.Clamp(curRot.Y + DegreesPerStep * way, 0, MostDegrees);
        PlaceInOrbit();
    }
}
