/*
 * Parses the time texts of a skill's look into frames and hands them to the shared SkillTimeAnim,
 * for the cast and for the hit. FramesOf keeps each result by look id, in one table per kind.
 * Neither show method asks checkSkillTimeAnim, so that is left to the caller.
 */
using zub.config;
using zub.model;

namespace zub.skill;

/// <summary>Lets skills slow the game down or speed it up.</summary>
public sealed partial class SkillStageHandler
{
    /// <summary>The frames for each look of skills; null for one that leaves the speed as it is.</summary>
    private readonly Dictionary<int, SkillTimeAnimFrames?> skillTimes = [];

    private readonly Dictionary<int, SkillTimeAnimFrames?> skillHitEffectTimes = [];

    public bool checkSkillTimeAnim(SkillConfig skillCfg, battleSide roleType)
    {
        if (Scene?.Field.Type == eClientFightType.LEVELSHOW) return false;
        if (skillCfg.tp is not (SkillType.USESKILL_MAIN or SkillType.USESKILL_SPECIAL or SkillType.USESKILL_COMBO or SkillType.USESKILL_ACTION_SPECIAL)) return false;
        // No scene or no switches counts as allowed; otherwise 0 in allyskillspeed refuses SELF,
        // and 0 in enemyskillspeed refuses ENEMY.
        return Scene?.GetDupswitchConfig() is not { } switches || roleType switch
        {
            battleSide.SELF => switches.allyskillspeed != 0,
            battleSide.ENEMY => switches.enemyskillspeed != 0,
            _ => true,
        };
    }

    /// <summary>A hit changes the speed unless another skill was the last to do so.</summary>
    public void showSkillHitEffectTimeAnim(SkillShowConfig cfg, SkillConfig skillCfg, uint unitid, int timelineId)
    {
        if (!SkillTimeAnim.Instance.CheckPlayHitEffectTimeAnim(skillCfg.skillid)) return;
        if (FramesOf(skillHitEffectTimes, cfg.id, cfg.hitSpecialtime) is not { } frames) return;
        SkillTimeAnim.Instance.Clear();
        SkillTimeAnim.Instance.Show(frames, skillCfg.skillid, unitid, timelineId, true);
    }

    /// <summary>
    /// Clears even when the look has no frames, whereas a hit without frames returns before its
    /// Clear.
    /// </summary>
    private void showSkillTimeAnim(SkillShowConfig cfg, SkillConfig skillCfg, uint unitid, int timelineId)
    {
        SkillTimeAnim.Instance.Clear();
        if (FramesOf(skillTimes, cfg.id, cfg.specialtime) is { } frames)
        {
            SkillTimeAnim.Instance.Show(frames, skillCfg.skillid, unitid, timelineId, false);
        }
    }

    private static void removeSkillTimeAnim(uint unitid, int skillid) => SkillTimeAnim.Instance.Remove(unitid, skillid);

    private static SkillTimeAnimFrames? FramesOf(Dictionary<int, SkillTimeAnimFrames?> known, int look, string? text)
    {
        if (known.TryGetValue(look, out var frames)) return frames;
        // An empty text stores null as the answer; a text that fails to parse stores nothing, so
        // the next call parses it again.
        if (!string.IsNullOrEmpty(text) && !(frames = new SkillTimeAnimFrames()).Parse(text)) return null;
        return known[look] = frames;
    }
}
