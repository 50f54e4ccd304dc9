/*
 * Arranges equal cells in lines that run across the scroll direction, and works out from the
 * scroll position which item comes first. InLine and Along turn both alignments into the same
 * sums, so the methods rarely ask for the alignment itself. CellSize, DataCount and the view have
 * to be set before anything is measured, and ContentSize before MaxTopCellIndex.
 */
using System.Numerics;
using Engine;

namespace Orvy;

/// <summary>Cells in rows of <see cref="XCount"/> or in columns of <see cref="YCount"/>.</summary>
[LuaClass("Orvy.UIListGrid"), Stored("Orvy.UIListGrid")]
public sealed class UIListGrid : IUIList
{
    private const float LeastChangeSquared = 1e-10f;

    [Lua] public UIListAlign Align;

    [Lua] public int XCount;

    [Lua] public int YCount;

    /// <summary>The gaps between columns and between rows.</summary>
    [Lua] public Vector2 Space;

    private UIListAlign _align;
    private int _xCount = 2;
    private int _yCount = 2;
    private Vector2 _space;

    public override bool IsPropertyChange
    {
        get
        {
            if (Align == _align && XCount == _xCount && YCount == _yCount && Vector2.DistanceSquared(Space, _space) < LeastChangeSquared) return false;
            (_align, _xCount, _yCount, _space) = (Align, XCount, YCount, Space);
            return true;
        }
    }

    /// <summary>The axis that it scrolls along.</summary>
    private int Along => Align == UIListAlign.Horizantal ? 1 : 0;

    /// <summary>Cells in a line, which runs across the way it scrolls. Without any there is no grid.</summary>
    private int InLine => Align switch
    {
        UIListAlign.Horizantal => Math.Max(0, XCount),
        UIListAlign.Vertical => Math.Max(0, YCount),
        _ => 0,
    };

    /// <summary>
    /// Rounded up: 7 items with 3 in a line make (7 + 2) / 3 = 3 lines. It divides by InLine, so
    /// callers rule out 0 first.
    /// </summary>
    private int Lines => (DataCount + InLine - 1) / InLine;

    private Vector2 Step => CellSize + Space;

    public override int GetMaxViewCellCount()
    {
        if (InLine == 0) return 0;
        // One line more than fits, since a view that has scrolled by part of a line cuts one at
        // both ends: a length of 250 with a step of 100 gives 3 + 1 = 4.
        var lines = Steps(View[Along], Step[Along]) + 1;
        return lines < Lines ? lines * InLine : DataCount;
    }

    public override Vector2 GetCellPos(int index)
    {
        if (InLine == 0) return default;
        var (line, place) = Math.DivRem(Math.Max(index, 0), InLine);
        return new Vector2(1, -1) * Step * (Along == 1 ? new Vector2(place, line) : new Vector2(line, place));
    }

    public override void CalContentSize()
    {
        if (InLine == 0)
        {
            ContentSize = default;
            return;
        }
        var cells = Along == 1 ? new Vector2(InLine, Lines) : new Vector2(Lines, InLine);
        ContentSize = CellSize * cells + Space * (cells - Vector2.One);
    }

    public override Vector2 MaxScrollPos() => InLine == 0 ? default : ScrollPos(Hidden[Along]);

    /// <summary>
    /// The content moves up to show lower rows but left to show later columns, hence the minus for
    /// X. The result is the first item of a line.
    /// </summary>
    public override int GetTopCellIndex() =>
        StepAt(Along == 1 ? Content.anchoredPosition.Y : -Content.anchoredPosition.X, Step[Along]) * InLine;

    public override int MaxTopCellIndex() => Math.Max(0, Steps(ContentSize[Along] - View[Along], Step[Along])) * InLine;

    /// <summary>
    /// Items from the last possible top line on cannot reach the beginning of the view, so they get
    /// the end position.
    /// </summary>
    public override Vector2 GetScrollPos(int index) =>
        index < MaxTopCellIndex() ? ScrollPos(MathF.Abs(GetCellPos(index)[Along])) : MaxScrollPos();

    private Vector2 ScrollPos(float passed) => Along == 1 ? new Vector2(0, passed) : new Vector2(-passed, 0);
}
