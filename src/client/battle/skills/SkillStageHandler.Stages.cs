using System.Globalization;
using Engine;
using zub.config;
using zub.evt;
using zub.model;
using zub.util;

namespace zub.skill;

/// <summary>The stages around a cast: how it begins, hits and ends.</summary>
public sealed partial class SkillStageHandler
{
    /// <summary>The effect that marks who casts a main skill.</summary>
    private const string Mark = "1000";

    /// <summary>A kind of cast whose effects come with each of its hits.</summary>
    private const int WithoutEffects = 9;

    public void SkillStageStart(SkillActionData info)
    {
        if (Find(info) is not { Caster.body: not null } stage || Shown(info.target) is not { } target) return;
        var (caster, skill, look) = (stage.Caster, stage.Skill, stage.Look);

        if (checkPauseMainSkillEffect(info.skilltype)) BeginMainSkill(stage);
        if (checkSkillTimeAnim(skill, caster.roleType)) showSkillTimeAnim(look, skill, info.unitid, info.timelineId);
        adjustAttackerDir(info, skill, caster, target);
        if (look.lianxie > 0) caster.ctrl?.showTriggerFlag(true, (int)info.newskillid);
        if (info.skilltype != SkillType.USESKILL_SETTING && skill.tp is not (SkillType.USESKILL_SPECIAL or SkillType.USESKILL_ACTION_SPECIAL))
        {
            caster.OnSkillStageStart();
            EffectUtil.RemoveEnv(info.unitid);
        }
        if (FirstOf(skill.casttype, nameof(skill.casttype), skill) != WithoutEffects)
        {
            ShowEffectFx(stage, target, IsMain(info.skilltype) ? BattleLayers.Skill : BattleLayers.Units);
        }
        CameraAnimationManager.Instance.OnSkillStart(info, false);
        ShowName(stage);
    }

    public void SkillStageSing(SkillActionData info)
    {
        if (Find(info) is not { Caster.body: not null } stage || string.IsNullOrEmpty(stage.Look.sing)) return;
        if (ConfigAsset.Instance.GetById<EffectConfig>(stage.Look.sing) is not { } effect) return;
        stage.Caster.SaveEffect(CreateEffect(stage, effect, stage.Layer, stage.Caster.GetBone(effect.bind ?? "")));
    }

    /// <summary>A main skill lifts those it hits above its darkness. What it hits later stays where it is.</summary>
    public void SkillStageAction(SkillActionData info)
    {
        if (!darkening.Contains(info.newskillid) || Find(info) is not { Caster.body: not null } || Shown(info.target) is null) return;
        foreach (var target in TargetsOf(info)) AddSkillCamObj(target, info.newskillid);
    }

    public void SkillStageShowSpecialHit(SkillActionData info)
    {
        if (Find(info) is not { Caster.body: not null } stage) return;
        foreach (var (_, effect) in EffectsOf(stage.Look.specialhit.ToString(CultureInfo.InvariantCulture)))
        {
            foreach (var target in TargetsOf(info))
            {
                var index = CreateEffect(
                    stage, effect, stage.Layer, target.GetBone(effect.bind ?? ""), liveTime: effect.lifetime / 1000, owner: target.unitInfo?.unitID);
                stage.Caster.SaveInterruptEffect(index);
            }
        }
    }

    public void SkillStageSuspend(SkillActionData info)
    {
        if (Find(info) is { Caster.body: not null } stage) stage.Caster.PlayAnimation(eRoleAnimaState.SUPSEND);
    }

    /// <summary>The scene interrupts the units itself.</summary>
    public void SkillStageInterrupt(SkillActionData info)
    {
    }

    /// <summary>The scene interrupts the units itself.</summary>
    public void SkillStageOwnInterruptOwn(SkillActionData info)
    {
    }

    /// <summary>What a skill has done to the scene ends even if its caster has died meanwhile.</summary>
    public void SkillStageEnd(SkillActionData info)
    {
        if (IsMain(info.skilltype) || info.skilltype is SkillType.USESKILL_SPECIAL or SkillType.USESKILL_ACTION_SPECIAL)
        {
            removeSkillTimeAnim(info.unitid, (int)info.skillid);
        }
        if (Shown(info.unitid) is { isDead: false } caster)
        {
            if (info.skilltype == SkillType.USESKILL_MAIN) AudioManager.Instance.ClearTimelineAudio();
            caster.ctrl?.OnSkillStageEnd();
        }
        EffectUtil.OnRoleEffectEnd();
        CameraAnimationManager.Instance.OnEnd(info);
    }

    private void BeginMainSkill(Stage stage)
    {
        var (info, caster) = (stage.Info, stage.Caster);
        EffectUtil.SetRoleEffect(stage.Look, info, Scene!, info.timelineId);
        Messenger.Tell(BattleEventType.BATTLE_MAINSKILL_PREPARE_BEGIN);
        showSkillBlack(stage);
        caster.curUseDaZhao = true;
        Messenger.Tell(BattleEventType.BATTLE_SKILL_USE_END, info);
        if (ConfigAsset.Instance.GetById<EffectConfig>(Mark) is { } mark)
        {
            CreateEffect(stage, mark, stage.Layer, caster.GetBone(mark.bind ?? ""), liveTime: mark.lifetime / 1000);
        }
    }

    /// <summary>Announces the skill over its caster. The first number is for the player's side only, the second also for enemies.</summary>
    private void ShowName(Stage stage)
    {
        var number = stage.Look.nametext switch
        {
            [> 0 and var own, ..] when stage.Caster.roleType == battleSide.SELF => own,
            [_, > 0 and var any] => any,
            _ => 0,
        };
        if (number == 0 || stage.Caster.ctrl?.headTransform is not { } head || !head.Alive()) return;
        Scene?.popTextPlayer?.AddPopName(stage.Skill.id, stage.Skill.name ?? "", head, stage.Skill.icon ?? "", number);
    }

    /// <summary>All units that the stage hits; without a list of them its main target.</summary>
    private IEnumerable<Role> TargetsOf(SkillActionData info)
    {
        uint[] ids = info.realTargets is { Count: > 0 } hit ? [.. hit] : [info.target];
        return ids.Select(id => Scene?.GetRoleById(id)).OfType<Role>();
    }
}
