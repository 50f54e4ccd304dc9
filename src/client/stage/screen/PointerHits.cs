using Engine;

namespace zub.util;

/// <summary>Asks which parts of the interface lie under the pointer.</summary>
internal static class PointerHits
{
    private static readonly List<HitRecord> hits = [];

    /// <summary>The topmost hit; null without an event system or when nothing is there.</summary>
    public static HitRecord? Top()
    {
        if (EventSystem.Current is not { } events) return null;
        hits.Clear();
        events.HitAll(new PointerEvent(events) { Position = new(Input.Pointer.X, Input.Pointer.Y) }, hits);
        return hits.Count > 0 ? hits[0] : null;
    }
}
