using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Everything one camera draws, in one order: sorting layer, sorting order, queue, distance, hierarchy. Below queue 2500
/// the near comes first, from there on the far.
/// </summary>
internal sealed class DrawList
{
    /// <summary>The first queue of what is see-through.</summary>
    public const int SeeThrough = 2500;

    private readonly List<DrawItem> items = [];
    private readonly List<int> order = [];
    private readonly Comparison<int> compare;
    private ViewBox view;

    /// <summary>The place in the order of the latest thing that hides what is farther away; null = nothing does any more.</summary>
    private (int Layer, int Order)? hiding;

    public DrawList() => compare = Compare;

    /// <summary>What may be drawn. Add on enabling, remove on disabling.</summary>
    public static List<IDrawSource> Sources { get; } = [];

    /// <summary>Who looks; null while overlays are drawn, whose units are the screen's pixels.</summary>
    public Camera? Camera { get; private set; }

    /// <summary>Whether anything hides what is farther away, so that the picture needs depths.</summary>
    public bool Hides { get; private set; }

    /// <summary>Whether the camera shows that layer.</summary>
    public bool Shows(int layer) => Camera == null || (Camera.CullingMask & (1 << layer)) != 0;

    /// <summary>Whether any of a box in the world may be in view.</summary>
    public bool Sees(in Bounds box) => view.Sees(box);

    /// <summary>How far away a point is, measured along the view.</summary>
    public float DistanceTo(Vector3 point) => view.DistanceTo(point);

    public void Add(in DrawItem item)
    {
        order.Add(items.Count);
        items.Add(item);
        Hides |= item.Material.Shader.Hides;
    }

    /// <summary>Asks all sources what the camera sees, and puts it in order.</summary>
    public void Collect(Camera? camera, in Matrix4x4 toCamera, in Matrix4x4 toPicture)
    {
        (Camera, view, hiding, Hides) = (camera, new ViewBox(toCamera, toPicture), null, false);
        items.Clear();
        order.Clear();
        for (var i = 0; i < Sources.Count; i++) Sources[i].AddTo(this);
        CollectionsMarshal.AsSpan(order).Sort(compare);
    }

    /// <summary>Draws up to the first see-through item; returns where to go on.</summary>
    public int DrawSolid()
    {
        var at = 0;
        while (at < order.Count && Item(at).Queue < SeeThrough) Draw(Item(at++));
        return at;
    }

    public void DrawFrom(int at)
    {
        while (at < order.Count) Draw(Item(at++));
    }

    private void Draw(in DrawItem item)
    {
        var place = (item.SortingLayer, item.SortingOrder);
        if (item.Material.Shader.Hides) hiding = place;
        if (item.Covers && hiding is { } below && place.CompareTo(below) > 0)
        {
            hiding = null;
            if (Gpu.Gl is { } gl) DrawTarget.Clear(gl, default, ClearMode.Depth);
        }
        Painter.Draw(item);
    }

    private ref DrawItem Item(int at) => ref CollectionsMarshal.AsSpan(items)[order[at]];

    private int Compare(int first, int second)
    {
        var all = CollectionsMarshal.AsSpan(items);
        ref var a = ref all[first];
        ref var b = ref all[second];
        if (a.SortingLayer != b.SortingLayer) return a.SortingLayer.CompareTo(b.SortingLayer);
        if (a.SortingOrder != b.SortingOrder) return a.SortingOrder.CompareTo(b.SortingOrder);
        if (a.Queue != b.Queue) return a.Queue.CompareTo(b.Queue);
        if (a.Distance != b.Distance) return a.Queue < SeeThrough ? a.Distance.CompareTo(b.Distance) : b.Distance.CompareTo(a.Distance);
        if (a.Transform != b.Transform) return Transform.CompareOrder(a.Transform, b.Transform);
        return first.CompareTo(second);
    }
}
