/*
 * Gives the darkness of one skill as a colour interpolated between timed keys, on the clock kept
 * by its base class.
 */
using System.Numerics;
using Engine;

/// <summary>The darkness that one skill brings.</summary>
public sealed class SkillBlackAnimData(SkillBlackAnimFrames frames, int skillid, uint unitid, int timelineId) : SkillTrack(unitid, timelineId)
{
    public int skillid { get; } = skillid;

    protected override float Delay => frames.keyFrames is [var first, ..] ? first.tm : 0;

    /// <summary>
    /// Without keys it is over at once; at exactly the last key's time it still runs.
    /// </summary>
    public override bool IsEnd(float tm) => frames.keyFrames is not [.., var last] || Elapsed(tm) < 0 || Elapsed(tm) > last.tm;

    /// <summary>Its colour; the alpha says how dark it is.</summary>
    public Color Evaluate(float tm)
    {
        var (keys, now) = (frames.keyFrames, Elapsed(tm));
        var next = 0;
        while (next < keys.Count && keys[next].tm <= now) next++;
        if (next == 0 || next == keys.Count) return keys.Count > 0 ? keys[Math.Max(next - 1, 0)].col : Color.Clear;
        var (from, to) = (keys[next - 1], keys[next]);
        // The search leaves from.tm <= now < to.tm, so the divisor is above 0: alpha 0 at 1 s and
        // 0.8 at 3 s give 0.4 at 2 s.
        return Vector4.Lerp(from.col, to.col, (now - from.tm) / (to.tm - from.tm));
    }
}
