namespace Engine;

/// <summary>One property of a <see cref="MotionStep"/>: when and how it moves between its rest value and one away from it.</summary>
public abstract class MotionChannel
{
    public bool Enabled;

    public float Duration = 0.3f;

    public float Delay;

    /// <summary>0: <see cref="Ease"/>; 1: <see cref="Curve"/>.</summary>
    public int EaseType;

    public int Ease = 1;

    public Curve Curve = new();

    internal bool Hides { get; set; }
}
