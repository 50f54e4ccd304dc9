/*
 * Starts what connects two units and records it for later clean-up. SkillStageFly reads the
 * skill's look and starts a flying effect, links and a laser through EffectBehave, and Remember
 * then lists each index with the skill, the caster and, if given, the unit at the far end. Bullets
 * come separately, with their own row: moving ones go to skillBullet, standing ones to PutBullet.
 */
using System.Numerics;
using zub.config;
using zub.util;

namespace zub.skill;

/// <summary>What goes from unit to unit: flying effects, links, lasers and bullets.</summary>
public sealed partial class SkillStageHandler
{
    /// <summary>The ways of a bullet. One that does not fly stands where its way would end.</summary>
    private const int ToTarget = 1, FromTarget = 2;

    public void SkillStageFly(SkillActionData info)
    {
        if (Shown(info.unitid) is not { } caster || Shown(info.flyid) is not { } start) return;
        // Comes before the stage is looked up, so the starting unit is lifted above the darkness
        // even if nothing flies.
        if (info.flyid != info.unitid && darkening.Contains(info.newskillid)) AddSkillCamObj(start, info.newskillid);
        if (Find(info) is not { } stage || EffectBehave is not { } flights) return;

        var (skill, look) = (stage.Skill, stage.Look);
        var end = Shown(info.target);
        var toGround = skill.flytoground == 1;
        // The second ground coordinate becomes Z; the height is 1 unless PlaceOf gives another
        // place.
        var place = new Vector3(info.destPosX, 1, info.destPosY);
        if (toGround) place = PlaceOf(info, skill) ?? place;
        var seconds = info.flyTime / 1000;

        if (look.flyDelay == 0 && EffectsOf(look.fly).FirstOrDefault() is { Effect: { } flying })
        {
            var index = flights.Fly(
                caster, start, end, place, info.flyTime, flying, info.timelineId, seconds + look.flyLifetimeDelay / 1000, toGround, stage.Layer, look);
            Remember(stage, index, endsWithSkill: true);
        }
        // Links begin at the hero of the skill's own scene only while that scene plays for this
        // caster.
        var hero = SkillAnima?.IsSame(info) == true ? SkillAnima.mainHeroObj : null;
        foreach (var (i, link) in EffectsOf(look.link))
        {
            var delay = SecondsAt(look.linkDelay, i);
            // Without a list there is one link to the main target, which may be null, so the place
            // goes along. Otherwise each unit found gets its own.
            if (info.realTargets is not { Count: > 0 }) Link(end, place);
            else foreach (var target in TargetsOf(info)) Link(target, target.Position);

            void Link(Role? to, Vector3 at)
            {
                var index = flights.Wire(caster, start, to, at, link, info.timelineId, seconds, stage.Layer, hero, delay);
                Remember(stage, index, endsWithSkill: look.linkType == 0, to);
            }
        }
        if (EffectsOf(look.laser).FirstOrDefault() is { Effect: { } laser })
        {
            var index = flights.Laser(caster, start, end, place, laser, info.timelineId, seconds, stage.Layer, null);
            Remember(stage, index, endsWithSkill: look.lasertype == 1, end);
        }
    }

    public void SkillStageBulletBegin(
        int tpid, uint attackerID, uint startID, uint targetID, int skillid, int bulletid, int bulletidx, float tm, Vector3 endPos,
        int timelineId)
    {
        if (Scene?.GetRoleById(attackerID) is not { } caster || Scene.GetRoleById(startID) is not { } start) return;
        if (ConfigAsset.Instance.GetById<BulletConfig>(bulletid) is not { } bullet) return;

        var target = Scene.GetRoleById(targetID);
        if (EffectsOf(bullet.fx).FirstOrDefault() is { Effect: { } effect })
        {
            var cast = new Cast(caster, attackerID, (uint)skillid, timelineId);
            if (bullet.fxmove == 0) PutBullet(cast, bullet, effect, target);
            else if (target != null && bullet.pos is ToTarget or FromTarget)
            {
                // The same bullet row can fly either way: ToTarget goes from start to target,
                // FromTarget swaps the two.
                var (from, to) = bullet.pos == ToTarget ? (start, target) : (target, start);
                skillBullet.AddBullet(
                    tpid, bullet, from, to, endPos, tm, caster.roleLay, effect, bMainSkill || bSuperMainSkill, caster.GetSpeed(), timelineId);
            }
        }
        // The sound depends on the skill's look, not on the bullet's effect, so it plays even if
        // no effect was started.
        if (ConfigAsset.Instance.GetById<SkillConfig>(skillid) is { } skill
            && ConfigAsset.Instance.GetById<SkillShowConfig>(skill.skillshowid) is { flySound: { Length: > 0 } sound } look)
        {
            PlaySound(sound, Milliseconds(look.soundDelay(2), look) / 1000f);
        }
    }

    /// <summary>Bullets end by themselves.</summary>
    public void SkillStageBulletEnd(int bulletidx)
    {
    }

    private void PutBullet(Cast cast, BulletConfig bullet, EffectConfig effect, Role? target)
    {
        // With FromTarget it stands at the caster, not at the unit of startID. Other values, or a
        // missing target, show nothing.
        var at = bullet.pos switch { ToTarget => target, FromTarget => cast.Caster, _ => null };
        if (at == null) return;
        var index = CreateEffect(cast, effect, cast.Caster.roleLay, at.GetBone(effect.bind ?? ""), delay: bullet.waittime / 1000);
        cast.Caster.SaveEffect(index);
        cast.Caster.SaveInterruptEffect(index);
    }

    /// <summary>
    /// Does for effects started by EffectBehave what CreateEffect does for its own, as they do not
    /// pass through it. Only those that end with the skill are also saved for interruption.
    /// </summary>
    private void Remember(Stage stage, int index, bool endsWithSkill, Role? end = null)
    {
        if (index <= 0) return;
        if (stage.Layer == BattleLayers.Skill) AddSkillCamEffect(index, stage.SkillId);
        SaveSkillEffect(stage.UnitId, index);
        stage.Caster.SaveEffect(index);
        end?.SaveEffect(index);
        if (endsWithSkill) stage.Caster.SaveInterruptEffect(index);
    }
}
