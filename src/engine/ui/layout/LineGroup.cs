/*
 * Runs a row or a column through LineRules, where a derived class only picks the direction. Each
 * input step stores the totals of its axis, and the placing step of the same axis hands them back
 * together with the current frame.
 */
namespace Engine;

/// <summary>Arranges its children in one row or one column.</summary>
public abstract class LineGroup : LayoutGroup
{
    [Stored] public float Spacing { get; set => Change(ref field, value); }

    /// <summary>
    /// Makes each child at least 1 flexible in width, so that the children share spare room even if
    /// none asks for it.
    /// </summary>
    [Stored] public bool ExpandWidth { get; set => Change(ref field, value); } = true;

    [Stored] public bool ExpandHeight { get; set => Change(ref field, value); } = true;

    protected abstract bool Vertical { get; }

    private LineRules Rules => new(Vertical, Spacing, ExpandWidth, ExpandHeight);

    public override void CalculateLayoutInputHorizontal()
    {
        // Has to come first, as it fills the list that the rules go through.
        base.CalculateLayoutInputHorizontal();
        SetTotals(0, Rules.Measure(this, Padding, 0));
    }

    public override void CalculateLayoutInputVertical() => SetTotals(1, Rules.Measure(this, Padding, 1));

    public override void SetLayoutHorizontal() => Rules.Place(this, Frame, Totals(0), 0);

    public override void SetLayoutVertical() => Rules.Place(this, Frame, Totals(1), 1);
}
