using System.Numerics;

namespace Engine;

// Finds the graphics of this canvas under a point of the screen, where the last update has put them.
public sealed partial class Canvas
{
    internal static List<Canvas> InUse => enabled;

    /// <summary>Who looks at it: a canvas in the world without a camera of its own is seen by the main one.</summary>
    private Camera? SeenBy => Camera ?? (Mode == CanvasMode.World ? Engine.Camera.Main : null);

    private bool IsShown => IsActive() && !Object.IsSuspended && (Above?.IsShown ?? true);

    internal void Hit(Vector2 screen, List<HitRecord> into, Predicate<Graphic>? wanted)
    {
        if (Object.Get<UiRaycaster>() is { } raycaster && raycaster.IsActive()) Hit(screen, into, wanted ?? (static graphic => graphic.TakesPointer), backsToo: false);
    }

    /// <summary>Adds what lies under a point of the screen, also on a canvas that takes no presses.</summary>
    /// <param name="backsToo">Whether graphics that are turned away count.</param>
    public void Hit(Vector2 screen, List<HitRecord> into, Predicate<Graphic> wanted, bool backsToo)
    {
        if (!IsShown) return;
        var seenBy = SeenBy;
        if (seenBy != null && !seenBy.PixelRect.Contains(screen)) return;

        var ray = UiSpace.RayThrough(screen, seenBy);
        var from = Transform.PointToLocal(ray.Origin);
        var way = Transform.PointToLocal(ray.Origin + ray.Direction) - from;
        var sorted = SortedBy;
        foreach (var entry in entries)
        {
            if (entry.Graphic is not { } graphic || !graphic.IsActive() || graphic.Object.IsSuspended) continue;
            if (!wanted(graphic) || !entry.State.IsUnder(from, way, graphic.PixelRect(), backsToo, out var distance)) continue;
            if (!graphic.IsRaycastLocationValid(screen, seenBy) || IsPassedThrough(graphic.Transform) || IsCutOff(graphic.Transform, screen, seenBy)) continue;
            into.Add(new HitRecord
            {
                Object = graphic.Object,
                Distance = seenBy == null ? 0 : distance,
                Point = UiSpace.PointAt(ray, distance),
                Index = into.Count,
                Depth = graphic.Depth,
                SortingLayer = sorted.SortingLayer,
                SortingOrder = sorted.SortingOrder,
            });
        }
    }

    /// <summary>Adds all that takes presses, with the part of the screen in which it does.</summary>
    internal void Look(List<SeenPart> into)
    {
        if (!IsShown || Object.Get<UiRaycaster>()?.IsActive() != true) return;
        var seenBy = SeenBy;
        var sorted = SortedBy;
        foreach (var entry in entries)
        {
            if (entry.Graphic is not { TakesPointer: true } graphic || !graphic.IsActive() || graphic.Object.IsSuspended) continue;
            if (IsPassedThrough(graphic.Transform)) continue;
            var box = entry.State.BoxOf(graphic.PixelRect());
            if (box.X >= box.Z || box.Y >= box.W) continue;
            var (from, to) = (OnScreen(box.X, box.Y), OnScreen(box.Z, box.W));
            into.Add(new SeenPart(graphic, new Rect(from.X, from.Y, to.X - from.X, to.Y - from.Y), new HitRecord
            {
                Object = graphic.Object,
                Depth = graphic.Depth,
                SortingLayer = sorted.SortingLayer,
                SortingOrder = sorted.SortingOrder,
            }));
        }

        Vector3 OnScreen(float x, float y)
        {
            var place = Transform.PointToWorld(new Vector3(x, y, 0));
            return seenBy?.WorldToScreen(place) ?? place;
        }
    }

    /// <summary>Groups refuse for everything below them.</summary>
    private static bool IsPassedThrough(Transform graphic)
    {
        for (var at = graphic; at != null; at = at.Parent)
        {
            foreach (var component in at.Object.Components)
            {
                if (component is CanvasGroup { TakesHits: false } group && group.IsActive()) return true;
            }
        }
        return false;
    }

    private static bool IsCutOff(Transform graphic, Vector2 screen, Camera? seenBy)
    {
        for (var at = graphic; at != null; at = at.Parent)
        {
            foreach (var component in at.Object.Components)
            {
                if (component is ClipMask mask && mask.IsActive() && !UiSpace.Contains((RectTransform)at, screen, seenBy)) return true;
            }
            if (at.Object.Get<Canvas>() is { OverrideSorting: true }) return false;
        }
        return false;
    }
}
