using Engine;

namespace zub.battlescene;

/// <summary>What happens to the units during a fight.</summary>
public sealed partial class PVEScene
{
    public override void OnUnitMove(uint unitid, int flag, int moveType, float endx, float endy, float moveSpeed, float moveTime, int moveSkillID)
    {
    }

    public override void OnUnitHpMpChange(uint unitid, int changeType, ulong curValue, int changeValue, uint shieldValue)
    {
    }

    public override void OnUnitBeAttack(
        uint attackerID, uint targetID, int skillID, uint currentCount, int timelineId, bool isMainSkill, bool isHit, bool isShowHurt)
    {
    }

    public override void OnUnitBuffChange(LuaTable buffTable)
    {
    }

    public override void OnUnitKillOne(int attackerID, int targetID, int recoverType, int recoverValue)
    {
    }

    public override void OnHitdown(uint unitID)
    {
    }

    public override void OnDelayLookAt(uint fromid, uint toid, float delaytm)
    {
    }

    public override void onShowSuperSkillBar(float unitId, float surplusTime, float time)
    {
    }
}
