/*
 * Passes an item and its selected state on to what fills the cell: a native IUIListCell, the
 * script table of a LuaBehaviour, or both. XUIList writes Index before Data and corrects the
 * selection last, and it uses the same cell for one item after another. Clicks come from the click
 * area, which EachFrame connects, and leave through OnClick.
 */
using Engine;
using Teskor;

/// <summary>A cell of a list, on the root of its template. Native code or the table of its scripts fills it.</summary>
[LuaClass("UIListCell"), Stored("UIListCell")]
public sealed class UIListCell : UiComponent
{
    private UIClickArea? _cacheClickArea;
    /// <summary>
    /// Set when the selection changed before the script had its table. EachFrame tells the table
    /// later, with the state that holds by then.
    /// </summary>
    private bool _lateCall;

    [Lua] public Action<UIListCell>? OnClick { get; set; }

    [Lua] public IUIListCell? Cell { get; set; }

    [Lua] public LuaBehaviour? LuaCell { get; set; }

    [Lua, Stored] public UIClickArea? ClickArea { get; set; }

    [Lua]
    public int Index
    {
        get;
        set
        {
            field = value;
            Object.Name = CellNames.Of(value);
        }
    } = -1;

    [Lua]
    public object? Data
    {
        get;
        set
        {
            field = value;
            Cell?.OnData(value);
            if (Table is { } table) Tell(table, "Update", value);
        }
    }

    [Lua] public bool IsSelect { get; set; }

    [Lua] public RectTransform RectTransform => OwnRect;

    private LuaTable? Table => LuaCell.Alive() && LuaCell.self is { } table && table.Alive() ? table : null;

    [Lua]
    public void SetSelect(bool select)
    {
        IsSelect = select;
        Cell?.OnSelect(select);
        if (Table is { } table) Tell(table, "OnSelect", select, Index);
        else if (LuaCell.Alive()) _lateCall = true;
    }

    protected override void EachFrame()
    {
        if (_lateCall && Table is { } table)
        {
            _lateCall = false;
            Tell(table, "OnSelect", IsSelect);
        }
        if (ClickArea == _cacheClickArea) return;
        // The old area is released before the new one is taken, so a replaced area that still
        // lives no longer reports clicks to this cell.
        if (_cacheClickArea.Alive()) _cacheClickArea.OnClick -= Click;
        _cacheClickArea = ClickArea;
        if (_cacheClickArea.Alive()) _cacheClickArea.OnClick += Click;
    }

    private void Click(SceneObject go) => OnClick?.Invoke(this);

    private static void Tell(LuaTable table, string name, params object?[] values)
    {
        using var function = table.GetFunction(name);
        // The table goes first, as the function's self. A script that lacks the function is passed
        // over.
        function?.Run([table, .. values]);
    }
}
