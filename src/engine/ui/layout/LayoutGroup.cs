/*
 * Collects the children that take part, keeps the totals that a derived group works out for each
 * axis, and answers them as its own wishes to the layout above. A pass runs the horizontal input,
 * the horizontal placing, the vertical input and the vertical placing, in this order. The rules
 * structs see the group as ILayoutItems and reach the children through the virtual Measure and
 * Place. Changed settings, children or sizes mark the layout again.
 */
namespace Engine;

/// <summary>Arranges its active children and asks for the room that they need.</summary>
public abstract class LayoutGroup : UiComponent, ILayoutElement, ILayoutGroup, ILayoutItems
{
    /// <summary>
    /// The totals of the last measuring, across for the width and down for the height; the size
    /// properties only read them.
    /// </summary>
    private ItemSize across, down;

    [Stored] public Padding Padding { get; set => Change(ref field, value); }

    /// <summary>Place of the whole block, from 0, upper left, along the rows to 8, lower right.</summary>
    [Stored] public int Alignment { get; set => Change(ref field, value); }

    public virtual float minWidth => across.Min;

    public virtual float preferredWidth => across.Preferred;

    public virtual float flexibleWidth => across.Flexible;

    public virtual float minHeight => down.Min;

    public virtual float preferredHeight => down.Preferred;

    public virtual float flexibleHeight => down.Flexible;

    public virtual int layoutPriority => 0;

    /// <summary>The children that take part, collected for the horizontal input.</summary>
    protected List<RectTransform> Items { get; } = [];

    /// <summary>
    /// Built anew at each call, so the vertical steps see the width that the horizontal ones have
    /// set.
    /// </summary>
    private protected LayoutFrame Frame => new(OwnRect.Rect.Size, Padding, Alignment);

    int ILayoutItems.Count => Items.Count;

    /// <summary>
    /// Goes on to the virtual method, so an override also changes what the rules measure.
    /// </summary>
    ItemSize ILayoutItems.Measure(int index, int axis) => Measure(Items[index], axis);

    void ILayoutItems.Place(int index, int axis, float at, float size) => Place(Items[index], axis, at, size);

    public virtual void CalculateLayoutInputHorizontal()
    {
        // The list is filled only here and stays as it is for the three later steps, so an
        // override has to call this before it measures anything.
        Items.Clear();
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            if (Transform.Child(i) is RectTransform child && child.Object.ActiveInTree && !Layout.Ignored(child)) Items.Add(child);
        }
    }

    public abstract void CalculateLayoutInputVertical();

    public abstract void SetLayoutHorizontal();

    public abstract void SetLayoutVertical();

    /// <summary>Where a block of the given length, padding not counted, begins.</summary>
    protected float StartOffset(int axis, float size) => Frame.StartOffset(axis, size);

    protected virtual ItemSize Measure(RectTransform item, int axis) => Layout.Measure(item, axis);

    protected virtual void Place(RectTransform item, int axis, float at, float size) =>
        item.SetInset(axis == 0 ? Edge.Left : Edge.Top, at, size);

    protected void SetTotals(int axis, float min, float preferred, float flexible) =>
        SetTotals(axis, new ItemSize(min, preferred, flexible));

    private protected void SetTotals(int axis, in ItemSize total)
    {
        if (axis == 0) across = total;
        else down = total;
    }

    private protected ItemSize Totals(int axis) => axis == 0 ? across : down;

    protected override void WhenEnabled() => Layout.Mark(OwnRect);

    /// <summary>
    /// Calls Layout.Mark directly, unlike the other events, so the mark does not depend on what
    /// IsActive says while the group goes off.
    /// </summary>
    protected override void WhenDisabled() => Layout.Mark(OwnRect);

    protected override void WhenAnimated() => MarkLayout();

    protected override void WhenChildrenChanged() => MarkLayout();

    protected override void WhenResized()
    {
        // A group on the parent lays out this one in its own pass after setting its size, so only
        // a size from elsewhere needs a mark.
        if (!Layout.HasGroup(Transform.Parent)) MarkLayout();
    }

    private protected void Change<T>(ref T stored, T value)
    {
        // Writing the same value again costs no layout.
        if (EqualityComparer<T>.Default.Equals(stored, value)) return;
        stored = value;
        MarkLayout();
    }

    private void MarkLayout()
    {
        if (IsActive()) Layout.Mark(OwnRect);
    }
}
