using System.Numerics;
using Engine;
using zub.config;
using zub.skill;

namespace zub.battlescene;

/// <summary>What scripts tell of the units and stages of a fight.</summary>
public abstract partial class IBattleScene
{
    /// <summary>A kind of battle that has something to clear or to hide does it here and in the next four.</summary>
    public virtual void ClearRightUnits()
    {
    }

    public virtual void ClearEffectExceptKiller(LuaTable unitTable)
    {
    }

    public virtual void ClearAllEffect()
    {
    }

    public virtual void OnDestroySceneRoot()
    {
    }

    public virtual void SetActiveSceneRoot(bool show)
    {
    }

    public abstract void OnUnitList(LuaTable tables, string bornFx);

    public abstract void OnUnitAdd(LuaTable unitTable);

    public abstract void OnUnitChange(LuaTable unitTable);

    public abstract void OnUnitPropChange(LuaTable table);

    public abstract void OnUnitMove(uint unitid, int flag, int moveType, float endx, float endy, float moveSpeed, float moveTime, int moveSkillID);

    public abstract void OnUnitHpMpChange(uint unitid, int changeType, ulong curValue, int changeValue, uint shieldValue);

    public abstract void OnUnitBeAttack(
        uint attackerID, uint targetID, int skillID, uint currentCount, int timelineId, bool isMainSkill, bool isHit, bool isShowHurt);

    public abstract void OnUnitBuffChange(LuaTable buffTable);

    public abstract void OnUnitKillOne(int attackerID, int targetID, int recoverType, int recoverValue);

    public abstract void OnUnitStateChange(uint unitd, int state, bool bDestroy, bool isBornFx, bool bShowHBar);

    public abstract void OnUnitRemove(uint unitID, bool showDie, bool delayDestroy, bool bShowHBar);

    /// <summary>The delay is in milliseconds.</summary>
    public abstract void OnDelayUnitRemove(uint unitID, float delaytm);

    public abstract void OnUnitSetActive(uint unitID, bool b);

    public abstract void BreakDestroyHero(uint unitID);

    public abstract void OnHitdown(uint unitID);

    /// <summary>The delay is in milliseconds.</summary>
    public abstract void OnDelayLookAt(uint fromid, uint toid, float delaytm);

    public abstract void onShowSuperSkillBar(float unitId, float surplusTime, float time);

    public abstract void OnSkillAction(LuaTable table);

    public abstract void OnSkillResult(SkillResult result);

    public abstract void OnStartBullet(
        int tpid, uint attackerID, uint startID, uint targetID, int skillid, int bulletid, int bulletidx, float tm, Vector3 endPos,
        int timelineId);

    public abstract void OnEndBullet(int bulletidx);

    public abstract void OnBattleStageChange(int stage, int change);

    public abstract void MoveRolesToPos(float pos, float speed);

    public abstract void MoveRolesToNextStage(uint unitid, float x, float y, float tm);

    public abstract void StartMoveNextStage();

    public abstract void ShowWin();

    public abstract void ShowWinFalse();

    public abstract void ClearWireData();

    /// <summary>Turns a caster to where a stage points.</summary>
    public void ChangeDirAfterMove(SkillActionData info, SkillConfig skillCfg, Role attacker, Role target) =>
        m_skillStageHandler.adjustAttackerDir(info, skillCfg, attacker, target);

    /// <summary>Lets an effect end with its unit, as those of the unit's skills do.</summary>
    public void CreateDeBarOverEffect(uint unitID, int effectIndex) => m_skillStageHandler.SaveSkillEffect(unitID, effectIndex);

    /// <summary>Puts an object into the battle, where it ends with everything else there.</summary>
    public abstract void SetHeroBattleRoot(SceneObject obj);

    public abstract void OnCreateBaoXiang(uint unitid);

    public abstract void OnCreateGoldAndExp(uint unitid, SceneObject baoxiangGo, string name);

    public abstract void StartGoldFly();

    public abstract void StopGoldFly();

    public abstract void OnCreateQianDai(uint unitid);
}
