using System.Numerics;
using Engine;

namespace zub.view;

/// <summary>Rocks its object about the place where it stood at first, for ever: a hanging lamp, a boat, a breathing figure.</summary>
public sealed class Sway : Component
{
    private Vector3 restPlace;
    private Quaternion restTurn;
    private float phase;

    /// <summary>How far it goes to either side.</summary>
    [Stored] public Vector3 Move { get; set; }

    /// <summary>Degrees about each axis to either side.</summary>
    [Stored] public Vector3 Turn { get; set; }

    /// <summary>Time there and back.</summary>
    [Stored] public float Seconds { get; set; } = 3;

    protected override void WhenStarted()
    {
        (restPlace, restTurn) = (Transform.LocalPosition, Transform.LocalRotation);
        // Neighbours must not move in step.
        phase = Id * 2.4f;
    }

    protected override void EachFrame()
    {
        var share = MathF.Sin(phase + Clock.Now * MathF.Tau / Seconds);
        if (Move != default) Transform.LocalPosition = restPlace + Move * share;
        if (Turn != default) Transform.LocalRotation = restTurn * MathX.FromEuler(Turn * share);
    }
}
