using zub.skill;

/// <summary>
/// Something that a unit's skill runs on the time of its battle timeline, which lasts until the track ends. It answers for
/// any time of that timeline.
/// </summary>
public abstract class SkillTrack(uint unitid, int timelineId)
{
    private readonly uint timelineObserverIdx = CombatTime.AddObserver(timelineId);

    /// <summary>The timeline's time when the track began.</summary>
    private float baseTm;

    private float? pausedAt;

    public uint unitid { get; } = unitid;

    public int timelineId { get; } = timelineId;

    /// <summary>The time of its timeline.</summary>
    public float Now => CombatTime.GetTime(timelineId);

    /// <summary>Seconds between the track's start and its effect.</summary>
    protected abstract float Delay { get; }

    public void Start(float tm) => (baseTm, pausedAt) = (tm, null);

    public float GetStartTm() => baseTm + Delay;

    public bool IsStarted(float tm) => Elapsed(tm) >= Delay;

    public abstract bool IsEnd(float tm);

    public void Pause(bool pause, float tm)
    {
        if (pause == pausedAt.HasValue) return;
        var elapsed = Elapsed(tm);
        if (!pause) baseTm = tm - elapsed;
        pausedAt = pause ? elapsed : null;
    }

    public virtual void Dispose() => CombatTime.RemoveObserver(timelineId, timelineObserverIdx);

    /// <summary>Seconds since it began, without its pauses. Below 0 its clock has begun anew, and the track is over.</summary>
    protected float Elapsed(float tm) => pausedAt ?? tm - baseTm;
}
