using Engine;

namespace Qelix;

/// <summary>One track of a timeline: cells that are sampled in their order, so that later ones win.</summary>
public class XTimelineTrackBase : Component
{
    [Stored] private List<XTimelineCellBase> _cells = [];
    [Stored] private string? _label;
    [Stored] private bool _disabled;
    [Stored] private Color _bgColor = new(0.5f, 0.5f, 0.5f, 0.3f);

    private XTimeline? _parent;

    public List<XTimelineCellBase> Cells => _cells;

    /// <summary>The timeline on the object above.</summary>
    public virtual XTimeline? Parent => _parent ??= Transform.Parent?.Object.Get<XTimeline>();

    public virtual string? Label { get => _label; set => _label = value; }

    /// <summary>Its colour for authors.</summary>
    public virtual Color BgColor { get => _bgColor; set => _bgColor = value; }

    public virtual bool Disabled { get => _disabled; set => _disabled = value; }

    public void Simple(float time, float lastTime)
    {
        foreach (var cell in _cells)
        {
            if (!cell.Disabled) cell.Simple(time, lastTime);
        }
    }
}
