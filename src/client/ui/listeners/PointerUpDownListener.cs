using Engine;
using zub;
using zub.game.evt;
using zub.ui.ext;

namespace uiext;

/// <summary>Tells the scripts of each step of a press, and shrinks its object meanwhile where that is wanted.</summary>
[LuaClass("uiext.PointerUpDownListener"), Stored("uiext.PointerUpDownListener")]
public sealed class PointerUpDownListener : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IPointerClick
{
    private readonly AnimScale animScale = new();
    private bool _clickScale;
    private bool _customedScale;
    private bool mIsPointDown;
    private bool hasSize;

    [Lua] public LuaFunction? onup { get; set; }

    [Lua] public LuaFunction? ondown { get; set; }

    [Lua] public LuaFunction? onenter { get; set; }

    [Lua] public LuaFunction? onexit { get; set; }

    [Lua] public LuaFunction? onclick { get; set; }

    /// <summary>Kept for the scripts.</summary>
    [Lua] public LuaFunction? ondisable { get; set; }

    /// <summary>Whether the player's guide waits for this press.</summary>
    [Lua] public bool IsGuideBtn { get; set; }

    [Lua] public bool IsVibrate { get; set; } = true;

    /// <summary>Whether the object shrinks; pictures do unless told otherwise.</summary>
    [Lua]
    public bool clickScale
    {
        get => _clickScale;
        set => (_clickScale, _customedScale) = (value, true);
    }

    [Lua]
    public void OnPointerDown(PointerEvent e)
    {
        if (mIsPointDown) return;
        mIsPointDown = true;
        if (_clickScale && FindSize()) animScale.clickScale();
        ondown?.Run(e);
        if (IsGuideBtn) Messenger.Tell(UIEventType.GUIDE_BUTTON_POINT_DOWN, Object);
        if (IsVibrate) Messenger.Tell(UIEventType.UI_CLICK_VIBRATE);
    }

    [Lua]
    public void OnPointerUp(PointerEvent e)
    {
        mIsPointDown = false;
        if (animScale.IsPressed) animScale.reClickScale();
        onup?.Run(e);
        if (IsGuideBtn) Messenger.Tell(UIEventType.GUIDE_BUTTON_CLICK, Object);
    }

    [Lua] public void OnPointerEnter(PointerEvent e) => onenter?.Run(e);

    [Lua]
    public void OnPointerExit(PointerEvent e)
    {
        mIsPointDown = false;
        onexit?.Run(e);
    }

    [Lua]
    public void OnPointerClick(PointerEvent e)
    {
        mIsPointDown = false;
        onclick?.Run(e);
    }

    protected override void WhenStarted()
    {
        if (!_customedScale && Object.Get<Image>() is { } image) Follow(image);
        if (Object.Get<UIClickInfo>() is { } info) clickScale = info.no_off;
    }

    protected override void WhenDisabled()
    {
        mIsPointDown = false;
        if (animScale.IsPressed) animScale.Recover();
    }

    /// <summary>Whoever shows the object may have changed its size since the last press. What still grows in has its size at rest later.</summary>
    private bool FindSize()
    {
        if (animScale.IsPressed || Tweens.IsOnItsWay(Transform)) return hasSize;
        animScale.Init(Transform);
        return hasSize = true;
    }

    private void Follow(Image image)
    {
        if (image.Sprite is { Name: not ("heidi_1" or "jaxo_nil") }) clickScale = true;
    }
}
