/*
 * Creates the effects of a cast through EffectManager and keeps their indices, so that later code
 * can find, replace or release them. ShowEffectFx runs when a stage starts: it puts up the
 * surroundings first, then the effects at the place that PlaceOf names or at the target. Both go
 * through CreateEffect, which records an index under the casting unit and, on the skill's layer,
 * under the skill as well. Effects of a class are also listed in m_listClassifyMapEffect, from
 * where a newer one pushes them out.
 */
using System.Numerics;
using Engine;
using zub.config;
using zub.game.service.effect;
using zub.model;
using zub.util;

namespace zub.skill;

/// <summary>The effects of skills: where they stand, and who remembers them.</summary>
public sealed partial class SkillStageHandler
{
    /// <summary>Surroundings that end with the skill, and are drawn above the darkness.</summary>
    private const int OwnSurroundings = 1;

    private readonly Dictionary<uint, List<int>> mapSkillEffect = [];

    /// <summary>Of each class of effects only the newest shows.</summary>
    private readonly Dictionary<int, List<int>> m_listClassifyMapEffect = [];

    /// <summary>
    /// Makes the unit's list at its first effect. Duplicates are not filtered, so an index should
    /// be saved once.
    /// </summary>
    public void SaveSkillEffect(uint unitID, int effectIndex)
    {
        if (!mapSkillEffect.TryGetValue(unitID, out var effects)) mapSkillEffect[unitID] = effects = [];
        effects.Add(effectIndex);
    }

    /// <summary>
    /// Gives the kept list itself, not a copy, so it changes with later effects; null for a unit
    /// that has none.
    /// </summary>
    public List<int>? GetRoleSkillEffect(int unitID) => mapSkillEffect.GetValueOrDefault((uint)unitID);

    /// <summary>Plays an effect of a skill. One on the skill's layer returns from there with the darkness.</summary>
    private int CreateEffect(
        Cast cast, EffectConfig effect, int layer, Transform? bone, Vector3 place = default, Vector3 direction = default, float liveTime = 0,
        float delay = 0, eEffectRenderLayer band = eEffectRenderLayer.Skill, uint? owner = null)
    {
        var index = EffectManager.GetInst().CreateEffect(
            effect.id!, bone, place, direction, cast.Caster.GetSpeed(), (int)(owner ?? cast.UnitId), cast.TimelineId, liveTime, delay, null, layer,
            true, null, band);
        // An index of 0 or below counts as no effect: it goes back to the caller without being
        // recorded.
        if (index <= 0) return index;
        if (layer == BattleLayers.Skill) AddSkillCamEffect(index, cast.SkillId);
        // The effect is remembered under the caster even when another unit is passed as its owner,
        // as for special hits.
        SaveSkillEffect(cast.UnitId, index);
        return index;
    }

    /// <summary>What a skill does to the place where it works, and to everything around.</summary>
    private void ShowEffectFx(Stage stage, Role target, int effectLayer)
    {
        var (info, caster, skill, look) = stage;
        ShowSurroundings(stage, effectLayer);

        var place = PlaceOf(info, skill) ?? target.Position;
        // A caster without a body has no forward, so its side decides: the player's looks along
        // +X, others along -X.
        var direction = skill.skillmid == 5 ? Vector3.Zero
            : caster.body is { } body ? body.Forward
            : caster.roleType == battleSide.SELF ? Vector3.UnitX : -Vector3.UnitX;
        foreach (var (i, effect) in EffectsOf(look.effect))
        {
            var isOnTarget = !string.IsNullOrEmpty(effect.bind) && FirstOf(skill.range2, nameof(skill.range2), skill) == 1;
            var index = CreateEffect(
                stage, effect, effectLayer, isOnTarget ? target.GetBone(effect.bind!) : null, place, direction, delay: SecondsAt(look.effectDelay, i));
            // The class list is shared by all casters. If one look lists two effects with class 3,
            // the second removes the first within this loop.
            if (look.effectclassify > 0)
            {
                SaveClassifyMapEffect(look.effectclassify, index);
                caster.SaveClassifyMapEffect(look.effectclassify, index);
            }
            else
            {
                caster.SavemInterruptDelMapEffect(index);
            }
        }
    }

    private void ShowSurroundings(Stage stage, int effectLayer)
    {
        var (info, caster, skill, look) = stage;
        if (string.IsNullOrEmpty(look.enveffect)) return;
        // Done once before the loop, so that several surroundings of the same look can stand
        // together. A look without any leaves the present ones alone.
        EffectUtil.RemoveEnvByType(look.envType);
        foreach (var (i, effect) in EffectsOf(look.enveffect))
        {
            if (info.mapCenter is not [var x, ..] center) throw new InvalidDataException($"a stage of skill {skill.id} lacks \"mapCenter\"");
            // The centre comes in thousandths, ground only: [12500, 3000] gives x 12.5 and z 3,
            // with the caster's height. A missing second number counts as 0.
            var place = new Vector3((float)x / 1000, caster.Position.Y, (float)center.ElementAtOrDefault(1) / 1000);
            var (delay, live) = (SecondsAt(look.enveffectDelay, i), effect.lifetime / 1000);
            var isOwn = look.envType == OwnSurroundings;
            var index = CreateEffect(
                stage, effect, isOwn ? effectLayer : BattleLayers.Surroundings, null, place, liveTime: live, delay: delay, band: eEffectRenderLayer.EnvSkill);
            EffectUtil.ShowSkillEnv(index, look.envType, delay, live, info.unitid, info.timelineId, null);
            if (isOwn) caster.SaveInterruptEffect(index);
            else caster.SaveInterruptEffect_unvisable(index);
        }
    }

    /// <summary>The place at which the skill aims, if that is not its target.</summary>
    private Vector3? PlaceOf(SkillActionData info, SkillConfig skill) => skill.skillmid switch
    {
        1 when info.realTargets is { Count: > 0 } targets => getEffectCentrePos(targets),
        2 or 3 or 4 when info.effectPos is [var x, ..] place =>
            new Vector3((float)x, (float)place.ElementAtOrDefault(1), (float)place.ElementAtOrDefault(2)) / 1000,
        _ => null,
    };

    /// <summary>The middle of some units on the ground. Units that are gone count as if they stood in the middle of the world.</summary>
    private Vector3 getEffectCentrePos(List<uint> units)
    {
        var places = units.Select(unit => Scene?.GetRoleById(unit)).OfType<Role>().Select(static role => role.Position);
        // A single unit keeps its height, unlike the average below, which lies at height 0.
        if (units.Count == 1) return places.FirstOrDefault();
        // The divisor is the number of ids, not of units found: x 2 and 6 with a third unit gone
        // give 8 / 3, about 2.67.
        return places.Aggregate(Vector3.Zero, (sum, place) => sum + place with { Y = 0 } / units.Count);
    }

    private void SaveClassifyMapEffect(int classify, int index)
    {
        if (!m_listClassifyMapEffect.TryGetValue(classify, out var effects)) m_listClassifyMapEffect[classify] = effects = [];
        // Iterates over a copy, because OnEffectRemove takes the index out of this very list,
        // which would break the loop.
        foreach (var earlier in effects.ToArray())
        {
            EffectManager.GetInst().RemoveEffect(earlier);
            OnEffectRemove(earlier);
        }
        // Added only after the loop, or the new effect would be removed with the earlier ones.
        effects.Add(index);
    }

    private void OnEffectRemove(int index)
    {
        foreach (var effects in mapSkillEffect.Values)
        {
            // The search stops at the first unit that has the index, since CreateEffect and
            // Remember record it under one unit.
            if (effects.Remove(index)) break;
        }
        foreach (var effects in m_listClassifyMapEffect.Values) effects.Remove(index);
    }
}
