/*
 * Runs the script function first and the native action after it when the object is deselected, and
 * disposes of the script function when the component is destroyed.
 */
using Engine;

namespace uiext;

/// <summary>Tells when the player presses somewhere else.</summary>
[LuaClass("uiext.DeselectListener")]
public sealed class DeselectListener : Component, IDeselect
{
    [Lua] public LuaFunction? onDeselect { get; set; }

    [Lua] public Action? actOnDeselect { get; set; }

    [Lua]
    public void OnDeselect(PointerEvent e)
    {
        onDeselect?.Run();
        actOnDeselect?.Invoke();
    }

    protected override void WhenDestroyed()
    {
        onDeselect?.Dispose();
        onDeselect = null;
    }
}
