using System.Numerics;
using Engine;

namespace uiext;

/// <summary>Bringing a place into view. Positions from 0 to 1 run from the left and from the lower end.</summary>
public partial class ScrollRectEx
{
    private static readonly Vector3[] viewRectCorners = new Vector3[4];

    /// <summary>The content in this object's own space, at least as large as the view.</summary>
    private Bounds _ContentBounds;
    private Bounds _ViewBounds;

    /// <summary>The position that has a point of the world in the middle; beyond 0 and 1 for points near the ends.</summary>
    [Lua]
    public Vector2 CaculateCenterOnItem(Vector3 worldPos)
    {
        var position = normalizedPosition;
        UpdateBounds();
        Velocity = default;
        var min = _ContentBounds.Min + _ViewBounds.Center - View.PointToLocal(worldPos);
        for (var axis = 0; axis < 2; axis++)
        {
            if (!Scrolls(axis)) continue;
            var hidden = _ContentBounds.Size[axis] - _ViewBounds.Size[axis];
            position[axis] = hidden <= 0 ? 0 : (_ViewBounds.Min[axis] - min[axis]) / hidden;
        }
        return position;
    }

    [Lua]
    public void CenterOnItem(Vector3 worldPos, float doTime)
    {
        if (!Content.Alive()) return;
        var item = Content.PointToLocal(worldPos);
        CenterOn(() => Content.PointToWorld(item), doTime);
    }

    /// <summary>Goes to the left and lower ends.</summary>
    [Lua]
    public void CenterOnLast(float doTime)
    {
        if (Content.Alive()) GoTo(doTime, EaseKind.OutQuad, static () => Vector2.Zero);
    }

    /// <summary>Goes to a share of the content's length from its beginning.</summary>
    [Lua]
    public void selectScrollRect(float scale)
    {
        if (!Content.Alive()) return;
        StopMovement();
        MeasureBounds();
        UpdateBounds();
        var size = _ContentBounds.Size;
        Vector2 place = default;
        if (Horizontal) place.X = -size.X * scale;
        else if (Vertical) place.Y = Math.Min(size.Y * scale, ContentBounds.Size.Y - View.Rect.Height);
        ResetContentAnchoredPosition(place);
    }

    /// <summary>The content's place that shows an object; nothing moves.</summary>
    [Lua]
    public Vector2 GetVector2pos(SceneObject obj)
    {
        if (!Content.Alive()) return default;
        var (view, content, anchor, at) = (View.Rect.Size, Content.Rect.Size, Content.anchorMax, obj.Transform.LocalPosition);
        var (left, top) = (view.X * (1 - anchor.X), view.Y * (1 - anchor.Y));
        return new Vector2(
            -Between(at.X + 0.5f * view.X - left, left, content.X - anchor.X * view.X),
            Between(top - 0.5f * view.Y - at.Y, top, content.Y - anchor.Y * view.Y));
    }

    /// <summary>The same for a place that may change, or be gone, on the way.</summary>
    internal void CenterOn(Func<Vector3?> item, float seconds) => GoTo(seconds, EaseKind.InOutQuad, () =>
        item() is { } place ? Vector2.Clamp(CaculateCenterOnItem(place), Vector2.Zero, Vector2.One) : normalizedPosition);

    /// <summary>Places the content now, and a hidden one again when it is shown: only then it has its size.</summary>
    internal void Put(Action place)
    {
        StopMovement();
        place();
        if (!IsActive()) Lead(0, EaseKind.Linear, _ => place());
    }

    protected bool Scrolls(int axis) => axis == 0 ? Horizontal : Vertical;

    private void UpdateBounds()
    {
        var view = View.Rect;
        _ViewBounds = new Bounds { Center = new Vector3(view.Center, 0), Size = new Vector3(view.Size, 0) };
        _ContentBounds = GetBounds();
        if (!Content.Alive()) return;
        var (center, size) = (_ContentBounds.Center, _ContentBounds.Size);
        for (var axis = 0; axis < 2; axis++)
        {
            var spare = _ViewBounds.Size[axis] - size[axis];
            if (spare <= 0) continue;
            center[axis] -= spare * (Content.pivot[axis] - 0.5f);
            size[axis] = _ViewBounds.Size[axis];
        }
        _ContentBounds = new Bounds { Center = center, Size = size };
    }

    private Bounds GetBounds()
    {
        if (!Content.Alive()) return default;
        Content.WorldCorners(viewRectCorners);
        var (low, high) = (Transform.PointToLocal(viewRectCorners[0]), Transform.PointToLocal(viewRectCorners[2]));
        return new Bounds { Center = (low + high) / 2, Size = Vector3.Abs(high - low) };
    }

    /// <summary>Goes to a normalised position within some seconds, or at once.</summary>
    private void GoTo(float seconds, EaseKind ease, Func<Vector2> target)
    {
        var start = normalizedPosition;
        if (seconds > 0) Lead(seconds, ease, Step);
        else Put(() => Step(1));

        void Step(float share)
        {
            var place = Vector2.Lerp(start, target(), share);
            for (var axis = 0; axis < 2; axis++)
            {
                if (Scrolls(axis)) SetNormalizedPosition(place[axis], axis);
            }
        }
    }

    /// <summary>The lower bound holds when the two cross: the content is smaller than the view.</summary>
    private static float Between(float value, float min, float max) => value < min ? min : value > max ? max : value;
}
