using System.Numerics;
using Engine;
using Teskor;
using uiext;
using zub.util;

namespace zub.ui.ext;

/// <summary>
/// Fills the content of a scroll view with entries of one template. Either all entries have objects, or, for long lists,
/// only those in view: their objects go through a pool, and the scripts fill each one as it comes.
/// </summary>
[LuaClass("zub.ui.ext.UIList"), Stored("zub.ui.ext.UIList")]
public sealed partial class UIList : UiComponent
{
    private readonly Vector3[] corners = new Vector3[4];

    private RectTransform? trans;
    private ScrollRectEx? scroll;
    private SizeFitter? csf;

    /// <summary>From the anchors, which follow the window.</summary>
    private Vector2 startPos;

    /// <summary>Called with the index and the behaviour of an entry that gets an object.</summary>
    [Lua] public LuaFunction? createItemCb { get; set => LuaHandles.Replace(ref field, value); }

    /// <summary>The same for native code.</summary>
    [Lua] public Action<int, LuaBehaviour>? createItemAction { get; set; }

    /// <summary>Called with the index of an entry that leaves the view.</summary>
    [Lua] public LuaFunction? onItemHide { get; set => LuaHandles.Replace(ref field, value); }

    /// <summary>The same for native code.</summary>
    [Lua] public Action<int>? onItemHideAction { get; set; }

    /// <summary>Called once, when the first entries of a list that is not empty are there.</summary>
    [Lua] public LuaFunction? DelayCallBack { get; set => LuaHandles.Replace(ref field, value); }

    /// <summary>The length of each entry along the list, counted from 1.</summary>
    [Lua] public LuaTable? SizeTable { get; set => LuaHandles.Replace(ref field, value); }

    /// <summary>Kept for the scripts.</summary>
    [Lua] public int SizeFixed { get; set; }

    /// <summary>Whether only entries in view have objects.</summary>
    [Lua] public bool isDelay { get => delay; set => delay = value; }

    [Stored] public bool delay { get; set; }

    private RectTransform? contentTrans => scroll?.Content;

    [Lua]
    public LuaBehaviour? GetItem(int index)
    {
        if (delay) return Find(index)?.lb;
        return trans is { } own && index >= 0 && index < own.ChildCount ? getLuaBehaviour(own.Child(index).Object) : null;
    }

    [Lua] public LuaBehaviour? AddItem() => null;

    /// <summary>Brings an entry into the middle.</summary>
    [Lua]
    public void CenterOnItem(int idx, float doTime)
    {
        if (!scroll.Alive() || trans == null) return;
        if (delay)
        {
            if (idx >= 0 && virtualLayout.Alive()) scroll.CenterOn(() => idx < virtualLayout.childCount ? virtualLayout.GetChildCenter(idx) : null, doTime);
            return;
        }
        if (trans.ChildCount == 0) return;
        scroll.Put(() =>
        {
            LayOut();
            scroll.selectScrollRect((idx - 1f) / trans.ChildCount);
        });
    }

    [Lua]
    public void CenterOnLast(float doTime)
    {
        LayOut();
        scroll?.CenterOnLast(doTime);
    }

    /// <summary>Puts the content where it lay at first.</summary>
    [Lua]
    public void ReturnStarPos()
    {
        if (contentTrans is not { } content) return;
        scroll!.StopMovement();
        content.anchoredPosition = startPos;
    }

    [Lua]
    public void GoToBottom()
    {
        if (contentTrans is not { } content || scroll!.Viewport is not { } viewport) return;
        scroll.Put(() =>
        {
            LayOut();
            content.anchoredPosition = new Vector2(0, content.Rect.Height - 0.5f * viewport.Rect.Height);
        });
    }

    /// <summary>Gives all objects back and forgets the scripts' functions.</summary>
    [Lua]
    public void Clean()
    {
        if (virtualLayout.Alive()) virtualLayout.InitChildren(0, 0, 0);
        Release();
        SizeTable = null;
    }

    [Lua] public void CleanSizeTable() => SizeTable = null;

    protected override void WhenCreated() => trans = OwnRect;

    protected override void WhenStarted()
    {
        FindScroll();
        if (delay && virtualLayout == null)
        {
            initDelay();
            if (virtualLayout != null && delayShowCnt > 0) FillVirtual(delayShowCnt);
        }
        ProbeSize();
    }

    protected override void WhenDestroyed()
    {
        if (scroll.Alive()) scroll.Changed.Remove(OnScrolled);
        Release();
        SizeTable = null;
        DelayCallBack = null;
    }

    /// <summary>The script may have filled the list just now, and where it ends shows only then.</summary>
    private void LayOut()
    {
        if (contentTrans is { } content && content.Alive()) Layout.RebuildNow(content);
    }

    private void FindScroll()
    {
        if (scroll.Alive() || Object.GetUp<ScrollRectEx>() is not { } found) return;
        scroll = found;
        if (found.Content is not { } content) return;
        startPos = content.anchoredPosition;
        csf = content.Object.Get<SizeFitter>();
    }

    private void Release()
    {
        ClearItems();
        DisposeChildren(0);
        createItemCb = onItemHide = null;
        ret = [];
    }

    private void DisposeChildren(int from)
    {
        for (var i = (trans?.ChildCount ?? 0) - 1; i >= Math.Max(from, 0); i--) GameObjectUtil.DisposeGameObject(trans!.Child(i).Object);
    }

    /// <summary>A rectangle as seen from the list's upper left corner, y upwards.</summary>
    private Rect PlaceOf(RectTransform other)
    {
        other.WorldCorners(corners);
        var (low, high) = (trans!.PointToLocal(corners[0]), trans.PointToLocal(corners[2]));
        var own = trans.Rect;
        return new Rect(low.X - own.X, low.Y - own.Max.Y, high.X - low.X, high.Y - low.Y);
    }
}
