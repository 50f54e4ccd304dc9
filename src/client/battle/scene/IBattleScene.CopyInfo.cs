using Engine;

namespace zub.battlescene;

public abstract partial class IBattleScene
{
    /// <summary>A place in the campaign, which scripts pass around.</summary>
    [LuaClass("zub.battlescene.IBattleScene.BattleCopyMainInfo")]
    [method: Lua]
    public record struct BattleCopyMainInfo([property: Lua] uint chapterId = 0, [property: Lua] uint bopage = 0);
}
