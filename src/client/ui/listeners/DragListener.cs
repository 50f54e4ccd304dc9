using Engine;

namespace uiext;

/// <summary>Tells the scripts of each step of a drag.</summary>
[LuaClass("uiext.DragListener"), Stored("uiext.DragListener")]
public sealed class DragListener : Component, IBeginDrag, IDrag, IEndDrag, IDrop, IRecyclable
{
    [Lua] public LuaFunction? ondrag { get; set => LuaHandles.Replace(ref field, value); }

    [Lua] public LuaFunction? onbegin { get; set => LuaHandles.Replace(ref field, value); }

    [Lua] public LuaFunction? onend { get; set => LuaHandles.Replace(ref field, value); }

    [Lua] public LuaFunction? ondrop { get; set => LuaHandles.Replace(ref field, value); }

    [Lua] public void OnBeginDrag(PointerEvent e) => onbegin?.Run(e);

    [Lua] public void OnDrag(PointerEvent e) => ondrag?.Run(e);

    [Lua] public void OnEndDrag(PointerEvent e) => onend?.Run(e);

    [Lua] public void OnDrop(PointerEvent e) => ondrop?.Run(e);

    [Lua]
    public void Recycle()
    {
        Release();
        Enabled = false;
    }

    protected override void WhenDestroyed() => Release();

    private void Release() => ondrag = onbegin = onend = ondrop = null;
}
