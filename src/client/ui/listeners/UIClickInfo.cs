using Engine;

/// <summary>How an object answers a press, where that differs from all others.</summary>
[Stored("UIClickInfo")]
public sealed class UIClickInfo : Component
{
    /// <summary>The size while pressed; 0 for the usual one.</summary>
    public float ratio;

    /// <summary>Whether it shrinks at all.</summary>
    public bool no_off;
}
