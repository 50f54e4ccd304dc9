using System.Collections;
using System.Numerics;
using Engine;

namespace Model;

/// <summary>
/// Shows a long list with the cells of one view, which are copies of a template inside it. Native code fills them, and a
/// cell that leaves at one end shows what comes at the other.
/// </summary>
[Stored("Model.UIList2")]
public sealed partial class UIList2 : UiComponent, IPointerDown
{
    public enum ListLayout
    {
        Vertical,
        Horizontal,

        /// <summary>As the settings say.</summary>
        Grid,
    }

    /// <summary>Which way a line of cells runs; the list goes on across it.</summary>
    public enum Align
    {
        Horizontal,
        Vertical,
    }

    public ScrollView _scrollRect = null!;
    public RectTransform _content = null!;
    public RectTransform _viewport = null!;
    public UIListCellRender _templete = null!;
    public Align _align;

    /// <summary>Cells in a line.</summary>
    public int _alignNum = 1;

    /// <summary>The gap between columns.</summary>
    public float _spaceX;

    /// <summary>The gap between rows.</summary>
    public float _spaceY;

    /// <summary>Above, below, on the left and on the right.</summary>
    public Vector4 _padding;

    [Stored] private ListLayout _layout;

    private IList? _data;

    public ListLayout Layout
    {
        get => _layout;
        set
        {
            if (_layout == value) return;
            _layout = value;
            UpdateLayout();
        }
    }

    public int DataNum { get; set; }

    private bool IsStarted => _poolTrans != null;

    /// <summary>Says what fills the cells; before there are any.</summary>
    public void SetCellRender<T>() where T : UIListCellBase, new() => _cellRenderType = static () => new T();

    /// <summary>Shows a list, and follows when its length changes.</summary>
    public void SetData(IList? list)
    {
        _data = list;
        DataNum = list?.Count ?? 0;
        UpdateLayout();
    }

    /// <summary>Lays everything out, and fills all cells anew.</summary>
    public void UpdateLayout()
    {
        if (!IsStarted) return;
        Measure();
        ShowCells(fillAll: true);
    }

    /// <summary>Columns and rows have one cell in a line, and no gap beside it.</summary>
    public void OnLayoutChange()
    {
        if (_layout == ListLayout.Vertical) (_spaceX, _align, _alignNum) = (0, Align.Horizontal, 1);
        if (_layout == ListLayout.Horizontal) (_spaceY, _align, _alignNum) = (0, Align.Vertical, 1);
    }

    /// <summary>Lets go of the data, and of what filled the cells.</summary>
    public void Dispose()
    {
        foreach (var cell in _dataIndex2Cell.Values) Life.Destroy(cell);
        foreach (var cell in _poolCells) Life.Destroy(cell);
        _dataIndex2Cell.Clear();
        _poolCells.Clear();
        if (_data is { IsFixedSize: false }) _data.Clear();
        else _data = null;
        SelectedIndex = -1;
    }

    protected override void WhenStarted()
    {
        _poolTrans = new SceneObject("_pool", Transform).Transform;
        _poolTrans.Object.SetActive(false);
        _templete.Object.SetActive(false);
        _content.anchorMin = _content.anchorMax = _content.pivot = Vector2.UnitY;
        _content.anchoredPosition = default;
        _scrollRect.Changed.Add(OnScrolled);
        UpdateLayout();
    }

    protected override void EachFrame()
    {
        if ((_data?.Count ?? 0) != DataNum) SetData(_data);
        else if (_viewport.Rect.Size != viewSize) UpdateLayout();
    }

    protected override void WhenDestroyed()
    {
        if (IsStarted && _scrollRect.Alive()) _scrollRect.Changed.Remove(OnScrolled);
    }

    private void OnScrolled(Vector2 position)
    {
        if (FirstInView() != _curFirstIndex) ShowCells(fillAll: false);
    }
}
