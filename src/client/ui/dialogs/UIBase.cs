using Engine;
using zub.game.evt;
using zub.res;
using zub.ui.ctrl;
using zub.util;

namespace zub.ui;

/// <summary>Owns the panel of one dialog: loads it, shows it, and keeps or destroys it when it closes.</summary>
[LuaClass("zub.ui.UIBase")]
public abstract partial class UIBase
{
    public const int UILAYER = 5;

    private int layer;

    /// <summary>Whether it was closed since it was asked for, before its panel was there.</summary>
    private protected bool isGivenUp;

    /// <summary>Called each time the panel is ready after a show.</summary>
    [Lua] public Action? OnReady { get; set; }

    [Lua] public Action? OnHideCallback { get; set; }

    /// <summary>What the scripts call when the panel is shown again.</summary>
    [Lua] public Action? AgainShow { get; set; }

    /// <summary>Called with the length of the closing movement when a closed panel is kept.</summary>
    [Lua] public Action<float>? DelayHide { get; set; }

    /// <summary>Whether hiding takes the panel away.</summary>
    [Lua] public bool IsCloseDel { get; set; } = true;

    /// <summary>Whether hiding keeps the panel for a while instead of destroying it.</summary>
    [Lua] public bool delayDestroy { get; set; }

    /// <summary>The length of the closing movement, in seconds.</summary>
    [Lua] public float hideAniTime { get; set; }

    [Lua] public static Transform? UIRoot { get; set; }

    [Lua] public bool isClose { get; private set; } = true;

    public SceneObject? NowUIPanel { get; private set; }

    public string PanelName { get; private set; } = "NewPanel";

    /// <summary>The panel's place in the drawing order. Canvases inside keep their distance above it.</summary>
    [Lua]
    public int LayerOrder
    {
        get => layer;
        set
        {
            layer = value;
            if (NowUIPanel.Alive()) OrderCanvases(NowUIPanel);
        }
    }

    [Lua]
    public bool visible
    {
        get => NowUIPanel.Alive() && NowUIPanel.ActiveSelf;
        set => DisplayPanel(value);
    }

    /// <summary>Shows the panel, which is loaded when needed. False when there is no such template.</summary>
    [Lua]
    public bool Show(int order, ShowDialogData? data)
    {
        isGivenUp = false;
        if (NowUIPanel.Alive())
        {
            NowUIPanel.Transform.SetLast();
            TakePresses(NowUIPanel, true);
            NowUIPanel.SetActive(true);
            LayerOrder = order;
            if (!Begin()) return true;
            OnFocus();
            return true;
        }
        if (!Load(order, data)) return false;
        if (Begin() && delayTween) onPanelTweener();
        return true;
    }

    [Lua]
    public void DisplayPanel(bool b)
    {
        if (!NowUIPanel.Alive()) return;
        NowUIPanel.SetActive(b);
        Messenger.Tell(UIEventType.DIALOG_VISIBLE, getPanelName(), b);
    }

    [Lua]
    public virtual bool Hide()
    {
        // Scripts that hear of it may close it once more, or open it again.
        isClose |= IsCloseDel;
        OnHide();
        if (IsCloseDel && !isClose) return true;
        try
        {
            if (IsCloseDel) DelPanel(false);
        }
        finally
        {
            OnHideCallback?.Invoke();
        }
        return true;
    }

    /// <summary>Destroys a panel that was kept.</summary>
    [Lua]
    public void DestroyHide()
    {
        if (IsCloseDel && NowUIPanel.Alive()) DelPanel(true);
    }

    /// <summary>Keeps the panel while that is asked for, otherwise destroys it.</summary>
    public bool DelPanel(bool force)
    {
        if (!NowUIPanel.Alive()) return true;
        if (delayDestroy && !force)
        {
            // It stays to be seen as long as its closing movement runs, but belongs to the player no more.
            TakePresses(NowUIPanel, false);
            if (hideAniTime <= 0) NowUIPanel.SetActive(false);
            DelayHide?.Invoke(hideAniTime);
            return true;
        }
        NowUIPanel.SendDown("OnDespawn");
        Life.Destroy(NowUIPanel);
        NowUIPanel = null;
        isClose = true;
        return true;
    }

    [Lua]
    public virtual void OnFocus() => TellFocus(true, "OnFocus");

    [Lua]
    public virtual void OnBlur() => TellFocus(false, "OnBlur");

    [Lua]
    public string getPanelName() => PanelName;

    [Lua]
    public SceneObject? GetNowPanel() => NowUIPanel;

    /// <summary>Panels keep clear of a screen's notch by themselves.</summary>
    [Lua]
    public void onOpeniPhoneX()
    {
    }

    public void setUIName(string destName, string srcName) => PanelName = srcName.Length > 0 ? srcName : destName;

    protected abstract string getResName();

    protected abstract void OnShow();

    protected virtual void OnHide()
    {
    }

    private void TellFocus(bool focused, string message)
    {
        if (!NowUIPanel.Alive()) return;
        NowUIPanel.GetOrAddComponent<PanelState>().Focused = focused;
        NowUIPanel.SendDown(message);
    }

    private bool Load(int order, ShowDialogData? data)
    {
        var name = getResName().Split('/')[^1];
        var bundle = ResUtil.GetBundleName(name + ".prefab");
        NowUIPanel = AssetLoader2.Instance?.LoadUI(bundle, name, typeof(SceneObject), data?.data);
        if (NowUIPanel == null)
        {
            LoggerHelper.Error($"不存在预制体{name}, BundleName: {bundle}", true);
            return false;
        }
        ForgetPlaces();
        UGUIUtil.AddToCommonRoot(NowUIPanel);
        GameObjectUtil.ChangeObjLayer(NowUIPanel.Transform, UILAYER);
        LayerOrder = order;
        return true;
    }

    /// <summary>False when the dialog closed itself while it was made ready.</summary>
    private bool Begin()
    {
        isClose = false;
        if (isGivenUp) Hide();
        else OnReady?.Invoke();
        if (!isClose) OnShow();
        return !isClose;
    }

    private static void TakePresses(SceneObject panel, bool takes)
    {
        foreach (var canvas in panel.GetAllDown<UiRaycaster>(true)) canvas.Enabled = takes;
    }

    private void OrderCanvases(SceneObject panel)
    {
        var root = panel.GetOrAddComponent<Canvas>();
        panel.GetOrAddComponent<UiRaycaster>();
        root.OverrideSorting = true;
        root.SortingOrder = layer;

        foreach (var canvas in panel.GetAllDown<Canvas>(true))
        {
            if (canvas != root) UICanvasLayerAddition.Put(canvas, layer);
        }
    }
}
