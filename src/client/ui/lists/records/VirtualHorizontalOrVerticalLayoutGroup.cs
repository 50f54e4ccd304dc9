/*
 * Arranges entries along one axis with a fresh set of line rules per call. The two Calculate
 * methods measure an axis and store its totals, and the SetLayout methods read those totals back
 * to place the entries, so an axis must be measured before it is placed.
 */
using Engine;

namespace uiext;

/// <summary>Arranges entries in one row or one column.</summary>
[LuaClass("uiext.VirtualHorizontalOrVerticalLayoutGroup")]
public abstract class VirtualHorizontalOrVerticalLayoutGroup : VirtualLayoutGroup
{
    [Lua, Stored] public float spacing { get; set => SetProperty(ref field, value); }

    [Lua, Stored] public bool childForceExpandWidth { get; set => SetProperty(ref field, value); } = true;

    [Lua, Stored] public bool childForceExpandHeight { get; set => SetProperty(ref field, value); } = true;

    protected abstract bool IsVertical { get; }

    private LineRules Rules => new(IsVertical, spacing, childForceExpandWidth, childForceExpandHeight);

    [Lua] public override void CalculateLayoutInputHorizontal() => SetLayoutInputForAxis(Rules.Measure(this, padding, 0), 0);

    [Lua] public override void CalculateLayoutInputVertical() => SetLayoutInputForAxis(Rules.Measure(this, padding, 1), 1);

    [Lua] public override void SetLayoutHorizontal() => Rules.Place(this, Frame, Totals(0), 0);

    [Lua]
    public override void SetLayoutVertical()
    {
        Rules.Place(this, Frame, Totals(1), 1);
        // Told after the vertical placing only, so a listener hears once for both axes.
        EndLayout();
    }
}
