/*
 * Holds the state of the Lua table browser and turns the current table into pages of entries.
 * OnOpen finds the root, package.loaded, and ChangeNode filters, sorts and counts the entries of
 * _curNode into _allList, from which UpdateShowList copies one page to _showList for drawing. A
 * change of table or search text therefore needs ChangeNode, while a change of page needs just
 * UpdateShowList.
 */
using System.Numerics;
using Engine;

namespace Qelix;

/// <summary>Browses the tables of the running scripts, from the loaded modules down.</summary>
public sealed partial class DebugWindowLuaObjViewer : DebugWindowBase
{
    private const int _pageNum = 20;
    private const float LineHeight = 24;

    private readonly Dictionary<int, string> _ref2Name = [];
    /// <summary>
    /// The entered tables with the current one on top; empty at the root.
    /// </summary>
    private readonly Stack<LuaTable> _stack = new();
    private readonly List<(object Key, object? Value)> _showList = [];
    private readonly List<(object Key, object? Value)> _allList = [];

    private string _search = "";
    private string _getObjName = "";
    private object? _gotObj;
    private object? _selectedVal;
    private LuaTable? _selected;
    private LuaTable? _curNode;
    private LuaTable? _package;
    private Vector2 _scrollPos;
    private int _pageMax;
    private int _curPage;

    public override void OnOpen()
    {
        (_gotObj, _selectedVal, _selected, _curNode, _package) = (null, null, null, null, null);
        _ref2Name.Clear();
        _stack.Clear();
        // Without running scripts the root stays null, and the lists below come out empty.
        if (LuaManager.Instance is { luaState: not null } lua && lua.GetObject("package") is LuaTable modules) _package = modules["loaded"] as LuaTable;
        if (_package != null) _ref2Name[_package.GetHashCode()] = "package";
        _curNode = _package;
        ChangeNode();
    }

    /// <summary>Lists the entries of the current table anew.</summary>
    public void ChangeNode()
    {
        _curPage = 1;
        _allList.Clear();
        foreach (var entry in _curNode?.Pairs() ?? [])
        {
            if (ShortName(entry.Key).Contains(_search, StringComparison.OrdinalIgnoreCase)) _allList.Add(entry);
        }
        _allList.Sort(static (a, b) => string.Compare(ShortName(a.Key), ShortName(b.Key), StringComparison.OrdinalIgnoreCase));
        // Rounds up: 41 entries give (41 + 19) / 20 = 3 pages, and none give 0.
        _pageMax = (_allList.Count + _pageNum - 1) / _pageNum;
        UpdateShowList();
    }

    public void UpdateShowList()
    {
        _scrollPos = Vector2.Zero;
        _showList.Clear();
        // Pages count from 1, so page 2 skips the first 20 entries.
        _showList.AddRange(_allList.Skip((_curPage - 1) * _pageNum).Take(_pageNum));
    }

    public override void OnDrawWindow(int id)
    {
        // A restart has ended the scripts whose tables are shown.
        if (!_package.Alive()) OnOpen();
        var (width, half) = (_windowRect.Width, _windowRect.Height / 2);
        using (Gui.Area(new Rect(6, TitleHeight, width - 12, half - TitleHeight)))
        {
            DrawWay();
            // Three lines are set aside for the search, the way and the pages; the lower bound
            // keeps the height positive in a small window.
            using (Gui.Scroll(ref _scrollPos, new GuiBox { Height = Math.Max(1, half - TitleHeight - 3 * LineHeight) })) DrawEntries(width - 24);
            DrawPages();
        }
        using (Gui.Area(new Rect(6, half, width - 12, half - 6))) DrawLookup();
    }

    private static string ShortName(object key)
    {
        var text = key.ToString() ?? "";
        // "a.b.c" gives "c". Without a dot the index is -1, so the whole text is kept.
        return text[(text.LastIndexOf('.') + 1)..];
    }

    private void Enter(LuaTable? table)
    {
        // The old search is dropped so that it does not hide entries of the table now entered.
        // Null stands for the root.
        _search = "";
        _curNode = table ?? _package;
        ChangeNode();
    }
}
