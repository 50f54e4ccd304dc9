namespace Engine;

/// <summary>A key or button in this frame.</summary>
[Flags]
internal enum PressState
{
    Held = 1,
    Down = 2,
    Up = 4,

    /// <summary>The system repeated a held key.</summary>
    Repeated = 8,

    /// <summary>Up because the window lost the focus, not because the player let go.</summary>
    Lost = 16,
}
