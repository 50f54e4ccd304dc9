using System.Numerics;

namespace Engine;

/// <summary>
/// A place in the interface: a rectangle that hangs on an area of its parent's rectangle, the anchors, given as shares
/// of the parent.
/// </summary>
public sealed class RectTransform : Transform
{
    private static readonly Vector2 center = new(0.5f, 0.5f);

    private Vector2 min = center;
    private Vector2 max = center;
    private Vector2 pivotShare = center;
    private Vector2 delta = new(100, 100);
    private Vector2 anchored;
    private float depth;
    private Vector2 size = new(100, 100);

    public Vector2 anchorMin
    {
        get => min;
        set => Change(ref min, value);
    }

    public Vector2 anchorMax
    {
        get => max;
        set => Change(ref max, value);
    }

    public Vector2 pivot
    {
        get => pivotShare;
        set
        {
            if (pivotShare == value || IsGone) return;
            pivotShare = value;
            Moved();
            // Seen from its new pivot, the same rectangle lies elsewhere.
            if (!Object.IsTemplate) Object.TellSizeChanged();
        }
    }

    /// <summary>How much larger the rectangle is than the area of its anchors.</summary>
    public Vector2 sizeDelta
    {
        get => delta;
        set => Change(ref delta, value);
    }

    /// <summary>The pivot, seen from its place in the area of the anchors.</summary>
    public Vector2 anchoredPosition
    {
        get => anchored;
        set => Change(ref anchored, value);
    }

    public Vector3 AnchoredPosition3D
    {
        get => new(anchored, depth);
        set => Place(new Vector2(value.X, value.Y), value.Z);
    }

    public Vector2 offsetMin
    {
        get => anchored - delta * pivotShare;
        set
        {
            var change = offsetMin - value;
            Change(ref anchored, anchored - change * (Vector2.One - pivotShare));
            Change(ref delta, delta + change);
        }
    }

    public Vector2 offsetMax
    {
        get => anchored + delta * (Vector2.One - pivotShare);
        set
        {
            var change = value - offsetMax;
            Change(ref anchored, anchored + change * pivotShare);
            Change(ref delta, delta + change);
        }
    }

    /// <summary>The rectangle seen from the pivot.</summary>
    public Rect Rect => new(-size.X * pivotShare.X, -size.Y * pivotShare.Y, size.X, size.Y);

    /// <summary>The pivot seen from the parent's pivot.</summary>
    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + anchored, depth);
        set => Place(new Vector2(value.X, value.Y) - AnchorPoint, value.Z);
    }

    private Vector2 ParentSize => Parent is RectTransform parent ? parent.size : Vector2.Zero;

    private Vector2 AnchorPoint
    {
        get
        {
            if (Parent is not RectTransform parent) return Vector2.Zero;
            var corner = -parent.size * parent.pivotShare;
            return corner + parent.size * (min + (max - min) * pivotShare);
        }
    }

    /// <summary>Bottom left, top left, top right, bottom right, seen from the pivot.</summary>
    public void LocalCorners(Vector3[] four)
    {
        var rect = Rect;
        four[0] = new Vector3(rect.Min, 0);
        four[1] = new Vector3(rect.X, rect.Max.Y, 0);
        four[2] = new Vector3(rect.Max, 0);
        four[3] = new Vector3(rect.Max.X, rect.Y, 0);
    }

    public void WorldCorners(Vector3[] four)
    {
        LocalCorners(four);
        for (var i = 0; i < 4; i++) four[i] = PointToWorld(four[i]);
    }

    /// <summary>Gives the rectangle a size along one axis, 0 across and 1 up, whatever its anchors.</summary>
    public void SetSize(int axis, float size)
    {
        var changed = delta;
        changed[axis] = size - ParentSize[axis] * (max[axis] - min[axis]);
        sizeDelta = changed;
    }

    /// <summary>Hangs the rectangle on one edge of the parent, in a distance and with a size.</summary>
    public void SetInset(Edge e, float inset, float size)
    {
        var axis = e is Edge.Left or Edge.Right ? 0 : 1;
        var far = e is Edge.Right or Edge.Top;
        Change(ref min, With(min, far ? 1 : 0));
        Change(ref max, With(max, far ? 1 : 0));
        Change(ref anchored, With(anchored, far ? -inset - size * (1 - pivotShare[axis]) : inset + size * pivotShare[axis]));
        Change(ref delta, With(delta, size));

        Vector2 With(Vector2 v, float part)
        {
            v[axis] = part;
            return v;
        }
    }

    internal override void CopyPlace(Transform from)
    {
        base.CopyPlace(from);
        if (from is RectTransform rect)
        {
            (min, max, pivotShare, delta, anchored, depth) = (rect.min, rect.max, rect.pivotShare, rect.delta, rect.anchored, rect.depth);
        }
        else
        {
            var place = from.LocalPosition;
            (anchored, depth) = (new Vector2(place.X, place.Y) - AnchorPoint, place.Z);
        }
        size = delta + ParentSize * (max - min);
    }

    private protected override void MovedInTree()
    {
        base.MovedInTree();
        Resized();
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        // Unlike "==", this also finds that what is no number has not changed.
        if (field.Equals(value) || IsGone) return;
        field = value;
        Resized();
    }

    private void Place(Vector2 inAnchors, float newDepth)
    {
        if (IsGone) return;
        (anchored, depth) = (inAnchors, newDepth);
        Moved();
    }

    /// <summary>Follows a change here or of the parent's size.</summary>
    private void Resized()
    {
        Moved();
        var now = delta + ParentSize * (max - min);
        if (now.Equals(size)) return;
        size = now;
        for (var i = 0; i < ChildCount; i++) (Child(i) as RectTransform)?.Resized();
        if (!Object.IsTemplate) Object.TellSizeChanged();
    }
}
