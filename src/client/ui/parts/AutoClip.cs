using Engine;
using uiext;

namespace zub.ui.ext;

/// <summary>Tells the scripts when its rectangle has another size.</summary>
[LuaClass("zub.ui.ext.AutoClip"), Stored("zub.ui.ext.AutoClip")]
public sealed class AutoClip : UiComponent
{
    [Lua] public LuaFunction? onRectChange { get; set => LuaHandles.Replace(ref field, value); }

    protected override void WhenResized() => onRectChange?.Run();

    protected override void WhenDestroyed() => onRectChange = null;
}
