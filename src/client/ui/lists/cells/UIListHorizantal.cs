/*
 * Places equal cells in one row, a step of cell width plus gap apart, and turns the content's
 * shift to the left back into an item index. CellSize and DataCount have to be set first.
 */
using System.Numerics;
using Engine;

namespace Orvy;

/// <summary>Cells from left to right, one for every item.</summary>
[LuaClass("Orvy.UIListHorizantal"), Stored("Orvy.UIListHorizantal")]
public sealed class UIListHorizantal : IUIList
{
    private const float LeastChange = 0.01f;

    [Lua] public float XSpace;

    private float _xSpace;

    public override bool IsPropertyChange
    {
        get
        {
            if (MathF.Abs(XSpace - _xSpace) <= LeastChange) return false;
            _xSpace = XSpace;
            return true;
        }
    }

    private float Step => CellSize.X + XSpace;

    /// <summary>
    /// At least a cell for each item, even for those out of view; cells beyond the data are
    /// switched off by XUIList.Show.
    /// </summary>
    public override int GetMaxViewCellCount() => Math.Max(DataCount, Steps(View.X, Step) + 1);

    public override Vector2 GetCellPos(int index) => new(Step * Math.Max(index, 0), 0);

    public override void CalContentSize() => ContentSize = new Vector2(CellSize.X * DataCount + XSpace * (DataCount - 1), CellSize.Y);

    public override Vector2 MaxScrollPos() => new(-Hidden.X, 0);

    /// <summary>
    /// The added gap makes the next cell the first one as soon as only the gap before it is in
    /// view: width 90, gap 10 and a shift of 90 give 100 / 100 = 1.
    /// </summary>
    public override int GetTopCellIndex() => StepAt(XSpace - Content.anchoredPosition.X, Step);

    public override int MaxTopCellIndex() => StepAt(Content.Rect.Width - View.X + XSpace, Step);

    public override Vector2 GetScrollPos(int index) => index < MaxTopCellIndex() ? -GetCellPos(index) : MaxScrollPos();
}
