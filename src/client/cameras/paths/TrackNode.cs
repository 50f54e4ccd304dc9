using System.Numerics;
using Engine;

namespace Model;

/// <summary>A place that a path runs through.</summary>
public sealed class TrackNode : Component
{
    public float Fov = 60;

    /// <summary>The nodes before and after this one.</summary>
    public TrackNode? FrontNode, NextNode;

    [Stored] private TrackCtrlPoint? _ctrlPoint1, _ctrlPoint2;

    /// <summary>Pulls the section after this node. A point that is set hangs below the node from then on.</summary>
    public TrackCtrlPoint? CtrlPoint1 { get => _ctrlPoint1; set => Hang(ref _ctrlPoint1, value); }

    /// <summary>Pulls the section before this node.</summary>
    public TrackCtrlPoint? CtrlPoint2 { get => _ctrlPoint2; set => Hang(ref _ctrlPoint2, value); }

    public Vector3 Position { get => Transform.Position; set => Transform.Position = value; }

    public Vector3 LocalPosition { get => Transform.LocalPosition; set => Transform.LocalPosition = value; }

    /// <summary>Forgets its neighbours.</summary>
    public void Clear() => (FrontNode, NextNode) = (null, null);

    /// <summary>For whoever takes its points for other nodes.</summary>
    internal void ForgetPoints() => (_ctrlPoint1, _ctrlPoint2) = (null, null);

    private void Hang(ref TrackCtrlPoint? place, TrackCtrlPoint? point)
    {
        if (!point.Alive()) return;
        place = point;
        point.Transform.SetParent(Transform, false);
    }
}
