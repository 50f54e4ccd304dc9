using Engine;

namespace zub.model;

/// <summary>The sides of a battle, as the player sees them.</summary>
[LuaClass("zub.model.battleSide")]
public enum battleSide
{
    SELF,
    ENEMY,
}
