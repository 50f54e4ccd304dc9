using System.Numerics;
using Engine;
using zub;
using zub.game.evt;

namespace uiext;

/// <summary>
/// A button of the game: it shrinks while it is pressed, sounds, and calls a function of the scripts when it is released
/// over the same object.
/// </summary>
[LuaClass("uiext.ClickListener")]
public sealed class ClickListener : Component, IPointerDown, IPointerUp, IPointerExit, IRecyclable
{
    private const float ScaleSeconds = 0.15f;
    private const int ClickSound = 102;

    private LuaFunction? _onclick;
    private LuaTable? _self;
    private LuaFunction? alternative;
    private LuaTable? _listSelf;
    private Tween? _curTween;
    private bool isReturning;
    private bool _isDown;

    /// <summary>Whether it was still growing in when it was pressed; it knows its size at rest later.</summary>
    private bool isGrowing;

    /// <summary>Native code hears the click before the scripts.</summary>
    [Lua] public Action<SceneObject, PointerEvent>? onClick { get; set; }

    [Lua] public LuaFunction? onclick { set => LuaHandles.Replace(ref _onclick, value); }

    /// <summary>Passed to the function first.</summary>
    [Lua] public LuaTable? self { set => LuaHandles.Replace(ref _self, value); }

    /// <summary>Passed to the function after <see cref="self"/>.</summary>
    [Lua] public object?[]? param { get; set; }

    /// <summary>Replaces everything else that a click does.</summary>
    [Lua] public LuaFunction? func { get => alternative; set => LuaHandles.Replace(ref alternative, value); }

    [Lua] public object? data { get; set; }

    [Lua] public LuaTable? listSelf { set => LuaHandles.Replace(ref _listSelf, value); }

    /// <summary>What shrinks.</summary>
    [Lua] public Transform? selftrans { get; set; }

    /// <summary>Whether it shrinks, in spite of the name.</summary>
    [Lua] public bool noclickfffect { get; set; }

    /// <summary>The size at rest.</summary>
    [Lua] public Vector3 scales { get; set; }

    [Lua] public int audioCfgId { get; set; } = ClickSound;

    /// <summary>The size while pressed, as a share of that at rest.</summary>
    [Lua] public float size { get; set; }

    /// <summary>Whether the player's guide waits for this click.</summary>
    [Lua] public bool IsGuideBtn { get; set; }

    private bool HasEffect => selftrans.Alive() && noclickfffect && !isGrowing;

    [Lua]
    public void OnPointerDown(PointerEvent e)
    {
        isGrowing = !isReturning && selftrans.Alive() && Tweens.IsOnItsWay(selftrans);
        if (HasEffect && Name is not ("jaxo_heidi" or "jaxo_nil"))
        {
            _isDown = true;
            TakeSize();
            isReturning = true;
            _curTween?.Kill();
            _curTween = selftrans!.Scale(scales * size, ScaleSeconds).RealTime();
        }
        Messenger.Tell(UIEventType.UI_CLICK_VIBRATE);
    }

    [Lua]
    public void OnPointerUp(PointerEvent e)
    {
        Return();
        if (e.Dragging || !e.Eligible || Events.HandlerOf<ClickListener>(e.Current) is not { } target || e.Pressed != target) return;
        if (alternative.Alive())
        {
            if (_listSelf.Alive()) alternative.Run(_listSelf, data);
            else alternative.Run(data);
            return;
        }
        LuaManager.Instance?.CallFunction("UIController.OnPlayAudio", audioCfgId);
        onClick?.Invoke(Object, e);
        if (!_onclick.Alive()) return;
        CallLuaClick(e);
        if (IsGuideBtn) Messenger.Tell(UIEventType.GUIDE_BUTTON_CLICK, Object);
    }

    [Lua]
    public void OnPointerExit(PointerEvent e)
    {
        if (_isDown) Return();
    }

    /// <summary>Takes the present size as that at rest, unless it comes from a press that is not over yet.</summary>
    internal void TakeSize()
    {
        if (!isReturning && selftrans.Alive()) scales = selftrans.LocalScale;
    }

    /// <summary>Calls the scripts as a click does.</summary>
    public void CallLuaClick(PointerEvent? e)
    {
        if (!_onclick.Alive()) return;
        object?[] arguments = [.. param ?? [], Object, e];
        _onclick.Run(_self.Alive() ? [_self, .. arguments] : arguments);
    }

    [Lua]
    public void Recycle()
    {
        Release();
        Enabled = false;
    }

    protected override void WhenDisabled()
    {
        if (!isReturning) return;
        _curTween?.Kill();
        (_curTween, _isDown, isReturning) = (null, false, false);
        if (selftrans.Alive()) selftrans.LocalScale = scales;
    }

    protected override void WhenDestroyed() => Release();

    private void Return()
    {
        if (!HasEffect) return;
        _isDown = false;
        _curTween?.Kill();
        _curTween = selftrans!.Scale(scales, ScaleSeconds).RealTime().OnDone(() =>
        {
            _curTween = null;
            isReturning = false;
        });
    }

    private void Release()
    {
        onclick = null;
        self = null;
        func = null;
        listSelf = null;
    }
}
