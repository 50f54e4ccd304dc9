using Engine;

namespace uiext;

/// <summary>An overlay that tells the scripts of its clicks and lets what lies below it be pressed too.</summary>
[LuaClass("uiext.ClickPassListener"), Stored("uiext.ClickPassListener")]
public sealed class ClickPassListener : Component, IPointerDown, IPointerUp, IPointerClick
{
    private PassedPress below = null!;
    private LuaFunction? OnClickFunc;

    /// <summary>Kept for the scripts.</summary>
    [Lua] public SceneObject? PassObj { get; set; }

    [Lua] public void AddClick(LuaFunction? function) => LuaHandles.Replace(ref OnClickFunc, function);

    [Lua] public void OnPointerDown(PointerEvent e) => below.Down(e);

    [Lua] public void OnPointerUp(PointerEvent e) => below.Up(e);

    [Lua]
    public void OnPointerClick(PointerEvent e)
    {
        OnClickFunc?.Run();
        below.Pass<IPointerClick>(e);
    }

    protected override void WhenCreated() => below = new PassedPress(Object);

    protected override void WhenDestroyed() => AddClick(null);
}
