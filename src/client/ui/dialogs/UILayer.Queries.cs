using Engine;
using zub.ui.ctrl;

namespace zub.ui;

/// <summary>Questions about the open dialogs. A panel is found by its whole name or by the part after a slash.</summary>
public sealed partial class UILayer
{
    [Lua]
    public bool DialogIsOpen(string name) => uiStack.FindLast(ui => HasName(ui, name))?.win!.visible ?? false;

    [Lua]
    public bool DialogIsExistBol(string name) => uiStack.Exists(ui => HasName(ui, name));

    [Lua]
    public bool DialogIsStackTop(string name) => Top(false) is { } top && HasName(top, name);

    [Lua]
    public bool DialogIsVisibleStackTop(string name) => Top(true) is { } top && HasName(top, name);

    [Lua]
    public string getCurPaneName() => Top(false)?.win!.getPanelName() ?? "";

    [Lua]
    public string getCurVisiblePaneName() => Top(true)?.win!.getPanelName() ?? "";

    /// <summary>The order just above the highest dialog that is not one of the topmost.</summary>
    [Lua]
    public int getNormalLayer() =>
        uiStack.FindLast(ui => ui.win != null && ui.win.LayerOrder < TOPMOST_LAYER)?.win!.LayerOrder + 1 ?? NORMAL_LAYER;

    /// <summary>Asks a script about each panel, from the top down, until it says yes.</summary>
    [Lua]
    public void onForStackPlayBG(LuaFunction? func)
    {
        if (func == null) return;
        for (var i = uiStack.Count - 1; i >= 0; i = Math.Min(i, uiStack.Count) - 1)
        {
            if (uiStack[i].win is { } window && func.Call(window.getPanelName()) is true) return;
        }
    }

    private static bool HasName(IUIController ui, string name) =>
        ui.win?.getPanelName() is { } panel && (panel == name || panel.EndsWith("/" + name, StringComparison.Ordinal));

    private IUIController? Top(bool visible) =>
        uiStack.FindLast(ui => !ui.config.isNoStack && ui.win != null && (!visible || ui.win.visible));
}
