namespace Engine;

/// <summary>Where a panel comes from and goes to: just outside its parent, or a place of its own.</summary>
public enum MotionDirection
{
    Left,
    Right,
    Top,
    Bottom,
    CustomPosition,

    /// <summary>A way from the place at rest.</summary>
    CustomOffset,
}
