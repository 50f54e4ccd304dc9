/*
 * Answers the layout with sizes that are set by hand, without calculating anything. A size left at
 * -1 gives no answer and leaves the question to the other elements of the object. A setting that
 * really changes marks the layout while the component is active.
 */
namespace Engine;

/// <summary>Gives its object fixed sizes in the layout, or keeps it out of the layout.</summary>
public class SizeElement : UiComponent, ILayoutElement, ILayoutIgnorer
{
    /// <summary>
    /// With several ignorers on the object, true here is not enough: Layout.Ignored needs the same
    /// answer from each.
    /// </summary>
    [Stored] public virtual bool IgnoresLayout { get; set => Change(ref field, value); }

    [Stored] public virtual float minWidth { get; set => Change(ref field, value); } = -1;

    [Stored] public virtual float preferredWidth { get; set => Change(ref field, value); } = -1;

    [Stored] public virtual float flexibleWidth { get; set => Change(ref field, value); } = -1;

    [Stored] public virtual float minHeight { get; set => Change(ref field, value); } = -1;

    [Stored] public virtual float preferredHeight { get; set => Change(ref field, value); } = -1;

    [Stored] public virtual float flexibleHeight { get; set => Change(ref field, value); } = -1;

    /// <summary>
    /// Starts above the 0 of LayoutGroup, so a size set here wins over that of a group on the same
    /// object, while -1 lets the group's answer through.
    /// </summary>
    [Stored] public virtual int layoutPriority { get; set => Change(ref field, value); } = 1;

    /// <summary>
    /// Empty because the stored values are the answers.
    /// </summary>
    public virtual void CalculateLayoutInputHorizontal()
    {
    }

    public virtual void CalculateLayoutInputVertical()
    {
    }

    protected override void WhenEnabled() => Layout.Mark(OwnRect);

    /// <summary>
    /// Marks without asking IsActive, so that the group above can arrange its children without
    /// these wishes.
    /// </summary>
    protected override void WhenDisabled() => Layout.Mark(OwnRect);

    protected override void WhenAnimated() => Layout.Mark(OwnRect);

    private void Change<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value)) return;
        stored = value;
        if (IsActive()) Layout.Mark(OwnRect);
    }
}
