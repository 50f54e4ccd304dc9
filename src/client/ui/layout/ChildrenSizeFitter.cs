/*
 * Measures the span of the active children that layout does not ignore, reports it as layout input
 * and then gives the own rectangle that size, on each automatic axis. The horizontal calculation
 * also gathers the children that the vertical one measures, so it must run first. Changes of
 * children, size or preferred values ask for a new layout.
 */
using Engine;

namespace uiext;

/// <summary>Is as large as the box around its children, wherever they lie.</summary>
[Stored("uiext.ChildrenSizeFitter")]
public sealed class ChildrenSizeFitter : UiComponent, ILayoutElement, ISelfSizer
{
    private readonly List<RectTransform> m_RectChildren = [];

    /// <summary>
    /// While its axis is not automatic, a value stays as last set or measured, at first -1.
    /// </summary>
    private float m_PreferredWidth = -1;
    private float m_PreferredHeight = -1;

    [Stored] public bool autoWidth { get; set; }

    [Stored] public bool autoHeight { get; set; }

    public float preferredWidth
    {
        get => m_PreferredWidth;
        set => Change(ref m_PreferredWidth, value);
    }

    public float preferredHeight
    {
        get => m_PreferredHeight;
        set => Change(ref m_PreferredHeight, value);
    }

    public float minWidth => m_PreferredWidth;

    public float flexibleWidth => m_PreferredWidth;

    public float minHeight => m_PreferredHeight;

    public float flexibleHeight => m_PreferredHeight;

    public int layoutPriority => 1;

    public void CalculateLayoutInputHorizontal()
    {
        m_RectChildren.Clear();
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            if (Transform.Child(i) is RectTransform child && child.Object.ActiveInTree && !Layout.Ignored(child)) m_RectChildren.Add(child);
        }
        // Written to the field, since the setter would ask for another layout during this one.
        if (autoWidth) m_PreferredWidth = Extent(0);
    }

    public void CalculateLayoutInputVertical()
    {
        if (autoHeight) m_PreferredHeight = Extent(1);
    }

    public void SetLayoutHorizontal()
    {
        if (autoWidth) OwnRect.SetSize(0, m_PreferredWidth);
    }

    public void SetLayoutVertical()
    {
        if (autoHeight) OwnRect.SetSize(1, m_PreferredHeight);
    }

    protected override void WhenEnabled() => Layout.Mark(OwnRect);

    /// <summary>
    /// Bypasses Mark, whose check would drop the request once the component no longer counts as
    /// active.
    /// </summary>
    protected override void WhenDisabled() => Layout.Mark(OwnRect);

    protected override void WhenChildrenChanged() => Mark();

    protected override void WhenResized()
    {
        if (!Layout.HasGroup(Transform.Parent)) Mark();
    }

    /// <summary>
    /// Children 100 wide at 0 with pivot 0.5 and 40 wide at 60 with pivot 0 span -50 to 50 and 60
    /// to 100: the result is 150, gap included.
    /// </summary>
    private float Extent(int axis)
    {
        if (m_RectChildren.Count == 0) return 0;
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (var child in m_RectChildren)
        {
            // A preferred size of 0 gives way to the child's current size.
            var size = Layout.Preferred(child, axis) is var wish and not 0 ? wish : child.Rect.Size[axis];
            low = MathF.Min(low, child.anchoredPosition[axis] - size * child.pivot[axis]);
            high = MathF.Max(high, child.anchoredPosition[axis] + size * (1 - child.pivot[axis]));
        }
        return high - low;
    }

    private void Change(ref float stored, float value)
    {
        if (stored == value) return;
        stored = value;
        Mark();
    }

    private void Mark()
    {
        if (IsActive()) Layout.Mark(OwnRect);
    }
}
