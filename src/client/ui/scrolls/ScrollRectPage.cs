using System.Numerics;
using Engine;
using zub;

namespace uiext;

/// <summary>
/// Moves a content by whole pages, each as large as the window onto it. Arrows and points show and change the page.
/// </summary>
[Stored("uiext.ScrollRectPage")]
public sealed class ScrollRectPage : Component, IBeginDrag, IDrag, IEndDrag
{
    private const float Arrived = 0.1f;
    private const float UsualFrames = 60;

    /// <summary>A content that is so little longer than its pages has no further one.</summary>
    private const float Rounding = 0.001f;

    private int _pageCount;
    private int _curPage;

    /// <summary>The size of the pages among which <see cref="_toPos"/> was found.</summary>
    private float pageSize;

    private Vector2 _beginPos;
    private Vector2 _contentPos;
    private Vector2 _toPos;
    private bool _recovering;
    private bool isHeld;

    /// <summary>One for each page; null when the template has none.</summary>
    private List<Toggle>? _pagePoints;

    public enum Direction
    {
        Horizontal,
        Vertical,
    }

    [Stored] public Direction ScrollDirection { get; set; }

    [Stored] public RectTransform? Content { get; set; }

    [Stored] public RectTransform? Viewport { get; set; }

    /// <summary>Goes back; shown while there is a page before.</summary>
    [Stored] public SceneObject? LeftArrow { get; set; }

    /// <summary>Goes on; shown while there is a page behind.</summary>
    [Stored] public SceneObject? RightArrow { get; set; }

    [Stored] public ToggleGroup? PagePointContent { get; set; }

    [Stored] public Toggle? PagePointPrefab { get; set; }

    /// <summary>The share of a page that a drag must cover to change it.</summary>
    [Stored] public float PagingValue { get; set; } = 0.3f;

    public int PageCount
    {
        get => _pageCount;
        set
        {
            if (value == _pageCount) return;
            _pageCount = value;
            ShowPoints();
            PageTo(_curPage);
        }
    }

    private int Axis => ScrollDirection == Direction.Horizontal ? 0 : 1;

    /// <summary>Pages follow to the right, or downwards: the content moves the other way.</summary>
    private int Sign => ScrollDirection == Direction.Horizontal ? -1 : 1;

    private float PageSize => Viewport.Alive() ? Viewport.Rect.Size[Axis] : 0;

    /// <summary>Moves to a page, counted from 0, or the nearest that exists.</summary>
    public void PageTo(int page)
    {
        _curPage = Math.Min(Math.Max(page, 0), _pageCount - 1);
        ChangePage();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (!Content.Alive() || PlaceOf(e) is not { } place) return;
        (_beginPos, _contentPos) = (place, Content.anchoredPosition);
        (isHeld, _recovering) = (true, false);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!isHeld || !Content.Alive() || Way(e) is not { } way) return;
        // Nothing lies beyond the first and the last page.
        if (way * Sign < 0 ? _curPage <= 0 : _curPage >= _pageCount - 1) way = 0;
        var place = _contentPos;
        place[Axis] += way;
        Content.anchoredPosition = place;
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!isHeld) return;
        isHeld = false;
        var way = Way(e) ?? 0;
        var isFar = way != 0 && Math.Abs(way) >= PageSize * PagingValue;
        PageTo(isFar ? _curPage + Math.Sign(way) * Sign : _curPage);
    }

    protected override void WhenStarted()
    {
        Follow(LeftArrow, -1);
        Follow(RightArrow, 1);
        if (!PagePointContent.Alive() || !PagePointPrefab.Alive()) return;
        PagePointPrefab.Object.SetActive(false);
        _pagePoints = [];
        ShowPoints();
    }

    protected override void EachFrame()
    {
        if (!Content.Alive()) return;
        if (PageSize != pageSize) PageTo(_curPage);
        PageCount = PageSize > 0 ? (int)MathF.Ceiling(Content.Rect.Size[Axis] / PageSize - Rounding) : 0;
        if (!_recovering) return;
        var place = Vector2.Lerp(_toPos, Content.anchoredPosition, MathF.Pow(0.5f, Clock.RealStep * UsualFrames));
        _recovering = Vector2.Distance(place, _toPos) >= Arrived;
        Content.anchoredPosition = _recovering ? place : _toPos;
    }

    protected override void WhenDisabled()
    {
        if (isHeld) PageTo(_curPage);
        isHeld = false;
    }

    private void Follow(SceneObject? arrow, int step)
    {
        if (arrow.Alive()) arrow.GetOrAddComponent<ClickListener>().onClick = (_, _) => PageTo(_curPage + step);
    }

    private void ShowPoints()
    {
        if (_pagePoints is not { } points) return;
        while (points.Count > _pageCount)
        {
            Life.Destroy(points[^1].Object);
            points.RemoveAt(points.Count - 1);
        }
        while (points.Count < _pageCount) points.Add(MakePoint(points.Count));
    }

    private Toggle MakePoint(int page)
    {
        var point = PagePointPrefab!.Object.Copy(PagePointContent!.Transform).Get<Toggle>()!;
        point.Changed.Add(isOn =>
        {
            if (isOn && page != _curPage) PageTo(page);
        });
        point.Object.SetActive(true);
        point.Group = PagePointContent;
        return point;
    }

    private void ChangePage()
    {
        if (Content.Alive())
        {
            pageSize = PageSize;
            _toPos = Content.anchoredPosition;
            _toPos[Axis] = Sign * pageSize * Math.Max(_curPage, 0);
            _recovering = _toPos != Content.anchoredPosition;
        }
        if (RightArrow.Alive()) RightArrow.SetActive(_curPage < _pageCount - 1);
        if (LeftArrow.Alive()) LeftArrow.SetActive(_curPage > 0);
        if (_pagePoints != null && _curPage >= 0 && _curPage < _pagePoints.Count) _pagePoints[_curPage].On = true;
    }

    private float? Way(PointerEvent e) => PlaceOf(e) is { } place ? (place - _beginPos)[Axis] : null;

    private Vector2? PlaceOf(PointerEvent e) =>
        Viewport.Alive() && UiSpace.ScreenToLocal(Viewport, e.Position, e.PressCamera, out var place) ? place : null;
}
