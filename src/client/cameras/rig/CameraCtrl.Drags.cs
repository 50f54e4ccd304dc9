using System.Numerics;
using Engine;

namespace zub.view;

/// <summary>The player's hand swings the camera around its centre.</summary>
public sealed partial class CameraCtrl
{
    private const float DegreesPerStep = 2, MostDegrees = 180;

    /// <summary>One step for 50 pixels.</summary>
    private const float StepPerPixel = 0.02f;

    private bool dragging;
    private bool isGoldFly;

    private Hand hand;

    /// <summary>Above 0 the player may swing the camera.</summary>
    public int dragType { get; set; }

    public bool CanDrag() => dragable && curTween?.IsRunning != true && animator is not { Enabled: true } && !isGoldFly;

    /// <summary>Whether the pointer is over the interface.</summary>
    public bool CheckGuiRaycastObjects() => Hand.IsOnInterface;

    public void StopDrag() => dragging = false;

    /// <summary>While gold flies to its counter, the player cannot drag the camera.</summary>
    public void SetGoldFly(bool b) => isGoldFly = b;

    private void handleDrag()
    {
        var (before, now) = (hand, Hand.Now);
        hand = now;
        if (!CanDrag()) return;
        if (!dragging)
        {
            if (!Input.Down(0)) return;
            dragging = !CheckGuiRaycastObjects();
            // It swings around what it looks at, wherever it has been put.
            _center = Transform.LocalPosition + Vector3.Transform(Vector3.UnitZ, MathX.FromEuler(curRot)) * _curDist;
            return;
        }
        if (Input.Up(0))
        {
            dragging = false;
            return;
        }
        // Another finger moves the middle of the hand, but not the hand.
        var way = now.Fingers == before.Fingers ? (now.Place.X - before.Place.X) * StepPerPixel : 0;
        if (way == 0) return;
        curRot.Y = Math.Clamp(curRot.Y + DegreesPerStep * way, 0, MostDegrees);
        PlaceInOrbit();
    }
}
