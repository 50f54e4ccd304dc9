using zub.config;

namespace zub.util;

/// <summary>
/// The presentation of a special skill, which holds everything else up: when it begins, the sounds that wait are pushed
/// back by its length. Times are seconds.
/// </summary>
internal sealed class SkillTimeline(SkillShowConfig showCfg, float now)
{
    private readonly float lead = showCfg.tlstarttime / 1000f;
    private readonly float skip = showCfg.timelineskip / 1000f;
    private readonly float keep = showCfg.tlkeeptime / 1000f;
    private bool hasBegun;

    /// <summary>A presentation that skips ahead is forgotten as soon as it has begun.</summary>
    public bool IsOver => hasBegun && skip > 0;

    /// <summary>By how much to push the waiting sounds back: 0 except in the first frame of the presentation.</summary>
    public float TakeShift(float time)
    {
        if (hasBegun || time < now + lead) return 0;
        hasBegun = true;
        return skip < 0 ? 0 : lead + keep - skip;
    }
}
