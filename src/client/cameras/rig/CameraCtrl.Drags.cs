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

    /// <summary>How many pieces of gold fly to their counter on the screen.</summary>
    private int flyingGold;

    private Hand hand;

    /// <summary>Above 0 the player may swing the camera.</summary>
    public int dragType { get; set; }

    public bool CanDrag() => dragable && flyingGold == 0 && main is { } lens && CameraOwner.Of(lens).Mover == null;

    /// <summary>Whether the pointer is over the interface.</summary>
    public bool CheckGuiRaycastObjects() => Hand.IsOnInterface;

    public void StopDrag() => dragging = false;

    /// <summary>
    /// Each piece of gold tells when it begins to fly to its counter and when it ends. Meanwhile the player cannot drag the camera.
    /// </summary>
    public void SetGoldFly(bool b) => flyingGold = Math.Max(0, flyingGold + (b ? 1 : -1));

    /// <summary>What comes next goes on from where the camera is, around what lies in front of it, whoever has put it there.</summary>
    private void ReadPose()
    {
        curRot = Transform.LocalEuler;
        // The angles for the hand lie around the middle of this turn, not at its seam.
        if (curRot.Y >= 270) curRot.Y -= 360;
        _center = Transform.LocalPosition + Vector3.Transform(Vector3.UnitZ, Transform.LocalRotation) * _curDist;
    }

    private void handleDrag()
    {
        var (before, now) = (hand, Hand.Now);
        hand = now;
        if (!CanDrag())
        {
            dragging = false;
            return;
        }
        if (!dragging)
        {
            dragging = Input.Down(0) && !CheckGuiRaycastObjects();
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
        ReadPose();
        curRot.Y = Math.Clamp(curRot.Y + DegreesPerStep * way, 0, MostDegrees);
        PlaceInOrbit();
    }
}
