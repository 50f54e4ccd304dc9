namespace Engine;

/// <summary>What a scroll view does at the ends of its content.</summary>
public enum StretchKind
{
    /// <summary>Gives way with growing force and swings back.</summary>
    Elastic,

    /// <summary>Stops.</summary>
    Clamped,

    /// <summary>Knows no ends.</summary>
    Free,
}
