using System.Numerics;
using Engine;

/// <summary>Lets players swing a light by dragging sideways, anywhere on the screen. It swings back when they let go.</summary>
[Stored("LightBehaviour")]
public sealed class LightBehaviour : Component
{
    /// <summary>Pixels of a drag that turns the light all the way.</summary>
    private const float FullWay = 500;

    private const float RestAngle = 0.1f * MathX.Degree;

    private Vector2 _start;
    private Quaternion _origin;
    private bool _backing;
    private bool isHeld;

    /// <summary>Pixels of a drag for which the light is turned now.</summary>
    private float way;

    /// <summary>How far the light turns, in degrees about each axis.</summary>
    [Stored] public Vector3 directionOff { get; set; }

    [Stored] public float intensity { get; set; } = 1;

    /// <summary>The share of the remaining turn that the light swings back in one frame.</summary>
    [Stored] public float backStrength { get; set; } = 0.3f;

    protected override void EachFrame()
    {
        if (Input.Down(0)) Take();
        else if (_backing) SwingBack();
        if (isHeld) Swing();
        if (!Input.Up(0) || !isHeld) return;
        (isHeld, _backing) = (false, true);
    }

    protected override void WhenDisabled()
    {
        if (isHeld || _backing) Rest();
    }

    /// <summary>A light on its way back is caught where it is.</summary>
    private void Take()
    {
        if (!_backing) (_origin, way) = (Transform.LocalRotation, 0);
        _start = new Vector2(Input.Pointer.X - way, Input.Pointer.Y);
        (isHeld, _backing) = (true, false);
    }

    private void Swing()
    {
        way = Input.Pointer.X - _start.X;
        if (way == 0) return;
        var reach = FullWay / MathF.Max(intensity, 0.001f);
        way = Math.Clamp(way, -reach, reach);
        var goal = MathX.FromEuler(MathX.ToEuler(_origin) + directionOff * MathF.Sign(way));
        Transform.LocalRotation = Quaternion.Slerp(_origin, goal, MathF.Abs(way) / reach);
    }

    private void SwingBack()
    {
        way *= 1 - backStrength;
        Transform.LocalRotation = Quaternion.Slerp(Transform.LocalRotation, _origin, backStrength);
        var rest = Transform.LocalRotation * Quaternion.Inverse(_origin);
        if (2 * MathF.Asin(new Vector3(rest.X, rest.Y, rest.Z).Length()) < RestAngle) Rest();
    }

    private void Rest()
    {
        Transform.LocalRotation = _origin;
        (isHeld, _backing, way) = (false, false, 0);
    }
}
