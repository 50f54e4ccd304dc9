using Engine;

namespace Qelix;

/// <summary>An authored timeline: its tracks hold cells that do something while the sampled time is in their span. Times are seconds.</summary>
public class XTimeline : Component
{
    [Stored] private List<XTimelineTrackBase> _tracks = [];
    [Stored] private string? _label;
    [Stored] private float _length = 1;
    [Stored] private float _lengthOffset;
    [Stored] private float _minLength = 1;

    /// <summary>Kept for authors.</summary>
    public bool HasChanged;

    private float _lastTime;
    private float _curTime;

    public List<XTimelineTrackBase> Tracks => _tracks;

    public virtual string? Label { get => _label; set => _label = value; }

    public virtual float Length { get => _length; set => _length = Math.Max(value, _minLength); }

    public virtual float MinLength { get => _minLength; set => _minLength = value; }

    /// <summary>How much longer it lasts than its cells.</summary>
    public float LengthOffset { get => _lengthOffset; set => _lengthOffset = value; }

    /// <summary>The part that an author looks at.</summary>
    [Stored("_minViewTime")]
    public virtual float MinViewTime { get; set; }

    [Stored("_maxViewTime")]
    public virtual float MaxViewTime { get; set; }

    /// <summary>The end of its last cell, and what it lasts longer.</summary>
    public virtual float ValidLength
    {
        get
        {
            var end = 0f;
            foreach (var track in _tracks)
            {
                foreach (var cell in track.Cells) end = Math.Max(end, cell.StartTime + cell.Length);
            }
            return end + _lengthOffset;
        }
    }

    /// <summary>The time sampled last; setting it samples the timeline there.</summary>
    public float Current { get => _curTime; set => Simple(value); }

    /// <summary>Samples all tracks. Cells hear which way the time went since the last sample.</summary>
    public void Simple(float time)
    {
        _curTime = time;
        foreach (var track in _tracks)
        {
            if (!track.Disabled) track.Simple(time, _lastTime);
        }
        _lastTime = time;
    }

    /// <summary>Takes back to the start what its cells have done.</summary>
    public void Stop()
    {
        foreach (var track in _tracks) track.Simple(0, _lastTime);
        _lastTime = _curTime = 0;
    }
}
