using System.Numerics;
using Engine;
using zub;
using zub.game.evt;
using zub.ui;

namespace uiext;

/// <summary>An item of a list that the scripts hear of when it is chosen, or held for a while.</summary>
[LuaClass("uiext.SelectListener"), Stored("uiext.SelectListener")]
public sealed class SelectListener : Component, ISelect, IPointerDown, IPointerUp, IPointerExit, IRecyclable
{
    private const int ClickSound = 102;

    private bool mIsPointDown;

    /// <summary>Whether this press has been a long one; it makes no click then.</summary>
    private bool isLong;

    /// <summary>Whoever gives it one wants to hear, also after others are done with it.</summary>
    [Lua]
    public LuaFunction? func
    {
        get;
        set
        {
            field = value;
            if (value != null) Enabled = true;
        }
    }

    [Lua] public LuaFunction? longPressfunc { get; set; }

    /// <summary>Passed to both functions.</summary>
    [Lua] public object? data { get; set; }

    /// <summary>Passed first.</summary>
    [Lua] public LuaTable? target { get; set; }

    /// <summary>Whether the player's guide waits for this click.</summary>
    [Lua] public bool IsGuideBtn { get; set; }

    /// <summary>Seconds after which a press is a long one.</summary>
    [Lua] public float longPressLimit { get; set; } = 0.3f;

    [Lua] public int audioCfgId { get; set; } = ClickSound;

    /// <summary>The size at rest; zero until it is told: as it is when it is pressed.</summary>
    [Lua] public Vector3 mOrginScale { get; set; }

    /// <summary>The size of the pulse, as a share of that at rest.</summary>
    [Lua] public float Size { get; set; } = 0.85f;

    [Lua] public bool IsAni { get; set; }

    [Lua] public bool IsVibrate { get; set; } = true;

    /// <summary>Lets the object pulse when it is pressed.</summary>
    [Lua] public void SetAniScale(float s) => (mOrginScale, IsAni) = (new Vector3(s), true);

    /// <summary>Empty by design: a press selects the object, and is heard as such.</summary>
    public void OnSelect(PointerEvent e)
    {
    }

    public void OnPointerDown(PointerEvent e)
    {
        isLong = false;
        if (longPressfunc.Alive() && !mIsPointDown)
        {
            CancelLater();
            Later(LongPress, longPressLimit, realTime: true);
        }
        mIsPointDown = true;
        if (IsAni) Pulse.Play(Transform, Size, mOrginScale);
        if (IsVibrate) Messenger.Tell(UIEventType.UI_CLICK_VIBRATE);
    }

    public void OnPointerUp(PointerEvent e)
    {
        mIsPointDown = false;
        CancelLater();
        if (e.Dragging || isLong) return;
        LuaManager.Instance?.CallFunction("UIController.OnPlayAudio", audioCfgId);
        if (!func.Alive()) return;
        Call(func);
        if (IsGuideBtn) Messenger.Tell(UIEventType.GUIDE_BUTTON_CLICK, Object);
    }

    [Lua] public void OnPointerExit(PointerEvent e) => mIsPointDown = false;

    [Lua]
    public void Recycle()
    {
        Release();
        Enabled = false;
    }

    protected override void WhenDisabled()
    {
        mIsPointDown = false;
        CancelLater();
    }

    protected override void WhenDestroyed() => Release();

    /// <summary>The player's guide waits for a click, however long the player presses.</summary>
    private void LongPress()
    {
        if (!longPressfunc.Alive() || IsGuideBtn) return;
        isLong = true;
        Call(longPressfunc);
    }

    private void Call(LuaFunction function)
    {
        if (target.Alive()) function.Run(target, data);
        else function.Run(data);
    }

    private void Release()
    {
        func?.Dispose();
        target?.Dispose();
        (func, target, longPressfunc) = (null, null, null);
    }
}
