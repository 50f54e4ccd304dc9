/*
 * Works out the place away from rest, which the base class uses as the start of a show or the end
 * of a hide.
 */
using System.Numerics;

namespace Engine;

/// <summary>Moves the anchored position.</summary>
public sealed class MoveChannel : MotionChannel<Vector3>
{
    public MotionDirection Direction;

    public Vector3 CustomPosition;

    public Vector3 CustomOffset;

    /// <summary>A show starts at <see cref="FromPosition"/>, seen from <see cref="FromAnchorMin"/>.</summary>
    public bool UsesFrom;

    public Vector3 FromPosition;

    public Vector2 FromAnchorMin;

    private protected override Vector3 AwayFrom(RectTransform rect, Vector3 rest)
    {
        if (Direction == MotionDirection.CustomPosition) return CustomPosition;
        if (Direction == MotionDirection.CustomOffset) return rest + CustomOffset;
        // Without a parent rectangle there is no edge to leave by, so the panel stays at rest.
        if (rect.Parent is not RectTransform parent) return rest;

        var around = parent.Rect;
        var own = rect.Rect;
        // The point from which the anchored position counts, in the parent's coordinates. With a
        // parent from -400 to 400, anchor 0 and own edges at -100 and 100, Left gives -400 - 100 -
        // 0 = -500.
        var anchor = around.Min + around.Size * (rect.anchorMin + (rect.anchorMax - rect.anchorMin) * rect.pivot);
        return Direction switch
        {
            MotionDirection.Left => rest with { X = around.Min.X - own.Max.X - anchor.X },
            MotionDirection.Right => rest with { X = around.Max.X - own.Min.X - anchor.X },
            MotionDirection.Top => rest with { Y = around.Max.Y - own.Min.Y - anchor.Y },
            _ => rest with { Y = around.Min.Y - own.Max.Y - anchor.Y },
        };
    }
}
