using System.Numerics;
using zub.battlescene;
using zub.config;
using zub.model;

namespace zub.skill;

/// <summary>Shows the stages of skills.</summary>
public interface ISkillStageHandler
{
    IBattleScene? Scene { get; set; }

    SkillEffectBehave? EffectBehave { get; set; }

    void Awake();

    void Destroy();

    void Update();

    /// <summary>Forgets all skills: what flies, what is lifted above the darkness, and who casts.</summary>
    void EndBattle();

    void SkillStageStart(SkillActionData info);

    void SkillStageSing(SkillActionData info);

    void SkillStagePrepare(SkillActionData info);

    void SkillStageFly(SkillActionData info);

    void SkillStageBulletBegin(
        int tpid, uint attackerID, uint startID, uint targetID, int skillid, int bulletid, int bulletidx, float tm, Vector3 endPos,
        int timelineId);

    void SkillStageBulletEnd(int bulletidx);

    void SkillStageAction(SkillActionData info);

    void SkillStageInterrupt(SkillActionData info);

    void SkillStageOwnInterruptOwn(SkillActionData info);

    void SkillStageEnd(SkillActionData info);

    void OnBattlePause(bool pause);

    void OnMainSkill(bool on, int unitID);

    void OnSuperMainSkill(bool on);

    void adjustAttackerDir(SkillActionData info, SkillConfig skillCfg, Role attacker, Role target);

    /// <summary>Remembers an effect of a unit's skill; it ends with the unit.</summary>
    void SaveSkillEffect(uint unitID, int effectIndex);

    List<int>? GetRoleSkillEffect(int unitID);

    void SkillStageShowSpecialHit(SkillActionData info);

    void SkillStageSuspend(SkillActionData info);

    /// <summary>Whether this skill may change the speed of the game.</summary>
    bool checkSkillTimeAnim(SkillConfig skillCfg, battleSide roleType);

    void showSkillHitEffectTimeAnim(SkillShowConfig cfg, SkillConfig skillCfg, uint unitid, int timelineId);
}
