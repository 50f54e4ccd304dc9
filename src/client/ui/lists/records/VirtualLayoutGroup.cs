/*
 * Connects the records to the layout system as both an element with a size and a group that
 * arranges. A subclass measures an axis and stores the result through SetLayoutInputForAxis; the
 * size properties report it, and the subclass uses it or its own rules to place entries through
 * ILayoutItems. Changed properties go through SetProperty, which marks the layout, and each frame
 * lets one waiting entry in.
 */
using Engine;

namespace uiext;

/// <summary>
/// Arranges the entries of a list by records instead of objects, so that thousands of entries have their places while
/// only those in view exist. Its own size is that of the whole list.
/// </summary>
[LuaClass("uiext.VirtualLayoutGroup")]
public abstract partial class VirtualLayoutGroup : UiComponent, ILayoutElement, ILayoutGroup, ILayoutItems
{
    /// <summary>
    /// Totals of the last measuring, for width and height; they stay stale until the axis is
    /// measured again.
    /// </summary>
    private ItemSize across, down;

    [Lua, Stored] public Padding padding { get; set => SetProperty(ref field, value); }

    /// <summary>Place of the whole block, from 0, upper left, along the rows to 8, lower right.</summary>
    [Lua, Stored] public int childAlignment { get; set => SetProperty(ref field, value); }

    [Lua] public virtual float minWidth => across.Min;

    [Lua] public virtual float preferredWidth => across.Preferred;

    [Lua] public virtual float flexibleWidth => across.Flexible;

    [Lua] public virtual float minHeight => down.Min;

    [Lua] public virtual float preferredHeight => down.Preferred;

    [Lua] public virtual float flexibleHeight => down.Flexible;

    [Lua] public virtual int layoutPriority => 0;

    protected LayoutFrame Frame => new(OwnRect.Rect.Size, padding, childAlignment);

    int ILayoutItems.Count => m_Children.Count;

    ItemSize ILayoutItems.Measure(int index, int axis) => m_Children[index].Measure(axis);

    void ILayoutItems.Place(int index, int axis, float at, float size) => m_Children[index].Place(axis, at, size);

    [Lua] public abstract void CalculateLayoutInputHorizontal();

    [Lua] public abstract void CalculateLayoutInputVertical();

    [Lua] public abstract void SetLayoutHorizontal();

    [Lua] public abstract void SetLayoutVertical();

    protected ItemSize Totals(int axis) => axis == 0 ? across : down;

    protected void SetLayoutInputForAxis(in ItemSize total, int axis)
    {
        if (axis == 0) across = total;
        else down = total;
    }

    protected void EndLayout() => onLayoutEnd?.Invoke();

    protected void SetProperty<T>(ref T stored, T value)
    {
        // Writing the same value again costs no new layout.
        if (EqualityComparer<T>.Default.Equals(stored, value)) return;
        stored = value;
        MarkLayout();
    }

    /// <summary>
    /// Marks directly, here and when disabled, because MarkLayout does nothing while the component
    /// is not active.
    /// </summary>
    protected override void WhenEnabled() => Layout.Mark(OwnRect);

    protected override void WhenDisabled() => Layout.Mark(OwnRect);

    protected override void WhenDestroyed() => ClearChildren();

    protected override void WhenAnimated() => MarkLayout();

    protected override void WhenChildrenChanged() => MarkLayout();

    protected override void WhenResized()
    {
        // Under a parent with a layout group, a new size alone does not mark this group.
        if (!Layout.HasGroup(Transform.Parent)) MarkLayout();
    }

    protected override void EachFrame() => CreateNext();

    private void MarkLayout()
    {
        if (IsActive()) Layout.Mark(OwnRect);
    }
}
