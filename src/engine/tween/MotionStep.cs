using System.Numerics;

namespace Engine;

/// <summary>One step of a panel's show or hide: up to five properties that move side by side.</summary>
[Stored]
public sealed class MotionStep
{
    /// <summary>Moves away from rest instead of to it.</summary>
    public bool Hides;

    [Stored] public MoveChannel Move { get => Directed(field); set; } = new();

    /// <summary>Angles in degrees.</summary>
    [Stored] public ValueChannel<Vector3> Rotate { get => Directed(field); set; } = new();

    [Stored] public ValueChannel<Vector3> Scale { get => Directed(field); set; } = new();

    /// <summary>The alpha of the canvas group.</summary>
    [Stored] public ValueChannel<float> Fade { get => Directed(field); set; } = new();

    [Stored] public ValueChannel<Vector2> Size { get => Directed(field); set; } = new();

    public bool HasMotion => Move.Enabled || Rotate.Enabled || Scale.Enabled || Fade.Enabled || Size.Enabled;

    private T Directed<T>(T channel)
        where T : MotionChannel
    {
        channel.Hides = Hides;
        return channel;
    }
}
