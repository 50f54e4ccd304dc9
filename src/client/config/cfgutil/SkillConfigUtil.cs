using zub.config;
using zub.util;

namespace zub.cfgutil;

/// <summary>How long the presentation of a skill lasts, in seconds. A skill's key is its number × 100 + its level.</summary>
public static class SkillConfigUtil
{
    private const int Repeated = 2;

    public static float GetSkillEffectLiveTime(int skillID)
    {
        var skill = ConfigAsset.Instance.GetById<SkillConfig>(skillID);
        return skill?.casttype is [Repeated or 4 or 5, ..] && Casts(skill, out var time)
            ? time + skill.starttm / 1000f + skill.synctime / 1000f
            : 0;
    }

    public static float GetSkillAnimaLiveTime(int skillID)
    {
        var skill = ConfigAsset.Instance.GetById<SkillConfig>(skillID);
        return skill?.casttype is [Repeated, ..] && Casts(skill, out var time) ? skill.starttm / 1000f + time : 0;
    }

    /// <summary>The time of all repeats: casttype holds the kind, the interval in ms and the number of repeats.</summary>
    private static bool Casts(SkillConfig skill, out float time)
    {
        if (skill.casttype is [_, var interval, var repeats])
        {
            time = interval / 1000f * repeats;
            return true;
        }
        time = 0;
        LoggerHelper.Error("skill casettype error, skill id：" + skill.id, true);
        return false;
    }
}
