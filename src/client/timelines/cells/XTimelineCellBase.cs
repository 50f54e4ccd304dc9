using Engine;

namespace Qelix;

/// <summary>
/// A span of time on a track, both ends included. It hears when the sampled time enters and leaves it, in both directions;
/// a jump over the whole span enters and leaves it without a sample.
/// </summary>
public abstract class XTimelineCellBase : Component
{
    [Stored] private float _startTime;
    [Stored] private float _length;
    [Stored] private string? _label;
    [Stored] private bool _disabled;
    [Stored] private Color _bgColor = new(0, 1, 1, 0.5f);

    private XTimelineTrackBase? _parent;
    private XTimeline? _root;
    private bool _entered;
    private bool _exited;

    private enum Side
    {
        Before,
        Within,
        After,
    }

    /// <summary>As the author wrote it, whatever a kind of cell makes of it.</summary>
    public float BaseStartTime { get => _startTime; set => _startTime = value; }

    public float BaseLength { get => _length; set => _length = value; }

    public virtual float StartTime { get => _startTime; set => _startTime = value; }

    public virtual float Length { get => _length; set => _length = value; }

    public string Label { get => string.IsNullOrEmpty(_label) ? Name : _label; set => _label = value; }

    public bool Disabled { get => _disabled; set => _disabled = value; }

    /// <summary>Its colour for authors.</summary>
    public virtual Color BgColor { get => _bgColor; set => _bgColor = value; }

    /// <summary>The track on the object above.</summary>
    public XTimelineTrackBase? Parent => _parent ??= Transform.Parent?.Object.Get<XTimelineTrackBase>();

    public XTimeline? Root => _root ??= Parent?.Parent;

    /// <summary>The time came over the start.</summary>
    public virtual void OnEnter()
    {
    }

    /// <summary>The time went back before the start.</summary>
    public virtual void OnEnterReverse()
    {
    }

    /// <summary>The sampled time lies in the span.</summary>
    public abstract void Simple(float time);

    /// <summary>The time came over the end.</summary>
    public virtual void OnExit()
    {
    }

    /// <summary>The time came back over the end.</summary>
    public virtual void OnExitReverse()
    {
    }

    public void Simple(float time, float lastTime)
    {
        var (now, last) = (SideOf(time), SideOf(lastTime));
        if (now != Side.Before && last == Side.Before) Enter();
        if (now == Side.After && last != Side.After) Exit();
        if (now != Side.After && last == Side.After) ExitReverse();
        if (now == Side.Before && last != Side.Before) EnterReverse();
        if (now == Side.Within) Simple(time);
    }

    public void Enter()
    {
        if (_entered) return;
        _entered = true;
        OnEnter();
    }

    public void EnterReverse()
    {
        if (!_entered) return;
        _entered = false;
        OnEnterReverse();
    }

    public void Exit()
    {
        if (_exited) return;
        _exited = true;
        OnExit();
    }

    public void ExitReverse()
    {
        if (!_exited) return;
        _exited = false;
        OnExitReverse();
    }

    private Side SideOf(float time) =>
        time < StartTime ? Side.Before : time <= StartTime + Length ? Side.Within : Side.After;
}
