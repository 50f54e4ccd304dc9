/*
 * Forwards what scripts report about units, from their arrival through moves, damage and buffs to
 * their removal, to the current scene, which does the work. Every call but SetUnitSpeed runs in
 * OnScene with a label for errors. Nothing is converted here except the id in OnUnitMove, so
 * numbers reach the scene in the scripts' own measures.
 */
using Engine;

namespace zub.BattleScene;

/// <summary>What the scripts tell of the units. Lengths are thousandths of a unit of the world, times milliseconds.</summary>
public static partial class FightUtil
{
    [Lua]
    public static void OnUnitList(LuaTable tables, string bornFx) => OnScene("OnUnitList error:", tables, scene => scene.OnUnitList(tables, bornFx));

    [Lua]
    public static void OnUnitAdd(LuaTable unitTable) => OnScene("OnUnitAdd error:", unitTable, scene => scene.OnUnitAdd(unitTable));

    /// <summary>
    /// The table goes only to the scene's method here, while OnUnitList, OnUnitAdd and
    /// OnUnitBuffChange also give it to OnScene. Keep that difference in mind when copying one of
    /// these calls.
    /// </summary>
    [Lua]
    public static void OnUnitChange(LuaTable unitTable) => OnScene("OnUnitChange error:", scene => scene.OnUnitChange(unitTable));

    [Lua]
    public static void OnUnitPropChange(LuaTable unitTable) => OnScene("OnUnitChange error:", scene => scene.OnUnitPropChange(unitTable));

    /// <summary>
    /// The id arrives signed and is cast to the unsigned form that the scene expects.
    /// </summary>
    [Lua]
    public static void OnUnitMove(int unitid, int flag, int moveType, float endx, float endy, float moveSpeed, float moveTime, int moveSkillID) =>
        OnScene("OnUnitMove error:", scene => scene.OnUnitMove((uint)unitid, flag, moveType, endx, endy, moveSpeed, moveTime, moveSkillID));

    /// <summary>
    /// The effect of birth is fixed to true and cannot be turned off from a script. With only an id
    /// and a state, bDestroy and bShowHBar are true as well.
    /// </summary>
    [Lua]
    public static void OnUnitStateChange(uint unitd, int state, bool bDestroy = true, bool bShowHBar = true) =>
        OnScene("OnUnitStateChange error:", scene => scene.OnUnitStateChange(unitd, state, bDestroy, isBornFx: true, bShowHBar));

    /// <summary>
    /// The current value is unsigned with 64 bits, whereas the change is signed with 32 and so can
    /// be negative, but cannot go beyond about 2.1 billion either way.
    /// </summary>
    [Lua]
    public static void OnUnitHpMpChange(uint unitid, int changeType, ulong curValue, int changeValue, uint shieldValue) =>
        OnScene("OnUnitHpMpChange error:", scene => scene.OnUnitHpMpChange(unitid, changeType, curValue, changeValue, shieldValue));

    [Lua]
    public static void OnUnitBuffChange(LuaTable buffTable) => OnScene("OnUnitBuffChange error:", buffTable, scene => scene.OnUnitBuffChange(buffTable));

    [Lua]
    public static void OnUnitBeAttack(
        uint attackerID, uint targetID, int skillID, uint currentCount, int timelineId, bool isMainSkill, bool isHit, bool isShowHurt = true) =>
        OnScene("OnUnitBeAttack error:", scene =>
            scene.OnUnitBeAttack(attackerID, targetID, skillID, currentCount, timelineId, isMainSkill, isHit, isShowHurt));

    /// <summary>
    /// Both ids stay signed on their way to the scene, unlike the one in OnUnitMove.
    /// </summary>
    [Lua]
    public static void OnUnitKillOne(int attackerID, int targetID, int recoverType, int recoverValue) =>
        OnScene("OnUnitKillOne error:", scene => scene.OnUnitKillOne(attackerID, targetID, recoverType, recoverValue));

    /// <summary>
    /// showDie has no default, so each caller must choose it; the other two default to no delay and
    /// a shown bar.
    /// </summary>
    [Lua]
    public static void OnUnitRemove(uint unitID, bool showDie, bool delayDestroy = false, bool bSHowHBar = true) =>
        OnScene("OnUnitRemove error:", scene => scene.OnUnitRemove(unitID, showDie, delayDestroy, bSHowHBar));

    [Lua]
    public static void OnDelayUnitRemove(uint unitID, float delaytm) =>
        OnScene("OnDelayUnitRemove error:", scene => scene.OnDelayUnitRemove(unitID, delaytm));

    [Lua]
    public static void OnUnitSetActive(uint unitID, bool b) => OnScene("OnUnitSetActive error:", scene => scene.OnUnitSetActive(unitID, b));

    [Lua]
    public static void BreakDestroyHero(uint unitID) => OnScene("breakDestroyHero error:", scene => scene.BreakDestroyHero(unitID));

    [Lua]
    public static void Hitdown(uint unitID) => OnScene("Hitdown error:", scene => scene.OnHitdown(unitID));

    [Lua]
    public static void OnDelayLookAt(uint fromid, uint toid, float delaytm) =>
        OnScene("OnDelayUnitRemove error:", scene => scene.OnDelayLookAt(fromid, toid, delaytm));

    /// <summary>
    /// The id is a float here and goes on as one. Whole numbers are exact in a float up to
    /// 16,777,216, so ids must stay within that.
    /// </summary>
    [Lua]
    public static void ShowSuperSkillBar(float unitId, float surplusTime, float time) =>
        OnScene("ShowSuperSkillBar error:", scene => scene.onShowSuperSkillBar(unitId, surplusTime, time));

    /// <summary>
    /// Does nothing without a battle. OnBattlePauseUnit calls it too, to set a unit back to speed 1
    /// after the scene has handled the pause, so a change here also affects pausing.
    /// </summary>
    [Lua]
    public static void SetUnitSpeed(uint unitid, float speed) => curScene?.SetUnitSpeed(unitid, speed);
}
