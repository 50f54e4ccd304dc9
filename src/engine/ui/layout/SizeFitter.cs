/*
 * Sets the size of its own rectangle while the layout places things, using the answers that Layout
 * has for its object. As an ISelfSizer it runs before the other setters there, so a group on the
 * same object arranges its children in the fitted size.
 */
namespace Engine;

/// <summary>Gives its own rectangle the smallest or the preferred size of what it holds.</summary>
public class SizeFitter : UiComponent, ISelfSizer
{
    [Stored] public FitMode Horizontal { get; set => Change(ref field, value); }

    [Stored] public FitMode Vertical { get; set => Change(ref field, value); }

    public virtual void SetLayoutHorizontal() => Fit(0, Horizontal);

    public virtual void SetLayoutVertical() => Fit(1, Vertical);

    protected override void WhenEnabled() => Layout.Mark(OwnRect);

    protected override void WhenDisabled() => Layout.Mark(OwnRect);

    protected override void WhenResized()
    {
        // A size given from elsewhere leads to another layout, which fits the rectangle again.
        if (IsActive()) Layout.Mark(OwnRect);
    }

    private void Fit(int axis, FitMode mode)
    {
        // Leaves this axis to whatever else sets it.
        if (mode == FitMode.None) return;
        OwnRect.SetSize(axis, mode == FitMode.Min ? Layout.Min(OwnRect, axis) : Layout.Preferred(OwnRect, axis));
    }

    private void Change(ref FitMode stored, FitMode value)
    {
        if (stored == value) return;
        stored = value;
        if (IsActive()) Layout.Mark(OwnRect);
    }
}
