using System.Numerics;

namespace Engine;

/// <summary>Scales a root canvas so that a screen of the reference size shows one unit as one pixel.</summary>
public class CanvasScale : Component
{
    [Stored] public Vector2 Reference { get; set; } = new(800, 600);

    /// <summary>0: the width decides; 1: the height; between: both.</summary>
    [Stored] public float Match { get; set; }

    /// <summary>Whether the shorter side decides instead, so that nothing of the reference size lies outside.</summary>
    [Stored] public bool Fits { get; set; }

    internal float FactorFor(Vector2 pixels) =>
        Reference.X <= 0 || Reference.Y <= 0 || pixels.X <= 0 || pixels.Y <= 0
            ? 1
            : Fits ? Math.Min(pixels.X / Reference.X, pixels.Y / Reference.Y)
            : MathF.Pow(pixels.X / Reference.X, 1 - Match) * MathF.Pow(pixels.Y / Reference.Y, Match);
}
