using System.Numerics;
using Engine;

namespace uiext;

/// <summary>Arranges entries in a grid of equal cells.</summary>
[LuaClass("uiext.VirtualGridLayoutGroup"), Stored("uiext.VirtualGridLayoutGroup")]
public sealed class VirtualGridLayoutGroup : VirtualLayoutGroup
{
    /// <summary>Where the first entry lies.</summary>
    public enum Corner
    {
        UpperLeft,
        UpperRight,
        LowerLeft,
        LowerRight,
    }

    /// <summary>Which way the entries go first.</summary>
    public enum Axis
    {
        Horizontal,
        Vertical,
    }

    public enum Constraint
    {
        /// <summary>As many as fit.</summary>
        Flexible,
        FixedColumnCount,
        FixedRowCount,
    }

    [Lua, Stored] public Corner startCorner { get; set => SetProperty(ref field, value); }

    [Lua, Stored] public Axis startAxis { get; set => SetProperty(ref field, value); }

    [Lua, Stored] public Vector2 cellSize { get; set => SetProperty(ref field, value); } = new(100, 100);

    [Lua, Stored] public Vector2 spacing { get; set => SetProperty(ref field, value); }

    [Lua, Stored] public Constraint constraint { get; set => SetProperty(ref field, value); }

    /// <summary>At least 1.</summary>
    [Lua, Stored] public int constraintCount { get; set => SetProperty(ref field, Math.Max(1, value)); } = 2;

    private GridRules Rules => new(cellSize, spacing, (int)startCorner, (int)startAxis, (int)constraint, constraintCount);

    [Lua] public override void CalculateLayoutInputHorizontal() => SetLayoutInputForAxis(Rules.Measure(childCount, Frame, 0), 0);

    [Lua] public override void CalculateLayoutInputVertical() => SetLayoutInputForAxis(Rules.Measure(childCount, Frame, 1), 1);

    /// <summary>Empty by design: <see cref="SetLayoutVertical"/> places the cells on both axes.</summary>
    [Lua]
    public override void SetLayoutHorizontal()
    {
    }

    [Lua]
    public override void SetLayoutVertical()
    {
        Rules.Place(this, Frame);
        EndLayout();
    }
}
