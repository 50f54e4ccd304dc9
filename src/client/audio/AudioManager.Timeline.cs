using Engine;
using zub.config;

namespace zub.util;

public sealed partial class AudioManager
{
    private SkillTimeline? delayTimelineSound;

    /// <summary>Announces the presentation of a skill; sounds that still wait when it begins are pushed back.</summary>
    public void ShowTimelineAudio(SkillShowConfig showCfg, int timeline) =>
        delayTimelineSound = new SkillTimeline(showCfg, Clock.Now);

    public void ClearTimelineAudio()
    {
        delayTimelineSound = null;
        audioSourceDic.Clear();
    }

    private void PushBackForTimeline()
    {
        if (delayTimelineSound == null) return;
        var shift = delayTimelineSound.TakeShift(Clock.Now);
        foreach (var sound in delaySound) sound.delayTime += shift;
        if (delayTimelineSound.IsOver) ClearTimelineAudio();
    }
}
