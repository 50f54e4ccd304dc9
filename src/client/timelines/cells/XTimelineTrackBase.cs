using Engine;

namespace Qelix;

/// <summary>One track of a timeline: cells that are sampled in their order.</summary>
public class XTimelineTrackBase : Component
{
    [Stored] private List<XTimelineCellBase> _cells = [];

    public List<XTimelineCellBase> Cells => _cells;

    public virtual bool Disabled { get; set; }

    public virtual XTimeline? Parent => null;

    public void Simple(float time, float lastTime)
    {
    }
}
