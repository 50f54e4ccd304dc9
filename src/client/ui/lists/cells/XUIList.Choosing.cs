using System.Numerics;
using Engine;

/// <summary>Selects items, and scrolls to them.</summary>
public sealed partial class XUIList
{
    private const float SpeedAfterSelection = 0.5f;
    private const float Arrived = 0.1f;

    private float _scrollSpeed = 0.5f;
    private int _scrollToIndex;

    /// <summary>Whether the list goes to that item as soon as it has started.</summary>
    private bool _isScrolling;
    private bool _requireSelect;

    /// <summary>Called with index and item after a selection.</summary>
    [Lua] public Action<int, object?>? SelectHandler { get; set; }

    /// <summary>Asked before a selection; true refuses it, and no answer does not.</summary>
    [Lua] public Func<int, object?, bool?>? SelectCheckHandler { get; set; }

    /// <summary>The selected item. Writing it tells nobody.</summary>
    [Lua] public int SelectIndex { get; set; } = -1;

    /// <summary>The share of the way that an automatic scroll covers in a frame.</summary>
    [Lua]
    public float ScrollSpeed
    {
        get => _scrollSpeed;
        set => _scrollSpeed = Math.Clamp(value, 0, 1);
    }

    [Lua]
    public void SetSelectIndex(int index)
    {
        if (index < 0 || index >= DataCount) return;
        var item = _dataList![index];
        if (SelectCheckHandler?.Invoke(index, item) == true) return;
        GetViewCell(SelectIndex)?.SetSelect(false);
        SelectIndex = index;
        _requireSelect = !_isLoad;
        if (_requireSelect) return;
        GetViewCell(index)?.SetSelect(true);
        SelectHandler?.Invoke(index, item);
        if (ScrollToSelectIndex) ScrollToIndex(index, SpeedAfterSelection);
    }

    [Lua] public void GotoStart(float speed) => ScrollToIndex(0, speed);

    [Lua] public void GotoEnd(float speed) => ScrollToIndex(DataCount - 1, speed);

    [Lua]
    public void ScrollToIndex(int index, float speed)
    {
        (_isScrolling, _scrollToIndex, _scrollSpeed) = (!_isLoad, index, speed);
        if (_isLoad) _scrollRect.Lead(Approach);
    }

    /// <summary>Brings an item to the beginning of the view, as far as the content reaches.</summary>
    [Lua]
    public void CenterIndex(int index, float time, int ease)
    {
        if (!_isLoad) return;
        var start = _content.anchoredPosition;
        _scrollRect.Lead(time, (EaseKind)ease, share => _content.anchoredPosition = Vector2.Lerp(start, PlaceOf(index), share));
    }

    [Lua]
    public void OnPointerClick(PointerEvent e)
    {
        _isScrolling = false;
        if (_isLoad) _scrollRect.StopMovement();
    }

    private void OnCellClicked(UIListCell cell)
    {
        if (cell.Index < 0 || cell.Index >= DataCount || SelectCheckHandler?.Invoke(cell.Index, _dataList![cell.Index]) == true) return;
        SetSelectIndex(cell.Index);
    }

    /// <summary>The content's place with an item at the beginning of the view, as far as the content reaches.</summary>
    private Vector2 PlaceOf(int index)
    {
        var geometry = Geometry;
        var (place, end) = (geometry.FlexableCell ? geometry.GetFlexibleCellScrollPos(index, _indexCellPos) : geometry.GetScrollPos(index), geometry.MaxScrollPos());
        return Vector2.Clamp(place, new Vector2(end.X, 0), new Vector2(0, end.Y));
    }

    private bool Approach()
    {
        var way = PlaceOf(_scrollToIndex) - _content.anchoredPosition;
        _content.anchoredPosition += way * Math.Clamp(_scrollSpeed, 0, 1);
        return _scrollSpeed > 0 && way.Length() >= Arrived;
    }
}
