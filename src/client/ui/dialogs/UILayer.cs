using Engine;
using zub.evt;
using zub.ui.ctrl;
using zub.util;

namespace zub.ui;

/// <summary>
/// Opens, stacks, orders and closes all dialogs. The stack is sorted by band; within a band each dialog lies above those
/// that were opened before it.
/// </summary>
[LuaClass("zub.ui.UILayer")]
public sealed partial class UILayer : IUILayer
{
    private const int LOWEST_LAYER = 1;
    private const int NORMAL_LAYER = 100;
    private const int HIGHER_LAYER = 1000;
    private const int TOPMOST_LAYER = 2000;

    /// <summary>The distance between two dialogs of a band.</summary>
    private const int Step = 20;

    /// <summary>The one fixed order with which a dialog still covers others.</summary>
    private const int CoveringOrder = 150;

    /// <summary>The bottom first.</summary>
    private readonly List<IUIController> uiStack = [];

    /// <summary>The dialog that the player deals with. Bars that belong to no dialog may lie above it and leave it the focus.</summary>
    private IUIController? Foremost => uiStack.FindLast(static ui => !ui.config.isNoStack);

    [Lua]
    public UILayer() => ListenToEvents();

    [Lua]
    public void ShowDialog(IUIController ui, ShowDialogData data)
    {
        var name = ui.GetDilogName();
        DelPanelDic.Remove(name);
        RemoveFromStack(ui);
        try
        {
            ui.OnHideCallback = onDialogHide;
            AddStack(ui, out _);
            if (!ui.config.clickSceneContinue) Messenger.Tell(UILayerEvent.SHOW_OR_HIDE_ASYNCVIEW, false);
            var panels = LuaManager.CallMethodArr(name.Split('/')[^1] + "Ctrl", "GetPanelName");
            // A dialog that was open already may have been closed by then.
            if (!uiStack.Contains(ui)) return;
            if (!ui.Show(data, ui.orderLayer, panels))
            {
                RemoveFromStack(ui);
                Foremost?.OnFocus();
                return;
            }
            if (ui.win is not { isClose: false }) return;
            Open(ui);
            LuaManager.CallMethod("UIController", "OpenTopCommonBack", name);
            CloseMainCamera();
        }
        catch (Exception failure)
        {
            LoggerHelper.Error("show ui error:" + failure, true);
            // A dialog that could not begin must not stay on the screen or in the way.
            ui.DestroyHide();
            onDialogHide(ui);
        }
    }

    /// <summary>The controller of the first open dialog of this name, or null.</summary>
    [Lua]
    public IUIController? getUICtrl(string name) => uiStack.Find(ui => ui.GetDilogName() == name);

    /// <summary>Puts a dialog into the stack and gives its place in the drawing order.</summary>
    public void AddStack(IUIController ui, out int layer)
    {
        var band = ui.config.layerType;
        var above = uiStack.FindLastIndex(other => other.config.layerType <= band);
        layer = getLayerBaseOrder(band);
        if (above >= 0 && uiStack[above].config.layerType == band) layer = Above(uiStack[above], band);
        if (ui.config.orderLayerNum >= 1) layer = ui.config.orderLayerNum;
        // Who hears that it lies behind another one may open a third: that counts from here.
        ui.orderLayer = layer;
        var before = Foremost;
        uiStack.Insert(above + 1, ui);
        if (Foremost != before) before?.OnBlur();
    }

    public void RemoveFromStack(IUIController ui) =>
        uiStack.RemoveAll(other => other == ui || other.GetDilogName() == ui.GetDilogName());

    private static int getLayerBaseOrder(int tp) => (UIStackType)tp switch
    {
        UIStackType.MAINUI => LOWEST_LAYER,
        UIStackType.HIGHER => HIGHER_LAYER,
        UIStackType.TOPMOST => TOPMOST_LAYER,
        _ => NORMAL_LAYER,
    };

    /// <summary>
    /// The order above a dialog. Before it would reach the next band, the dialogs of this one close ranks; those with a fixed
    /// order keep it.
    /// </summary>
    private int Above(IUIController ui, int band)
    {
        var next = Math.Max(ui.orderLayer, ui.win?.LayerOrder ?? 0) + Step;
        var limit = (UIStackType)band switch
        {
            UIStackType.MAINUI => NORMAL_LAYER,
            UIStackType.NORMAL => HIGHER_LAYER,
            UIStackType.HIGHER => TOPMOST_LAYER,
            _ => int.MaxValue,
        };
        if (next < limit) return next;
        next = getLayerBaseOrder(band);
        foreach (var other in uiStack)
        {
            if (other.config.layerType != band || other.win == null) continue;
            if (other.config.orderLayerNum < 1) other.win.LayerOrder = other.orderLayer = next;
            next = Math.Max(next, other.win.LayerOrder + Step);
        }
        return next;
    }

    private void Open(IUIController ui)
    {
        var window = ui.win!;
        GameObjectUtil.ChangeObjLayer(window.NowUIPanel!.Transform, Layers.Number("UI"));
        CoverWhenShown(ui, Clock.RealNow + LongestFade);
        if (ui.config.canTween) window.onPanelTweener();
        if (!ui.config.canMoveTween) return;
        window.onInitMovePos();
        window.movePanel();
    }
}
