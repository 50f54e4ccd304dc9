using Engine;

namespace zub.test;

/// <summary>Finds the graphics of one canvas under the pointer, also those that the pointer passes through.</summary>
public sealed class TestRayCaster
{
    private readonly List<HitRecord> found = [];

    public enum BlockingObjects
    {
        None,
        TwoD,
        ThreeD,
        All,
    }

    public bool ignoreReversedGraphics { get; set; } = true;

    /// <summary>Bodies of the scene never stand in the way.</summary>
    public BlockingObjects blockingObjects { get; set; }

    /// <summary>Adds the hits, the uppermost first.</summary>
    /// <param name="filter">The kind of component that an object must have; null for any.</param>
    public void Raycast(Canvas canvas, PointerEvent eventData, List<HitRecord> results, Type? filter)
    {
        found.Clear();
        canvas.Hit(eventData.Position, found, graphic => filter == null || graphic.Object.Get(filter) != null, backsToo: !ignoreReversedGraphics);
        found.Sort(static (a, b) => b.Depth.CompareTo(a.Depth));
        foreach (var hit in found) results.Add(hit with { Index = results.Count });
    }

    /// <summary>Each canvas is asked by itself.</summary>
    public void RacastAll()
    {
    }
}
