/// <summary>The change of speed that runs, and the skill it belongs to.</summary>
public sealed class SkillTimeAnimData(SkillTimeAnimFrames frames, int skillid, uint unitid, int timelineId, bool hitTimeEffect) : SkillTrack(unitid, timelineId)
{
    public int skillid { get; } = skillid;

    /// <summary>It belongs to a hit and gives way to other hits.</summary>
    public bool hitTimeEffect { get; } = hitTimeEffect;

    protected override float Delay => frames.keyFrames is [var first, ..] ? first.tm : float.PositiveInfinity;

    /// <summary>The last key only marks the end.</summary>
    public override bool IsEnd(float tm) => frames.keyFrames is not [.., var last] || Elapsed(tm) < 0 || Elapsed(tm) >= last.tm;

    /// <summary>The speed of the last key that has passed.</summary>
    public float Evaluate(float tm)
    {
        var scale = 1f;
        foreach (var key in frames.keyFrames)
        {
            if (key.tm > Elapsed(tm)) break;
            scale = key.scale;
        }
        return scale;
    }
}
