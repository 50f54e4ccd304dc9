namespace Engine;

/// <summary>Runs the scripts' frame callbacks and timers.</summary>
public sealed class LuaLooper : Component
{
    public LuaState? State { get; set; }
}
