/*
 * Passes the life of one dialog on to the functions of a script table. The first Show makes the
 * window and hooks up its callbacks; later ones reuse it, so their panel names have no effect. The
 * window reports back through onReady, AgainShow, DelayHide and onHide, which call the table's
 * functions by name. onReady and AgainShow hand over the data of the latest Show.
 */
using Engine;

namespace zub.ui.ctrl;

/// <summary>The controller of a dialog that a module of the scripts drives.</summary>
public sealed class LuaUICtrl : IUIController
{
    private readonly string uiName;

    /// <summary>The table of the dialog's functions: the last part of its name, and "Ctrl".</summary>
    private readonly string uiCtrlCls;

    private LuaUIBase? luaWin;
    private bool isBlur;
    private Action<IUIController>? _OnHideCallback;

    public LuaUICtrl(string name)
    {
        uiName = name;
        // For example, "bag/BagView" gives "BagViewCtrl".
        uiCtrlCls = name.Split('/')[^1] + "Ctrl";
        // When the scripts return no table, the config keeps its defaults.
        if (LuaManager.CallMethod("UIController", "GetUIConfig", uiCtrlCls) is not LuaTable settings) return;
        config.Update(settings);
        settings.Dispose();
    }

    public UIBase? win => luaWin;

    public ShowDialogData? showData { get; private set; }

    public UICtrlConfig config { get; } = new();

    public int orderLayer { get; set; }

    /// <summary>
    /// A delay of 3 and a closing movement of 0.5 give 3; without a delay the result is 0.5.
    /// </summary>
    public float keepSeconds => Math.Max(config.delayDestroyTm, luaWin?.hideAniTime ?? 0);

    public Action<IUIController>? OnHideCallback { set => _OnHideCallback = value; }

    public bool Show(ShowDialogData data, int layer, object?[]? panels)
    {
        // Stored before the window shows, because its callbacks read it.
        showData = data;
        isBlur = false;
        luaWin ??= NewWindow(panels);
        luaWin.AgainShow = AgainShow;
        return luaWin.Show(layer, data);
    }

    public void OnFocus()
    {
        // Focus is passed on only after a blur, so a first focus after a show does not reach the
        // window.
        if (!isBlur) return;
        isBlur = false;
        luaWin?.OnFocus();
    }

    public void OnBlur()
    {
        if (luaWin == null || isBlur) return;
        isBlur = true;
        luaWin.OnBlur();
    }

    public void Hide() => luaWin?.Hide();

    public void DestroyHide() => luaWin?.DestroyHide();

    public string GetDilogName() => uiName;

    /// <summary>Switches the panel on or off without closing it.</summary>
    public void onDisplay(bool b) => luaWin?.DisplayPanel(b);

    /// <summary>The same, but nobody is told.</summary>
    public void Cloaking(bool isCloaking)
    {
        if (luaWin?.NowUIPanel is { } panel) panel.SetActive(isCloaking);
    }

    public void onReady() => Call("OnCreate", showData?.data);

    private void AgainShow() => Call("AgainShow", showData?.data);

    private void DelayHide(float delayTime) => Call("DelayHide");

    private void onHide()
    {
        // The holder of the callback hears of the close before the script's OnHide runs.
        _OnHideCallback?.Invoke(this);
        Call("OnHide", luaWin);
    }

    private LuaUIBase NewWindow(object?[]? panels)
    {
        var window = panels == null
            ? new LuaUIBase(uiName.Split('.')[^1], uiName)
            : new LuaUIBase(panels.ElementAtOrDefault(0) as string ?? "", panels.ElementAtOrDefault(1) as string ?? "");
        window.KeepSeconds = config.delayDestroyTm;
        window.OnReady = onReady;
        window.OnHideCallback = onHide;
        window.DelayHide = DelayHide;
        return window;
    }

    private void Call(string function, params object?[] args) => LuaManager.CallMethod(uiCtrlCls, function, args);
}
