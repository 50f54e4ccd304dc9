using System.Numerics;
using Engine;

namespace Model;

/// <summary>A path of curved sections through authored nodes, with turns and fields of view along it. Places on it run from 0 to 1.</summary>
public sealed class TrackRoot : Component
{
    private const int PiecesPerSection = 30;

    public TrackNode[] Nodes = [];
    public TrackFovNode[] FovNodes = [];
    public TrackRotNode[] RotNodes = [];

    private float[] _sectionLength = [];
    private float _trackTotal;
    private TrackFovNode[] _sortedFovNodes = [];
    private TrackRotNode[] _sortedRotNodes = [];

    public TrackNode? Final => Nodes is [.., var last] ? last : null;

    /// <summary>Measures the path anew.</summary>
    public void ReCalLength()
    {
        _sectionLength = new float[Math.Max(0, Nodes.Length - 1)];
        for (var i = 0; i < _sectionLength.Length; i++)
        {
            var (start, pull, pullBack, end) = SectionAt(i);
            _sectionLength[i] = BezierUtils.BezierLength(start, pull, pullBack, end, PiecesPerSection);
        }
        _trackTotal = _sectionLength.Sum();
        _sortedFovNodes = [.. FovNodes.OrderBy(static key => key.Percent)];
        _sortedRotNodes = [.. RotNodes.OrderBy(static key => key.Percent)];
    }

    /// <summary>The place in the world; the world's middle for a path without a section.</summary>
    public Vector3 GetPosition(float t)
    {
        var (i, share) = Find(t);
        if (i < 0) return Vector3.Zero;
        var (start, pull, pullBack, end) = SectionAt(i);
        return BezierUtils.CalculateThreePowerBezierPoint(share, start, pull, pullBack, end);
    }

    /// <summary>The section in which a place lies; -1 for a path without one.</summary>
    public int Percent2Index(float t) => Find(t).Section;

    /// <summary>How much of its section lies before a place.</summary>
    public float Percent2SectionPercent(float t) => Find(t).Share;

    /// <summary>The way between two places.</summary>
    public float GetLength(float from, float to) => Math.Clamp(_trackTotal * to - _trackTotal * from, 0, _trackTotal);

    /// <summary>Gives its parts back, for other paths.</summary>
    public void Dispose() => TrackManager.Instance.Collect(this);

    /// <summary>Which way to look in the world; false before the first key and after the last.</summary>
    public bool TryGetRot(float t, out Quaternion rot)
    {
        t = Math.Clamp(t, 0, 1);
        var next = Array.FindIndex(_sortedRotNodes, key => t <= key.Percent);
        rot = Quaternion.Identity;
        if (next < 1) return false;
        var (from, to) = (_sortedRotNodes[next - 1], _sortedRotNodes[next]);
        rot = Quaternion.Slerp(from.Transform.Rotation, to.Transform.Rotation, (t - from.Percent) / (to.Percent - from.Percent));
        return true;
    }

    /// <summary>How wide to see, in degrees; false before the first key and after the last.</summary>
    public bool TryGetFov(float t, out float fov)
    {
        t = Math.Clamp(t, 0, 1);
        var next = Array.FindIndex(_sortedFovNodes, key => t <= key.Percent);
        fov = 0;
        if (next < 1) return false;
        var (from, to) = (_sortedFovNodes[next - 1], _sortedFovNodes[next]);
        fov = float.Lerp(from.Fov, to.Fov, (t - from.Percent) / (to.Percent - from.Percent));
        return true;
    }

    private (int Section, float Share) Find(float t)
    {
        if (_sectionLength.Length == 0) return (-1, 0);
        var rest = _trackTotal * Math.Clamp(t, 0, 1);
        var i = 0;
        while (i < _sectionLength.Length - 1 && rest > _sectionLength[i]) rest -= _sectionLength[i++];
        return (i, _sectionLength[i] > 0 ? MathF.Min(1, rest / _sectionLength[i]) : 1);
    }

    /// <summary>A node without a point that pulls is a corner.</summary>
    private (Vector3 Start, Vector3 Pull, Vector3 PullBack, Vector3 End) SectionAt(int i)
    {
        var (from, to) = (Nodes[i], Nodes[i + 1]);
        return (from.Position, from.CtrlPoint1?.Position ?? from.Position, to.CtrlPoint2?.Position ?? to.Position, to.Position);
    }
}
