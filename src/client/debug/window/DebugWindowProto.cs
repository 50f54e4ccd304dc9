/*
 * Lists the commands that DebugComponent holds and shows the members of the chosen one below. The
 * rows come from _tempList, which is refilled at each draw while _refresh is on. A search that
 * succeeds puts its matches there and turns _refresh off, or the next draw would replace them with
 * the full list.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Engine;
using zub;

namespace Qelix;

/// <summary>The commands to and from the servers, and the members of the chosen one.</summary>
public sealed class DebugWindowProto : DebugWindowBase
{
    private const float RowHeight = 22;

    /// <summary>
    /// A copy of its own, so with _refresh off the rows stay as they are while the tools' list
    /// changes.
    /// </summary>
    private readonly List<ServerCmdDataNew> _tempList = [];
    private readonly ServerCmdHandleAttrWindow _attrWindow = new();

    private string _searchText = "";
    private bool _refresh = true;
    private Vector2 _scrollRect;
    private ServerCmdDataNew? _selectedData;

    public override void OnDrawWindow(int id)
    {
        if (DebugComponent.Instance is not { } tools) return;
        using (Gui.Row())
        {
            _searchText = Gui.TextField(_searchText, 0);
            if (Gui.Button("搜索:key", new GuiBox { MaxWidth = 100, Tight = true })) Search(() => tools.CmdList.Where(cmd => Regex.IsMatch(cmd.Key, _searchText)));
            if (Gui.Button("搜索:value", new GuiBox { MaxWidth = 100, Tight = true })) Search(() => tools.FilterCmd(_searchText));
            if (DebugStyles.Lit(_refresh, "刷新", new GuiBox { Width = 40 })) _refresh = !_refresh;
            if (Gui.Button("清除", new GuiBox { Width = 40 })) tools.ClearCmd();
        }
        if (_refresh) Show(tools.CmdList);
        DebugStyles.Rows(ref _scrollRect, new GuiBox { Height = 0.5f * _windowRect.Height }, _tempList.Count, RowHeight, row => DrawCommand(_tempList[row]));
        _attrWindow.OnGUI(_windowRect.Width, 0.4f * _windowRect.Height);
    }

    /// <summary>Empty by design: the members of the chosen command are drawn with the list.</summary>
    public void DrawAttr()
    {
    }

    private void DrawCommand(ServerCmdDataNew cmd)
    {
        Gui.BackColor = cmd.IsSend ? DebugStyles.Green : Color.White;
        using (Gui.Row(new GuiBox { Height = RowHeight }, GuiStyle.Of("box")))
        {
            Gui.Label(cmd.Key, new GuiBox { Width = 60 });
            Gui.Label(cmd.TypeName);
            if (cmd == _selectedData) Gui.BackColor = DebugStyles.Magenta;
            // The row's mark and the member view are set together. The command itself is kept, not
            // its row, so the choice outlives a refill of the list.
            if (Gui.Button("详细", new GuiBox { Width = 50 })) _attrWindow._data = _selectedData = cmd;
        }
        Gui.BackColor = Color.White;
    }

    /// <summary>An expression that is not finished yet leaves the list as it is.</summary>
    private void Search(Func<IEnumerable<ServerCmdDataNew>> find)
    {
        try
        {
            // The query runs to its end here, inside the try, so a bad pattern throws before Show
            // clears the rows and before _refresh goes off.
            Show([.. find()]);
            _refresh = false;
        }
        catch (RegexParseException)
        {
        }
    }

    private void Show(List<ServerCmdDataNew> commands)
    {
        _tempList.Clear();
        _tempList.AddRange(commands);
    }
}
