/*
 * Turns the scroll position into a range of items and keeps a cell for each item in it. Measure
 * must run first: it sets up the geometry, the content size and the limits that FirstInView and
 * ShowCells rely on. ShowCells moves cells out of the range to a stack, then fills the gaps from
 * that stack through Fetch, which makes a cell only when the stack is empty. Cells left over are
 * parked under the inactive pool object.
 */
using System.Numerics;
using Engine;
using Orvy;

namespace Model;

/// <summary>Finds out which items are in view, and gives each a cell.</summary>
public sealed partial class UIList2
{
    private readonly UIListGrid lines = new();
    private readonly Dictionary<int, UIListCellRender> _dataIndex2Cell = [];
    private readonly Stack<UIListCellRender> _poolCells = [];

    private Func<UIListCellBase>? _cellRenderType;
    private Transform? _poolTrans;
    private Vector2 viewSize;
    private int _curFirstIndex;

    /// <summary>The last item that can be the first one in view.</summary>
    private int _maxFirstCellIndex;

    private int _maxViewCellCount;

    /// <summary>The axis that the list goes on along.</summary>
    private int Along => _align == Align.Horizontal ? 1 : 0;

    private float Gap => lines.Space[Along];

    /// <summary>From one line to the next.</summary>
    private float Step => lines.CellSize[Along] + Gap;

    /// <summary>The upper left corner of the first cell.</summary>
    private Vector2 Start => new(_padding.Z, -_padding.X);

    private void Measure()
    {
        // Must come first, as it may overwrite the alignment, the line length and the gaps read
        // below.
        OnLayoutChange();
        viewSize = _viewport.Rect.Size;
        // Never more than there are items, so an empty list gives 0 here and both limits below
        // become 0 too.
        var inLine = Math.Clamp(_alignNum, 0, DataNum);
        (lines.Align, lines.XCount, lines.YCount) = ((UIListAlign)_align, inLine, inLine);
        (lines.Space, lines.CellSize, lines.DataCount) = (new Vector2(_spaceX, _spaceY), _templete.RectTransform.Rect.Size, DataNum);
        lines.CalContentSize();
        _content.sizeDelta = lines.ContentSize + new Vector2(_padding.Z + _padding.W, _padding.X + _padding.Y);
        _maxFirstCellIndex = IUIList.StepAt(lines.ContentSize[Along] - viewSize[Along] + Gap, Step) * inLine;
        // One line more than the steps counted for the view, as a view that starts within a line
        // also shows part of another at its end.
        _maxViewCellCount = Math.Min(DataNum, (IUIList.Steps(viewSize[Along] + Gap, Step) + 1) * inLine);
    }

    private int FirstInView()
    {
        // Scrolling on raises y but lowers x, so the signs differ. With 10 of padding before the
        // first cell, y 250 or x -250 both give 240 passed.
        var passed = Along == 1 ? _content.anchoredPosition.Y + Start.Y : -_content.anchoredPosition.X - Start.X;
        return Math.Min(IUIList.StepAt(passed + Gap, Step) * lines.XCount, _maxFirstCellIndex);
    }

    /// <summary>Cells that left the view show what came into it; those that stay are filled again only on demand.</summary>
    private void ShowCells(bool fillAll)
    {
        _curFirstIndex = FirstInView();
        var end = Math.Min(_curFirstIndex + _maxViewCellCount, DataNum);
        // A Dictionary allows Remove while it is enumerated, but not adding, so new cells wait for
        // the second loop.
        foreach (var (index, cell) in _dataIndex2Cell)
        {
            if (index >= _curFirstIndex && index < end) continue;
            _dataIndex2Cell.Remove(index);
            _poolCells.Push(cell);
        }
        for (var i = _curFirstIndex; i < end; i++)
        {
            // If the range goes from 0-4 to 2-6, cells 0 and 1 are freed above, 2 to 4 stay
            // untouched, and 5 and 6 take the freed cells.
            var isNew = !_dataIndex2Cell.TryGetValue(i, out var cell);
            if (!isNew && !fillAll) continue;
            cell ??= _dataIndex2Cell[i] = Fetch();
            cell.RectTransform.anchoredPosition = Start + lines.GetCellPos(i);
            if (isNew) cell.Index = i;
            cell.Data = _data![i];
            cell.Selected = i == SelectedIndex;
        }
        // Done last, so that cells reused in the same pass never leave the content.
        foreach (var cell in _poolCells) PutAway(cell);
    }

    private UIListCellRender Fetch()
    {
        if (!_poolCells.TryPop(out var cell)) return Make();
        cell.Transform.SetParent(_content, keepWorld: false);
        return cell;
    }

    private UIListCellRender Make()
    {
        if (_cellRenderType == null) throw new InvalidOperationException($"{Name}: nothing fills its cells yet");
        var cell = _templete.Object.Copy(_content).Get<UIListCellRender>()!;
        cell.Object.SetActive(true);
        var rect = cell.RectTransform;
        rect.anchorMin = rect.anchorMax = rect.pivot = Vector2.UnitY;
        if (SelectHandler != null) MakeClickable(cell);
        cell.Cell = _cellRenderType();
        // Begins before the first Index and Data are set, which ShowCells does after Fetch
        // returns.
        cell.Cell.Begin(cell);
        return cell;
    }

    private void MakeClickable(UIListCellRender cell)
    {
        var area = cell.Object.Add<UIClickArea>();
        area.OnPress += EndScrolling;
        // Reads the index at the time of the click, so a reused cell selects the item it shows
        // now.
        area.OnClick += _ => SetSelectIndex(cell.Index, scrollTo: true);
    }

    private void PutAway(UIListCellRender cell)
    {
        // ShowCells passes all pooled cells each time; those already parked need no work.
        if (cell.Transform.Parent == _poolTrans) return;
        cell.Object.Name = "PoolCell";
        cell.Transform.SetParent(_poolTrans, keepWorld: false);
    }
}
