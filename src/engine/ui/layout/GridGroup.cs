/*
 * Feeds its stored settings and the collected children into a fresh GridRules value, which does
 * the arithmetic of measuring and placing. The horizontal input has to run first, because its base
 * call fills Items. The vertical steps read Frame again and so count columns by the final width.
 */
using System.Numerics;

namespace Engine;

/// <summary>Arranges its children in a grid of equal cells; <see cref="GridRules"/> tells the numbers' meaning.</summary>
public class GridGroup : LayoutGroup
{
    [Stored] public Vector2 CellSize { get; set => Change(ref field, value); } = new(100, 100);

    [Stored] public Vector2 Spacing { get; set => Change(ref field, value); }

    [Stored] public int StartCorner { get; set => Change(ref field, value); }

    [Stored] public int StartAxis { get; set => Change(ref field, value); }

    [Stored] public int Constraint { get; set => Change(ref field, value); }

    /// <summary>
    /// Held at 1 or more because GridRules divides by it.
    /// </summary>
    [Stored] public int ConstraintCount { get; set => Change(ref field, Math.Max(1, value)); } = 2;

    private GridRules Rules => new(CellSize, Spacing, StartCorner, StartAxis, Constraint, ConstraintCount);

    public override void CalculateLayoutInputHorizontal()
    {
        base.CalculateLayoutInputHorizontal();
        SetTotals(0, Rules.Measure(Items.Count, Frame, 0));
    }

    public override void CalculateLayoutInputVertical() => SetTotals(1, Rules.Measure(Items.Count, Frame, 1));

    /// <summary>
    /// Empty because SetLayoutVertical places both axes at once, when the height is final too.
    /// </summary>
    public override void SetLayoutHorizontal()
    {
    }

    public override void SetLayoutVertical() => Rules.Place(this, Frame);
}
