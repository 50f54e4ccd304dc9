using Engine;

namespace zub;

/// <summary>What scripts write on a thing of a scene, to know it when the player taps it.</summary>
[LuaClass("zub.EntityTag"), Stored("zub.EntityTag")]
public sealed class EntityTag : Component
{
    [Lua, Stored]
    public string Key { get; set; } = "";

    [Lua]
    public object? Param { get; set; }

    [Lua]
    public LuaTable? LuaParam { get; set; }
}
