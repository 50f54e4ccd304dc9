/*
 * Shows a single hit of a skill on its target. OnUnitBeAttack picks the target and the skill's
 * rows, then goes through camera, effect, sound, the target's reaction and the timed hit effect.
 * The lists in the look row hold one entry for each hit, and At reads them with a default for
 * missing entries, so they may be short or null. An unknown attacker costs the reaction and the
 * timed effect, but not the effect and the sound.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using zub.cfgutil;
using zub.config;
using zub.evt;
using zub.game.service.effect;
using zub.model;
using zub.util;

namespace zub.battlescene;

/// <summary>How a hit looks and sounds, and how its target takes it.</summary>
public sealed partial class PVEScene
{
    private const float HitForce = 2;

    /// <param name="skillID">The skill's row.</param>
    /// <param name="currentCount">Which of the skill's hits it is, from 1 on.</param>
    /// <param name="isHit">False if the target got away; some hits show even then.</param>
    public override void OnUnitBeAttack(
        uint attackerID, uint targetID, int skillID, uint currentCount, int timelineId, bool isMainSkill, bool isHit, bool isShowHurt)
    {
        var attacker = GetRoleById(attackerID);
        var standIn = superMainSkillRoles.GetValueOrDefault(targetID);
        if ((standIn ?? GetRoleById(targetID)) is not { body: not null } target) return;
        if (ConfigAsset.Instance.GetById<SkillConfig>(skillID) is not { } skill
            || ConfigAsset.Instance.GetById<SkillShowConfig>(skill.skillshowid) is not { } look) return;

        CameraAnimationManager.Instance.OnHurt(skill.skillid, attackerID);
        // Turns the count into a place in the lists: 1 becomes 0. A count of 0 gives -1, for which
        // At returns the default.
        var hit = (int)currentCount - 1;
        // A nonzero hitlimit counts a miss as a hit from here on, for the effect and for the
        // reaction.
        isHit |= At(look.hitlimit, hit) != 0;
        if (isHit && At(look.hit, hit) is not 0 and var effect)
        {
            // One sign of a skill scene is enough for the skill layer: a timeline, or either side
            // already standing on it.
            var layer = timelineId > 0 || attacker?.roleLay == BattleLayers.Skill || target.roleLay == BattleLayers.Skill ? BattleLayers.Skill : BattleLayers.Units;
            PlayHit(effect, target, target.Position, targetID, timelineId, layer);
            if (standIn != null) PlayHit(effect, standIn, Vector3.Zero, targetID, timelineId, BattleLayers.SuperSkill);
        }
        if (Field.Type != eClientFightType.LEVELSHOW) PlayHitSound(look, hit);
        if (isShowHurt && isHit && attacker != null) ShowHurt(attacker, target, look, hit, isMainSkill);
        if (attacker != null && m_skillStageHandler.checkSkillTimeAnim(skill, attacker.roleType))
        {
            m_skillStageHandler.showSkillHitEffectTimeAnim(look, skill, attackerID, timelineId);
        }
    }

    private static void PlayHit(int effectId, Role target, Vector3 place, uint owner, int timelineId, int layer)
    {
        if (ConfigAsset.Instance.GetById<EffectConfig>(effectId.ToString(CultureInfo.InvariantCulture)) is not { } effect) return;
        EffectManager.GetInst().CreateEffect(
            effect.id!, target.GetBone(effect.bind ?? ""), place, Vector3.Zero, 1, (int)owner, timelineId, 0, 0, null, layer, true, null, eEffectRenderLayer.Skill);
    }

    /// <summary>Hits without a sound of their own take the first one.</summary>
    private static void PlayHitSound(SkillShowConfig look, int hit)
    {
        // With a null or empty list, or an empty first entry, no hit of this skill makes a sound,
        // not even one with its own entry.
        if (look.hitSound is not [{ Length: > 0 } first, ..]) return;
        var sound = At(look.hitSound, hit) is { Length: > 0 } own ? own : first;
        // A missing or unreadable delay leaves 0; "250" gives 0.25 seconds.
        _ = int.TryParse(At(look.hitsounddelay, hit), CultureInfo.InvariantCulture, out var delayMs);
        Messenger.Tell(AudioEventType.PLAY_SOUND, sound, delayMs / 1000f, (byte)1, SoundConfigUtil.VolumeOf(sound));
    }

    /// <summary>Only who stands idle or is hit already flinches; others at most shake while they go on.</summary>
    private static void ShowHurt(Role attacker, Role target, SkillShowConfig look, int hit, bool isMainSkill)
    {
        if (attacker.body == null || target.ctrl is not { } ctrl || ctrl.IsAnimatorBattleWalk() || ctrl.getAniamatorKeep()) return;
        // An ifhurt of 1 rules out the flinch, yet the lighter reaction below may still be chosen.
        if (!ctrl.IsAttacking() && (ctrl.getAnimationrThurt() || ctrl.IsIdle()) && At(look.ifhurt, hit) != 1)
        {
            ctrl.OnContinue();
            ctrl.PlayAnimation(eRoleAnimaState.HURT, null);
        }
        else if (At(look.ifikhurt, hit) != 1 && (ctrl.getAnimatorSkillNum() > 0 || isMainSkill))
        {
            ctrl.PlayAnimation(eRoleAnimaState.IKHurt, null);
        }
        else
        {
            return;
        }
        // The flinch has already called this; here it serves a main skill's hit on a target that
        // is in no skill.
        if (ctrl.getAnimatorSkillNum() == 0) ctrl.OnContinue();
        // The push points level from attacker to target: a target 3 to the side, 1 up and 4 deep
        // gives 0.6, 0, 0.8.
        ctrl.ShowHit("head", MathX.Normalize((target.Position - attacker.Position) with { Y = 0 }), HitForce);
    }

    private static T? At<T>(T[]? list, int place) => list != null && place >= 0 && place < list.Length ? list[place] : default;
}
