/*
 * Draws the viewer's two halves: DrawWay, DrawEntries and DrawPages above, DrawLookup below.
 * Presses change the state shared with the rest of the class: the stack of entered tables, the
 * current table, the page and the selection. Moving to another table goes through Enter, which
 * lists its entries anew. Names shown for tables come from _ref2Name, which DrawEntry fills as it
 * draws, so a table has its name by the time it is entered.
 */
using Engine;
using Teskor;

namespace Qelix;

// Search, way back, entries of the current table, and the look-up of any global.
public sealed partial class DebugWindowLuaObjViewer
{
    /// <summary>
    /// Added to the background of the selected table: green (0.3, 1.25, 0.5) becomes (0.8, 1.75,
    /// 1.0).
    /// </summary>
    private static readonly Color shade = new(0.5f, 0.5f, 0.5f, 0);
    private static readonly GuiStyle heading = DebugStyles.Copy("label", static style => (style.Bold, style.FontSize) = (true, 16));
    private static readonly GuiStyle way = DebugStyles.Copy("label", static style => style.Alignment = 5);

    private void DrawWay()
    {
        using (Gui.Row())
        {
            Gui.Label("搜索", new GuiBox { Width = 40 });
            var text = Gui.TextField(_search, 0);
            // The list is rebuilt when the text has changed, not at each draw, and starts again at
            // page 1.
            if (text != _search)
            {
                _search = text;
                ChangeNode();
            }
        }
        using (Gui.Row(new GuiBox { MinHeight = 20 }))
        {
            if (_stack.Count > 0 && Gui.Button("<", new GuiBox { Width = 50 }))
            {
                // The top of the stack is the table being shown, so it is dropped first and the
                // one beneath is entered. With nothing beneath, null leads back to the root.
                _stack.Pop();
                Enter(_stack.TryPeek(out var above) ? above : null);
            }
            if (_curNode != _package && Gui.Button("<<<", new GuiBox { Width = 50 }))
            {
                _stack.Clear();
                Enter(null);
            }
            // A stack is enumerated from its top, so the innermost table stands first: after
            // entering a and then b the line reads "b<a".
            Gui.Label(string.Join('<', _stack.Select(table => _ref2Name.GetValueOrDefault(table.GetHashCode()))), style: way);
        }
    }

    private void DrawEntries(float width)
    {
        // The press is acted on after the loop, because Enter refills _showList, which the loop is
        // still reading.
        LuaTable? entered = null;
        for (var i = 0; i < _showList.Count; i += 2)
        {
            using var row = Gui.Row();
            for (var at = i; at < Math.Min(i + 2, _showList.Count); at++) entered = DrawEntry(_showList[at], (width - Gui.Gap) / 2) ?? entered;
        }
        if (entered == null) return;
        _stack.Push(entered);
        Enter(entered);
    }

    /// <summary>A first press chooses a table, the second gives it back to be entered.</summary>
    private LuaTable? DrawEntry((object Key, object? Value) entry, float width)
    {
        var name = ShortName(entry.Key);
        var table = entry.Value as LuaTable;
        // Names are kept by hash code for tables, functions and other handles, so that the way and
        // the headings can find them later.
        if (entry.Value is LuaHandle) _ref2Name[entry.Value.GetHashCode()] = name;
        var isSelected = table != null && table.Equals(_selected);
        var back = table != null ? DebugStyles.Green : Color.White;
        Gui.BackColor = isSelected ? new Color(back.R + shade.R, back.G + shade.G, back.B + shade.B) : back;
        var isPressed = Gui.Button(LuaUtil.AsTyped(name), new GuiBox { Width = width - 20 - Gui.Gap }, DebugStyles.LeftButton);
        Gui.Box(Kind(entry.Value).Sign, new GuiBox { Width = 20, Height = 20 });
        // The background colour is shared by all controls, so it is put back before the next one
        // is drawn.
        Gui.BackColor = Color.White;
        if (!isPressed) return null;

        _selectedVal = entry.Value;
        // A plain value puts its name in the look-up field; a table is selected instead and leaves
        // that field alone.
        if (table == null) _getObjName = name;
        else if (isSelected) return table;
        else _selected = table;
        return null;
    }

    private void DrawPages()
    {
        using var row = Gui.Row();
        Gui.Flexible();
        // The label and both buttons go by the page at the start of the draw. Without this copy,
        // going back from the last page would make the next-page button appear in the middle of
        // the draw.
        var before = _curPage;
        if (_curPage > 1 && Gui.Button("上一页", new GuiBox { Width = 60 })) _curPage--;
        Gui.Box($"{before}/{_pageMax}", new GuiBox { Width = 50 });
        if (before < _pageMax && Gui.Button("下一页", new GuiBox { Width = 60 })) _curPage++;
        Gui.Flexible();
        if (_curPage != before) UpdateShowList();
    }

    private void DrawLookup()
    {
        Gui.Label("全局操作", style: heading);
        using (Gui.Row())
        {
            Gui.Label("Get Object", new GuiBox { Width = 70 });
            _getObjName = Gui.TextField(_getObjName, 0);
            // The look-up runs on the press; its result stays in _gotObj until another look-up, a
            // selection or a reopening replaces it.
            if (Gui.Button("OK", new GuiBox { Width = 50 })) _gotObj = LookUp(_getObjName);
        }
        if (_gotObj != null)
        {
            using var row = Gui.Row();
            Gui.Label(TextOf(_gotObj));
            if (Gui.Button("Select", new GuiBox { Width = 50 }) && _gotObj is LuaTable table) Select(table);
        }
        if (_selected == null) return;
        Gui.Label(_ref2Name.GetValueOrDefault(_selected.GetHashCode(), ""), style: heading);
        Gui.Label("在此表中进行操作", style: heading);
        if (_selectedVal != null) Gui.Label($"{Kind(_selectedVal).Name}   {TextOf(_selectedVal)}", style: DebugStyles.Lines);
    }

    private void Select(LuaTable table)
    {
        // The table gets the name as typed, dots included, and becomes the sole step of the way,
        // so that "<" leads from it to the root.
        _ref2Name[table.GetHashCode()] = _getObjName;
        (_selected, _curNode, _gotObj) = (table, table, null);
        _stack.Clear();
        _stack.Push(table);
    }

    /// <summary>The value of a global by its dotted name, or why the scripts refuse it.</summary>
    private static object? LookUp(string name)
    {
        try
        {
            return LuaManager.Instance?.luaState?.Get(name);
        }
        catch (LuaError failure)
        {
            // The message is returned as an ordinary string and is therefore shown in the same row
            // as a found value.
            return failure.Message;
        }
    }

    /// <summary>
    /// A handle has no readable text of its own, so it shows its kind and hash in hexadecimal: a
    /// table with hash 255 gives "LuaTable ff".
    /// </summary>
    private static string TextOf(object value) => value is LuaHandle ? $"{Kind(value).Name} {value.GetHashCode():x}" : LuaUtil.AsTyped(value.ToString());

    /// <summary>
    /// Types without a case, such as long, get an empty sign and their .NET name; null gets two
    /// empty texts.
    /// </summary>
    private static (string Sign, string Name) Kind(object? value) => value switch
    {
        bool => ("B", "Bool"),
        double => ("D", "Double"),
        LuaTable => ("T", "LuaTable"),
        LuaFunction => ("F", "Function"),
        string => ("S", "String"),
        _ => ("", value?.GetType().Name ?? ""),
    };
}
