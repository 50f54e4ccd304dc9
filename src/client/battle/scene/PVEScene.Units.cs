using Engine;

namespace zub.battlescene;

/// <summary>Who takes part: units come, change their model and leave.</summary>
public sealed partial class PVEScene
{
    public static t_BattleUnit_Client convertUnit(LuaTable unitTable) => new();

    public override void OnUnitList(LuaTable tables, string bornFx)
    {
    }

    public override void OnUnitAdd(LuaTable unitTable)
    {
    }

    public override void OnUnitChange(LuaTable unitTable)
    {
    }

    public override void OnUnitPropChange(LuaTable table)
    {
    }

    public override void SetHeroBattleRoot(SceneObject obj)
    {
    }
}
