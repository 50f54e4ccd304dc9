using Engine;
using zub;
using zub.game.evt;
using zub.ui;

/// <summary>A switch with one picture for on and one for off, which sounds when it is pressed.</summary>
[LuaClass("LayerToggle"), Stored("LayerToggle")]
public sealed class LayerToggle : Toggle
{
    private const int ClickSound = 102;
    private const int SwitchSound = 135;

    /// <summary>Shown while it is on; otherwise the child "on".</summary>
    [Lua, Stored] public SceneObject? onLayer { get; set; }

    /// <summary>Shown while it is off; otherwise the child "off".</summary>
    [Lua, Stored] public SceneObject? offLayer { get; set; }

    [Lua, Stored] public int audioId { get; set; } = 152;

    /// <summary>Asked before a press switches; false keeps everything as it is.</summary>
    [Lua] public Func<LayerToggle, bool>? onStartToggle { get; set; }

    /// <summary>Whether the player's guide waits for this switch.</summary>
    [Lua, Stored] public bool IsGuideBtn { get; set; }

    /// <summary>The size of the pulse, as a share of that at rest.</summary>
    [Lua, Stored] public float Size { get; set; } = 0.85f;

    /// <summary>Whether it pulses when it is switched on.</summary>
    [Lua, Stored] public bool IsAni { get; set; }

    [Lua, Stored] public bool IsVibrate { get; set; } = true;

    [Lua]
    public override void OnPointerClick(PointerEvent e)
    {
        if (e.Button != 0) return;
        if (audioId == ClickSound) audioId = SwitchSound;
        LuaManager.Instance?.CallFunction("UIController.OnPlayAudio", audioId);
        InternalToggle();
    }

    /// <summary>Switches without a sound, unless it cannot be pressed or the scripts refuse.</summary>
    public void InternalToggle()
    {
        if (CanPress() && onStartToggle?.Invoke(this) != false) On = !On;
    }

    /// <summary>The keyboard does not switch it.</summary>
    [Lua]
    public override void OnSubmit(PointerEvent e)
    {
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        onValueChange(On);
        Changed.Add(onValueChange);
        if (!onLayer.Alive()) onLayer = Transform.Find("on")?.Object;
        if (!offLayer.Alive()) offLayer = Transform.Find("off")?.Object;
    }

    protected override void WhenEnabled()
    {
        ShowLayers();
        base.WhenEnabled();
    }

    private void onValueChange(bool isOn)
    {
        ShowLayers();
        if (On && IsAni) Pulse.Play(Transform, Size);
        if (On && IsGuideBtn) Messenger.Tell(UIEventType.GUIDE_BUTTON_CLICK, Object);
        if (IsVibrate) Messenger.Tell(UIEventType.UI_CLICK_VIBRATE);
    }

    private void ShowLayers()
    {
        if (onLayer.Alive()) onLayer.SetActive(On);
        if (offLayer.Alive()) offLayer.SetActive(!On);
    }
}
