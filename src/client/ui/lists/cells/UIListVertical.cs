/*
 * Places cells in one column and finds the item at the top of the view. Equal cells are computed
 * from one step; cells with sizes of their own are placed one after another by XUIList, and their
 * stored positions are searched. In that second case CellSize changes from cell to cell, so the
 * order of calls in XUIList.PlaceFlexibleCells matters.
 */
using System.Numerics;
using Engine;

namespace Orvy;

/// <summary>Cells from top to bottom, of one size or each of its own.</summary>
[LuaClass("Orvy.UIListVertical"), Stored("Orvy.UIListVertical")]
public sealed class UIListVertical : IUIList
{
    private const float LeastChange = 0.01f;

    [Lua] public float YSpace;

    private float _ySpace;

    public override bool IsPropertyChange
    {
        get
        {
            if (MathF.Abs(YSpace - _ySpace) <= LeastChange) return false;
            _ySpace = YSpace;
            return true;
        }
    }

    private float Step => CellSize.Y + YSpace;

    /// <summary>
    /// Measured with the smallest height, so that there are enough cells even where small ones
    /// meet: a view of 200, height 30 and gap 10 give 5 + 1 = 6.
    /// </summary>
    public override int GetMaxViewCellCount() => Math.Min(DataCount, Steps(View.Y, MinSize.Y + YSpace) + 1);

    public override Vector2 GetCellPos(int index) => new(0, -Step * Math.Max(index, 0));

    public override Vector2 GetFlexibleCellPos(int index, Vector2 lastPos) => index == 0 ? default : new Vector2(0, lastPos.Y - Step);

    public override void CalContentSize() => ContentSize = new Vector2(CellSize.X, CellSize.Y * DataCount + YSpace * (DataCount - 1));

    /// <summary>
    /// CellSize must already be that of the cell being added. The width becomes that of the widest
    /// cell, and the height grows by the cell and its gap.
    /// </summary>
    public override void CalFlexibleContentSize(Vector2 pos) =>
        ContentSize = new Vector2(MathF.Max(ContentSize.X, pos.X + CellSize.X), ContentSize.Y + Step);

    public override Vector2 MaxScrollPos() => new(0, Hidden.Y);

    public override int GetTopCellIndex() => StepAt(Content.anchoredPosition.Y + YSpace, Step);

    public override int GetFlexibleTopCellIndex(Dictionary<int, Vector2> indexPos, Dictionary<int, Vector2> indexSize) =>
        LastBefore(Content.anchoredPosition.Y, indexPos);

    public override int MaxTopCellIndex() => StepAt(Content.Rect.Height - View.Y + YSpace, Step);

    public override int GetFlexibleMaxTopCellIndex(Dictionary<int, Vector2> indexPos, Dictionary<int, Vector2> indexSize) =>
        LastBefore(Content.Rect.Height - View.Y, indexPos);

    /// <summary>
    /// For the last possible top item this can lie beyond the end; XUIList.PlaceOf limits it to
    /// MaxScrollPos.
    /// </summary>
    public override Vector2 GetScrollPos(int index) => index <= MaxTopCellIndex() ? -GetCellPos(index) : MaxScrollPos();

    public override Vector2 GetFlexibleCellScrollPos(int index, Dictionary<int, Vector2> indexPos)
    {
        var hidden = ContentSize.Y - View.Y;
        if (index <= 0 || hidden < 0) return default;
        // An item without a stored position leads to the end, as does one too close to the end to
        // reach the top.
        return new Vector2(0, indexPos.TryGetValue(index, out var pos) ? MathF.Min(hidden, -pos.Y) : hidden);
    }

    /// <summary>The last cell that begins at or above a place: the gap below a cell belongs to it.</summary>
    private int LastBefore(float place, Dictionary<int, Vector2> indexPos)
    {
        // The search needs positions for all indices up to high, in descending order of y. Without
        // items high is -1, the loop is skipped and the result is 0.
        var (low, high) = (0, Math.Min(DataCount, indexPos.Count) - 1);
        while (low < high)
        {
            // Rounded up, because low = middle would otherwise repeat forever with two cells left.
            // With cells at 0, 40, 90 and 150 and a place of 100, it tries 2, then 3, and returns
            // 2.
            var middle = (low + high + 1) / 2;
            if (-indexPos[middle].Y <= place) low = middle;
            else high = middle - 1;
        }
        return low;
    }
}
