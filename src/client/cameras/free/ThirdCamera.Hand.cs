using System.Numerics;
using Engine;
using zub.view;

/// <summary>What the player's hand does to the view of a model.</summary>
public sealed partial class ThirdCamera
{
    private const float StrokePerPixel = 0.1f, PinchPerPixel = 1 / 500f, PinchPerNotch = 0.1f;

    /// <summary>How far from the nearest place the camera halts once, before it goes on to the face.</summary>
    private const float FaceBegins = 0.5f;

    /// <summary>Degrees above the waist.</summary>
    public float maxAngle = 80, minAngle = -20;

    /// <summary>From the waist.</summary>
    public float maxDistance = 5, minDistance = 1;

    /// <summary>The lowest place of the camera below its parent. There it glides to the model instead of swinging.</summary>
    public float minDownY = 0.5f;

    /// <summary>The camera never turns to the face, nor away from it.</summary>
    public bool specailTest;

    public float upDownSpeed = 150, zoomSpeed = 200, downMoveSpeed = 10, swipeSpeed = 150;

    private Hand hand;

    /// <summary>The stroke began where it may.</summary>
    private bool rightTouch;

    private Vector2 stroke;
    private float pinch;

    /// <summary>How far the camera has glided to the model at its lowest place.</summary>
    private float moveDistance;

    /// <summary>The camera looks at the face.</summary>
    private bool isInSpacialArea;

    /// <summary>The distance to the face, and the one to the waist, where the camera turned to the face.</summary>
    private float diwn, outZoomDistance;

    /// <summary>Fingers that are down already belong to what was shown before.</summary>
    protected override void WhenEnabled() => (hand, rightTouch) = (Hand.Now, false);

    private void FollowHand()
    {
        var now = Hand.Now;
        // Elsewhere on the interface the wheel may be meant for a list.
        var wheel = MouseCathRect.Alive() && MayBegin(new Vector2(Input.Pointer.X, Input.Pointer.Y)) ? Input.Wheel : Hand.Wheel;
        (stroke, pinch) = (Vector2.Zero, wheel * PinchPerNotch);
        if (now.Fingers != hand.Fingers)
        {
            if (hand.Fingers == 0) rightTouch = MayBegin(now.Place);
        }
        else if (now.Fingers == 1 && rightTouch) stroke = (now.Place - hand.Place) * StrokePerPixel;
        else if (now.Fingers > 1) pinch += (now.Spread - hand.Spread) * PinchPerPixel;
        hand = now;
    }

    private bool MayBegin(Vector2 place) => !MouseCathRect.Alive() || UiSpace.Contains(MouseCathRect, place, zub.CameraManager.UICamera);

    private void Swing()
    {
        if (stroke.X != 0) target!.LocalEuler -= Vector3.UnitY * stroke.X * swipeSpeed * Clock.Step;
        if (stopRotateUpDown || stroke.Y == 0) return;
        if (Transform.LocalPosition.Y <= minDownY && (stroke.Y > 0 || moveDistance > 0)) Glide();
        else SwingUp(stroke.Y * upDownSpeed * Clock.Step);
    }

    private void Glide()
    {
        var step = downMoveSpeed * stroke.Y * Clock.Step * 0.5f;
        var place = Transform.Position + Transform.Forward with { Y = 0 } * step;
        var distance = Vector3.Distance(place, waist);
        if (distance > maxDistance && step < 0) moveDistance = 0;
        else if (distance >= minDistance + 0.3f || step < 0)
        {
            Transform.Position = place;
            moveDistance += step;
        }
    }

    private void SwingUp(float degrees)
    {
        var offset = Transform.Position - waist;
        var height = MathF.Asin(Math.Clamp(offset.Y / offset.Length(), -1, 1)) * 180 / MathF.PI;
        var wanted = Math.Clamp(height - degrees, minAngle, maxAngle);
        if (wanted != height) Transform.TurnAround(waist, Transform.Right, wanted - height);
        if (Transform.LocalPosition.Y < minDownY) Transform.LocalPosition = Transform.LocalPosition with { Y = minDownY };
    }

    /// <param name="closer">Below 0 it is away from the model.</param>
    private void Zoom(float closer)
    {
        if (closer == 0) return;
        var distance = Vector3.Distance(Transform.Position, waist);
        var wanted = Math.Clamp(distance - zoomSpeed * closer * 0.01f, minDistance, maxDistance);
        var halt = minDistance + FaceBegins;
        if (!isInSpacialArea && distance > halt + 0.001f && wanted < halt) wanted = halt;
        else if (!specailTest && !isInSpacialArea && closer > 0 && wanted <= halt)
        {
            (isInSpacialArea, outZoomDistance, lookAtPoint) = (true, wanted, head);
            Approach(distance - wanted);
            diwn = Vector3.Distance(Transform.Position, head);
            Transform.LookAt(head, Vector3.UnitY);
            return;
        }
        else if (!specailTest && isInSpacialArea && closer < 0 && wanted >= outZoomDistance)
        {
            Transform.Position = head + MathX.Normalize(Transform.Position - head) * diwn;
            ResetParam();
            return;
        }
        Approach(distance - wanted);
    }

    private void Approach(float way)
    {
        var step = MathX.Normalize(Transform.Position - lookAtPoint) * way;
        if (Transform.Position.Y - step.Y >= minDownY) Transform.Position -= step;
    }

    /// <summary>Looks at the whole model again.</summary>
    public void ResetParam() => (isInSpacialArea, moveDistance, diwn, lookAtPoint) = (false, 0, 0, waist);
}
