using System.Numerics;

namespace Engine;

// What lies under a point of the screen, the topmost first.
public partial class EventSystem
{
    private static readonly Comparison<HitRecord> topmostFirst = Compare;

    private readonly List<HitRecord> hits = [];

    /// <summary>Replaces the list's content by all that the event's position hits.</summary>
    public void HitAll(PointerEvent e, List<HitRecord> into) => HitAll(e.Position, into);

    /// <summary>Replaces the list's content by the graphics under a point of the screen.</summary>
    /// <param name="wanted">Which of them; none = those that take the pointer.</param>
    public static void HitAll(Vector2 screen, List<HitRecord> into, Predicate<Graphic>? wanted = null)
    {
        into.Clear();
        foreach (var canvas in Canvas.InUse) canvas.Hit(screen, into, wanted);
        into.Sort(topmostFirst);
    }

    internal HitRecord TopHit(PointerEvent e)
    {
        HitAll(e, hits);
        var top = hits.Count > 0 ? hits[0] : default;
        hits.Clear();
        return top;
    }

    /// <summary>Below 0 when the first one lies above.</summary>
    internal static int Compare(HitRecord a, HitRecord b)
    {
        if (a.SortingLayer != b.SortingLayer) return b.SortingLayer.CompareTo(a.SortingLayer);
        if (a.SortingOrder != b.SortingOrder) return b.SortingOrder.CompareTo(a.SortingOrder);
        if (a.Depth != b.Depth) return b.Depth.CompareTo(a.Depth);
        return a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Index.CompareTo(b.Index);
    }
}
