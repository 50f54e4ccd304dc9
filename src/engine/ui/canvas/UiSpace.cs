using System.Numerics;

namespace Engine;

/// <summary>Finds the places of screen points in the interface. Without a camera a screen point lies where its pixel is.</summary>
public static class UiSpace
{
    private static readonly Vector3[] corners = new Vector3[4];

    /// <summary>The point of the rectangle's plane that lies under a screen point, seen from the pivot.</summary>
    public static bool ScreenToLocal(RectTransform r, Vector2 screen, Camera? c, out Vector2 local)
    {
        var isHit = ScreenToWorld(r, screen, c, out var world);
        var place = isHit ? r.PointToLocal(world) : default;
        local = new Vector2(place.X, place.Y);
        return isHit;
    }

    public static bool ScreenToWorld(RectTransform r, Vector2 screen, Camera? c, out Vector3 world)
    {
        var isHit = Distance(r, RayThrough(screen, c), out var distance);
        world = isHit ? PointAt(RayThrough(screen, c), distance) : default;
        return isHit;
    }

    public static bool Contains(RectTransform r, Vector2 screen, Camera? c) =>
        ScreenToLocal(r, screen, c, out var local) && r.Rect.Contains(local);

    /// <summary>The box around all active rectangles at and below <paramref name="child"/>, in another object's space.</summary>
    public static Bounds BoundsIn(Transform space, Transform child)
    {
        Bounds? bounds = null;
        Include(space, child, ref bounds);
        return bounds ?? default;
    }

    internal static Ray RayThrough(Vector2 screen, Camera? c) =>
        c?.ScreenRay(new Vector3(screen, 0)) ?? new Ray { Origin = new Vector3(screen, -1e5f), Direction = Vector3.UnitZ };

    /// <summary>The way along a ray to the plane of an object.</summary>
    internal static bool Distance(Transform plane, in Ray ray, out float distance)
    {
        var normal = plane.Forward;
        var slope = Vector3.Dot(ray.Direction, normal);
        distance = slope == 0 ? -1 : Vector3.Dot(plane.Position - ray.Origin, normal) / slope;
        return distance >= 0;
    }

    internal static Vector3 PointAt(in Ray ray, float distance) => ray.Origin + ray.Direction * distance;

    private static void Include(Transform space, Transform child, ref Bounds? bounds)
    {
        if (!child.Object.ActiveInTree) return;
        if (child is RectTransform rect)
        {
            rect.WorldCorners(corners);
            foreach (var corner in corners)
            {
                var place = space.PointToLocal(corner);
                var grown = bounds ?? new Bounds(place, default);
                grown.Include(place);
                bounds = grown;
            }
        }
        for (var i = 0; i < child.ChildCount; i++) Include(space, child.Child(i), ref bounds);
    }
}
