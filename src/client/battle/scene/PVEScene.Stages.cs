using Engine;

namespace zub.battlescene;

/// <summary>The course of a battle: its stages and waves, the march to the next one, and the result.</summary>
public sealed partial class PVEScene
{
    public override void OnBattleStageChange(int stage, int change)
    {
    }

    public override void MoveRolesToPos(float pos, float speed)
    {
    }

    public override void MoveRolesToNextStage(uint unitid, float x, float y, float tm)
    {
    }

    public override void StartMoveNextStage()
    {
    }

    public override void ShowWin()
    {
    }

    public override void ShowWinFalse()
    {
    }

    public override void ClearAllEffect()
    {
    }

    public override void ClearEffectExceptKiller(LuaTable unitTable)
    {
    }

    public override void ClearWireData()
    {
    }
}
