using Engine;
using zub.cfgutil;
using zub.config;
using zub.model;
using zub.util;

namespace zub.skill;

/// <summary>How dark the scene gets behind a main skill, and who stands out.</summary>
public sealed partial class SkillStageHandler
{
    /// <summary>The constant that tells how dark it gets, from 0 to 1.</summary>
    private const int Darkness = 100000036;

    /// <summary>The frames for each look of skills; null for one that leaves the scene as it is.</summary>
    private readonly Dictionary<int, SkillBlackAnimFrames?> skillBlacks = [];

    private void showSkillBlack(Stage stage)
    {
        var (info, caster, skill, look) = stage;
        if (Scene!.GetDupswitchConfig() is { } switches)
        {
            if ((caster.roleType == battleSide.SELF ? switches.allypauseblack : switches.enemypauseblack) == 0) return;
        }
        if (!skillBlacks.TryGetValue(look.id, out var frames)) skillBlacks[look.id] = frames = FramesOf(skill, look);
        if (frames == null) return;

        EffectUtil.ShowSkillBlack(frames, skill.id, info.unitid, info.timelineId, onBlackEnd);
        // Those of earlier skills are lifted anew when they are hit.
        Restore(0, true);
        darkening.Add(info.newskillid);
        // By the next frame the stage may be another one, and the battle over.
        var (battle, key, targets) = (Scene.Field, info.newskillid, info.realTargets?.ToArray() ?? []);
        TimerManager2.CallNextFrame(() =>
        {
            if (!battle.IsOver && darkening.Contains(key)) showRoleSkillBlackEffect(caster, stage.UnitId, skill, key, targets);
        });
    }

    private static SkillBlackAnimFrames? FramesOf(SkillConfig skill, SkillShowConfig look)
    {
        if (!string.IsNullOrEmpty(look.specialscreen))
        {
            var frames = new SkillBlackAnimFrames();
            if (frames.Parse(look.specialscreen)) return frames;
            LoggerHelper.Error("failed to parse specialscreen " + look.specialscreen, true);
        }
        return skill.shadetime > 0 ? createFrame(skill.shadetime, skill.shadetype) : null;
    }

    /// <summary>The scene darkens, stays so and brightens again, all within so many milliseconds.</summary>
    internal static SkillBlackAnimFrames createFrame(int tm, int shadetype)
    {
        var (darkening, brightening) = shadetype == 1 ? (0.4f, 0.7f) : (0.2f, 0.4f);
        var (end, dark) = (tm / 1000f, new Color(0, 0, 0, ConstantsConfigUtil.GetFloatVal(Darkness)));
        var frames = new SkillBlackAnimFrames();
        frames.keyFrames.AddRange([new(0, default), new(darkening, dark), new(end - brightening, dark), new(end, default)]);
        return frames;
    }

    /// <summary>Lifts the caster, those it hits, and the side of the fight that the skill names.</summary>
    private void showRoleSkillBlackEffect(Role caster, uint unitid, SkillConfig skillCfg, uint key, uint[] targets)
    {
        var others = Scene!.allRoles.Where(unit => skillCfg.noshadeex switch
        {
            1 => unit.Value.roleType != caster.roleType,
            2 => unit.Value.roleType == caster.roleType,
            3 => true,
            _ => false,
        });
        foreach (var id in targets.Prepend(unitid).Concat(others.Select(static unit => unit.Key)).Distinct().ToArray())
        {
            if (Shown(id) is { } unit) AddSkillCamObj(unit, key);
        }
    }
}
