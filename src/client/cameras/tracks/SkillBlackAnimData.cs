/// <summary>The darkness that one skill brings.</summary>
public sealed class SkillBlackAnimData(SkillBlackAnimFrames frames, int skillid, uint unitid, int timelineId) : SkillTrack(unitid, timelineId)
{
    public int skillid { get; } = skillid;

    public bool IsEnd => frames.keyFrames is not [.., var last] || Elapsed < 0 || Elapsed > last.tm;

    /// <summary>How dark it is now; not at all before the first key.</summary>
    public float Darkness
    {
        get
        {
            var (keys, now) = (frames.keyFrames, Elapsed);
            var next = 0;
            while (next < keys.Count && keys[next].tm <= now) next++;
            if (next == 0) return 0;
            var from = keys[next - 1];
            if (next == keys.Count) return from.col.A;
            var to = keys[next];
            return float.Lerp(from.col.A, to.col.A, (now - from.tm) / (to.tm - from.tm));
        }
    }
}
