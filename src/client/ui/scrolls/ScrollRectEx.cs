using System.Numerics;
using Engine;

namespace uiext;

/// <summary>The scroll view of lists and pages: it tells the scripts of drags, and brings places into the middle.</summary>
[LuaClass("uiext.ScrollRectEx"), Stored("uiext.ScrollRectEx")]
public partial class ScrollRectEx : ScrollView
{
    private LuaFunction? _onscroll;
    private LuaFunction? _ondrag;
    private LuaFunction? _onend;

    /// <summary>Told of every move by drags, throws and the wheel.</summary>
    [Lua] public Action? onContentPosChange { get; set; }

    /// <summary>Called when a drag begins.</summary>
    [Lua] public LuaFunction? onScroll { set => LuaHandles.Replace(ref _onscroll, value); }

    [Lua] public LuaFunction? ondrag { get => _ondrag; set => LuaHandles.Replace(ref _ondrag, value); }

    [Lua] public LuaFunction? onend { get => _onend; set => LuaHandles.Replace(ref _onend, value); }

    protected bool m_IsOnDrag => Dragging;

    [Lua]
    public override void OnBeginDrag(PointerEvent e)
    {
        base.OnBeginDrag(e);
        _onscroll?.Run(e);
    }

    [Lua]
    public override void OnDrag(PointerEvent e)
    {
        base.OnDrag(e);
        _ondrag?.Run(e);
    }

    [Lua]
    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        _onend?.Run(e);
    }

    /// <summary>Moves the content without telling <see cref="onContentPosChange"/>.</summary>
    [Lua] public void ResetContentAnchoredPosition(Vector2 p) => base.SetContentAnchoredPosition(p);

    protected override void SetContentAnchoredPosition(Vector2 p)
    {
        base.SetContentAnchoredPosition(p);
        onContentPosChange?.Invoke();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        FollowScrollbarEx();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        LeaveScrollbarEx();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        onScroll = ondrag = onend = null;
    }
}
