/*
 * Carries the arguments of one request to open a dialog, from the SHOW_DIALOG event through
 * UIController to the dialog layer; when UIBase has to load the panel, it passes only data on to
 * the loader.
 */
using System.Numerics;
using Engine;

namespace zub.ui.ctrl;

/// <summary>What a dialog is asked to show.</summary>
[LuaClass("zub.ui.ctrl.ShowDialogData")]
public sealed class ShowDialogData
{
    [Lua]
    public ShowDialogData()
    {
    }

    /// <summary>
    /// Sets dataList but not data, so a panel loaded from such a request gets null as its argument.
    /// </summary>
    [Lua]
    public ShowDialogData(LayerInfo layerInfo, object?[] args) => (this.layerInfo, dataList) = (layerInfo, args);

    [Lua]
    public ShowDialogData(Vector3 pos, object?[] args) => (this.pos, dataList) = (pos, args);

    [Lua]
    public ShowDialogData(object?[] args)
    {
        dataList = args;
        // The first argument also becomes data: [7, "a"] gives data 7 and a dataList of both,
        // while an empty array leaves data null. The array itself must not be null.
        if (args.Length > 0) data = args[0];
    }

    /// <summary>The argument of the dialog's controller and panel.</summary>
    [Lua] public object? data { get; set; }

    [Lua] public object?[]? dataList { get; set; }

    [Lua] public Vector3 pos { get; set; }

    [Lua] public bool hide { get; set; } = true;

    [Lua] public LayerInfo? layerInfo { get; set; }

    [Lua] public bool isHideCamera { get; set; } = true;

    [Lua] public bool delayDestroy { get; set; }

    [LuaClass("zub.ui.ctrl.ShowDialogData.LayerType")]
    public enum LayerType
    {
        NORMAL,
        LOWEST,
        CHILD,
        SIBLING,
        TOPMOST,
    }

    /// <summary>Carried for the scripts.</summary>
    [LuaClass("zub.ui.ctrl.ShowDialogData.LayerInfo")]
    public sealed class LayerInfo
    {
        [Lua]
        public LayerInfo()
        {
        }

        [Lua] public LayerType tp { get; set; }

        [Lua] public string? target { get; set; }

        [Lua] public Vector3 pos { get; set; }

        [Lua] public bool showPrevOnHide { get; set; }

        [Lua] public bool keepMain { get; set; }
    }
}
