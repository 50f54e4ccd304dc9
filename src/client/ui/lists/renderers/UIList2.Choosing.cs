using System.Numerics;
using Engine;

namespace Model;

/// <summary>Selects items, and scrolls to them.</summary>
public sealed partial class UIList2
{
    private const float SpeedAfterSelection = 0.5f;
    private const float Arrived = 0.1f;

    private float _scrollSpeed;

    /// <summary>Raised with index and item after a selection. Only cells that are made while somebody listens take clicks.</summary>
    public event Action<int, object?>? SelectHandler;

    /// <summary>True refuses a selection.</summary>
    public event Func<int, object?, bool>? SelectCheckHandler;

    /// <summary>-1 for none. Writing it tells nobody.</summary>
    public int SelectedIndex { get; set; } = -1;

    public object? SelectedData
    {
        get => _data![SelectedIndex];
        set => _data![SelectedIndex] = value;
    }

    /// <param name="index">-1 selects nothing.</param>
    public void SetSelectIndex(int index, bool scrollTo)
    {
        if (index < -1 || _data == null || index >= _data.Count) return;
        var item = index < 0 ? null : _data[index];
        if (SelectCheckHandler?.Invoke(index, item) == true) return;
        var before = SelectedIndex;
        SelectedIndex = index;
        if (_dataIndex2Cell.TryGetValue(index, out var chosen)) chosen.Selected = true;
        if (before != index && _dataIndex2Cell.TryGetValue(before, out var left)) left.Selected = false;
        SelectHandler?.Invoke(index, item);
        if (scrollTo) ScrollToIndex(index, SpeedAfterSelection);
    }

    /// <summary>Brings an item to the beginning of the view, as far as the content reaches, unless one can see it.</summary>
    /// <param name="speed">The share of the way that is left which a frame covers.</param>
    public void ScrollToIndex(int index, float speed)
    {
        if (IsInView(PlaceOf(index))) return;
        _scrollSpeed = speed;
        _scrollRect.Lead(() => Approach(index));
    }

    public void OnPointerDown(PointerEvent e) => EndScrolling();

    /// <summary>The player's finger goes before.</summary>
    private void EndScrolling() => _scrollRect.StopMovement();

    private bool IsInView(Vector2 place)
    {
        var at = place + _content.anchoredPosition;
        var passed = Along == 1 ? -at.Y : at.X;
        return passed > -lines.CellSize[Along] && passed < viewSize[Along];
    }

    private Vector2 PlaceOf(int index) => lines.GetCellPos(index) + Start;

    private bool Approach(int index)
    {
        var (place, hidden) = (PlaceOf(index), Vector2.Max(default, _content.Rect.Size - viewSize));
        var target = new Vector2(-MathF.Min(place.X, hidden.X), MathF.Min(-place.Y, hidden.Y));
        var way = target - _content.anchoredPosition;
        var isNear = way.Length() < Arrived;
        _content.anchoredPosition = isNear ? target : _content.anchoredPosition + way * Math.Clamp(_scrollSpeed, 0, 1);
        return !isNear && _scrollSpeed > 0;
    }
}
