using System.Numerics;

namespace Engine;

/// <summary>
/// The room that a group arranges its items in. The alignment counts from 0, upper left, along the rows to 8, lower right.
/// </summary>
public readonly record struct LayoutFrame(Vector2 Size, Padding Padding, int Alignment)
{
    /// <summary>Where a block of the given length, padding not counted, begins.</summary>
    public float StartOffset(int axis, float length)
    {
        var share = (axis == 0 ? Alignment % 3 : Alignment / 3) * 0.5f;
        return Padding.Start(axis) + (Size[axis] - (length + Padding.Sum(axis))) * share;
    }
}
