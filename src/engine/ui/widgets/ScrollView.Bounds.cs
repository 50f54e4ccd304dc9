/*
 * Measures view and content in the view's local space and converts between the content's place and
 * shares from 0 to 1. MeasureBounds fills the two bounds that the other methods calculate with, so
 * it has to run after a move or resize before they are read. SetNormalizedPosition and
 * NormalizedPosition do this themselves, whereas OffsetBack relies on its caller.
 */
using System.Numerics;

namespace Engine;

// Where the content lies in the view, and the same as shares from 0 to 1.
public partial class ScrollView
{
    /// <summary>
    /// Scratch buffer shared by all views; MeasureBounds fills it and reads it at once, so nothing
    /// in it outlasts a call.
    /// </summary>
    private static readonly Vector3[] corners = new Vector3[4];

    private Bounds contentBounds;
    private Bounds viewBounds;

    /// <summary>The content in the view's space; never smaller than the view.</summary>
    public Bounds ContentBounds => contentBounds;

    public Bounds ViewBounds => viewBounds;

    public Vector2 normalizedPosition
    {
        get => new(horizontalNormalizedPosition, verticalNormalizedPosition);
        set
        {
            SetNormalizedPosition(value.X, 0);
            SetNormalizedPosition(value.Y, 1);
        }
    }

    public float horizontalNormalizedPosition
    {
        get => NormalizedPosition(0);
        set => SetNormalizedPosition(value, 0);
    }

    public float verticalNormalizedPosition
    {
        get => NormalizedPosition(1);
        set => SetNormalizedPosition(value, 1);
    }

    protected RectTransform View => Viewport.Alive() ? Viewport : OwnRect;

    /// <summary>Brings both bounds up to date.</summary>
    protected void MeasureBounds()
    {
        var view = View.Rect;
        viewBounds = new Bounds { Center = new Vector3(view.Center, 0), Size = new Vector3(view.Size, 0) };
        contentBounds = default;
        if (!Content.Alive()) return;

        Content.WorldCorners(corners);
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var corner in corners)
        {
            var place = View.PointToLocal(corner);
            min = Vector3.Min(min, place);
            max = Vector3.Max(max, place);
        }
        var (size, center) = (max - min, (min + max) / 2);
        for (var axis = 0; axis < 2; axis++)
        {
            // Content smaller than the view is grown to the view's size around its pivot. With a
            // view of 100, content of 60 and pivot 0, the spare 40 moves the centre by +20, so the
            // lower edge stays where it was.
            var spare = viewBounds.Size[axis] - size[axis];
            if (spare <= 0) continue;
            size[axis] = viewBounds.Size[axis];
            center[axis] -= spare * (Content.pivot[axis] - 0.5f);
        }
        contentBounds = new Bounds { Center = center, Size = size };
    }

    protected virtual void SetNormalizedPosition(float v, int axis)
    {
        if (!Content.Alive()) return;
        BeLaidOut();
        MeasureBounds();
        var hidden = contentBounds.Size[axis] - viewBounds.Size[axis];
        var place = Content.LocalPosition;
        // Puts the content's lower edge v * hidden below the view's. With view minimum 0, content
        // minimum -50, hidden 200 and v 0.5, the place changes by -50 and the content's minimum
        // becomes -100.
        var target = place[axis] + viewBounds.Min[axis] - v * hidden - contentBounds.Min[axis];
        if (MathF.Abs(place[axis] - target) <= 0.01f) return;
        place[axis] = target;
        Content.LocalPosition = place;
        // Stops a throw along this axis only, or it would carry the content away from the new
        // place.
        Velocity = axis == 0 ? Velocity with { X = 0 } : Velocity with { Y = 0 };
        MeasureBounds();
    }

    /// <summary>The way back into the bounds after a move by <paramref name="move"/>; 0 inside and on locked axes.</summary>
    protected Vector2 OffsetBack(Vector2 move)
    {
        if (Stretch == StretchKind.Free) return default;
        Vector2 offset = default;
        if (Horizontal)
        {
            // As the content is measured at least as large as the view, at most one of the two
            // ends can be open. Content starting at 20 in a view starting at 0 gives left -20, the
            // way back.
            var left = viewBounds.Min.X - contentBounds.Min.X - move.X;
            var right = viewBounds.Max.X - contentBounds.Max.X - move.X;
            offset.X = left < 0 ? left : right > 0 ? right : 0;
        }
        if (Vertical)
        {
            var top = viewBounds.Max.Y - contentBounds.Max.Y - move.Y;
            var bottom = viewBounds.Min.Y - contentBounds.Min.Y - move.Y;
            offset.Y = top > 0 ? top : bottom < 0 ? bottom : 0;
        }
        return offset;
    }

    private float NormalizedPosition(int axis)
    {
        MeasureBounds();
        var hidden = contentBounds.Size[axis] - viewBounds.Size[axis];
        var passed = viewBounds.Min[axis] - contentBounds.Min[axis];
        // With nothing hidden there is no share to divide, so the answer is one of the ends.
        // Content pulled beyond an end gives values outside 0 to 1: -20 passed of 200 hidden is
        // -0.1.
        return hidden <= 0 ? (passed > 0 ? 1 : 0) : passed / hidden;
    }
}
