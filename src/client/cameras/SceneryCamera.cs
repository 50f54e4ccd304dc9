using System.Numerics;
using Engine;

namespace zub.view;

/// <summary>
/// Lets the player look around a place: a finger drags the ground along, two fingers or the wheel bring it closer. The
/// camera keeps its direction and looks at a point on the ground that cannot leave its bounds.
/// </summary>
[LuaClass("zub.view.SceneryCamera")]
public sealed class SceneryCamera : Component
{
    private const float WheelStep = 0.9f;

    /// <summary>Seconds in which the picture catches up with the finger.</summary>
    private const float Softness = 0.08f;

    private Camera? lens;
    private Vector2 wantedFocus;
    private float wantedDistance;
    private int fingers;
    private bool isTaken;
    private Vector2 middle;
    private float spread;

    /// <summary>The point on the ground (x and z of the world) in the middle of the picture.</summary>
    [Stored] public Vector2 Focus { get; set; }

    [Stored] public Vector2 LowestFocus { get; set; }

    [Stored] public Vector2 HighestFocus { get; set; }

    [Stored] public float Distance { get; set; } = 20;

    [Stored] public float Nearest { get; set; } = 10;

    [Stored] public float Farthest { get; set; } = 30;

    /// <summary>The picture for which <see cref="Breadth"/> is meant: its height for one unit of width.</summary>
    private const float UsualShape = 1334f / 750;

    /// <summary>Degrees that an upright picture shows from left to right, whatever its height; a wide one shows more.</summary>
    [Stored] public float Breadth { get; set; } = 30;

    /// <summary>Half of what the picture shows from top to bottom, one unit away.</summary>
    private float HalfHeight => MathF.Tan(Breadth * MathF.PI / 360) * MathF.Max(UsualShape, (float)Screen.Height / Screen.Width);

    /// <summary>Brings a place of the ground into the middle, softly or at once.</summary>
    [Lua]
    public void LookAt(float x, float z, bool isSoft)
    {
        wantedFocus = Vector2.Clamp(new Vector2(x, z), LowestFocus, HighestFocus);
        if (isSoft) return;
        Focus = wantedFocus;
        Place();
    }

    /// <summary>It stands in its place before it is drawn.</summary>
    protected override void WhenEnabled()
    {
        lens = Object.Get<Camera>();
        (wantedFocus, wantedDistance) = (Focus, Distance);
        // Fingers that are down already belong to what was shown before.
        ((fingers, middle, spread), isTaken) = (Hand.Now, true);
        Place();
    }

    protected override void EachFrame()
    {
        Follow(2 * HalfHeight / Screen.Height);

        var share = 1 - MathF.Exp(-Clock.RealStep / Softness);
        Focus += (wantedFocus - Focus) * share;
        Distance += (wantedDistance - Distance) * share;
        Place();
    }

    private void Place()
    {
        if (lens != null) lens.FieldOfView = MathF.Atan(HalfHeight) * 360 / MathF.PI;
        Transform.Position = new Vector3(Focus.X, 0, Focus.Y) - Transform.Forward * Distance;
    }

    /// <param name="unitsPerPixel">For one unit of distance.</param>
    private void Follow(float unitsPerPixel)
    {
        var (count, place, width) = Hand.Now;
        if (count != fingers)
        {
            // What began on a button belongs to the button until all fingers are lifted.
            if (fingers == 0) isTaken = Hand.IsOnInterface;
            (fingers, middle, spread) = (count, place, width);
        }
        if (count > 0 && !isTaken)
        {
            var move = (place - middle) * unitsPerPixel * wantedDistance;
            wantedFocus -= new Vector2(move.X, move.Y / MathF.Max(0.3f, -Transform.Forward.Y));
            if (count > 1 && width > 0) wantedDistance *= spread / width;
        }
        (middle, spread) = (place, width);
        wantedDistance *= MathF.Pow(WheelStep, Hand.Wheel);
        wantedFocus = Vector2.Clamp(wantedFocus, LowestFocus, HighestFocus);
        wantedDistance = Math.Clamp(wantedDistance, Nearest, Farthest);
    }
}
