using System.Collections;
using System.Numerics;
using Engine;
using Orvy;

/// <summary>
/// Shows a long list with as many cells as its scroll view has room for: a cell that leaves at one end comes back at the
/// other with another item. Native code or scripts fill the cells.
/// </summary>
[LuaClass("XUIList"), Stored("XUIList")]
public sealed partial class XUIList : UiComponent, IPointerClick
{
    private readonly List<UIListCell> _cells = [];
    private readonly Dictionary<int, Vector2> _indexCellSize = [];
    private readonly Dictionary<int, Vector2> _indexCellPos = [];

    [Stored] private UIListGrid? _uiListGrid;
    [Stored] private UIListHorizantal? _uiListHor;
    [Stored] private UIListVertical? _uiListVer;
    [Stored] private UIListLayout _layout;
    [Stored] private string _bundleName = "";
    [Stored] private string _cellName = "";

    private ScrollView _scrollRect = null!;
    private RectTransform _content = null!;
    private RectTransform _viewport = null!;
    private IList? _dataList;

    /// <summary>What scripts gave: their tables are let go with the list.</summary>
    private object?[] scriptItems = [];

    private bool _isLoad;

    /// <summary>Whether every visible cell must be filled anew.</summary>
    private bool _dirty = true;

    /// <summary>Whether cells are clickable, and selected with it.</summary>
    [Lua, Stored] public bool Selectable { get; set; }

    /// <summary>Whether missing cells are made one a frame instead of at once.</summary>
    [Lua, Stored] public bool AsyncLoad { get; set; }

    [Lua, Stored] public bool ScrollToSelectIndex { get; set; } = true;

    /// <summary>x and z move the cells to the right and up; x and y widen the content, z and w heighten it.</summary>
    [Lua, Stored] public Vector4 Padding { get; set; }

    [Lua]
    public UIListLayout Layout
    {
        get => _layout;
        set
        {
            _layout = value;
            _dirty = true;
            if (_isLoad) Prepare();
        }
    }

    [Lua] public int DataCount { get; private set; }

    /// <summary>The geometry of the present layout. What scripts change there shows in the next frame.</summary>
    [Lua]
    public IUIList? _uiList => _layout switch
    {
        UIListLayout.Vertical => _uiListVer ??= new UIListVertical(),
        UIListLayout.Horizantal => _uiListHor ??= new UIListHorizantal(),
        UIListLayout.Grid => _uiListGrid ??= new UIListGrid(),
        _ => null,
    };

    private IUIList Geometry => _uiList ?? throw new InvalidOperationException($"{Name}: there is no layout {(int)_layout}");

    /// <summary>Names the template of the cells, as its stored fields do.</summary>
    public void SetCell(string bundleName, string cellName) => (_bundleName, _cellName) = (bundleName, cellName);

    [Lua]
    public void SetData(LuaTable? list)
    {
        var items = list?.ToArray() ?? [];
        SetData(items);
        ReleaseItems();
        scriptItems = items;
    }

    public void SetData(IList? list)
    {
        _dirty = true;
        _dataList = list;
        DataCount = Geometry.DataCount = list?.Count ?? 0;
        if (_isLoad) UpdateCellCount();
    }

    /// <summary>Lays everything out, and fills all cells anew.</summary>
    [Lua]
    public void Rebuild()
    {
        _dirty = true;
        if (_isLoad) Resize();
    }

    [Lua]
    public void SetFlexibleCellSize(int index, Vector2 size)
    {
        _indexCellSize[index] = size;
        // The view needs as many cells as there is room for the smallest.
        if (Geometry is { FlexableCell: true } geometry && size.Y > 0 && (geometry.MinSize.Y <= 0 || size.Y < geometry.MinSize.Y)) geometry.MinSize = size;
    }

    /// <summary>The cell that shows an item at present.</summary>
    [Lua]
    public UIListCell? GetViewCell(int index)
    {
        if (index < 0 || index >= DataCount) return null;
        foreach (var cell in _cells)
        {
            if (cell.Index == index) return cell;
        }
        return null;
    }

    protected override void WhenStarted()
    {
        new SceneObject("_pool", Transform).SetActive(false);
        _scrollRect = Object.Get<ScrollView>()!;
        _content = _scrollRect.Content!;
        _viewport = _scrollRect.Viewport.Alive() ? _scrollRect.Viewport : OwnRect;
        _content.anchorMin = _content.anchorMax = _content.pivot = Vector2.UnitY;
        _content.anchoredPosition = default;
        _scrollRect.Changed.Add(OnScrolled);
        Prepare();
        _isLoad = true;
        UpdateCellCount();
        if (_isScrolling) ScrollToIndex(_scrollToIndex, _scrollSpeed);
        if (_requireSelect) SetSelectIndex(SelectIndex);
    }

    protected override void EachFrame()
    {
        if (!_isLoad) return;
        var isChanged = Geometry.IsPropertyChange;
        if (isChanged || _viewport.Rect.Size != viewSize)
        {
            _dirty |= isChanged;
            UpdateCellCount();
        }
        if (_needCellCount > 0) AddLateCell();
    }

    protected override void WhenDestroyed()
    {
        if (_isLoad && _scrollRect.Alive()) _scrollRect.Changed.Remove(OnScrolled);
        ReleaseItems();
    }

    private void OnScrolled(Vector2 position) => ShowCells();

    private void ReleaseItems()
    {
        foreach (var item in scriptItems) (item as LuaHandle)?.SafeDispose();
        scriptItems = [];
    }
}
