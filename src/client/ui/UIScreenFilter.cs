/*
 * Each filter remembers the offsets its rect had at creation and joins a shared set; setting
 * either static inset reapplies both insets to that whole set.
 */
using System.Numerics;
using Engine;

namespace zub;

/// <summary>Keeps a part of the interface clear of the screen's top and bottom bands, in its own units.</summary>
public sealed class UIScreenFilter : Component
{
    private static readonly HashSet<UIScreenFilter> FilterList = [];
    private static int filterTop;
    private static int filterBottom;

    private Vector2 offsetMin;
    private Vector2 offsetMax;

    public static int FilterTop { get => filterTop; set => Change(ref filterTop, value); }

    public static int FilterBottom { get => filterBottom; set => Change(ref filterBottom, value); }

    protected override void WhenCreated()
    {
        // Read before Apply changes them: every later inset is added to these values, so repeated
        // changes don't pile up.
        offsetMin = Object.Rect!.offsetMin;
        offsetMax = Object.Rect.offsetMax;
        FilterList.Add(this);
        Apply();
    }

    /// <summary>
    /// Otherwise the static set would keep the destroyed filter, and Change would still call it.
    /// </summary>
    protected override void WhenDestroyed() => FilterList.Remove(this);

    private static void Change(ref int inset, int value)
    {
        inset = value;
        foreach (var filter in FilterList) filter.Apply();
    }

    private void Apply()
    {
        var rect = Object.Rect!;
        // Moves only an edge anchored to the parent's bottom: offset 10 with inset 40 gives 50.
        if (rect.anchorMin.Y == 0) rect.offsetMin = offsetMin + new Vector2(0, filterBottom);
        if (rect.anchorMax.Y == 1) rect.offsetMax = offsetMax - new Vector2(0, filterTop);
    }
}
