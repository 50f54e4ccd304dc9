using System.Numerics;
using Engine;

/// <summary>Selects items, and scrolls to them.</summary>
public sealed partial class XUIList
{
    private const float SpeedAfterSelection = 0.5f;
    private const float Arrived = 0.1f;

    private Vector2 _scrollToPoint;
    private float _scrollSpeed = 0.5f;
    private bool _isScrolling;
    private int _scrollToIndex;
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
        (_isScrolling, _scrollToIndex, _scrollSpeed) = (true, index, speed);
        if (_isLoad) FindScrollTarget();
    }

    /// <summary>Brings an item to the beginning of the view, as far as the content reaches.</summary>
    [Lua]
    public void CenterIndex(int index, float time, int ease)
    {
        if (!_isLoad) return;
        var end = Geometry.MaxScrollPos();
        var target = Vector2.Clamp(PlaceOf(index), new Vector2(end.X, 0), new Vector2(0, end.Y));
        _isScrolling = false;
        Tweens.Kill(_content);
        _content.Anchor(target, time).Ease(ease).RealTime();
    }

    [Lua] public void OnPointerClick(PointerEvent e) => _isScrolling = false;

    /// <summary>The player's finger goes before.</summary>
    public void OnBeginDrag(PointerEvent e)
    {
        _isScrolling = false;
        if (_isLoad) Tweens.Kill(_content);
    }

    private void OnCellClicked(UIListCell cell)
    {
        if (cell.Index < 0 || cell.Index >= DataCount || SelectCheckHandler?.Invoke(cell.Index, _dataList![cell.Index]) == true) return;
        SetSelectIndex(cell.Index);
    }

    private void FindScrollTarget() => _scrollToPoint = PlaceOf(_scrollToIndex);

    private Vector2 PlaceOf(int index) =>
        Geometry.FlexableCell ? Geometry.GetFlexibleCellScrollPos(index, _indexCellPos) : Geometry.GetScrollPos(index);

    private void Scroll()
    {
        if (!_isScrolling) return;
        var way = _scrollToPoint - _content.anchoredPosition;
        _content.anchoredPosition += way * Math.Clamp(_scrollSpeed, 0, 1);
        _isScrolling = way.Length() >= Arrived;
    }
}
