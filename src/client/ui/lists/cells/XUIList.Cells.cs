/*
 * Keeps a limited set of cell objects and moves them to the items in view. Prepare gives the
 * geometry its measures, UpdateCellCount makes or removes cells, and Resize then sizes the content
 * and calls ShowCells. An item's cell is its index modulo the number of cells, so cells that stay
 * in view keep their item while scrolling. The _dirty flag forces all cells to be filled again.
 */
using System.Numerics;
using Engine;
using Teskor;
using zub.res;
using zub.ui;
using zub.util;

/// <summary>Makes the cells, and puts each where its item belongs.</summary>
public sealed partial class XUIList
{
    private Func<IUIListCell>? _cellRenderType;
    private Vector2 viewSize;
    /// <summary>
    /// Cells still to be made by AddLateCell, one per call; 0 unless AsyncLoad is set.
    /// </summary>
    private int _needCellCount;
    private int _curTopIndex;
    /// <summary>
    /// The top item at the last layout; -1 matches no item and so forces the next one.
    /// </summary>
    private int _lastTopIndex = -1;
    private int _curMax;

    /// <summary>Lets native code fill the cells.</summary>
    public void SetCellRender<T>() where T : IUIListCell, new()
    {
        _cellRenderType = static () => new T();
        foreach (var cell in _cells) GiveRenderer(cell);
        // The new renderers have shown nothing yet, so the cells must be filled even if their
        // items stay the same.
        _dirty = true;
    }

    /// <summary>Hands the present geometry what it measures by.</summary>
    private void Prepare()
    {
        var geometry = Geometry;
        (geometry.Content, geometry.Viewport, geometry.DataCount) = (_content, _viewport, DataCount);
        if (geometry.MinSize == default && AssetBundleHelper.LoadUI<SceneObject>(_bundleName, _cellName) is { Rect: { } template })
        {
            geometry.MinSize = template.sizeDelta;
        }
        if (!geometry.FlexableCell) geometry.CellSize = geometry.MinSize;
        // Reading it stores the present settings, so that the next reading reports only later
        // changes.
        _ = geometry.IsPropertyChange;
        viewSize = default;
    }

    private void UpdateCellCount()
    {
        viewSize = _viewport.Rect.Size;
        var need = Geometry.GetMaxViewCellCount() - _cells.Count;
        _needCellCount = AsyncLoad ? Math.Max(0, need) : 0;
        // Another number of cells sends items to other slots: item 7 is in slot 2 of 5 but in slot
        // 1 of 6.
        if (need != 0) _lastTopIndex = -1;
        if (need < 0)
        {
            for (var i = _cells.Count + need; i < _cells.Count; i++) Life.Destroy(_cells[i].Object);
            _cells.RemoveRange(_cells.Count + need, -need);
        }
        while (!AsyncLoad && need-- > 0) _cells.Add(NewCell());
        Geometry.CellCount = _cells.Count;
        Resize();
    }

    /// <summary>A missing template is told once, not in every frame.</summary>
    private void AddLateCell()
    {
        var left = _needCellCount - 1;
        // It stays 0 if NewCell throws, since the line that restores the rest is then not reached.
        _needCellCount = 0;
        _cells.Add(NewCell());
        _needCellCount = left;
        Geometry.CellCount = _cells.Count;
        Show(_cells.Count - 1 + Math.Min(_curTopIndex, _curMax), _cells.Count - 1);
    }

    private UIListCell NewCell()
    {
        var go = AssetLoader2.Instance?.LoadUI(_bundleName, _cellName, typeof(SceneObject), null);
        if (go?.Get<UIListCell>() is not { } cell)
        {
            // The loaded object is of no use without a UIListCell, so it is removed before the
            // error goes out.
            if (go != null) Life.Destroy(go);
            throw new InvalidOperationException($"{Name}: {_bundleName} has no cell {_cellName}");
        }
        go.Transform.SetParent(_content, keepWorld: false);
        UICanvasLayerAddition.OrderInside(go, _content.Object);
        var rect = cell.RectTransform;
        // Anchors and pivot go to the upper left corner, from which the geometry counts its
        // positions.
        rect.anchorMin = rect.anchorMax = rect.pivot = Vector2.UnitY;
        rect.anchoredPosition = default;
        GiveRenderer(cell);
        if (!Selectable) return cell;
        cell.ClickArea ??= go.Add<UIClickArea>();
        cell.OnClick += OnCellClicked;
        return cell;
    }

    private void GiveRenderer(UIListCell cell)
    {
        if (_cellRenderType == null)
        {
            cell.LuaCell = cell.Object.Get<LuaBehaviour>();
            return;
        }
        cell.Cell = _cellRenderType();
        // Set before OnAwake, so that the renderer can already reach its object there.
        cell.Cell.Obj = cell.Object;
        cell.Cell.OnAwake();
    }

    /// <summary>Gives the content the size of all cells, and shows those in view.</summary>
    private void Resize()
    {
        var geometry = Geometry;
        // Cells with sizes of their own add to this value one by one, so it has to begin at zero.
        geometry.ContentSize = default;
        var isWhole = !geometry.FlexableCell || PlaceFlexibleCells();
        if (!geometry.FlexableCell) geometry.CalContentSize();
        geometry.ContentSize += new Vector2(Padding.X + Padding.Y, Padding.Z + Padding.W);
        // If a size is missing, the content keeps its former size and the cells stay as they are.
        if (!isWhole) return;
        _content.sizeDelta = geometry.ContentSize;
        ShowCells();
    }

    private bool PlaceFlexibleCells()
    {
        var geometry = Geometry;
        geometry.CellSize = default;
        var pos = Vector2.Zero;
        for (var i = 0; i < DataCount; i++)
        {
            if (!_indexCellSize.TryGetValue(i, out var size))
            {
                LoggerHelper.Error("CellSize数据不完整", true);
                return false;
            }
            // The position comes first, while CellSize is still that of the cell before; only then
            // is the new size set and added. Heights 30 and 31 with a gap of 5 put cells 1 and 2
            // at -35 and -71.
            pos = geometry.GetFlexibleCellPos(i, pos);
            geometry.CellSize = size;
            _indexCellPos[i] = pos;
            geometry.CalFlexibleContentSize(pos);
        }
        return true;
    }

    /// <summary>Works only when another item has come to the top, or something has changed.</summary>
    private void ShowCells()
    {
        var geometry = Geometry;
        _curTopIndex = geometry.FlexableCell ? geometry.GetFlexibleTopCellIndex(_indexCellPos, _indexCellSize) : geometry.GetTopCellIndex();
        _curMax = geometry.FlexableCell ? geometry.GetFlexibleMaxTopCellIndex(_indexCellPos, _indexCellSize) : geometry.MaxTopCellIndex();
        // Beyond the end the view has another last item at its top when its size changes.
        var start = Math.Min(_curTopIndex, _curMax);
        if (!_dirty && start == _lastTopIndex) return;
        // With 5 cells and start 7, items 7 to 11 use slots 2, 3, 4, 0, 1. At start 8 only slot 2
        // changes, from item 7 to item 12.
        for (var i = 0; i < _cells.Count; i++) Show(start + i, (start + i) % _cells.Count);
        // Cleared after the loop, because Show reads it to decide whether to fill a cell again.
        _dirty = false;
        _lastTopIndex = start;
    }

    private void Show(int index, int slot)
    {
        var cell = _cells[slot];
        var isFilled = _dataList != null && index < _dataList.Count;
        cell.Object.SetActive(isFilled);
        if (!isFilled)
        {
            // With -1 the cell no longer counts as showing its old item, so it is filled when it
            // is needed again.
            cell.Index = -1;
            return;
        }
        var isFlexible = Geometry.FlexableCell;
        var pos = isFlexible ? _indexCellPos[index] : Geometry.GetCellPos(index);
        if (isFlexible) cell.RectTransform.sizeDelta = _indexCellSize[index];
        cell.RectTransform.anchoredPosition = pos + new Vector2(Padding.X, Padding.Z);
        if (index != cell.Index || _dirty)
        {
            cell.Index = index;
            cell.Data = _dataList![index];
        }
        // A reused cell still has the selection of its former item; it is told only when that
        // differs.
        if (cell.IsSelect != (index == SelectIndex)) cell.SetSelect(index == SelectIndex);
    }
}
