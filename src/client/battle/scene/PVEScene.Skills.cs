/*
 * Turns the skill events of scripts into calls on the handlers that display them. OnSkillAction
 * reads a table into a SkillActionData, and Show chooses by its action what the stage handler, the
 * caster's Role and RoleCtrl, the camera and the effects have to do. Results and bullets are
 * passed on as they come. The shared actionData serves one stage at a time, so a stage that starts
 * inside another gets its own object. Casters of great skills are also scaled at the start and
 * back at the end.
 */
using System.Numerics;
using Engine;
using zub.config;
using zub.skill;

namespace zub.battlescene;

/// <summary>Hands the stages, results and bullets of skills to those who show them.</summary>
public sealed partial class PVEScene
{
    private const float GrowSeconds = 0.3f;

    /// <summary>The kind of skill that has no animation.</summary>
    private const int StillSkill = 11;

    /// <summary>A stage is being shown; what scripts ask for meanwhile must not change it.</summary>
    private bool isInStage;

    public override void OnSkillAction(LuaTable table)
    {
        if (isInStage)
        {
            // Resetting the shared actionData here would change the stage that the outer Show is
            // still reading. This object lives for the nested call alone.
            using var inner = new SkillActionData();
            inner.Reset(table);
            Show(inner);
            return;
        }
        isInStage = true;
        try
        {
            actionData.Reset(table);
            Show(actionData);
        }
        finally
        {
            // Must also run when Show throws, or each later stage would be taken for a nested one.
            isInStage = false;
        }
    }

    public override void OnSkillResult(SkillResult result) => m_skillResultHandler.OnSkillResult(result);

    public override void OnStartBullet(
        int tpid, uint attackerID, uint startID, uint targetID, int skillid, int bulletid, int bulletidx, float tm, Vector3 endPos,
        int timelineId) =>
        m_skillStageHandler.SkillStageBulletBegin(tpid, attackerID, startID, targetID, skillid, bulletid, bulletidx, tm, endPos, timelineId);

    public override void OnEndBullet(int bulletidx) => m_skillStageHandler.SkillStageBulletEnd(bulletidx);

    private void Show(SkillActionData stage)
    {
        if (GetRoleById(stage.unitid) is not { body: not null, ctrl: { } ctrl } role)
        {
            // Its caster is gone, but what the skill has done to the scene must end, also when it is broken off.
            if ((int)stage.action is eClientSkillAction.SKILLACTION_OVER or eClientSkillAction.SKILLACTION_TARGETDISABLED
                or eClientSkillAction.SKILLACTION_BEINTERRUPT or eClientSkillAction.SKILLACTION_BEINTERRUPT_SELF)
            {
                m_skillStageHandler.SkillStageEnd(stage);
            }
            return;
        }
        // Leaves out the display of some stages only. Scaling, preparing, suspending, interrupting
        // and ending still run, since they change the state of the caster or the scene.
        var isShown = !stage.NoShowEffect;
        switch ((int)stage.action)
        {
            case eClientSkillAction.SKILLACTION_START:
                if (isShown) m_skillStageHandler.SkillStageStart(stage);
                // Stands outside the condition, so that the scaling back in EndSkill has its
                // counterpart even when the start is not shown.
                Scale(role, stage, false);
                break;
            // With effects off, this guard fails and no other case matches, so the stage passes
            // without a trace.
            case eClientSkillAction.SKILLACTION_SING when isShown:
                m_skillStageHandler.SkillStageSing(stage);
                break;
            case eClientSkillAction.SKILLACTION_PREPARE:
                m_skillStageHandler.SkillStagePrepare(stage);
                break;
            case eClientSkillAction.SKILLACTION_FLY when isShown:
                m_skillStageHandler.SkillStageFly(stage);
                break;
            case eClientSkillAction.SKILLACTION_EFFECT when isShown:
                m_skillStageHandler.SkillStageAction(stage);
                break;
            case eClientSkillAction.SKILLACTION_TARGETDISABLED:
                // The role hears of the break first, then Interrupt resets controller, map effect
                // and size.
                role.OnSkillStageInterrupt();
                Interrupt(role, ctrl, stage);
                break;
            case eClientSkillAction.SKILLACTION_BEINTERRUPT:
                role.OnSkillStageInterrupt();
                // This kind of break also takes away the effects of the stage's timeline and stops
                // the custom animation, which a disabled target does not cause.
                EffectUtil.RemoveEnvByTimeline(stage.timelineId);
                Interrupt(role, ctrl, stage);
                EffectUtil.CustomAnimBreak((int)stage.skillid);
                break;
            case eClientSkillAction.SKILLACTION_OVER:
                m_skillStageHandler.SkillStageEnd(stage);
                EndSkill(role, stage);
                break;
            // Unlike the other two breaks, this one does not go through Interrupt: effects and
            // camera get the stage themselves, and the controller is just scaled back.
            case eClientSkillAction.SKILLACTION_BEINTERRUPT_SELF:
                role.OnSkillStageInterrupt();
                EffectUtil.OnRoleEffectBreak(stage);
                CameraAnimationManager.Instance.OnEnd(stage);
                ctrl.OnRoleTweenScale(ShrinkSeconds, Vector3.One, true);
                EffectUtil.CustomAnimBreak((int)stage.skillid);
                break;
            case eClientSkillAction.SKILLACTION_SHOWSPECIALHIT when isShown:
                m_skillStageHandler.SkillStageShowSpecialHit(stage);
                break;
            case eClientSkillAction.SKILLACTION_SUSPEND:
                role.OnSkillStageSuspend();
                m_skillStageHandler.SkillStageSuspend(stage);
                // A suspended skill is told to role, stage handler and camera alike, so that all
                // three stop for the same caster.
                CameraAnimationManager.Instance.OnSuspend((int)stage.skillid, stage.unitid);
                break;
        }
    }

    private static void Interrupt(Role role, RoleCtrl ctrl, SkillActionData stage)
    {
        ctrl.InterruptSkill(stage);
        role.ClearInterruptDelMapEffect();
        // Goes back to a scale of one whatever the skill's type, so a caster that had not grown
        // gets the same call.
        ctrl.OnRoleTweenScale(ShrinkSeconds, Vector3.One, true);
    }

    private static void EndSkill(Role role, SkillActionData stage)
    {
        // The row comes from newskillid, not skillid. If it is unknown, the pattern fails and the
        // kept action is not stopped.
        if (ConfigAsset.Instance.GetById<SkillConfig>((int)stage.newskillid) is { tp: not StillSkill }) role.ctrl?.stopKeepSkillAction();
        if (IsLarge(stage)) role.ClearInterruptDelMapEffect();
        Scale(role, stage, true);
    }

    /// <summary>Casters of great skills grow while they cast, as much as the skill says for their side.</summary>
    private static void Scale(Role role, SkillActionData stage, bool back)
    {
        // Smaller skills, a missing controller and an unknown row leave the size alone.
        if (!IsLarge(stage) || role.ctrl is not { } ctrl || ConfigAsset.Instance.GetById<SkillConfig>((int)stage.newskillid) is not { } skill) return;
        // Side 1 and side 2 have their own columns; another side, or a role without unitInfo,
        // gives 0, which means no scaling.
        var scale = role.unitInfo?.unitSide switch { 1 => skill.skillscaleself, 2 => skill.skillscaleenemy, _ => 0 };
        // The skill's value multiplies the hero's initial scale: 2 with a heroInitScaleNum of 1.5
        // gives 3. The way back passes the same product and differs in the flag alone.
        if (scale != 0) ctrl.OnRoleTweenScale(GrowSeconds, scale * ctrl.heroInitScaleNum, back);
    }

    /// <summary>
    /// Both Scale and EndSkill ask here, so a type added to this list grows at the start, shrinks
    /// at the end and has its map effect cleared.
    /// </summary>
    private static bool IsLarge(SkillActionData stage) => stage.skilltype is SkillType.USESKILL_TRIGGER or SkillType.USESKILL_MAIN or SkillType.USESKILL_COMBO;
}
