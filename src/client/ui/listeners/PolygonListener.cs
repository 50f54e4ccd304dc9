/*
 * A click is tested against the added outlines in turn; the first hit runs its function, and
 * onOutPolygonClick runs when there is none. Recycle drops the outlines and switches the component
 * off, but onOutPolygonClick is kept until destruction.
 */
using System.Numerics;
using Engine;
using zub;

namespace uiext;

/// <summary>Tells the scripts which of several outlines was clicked, or that none was.</summary>
[LuaClass("uiext.PolygonListener"), Stored("uiext.PolygonListener")]
public sealed class PolygonListener : Component, IPointerClick, IRecyclable
{
    /// <summary>In the order of adding: the first outline under the pointer wins.</summary>
    private readonly Dictionary<PolygonShape2D, LuaFunction> polygonClickDic = [];

    private Camera? uiCamera;
    private LuaFunction? onOutPolygonClick;

    [Lua]
    public void AddPolygonForClick(SceneObject obj, LuaFunction? function)
    {
        // A dead function or an object without a polygon is passed over; adding the same polygon
        // twice throws.
        if (function.Alive() && obj.Get<PolygonShape2D>() is { } polygon) polygonClickDic.Add(polygon, function);
    }

    [Lua]
    public void AddOutPolygonClick(LuaFunction? function)
    {
        if (function.Alive()) LuaHandles.Replace(ref onOutPolygonClick, function);
    }

    [Lua]
    public void ClearPolygonForClick()
    {
        Recycle();
        // Undoes the switching off in Recycle, so that outlines added next are heard.
        Enabled = true;
    }

    [Lua]
    public void OnPointerClick(PointerEvent e)
    {
        // Without outlines nothing counts as outside, so onOutPolygonClick stays silent too.
        if (polygonClickDic.Count == 0) return;
        if (!uiCamera.Alive()) uiCamera = CameraManager.UICamera;
        foreach (var (polygon, function) in polygonClickDic)
        {
            if (!polygon.Alive() || !Holds(polygon, e.Position)) continue;
            function.Run();
            // Leaves at once, so the function may itself change polygonClickDic without breaking
            // the enumeration.
            return;
        }
        onOutPolygonClick?.Run();
    }

    [Lua]
    public void Recycle()
    {
        ReleasePolygons();
        Enabled = false;
    }

    protected override void WhenDestroyed()
    {
        ReleasePolygons();
        LuaHandles.Replace(ref onOutPolygonClick, null);
    }

    private void ReleasePolygons()
    {
        foreach (var function in polygonClickDic.Values) function.SafeDispose();
        polygonClickDic.Clear();
    }

    private bool Holds(PolygonShape2D polygon, Vector2 screen) =>
        polygon.Object.Rect is { } rect && UiSpace.ScreenToLocal(rect, screen, uiCamera, out var point) && Holds(polygon.Points, point);

    /// <summary>Whether a ray to the right crosses the outline an odd number of times. Each edge has its lower end only.</summary>
    private static bool Holds(Vector2[] points, Vector2 at)
    {
        var isInside = false;
        for (var i = 0; i < points.Length; i++)
        {
            var (a, b) = (points[i], points[(i + 1) % points.Length]);
            // The first test needs the edge's ends on different sides of at.Y, so a level edge
            // never leads to a division by zero. In a square from (0, 0) to (4, 4), the point (1,
            // 2) crosses just the right edge, as 1 < 4, and is inside; (5, 2) crosses none.
            if (a.Y <= at.Y != b.Y <= at.Y && at.X < a.X + (b.X - a.X) * (at.Y - a.Y) / (b.Y - a.Y)) isInside = !isInside;
        }
        return isInside;
    }
}
