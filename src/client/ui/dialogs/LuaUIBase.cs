using Engine;
using Teskor;
using zub.game.evt;

namespace zub.ui;

/// <summary>The window of a dialog whose panel is bound to a class of the scripts.</summary>
[LuaClass("zub.ui.LuaUIBase")]
public sealed class LuaUIBase : UIBase
{
    private readonly string uiName;
    private readonly string resName;
    private LuaBehaviour? lb;

    [Lua]
    public LuaUIBase(string name, string resName)
    {
        (uiName, this.resName) = (name, resName);
        setUIName(name, resName);
    }

    /// <summary>How long a closed panel is kept at least, in seconds.</summary>
    internal float KeepSeconds { get; set; }

    [Lua]
    public LuaBehaviour? GetLuaBehaviour() => lb;

    /// <summary>Lets the panel play its closing movement; <see cref="onClose"/> follows.</summary>
    [Lua]
    public override bool Hide()
    {
        isGivenUp = isClose;
        if (isClose) return true;
        if (lb.Alive()) lb.OnClose();
        else onClose(0);
        return true;
    }

    /// <summary>Closes the panel, whose closing movement takes this long.</summary>
    public void onClose(float delayTime)
    {
        Messenger.Tell(UIEventType.PANEL_CLOSING, uiName);
        hideAniTime = delayTime;
        delayDestroy = delayTime > 0 || KeepSeconds > 0;
        base.Hide();
    }

    [Lua]
    public override string ToString() => NowUIPanel.Alive() ? NowUIPanel.Name : "";

    protected override string getResName() => resName;

    protected override void OnShow()
    {
        lb = NowUIPanel?.Get<LuaBehaviour>();
        if (lb == null) return;
        lb.OnShow();
        lb.closeAct = onClose;
    }

    protected override void OnHide()
    {
        // A dialog that closes itself while it is made ready has no binder here yet.
        if (NowUIPanel.Alive()) NowUIPanel.Get<LuaBehaviour>()?.OnHide();
    }
}
