/// <summary>The change of speed that runs, and the skill it belongs to.</summary>
public sealed class SkillTimeAnimData(SkillTimeAnimFrames frames, int skillid, uint unitid, int timelineId, bool hitTimeEffect) : SkillTrack(unitid, timelineId)
{
    public int skillid { get; } = skillid;

    /// <summary>It belongs to a hit and gives way to other hits.</summary>
    public bool hitTimeEffect { get; } = hitTimeEffect;

    protected override float Delay => frames.keyFrames is [var first, ..] ? first.tm : float.PositiveInfinity;

    /// <summary>The last key only marks the end.</summary>
    public override bool IsEnd(float tm) => frames.keyFrames is not [.., var last] || Elapsed(tm) < 0 || Elapsed(tm) >= last.tm;

    /// <summary>
    /// The mean speed of some seconds to come, counted at the speed that the player has chosen. However long a frame is, the
    /// track so comes as far as in many short ones. A key without a speed changes nothing.
    /// </summary>
    public float Evaluate(float tm, float seconds = 0)
    {
        var began = Elapsed(tm);
        var (at, left, scale) = (began, seconds, 1f);
        foreach (var key in frames.keyFrames)
        {
            if (key.tm > at)
            {
                var needed = (key.tm - at) / scale;
                if (needed >= left) return at == began ? scale : (at - began + left * scale) / seconds;
                (at, left) = (key.tm, left - needed);
            }
            if (key.scale > 0) scale = key.scale;
        }
        return at == began ? 1 : (at - began + left) / seconds;
    }
}
