using System.Numerics;
using Engine;
using zub.battlescene;
using zub.config;

namespace zub.skill;

/// <summary>Shows the stages of skills: effects, bullets and sounds, and the movements of the caster.</summary>
public sealed partial class SkillStageHandler : ISkillStageHandler
{
    public IBattleScene? Scene { get; set; }

    public SkillEffectBehave? EffectBehave { get; set; }

    public void Awake()
    {
    }

    public void Destroy()
    {
    }

    public void Update()
    {
    }

    public void EndBattle()
    {
    }

    public void SkillStageStart(SkillActionData info)
    {
    }

    public void SkillStageSing(SkillActionData info)
    {
    }

    public void SkillStagePrepare(SkillActionData info)
    {
    }

    public void SkillStageFly(SkillActionData info)
    {
    }

    public void SkillStageBulletBegin(
        int tpid, uint attackerID, uint startID, uint targetID, int skillid, int bulletid, int bulletidx, float tm, Vector3 endPos,
        int timelineId)
    {
    }

    public void SkillStageBulletEnd(int bulletidx)
    {
    }

    public void SkillStageAction(SkillActionData info)
    {
    }

    public void SkillStageInterrupt(SkillActionData info)
    {
    }

    public void SkillStageOwnInterruptOwn(SkillActionData info)
    {
    }

    public void SkillStageEnd(SkillActionData info)
    {
    }

    public void OnBattlePause(bool pause)
    {
    }

    public void OnMainSkill(bool on, int unitID)
    {
    }

    public void OnSuperMainSkill(bool on)
    {
    }

    public void adjustAttackerDir(SkillActionData info, SkillConfig skillCfg, Role attacker, Role target)
    {
    }

    public void SaveSkillEffect(uint unitID, int effectIndex)
    {
    }

    public List<int>? GetRoleSkillEffect(int unitID) => null;

    public void SkillStageShowSpecialHit(SkillActionData info)
    {
    }

    public void SkillStageSuspend(SkillActionData info)
    {
    }
}
