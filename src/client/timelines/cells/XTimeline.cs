using Engine;

namespace Qelix;

/// <summary>An authored timeline: its tracks hold cells that do something while the sampled time is in their span.</summary>
public class XTimeline : Component
{
    [Stored] private List<XTimelineTrackBase> _tracks = [];

    public List<XTimelineTrackBase> Tracks => _tracks;

    /// <summary>The time sampled last; setting it samples the timeline there.</summary>
    public float Current { get; set; }

    /// <summary>The end of the last cell.</summary>
    public virtual float ValidLength => 0;

    public void Simple(float time)
    {
    }

    public void Stop()
    {
    }
}
