using Engine;

namespace uiext;

/// <summary>Tells when the player presses somewhere else.</summary>
[LuaClass("uiext.DeselectListener")]
public sealed class DeselectListener : Component, IDeselect
{
    private LuaFunction? function;

    [Lua]
    public LuaFunction? onDeselect
    {
        set
        {
            if (value != function) function?.Dispose();
            function = value;
        }
    }

    [Lua] public Action? actOnDeselect { get; set; }

    [Lua]
    public void OnDeselect(PointerEvent e)
    {
        function?.Run();
        actOnDeselect?.Invoke();
    }

    protected override void WhenDestroyed() => onDeselect = null;
}
