using Engine;

namespace zub.battlescene;

/// <summary>The hero that a unit is.</summary>
[LuaClass("zub.battlescene.t_Hero_Client")]
public sealed class t_Hero_Client
{
    public uint id { get; set; }

    public uint level { get; set; }

    /// <summary>The weapons in its hands, as the weapon loader reads them.</summary>
    public string weaponName { get; set; } = "";
}
