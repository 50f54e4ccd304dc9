using zub.skill;

/// <summary>Something that a unit's skill runs on the time of its battle timeline, which lasts until the track ends.</summary>
public abstract class SkillTrack
{
    private readonly uint timelineObserverIdx;

    /// <summary>The timeline's time when the track began.</summary>
    private float baseTm;

    private float? pausedAt;

    protected SkillTrack(uint unitid, int timelineId)
    {
        (this.unitid, this.timelineId) = (unitid, timelineId);
        timelineObserverIdx = CombatTime.AddObserver(timelineId);
        baseTm = CombatTime.GetTime(timelineId);
    }

    public uint unitid { get; }

    public int timelineId { get; }

    /// <summary>Seconds since it began, without its pauses. Below 0 its clock has begun anew, and the track is over.</summary>
    public float Elapsed => pausedAt ?? CombatTime.GetTime(timelineId) - baseTm;

    public void Pause(bool pause)
    {
        if (pause == pausedAt.HasValue) return;
        var elapsed = Elapsed;
        if (!pause) baseTm = CombatTime.GetTime(timelineId) - elapsed;
        pausedAt = pause ? elapsed : null;
    }

    public virtual void Dispose() => CombatTime.RemoveObserver(timelineId, timelineObserverIdx);
}
