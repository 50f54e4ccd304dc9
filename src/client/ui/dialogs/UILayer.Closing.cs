using Engine;
using zub.game.evt;
using zub.ui.ctrl;
using zub.util;

namespace zub.ui;

/// <summary>Closing dialogs. A closed panel may be kept for a while, so that opening it again is quick.</summary>
public sealed partial class UILayer
{
    private const uint FirstCheckMs = 1000;
    private const int CheckMs = 33;

    private readonly Dictionary<string, DelPanelItem> DelPanelDic = [];
    private readonly List<string> keyList = [];

    [Lua]
    public void onDialogHide(IUIController ui)
    {
        var name = ui.GetDilogName();
        if (ui.keepSeconds > 0) DelPanelDic[name] = new DelPanelItem(Clock.RealNow + (ui.win?.hideAniTime ?? 0), Clock.RealNow + ui.keepSeconds, ui);
        var wasTop = Foremost == ui;
        uiStack.Remove(ui);
        if (ui.config is { beforeBattle: false, isNoStack: false }) ShowTopDialog();
        if (wasTop) Foremost?.OnFocus();
        Messenger.Tell(UIEventType.NOTCH_LUA_PANEL_ONCLOSE, name);
    }

    /// <summary>
    /// Closes all dialogs. Without <paramref name="force"/> those that are kept between scenes stay on the screen, and leave
    /// the stack to what opens from now on.
    /// </summary>
    [Lua]
    public void HideAllDialogs(bool force)
    {
        HideAll(IsKept);
        uiStack.RemoveAll(IsKept);

        bool IsKept(IUIController ui) => !force && ui.config.keepBetweenScene;
    }

    public void OnHideAllDialogsExcept(string exceptDilog) =>
        HideAll(ui => ui.config.keepBetweenScene || ui.GetDilogName() == exceptDilog);

    /// <summary>Goes back to the dialog before, or to the main screen.</summary>
    public void OnReturnToPrePanel()
    {
        if (Foremost is not { } top) return;
        Attempt(top, top.Hide);
        if (Foremost is { } below) below.OnFocus();
        else LuaManager.CallMethod("UIController", "OnEnterMainScene");
    }

    public void CheckDelPanel()
    {
        if (DelPanelDic.Count == 0) return;
        keyList.Clear();
        foreach (var (name, item) in DelPanelDic)
        {
            if (Clock.RealNow >= item.destroyTime) keyList.Add(name);
            else if (Clock.RealNow >= item.hiddenTime) PanelOf(item.ctrl)?.SetActive(false);
        }
        foreach (var name in keyList)
        {
            if (DelPanelDic.Remove(name, out var item)) item.ctrl.DestroyHide();
        }
    }

    /// <summary>Hides a copy of the stack, since each hidden dialog leaves it.</summary>
    private void HideAll(Predicate<IUIController> spared)
    {
        foreach (var ui in Enumerable.Reverse(uiStack).ToArray())
        {
            if (!spared(ui)) Attempt(ui, ui.Hide);
        }
    }

    /// <summary>A dialog whose script fails must not keep the others from their turn.</summary>
    private static void Attempt(IUIController ui, Action call)
    {
        try
        {
            call();
        }
        catch (LuaError failure)
        {
            LoggerHelper.Error($"dialog {ui.GetDilogName()} error:", failure);
        }
    }

    /// <summary>A closed panel. Its times are real ones: dialogs close while the game is paused, too.</summary>
    /// <param name="hiddenTime">When its closing movement has ended.</param>
    private sealed record DelPanelItem(float hiddenTime, float destroyTime, IUIController ctrl);
}
