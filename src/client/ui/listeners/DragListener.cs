/*
 * Each drag event runs the function set for it, if there is one. The four setters go through Hear,
 * which stores the function and switches the component on; Recycle drops all four and switches it
 * off until a new function arrives.
 */
using Engine;

namespace uiext;

/// <summary>Tells the scripts of each step of a drag.</summary>
[LuaClass("uiext.DragListener"), Stored("uiext.DragListener")]
public sealed class DragListener : Component, IBeginDrag, IDrag, IEndDrag, IDrop, IRecyclable
{
    [Lua] public LuaFunction? ondrag { get; set => Hear(ref field, value); }

    [Lua] public LuaFunction? onbegin { get; set => Hear(ref field, value); }

    [Lua] public LuaFunction? onend { get; set => Hear(ref field, value); }

    [Lua] public LuaFunction? ondrop { get; set => Hear(ref field, value); }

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

    /// <summary>Whoever gives it a function wants to hear, also after others are done with it.</summary>
    private void Hear(ref LuaFunction? field, LuaFunction? value)
    {
        LuaHandles.Replace(ref field, value);
        // Null leaves Enabled as it is, so Release, which sends null through the same setters,
        // does not wake the component.
        if (value != null) Enabled = true;
    }

    private void Release() => ondrag = onbegin = onend = ondrop = null;
}
