using Engine;

namespace Qelix;

/// <summary>A span of time on a track. It hears when the sampled time enters and leaves it, in both directions.</summary>
public abstract class XTimelineCellBase : Component
{
    public virtual float StartTime { get; set; }

    public virtual float Length { get; set; }

    public virtual XTimelineTrackBase? Parent => null;

    public virtual XTimeline? Root => null;

    public virtual void OnEnter()
    {
    }

    public virtual void OnEnterReverse()
    {
    }

    /// <summary>The sampled time lies in the span.</summary>
    public abstract void Simple(float time);

    public virtual void OnExit()
    {
    }

    public virtual void OnExitReverse()
    {
    }

    public void Simple(float time, float lastTime)
    {
    }
}
