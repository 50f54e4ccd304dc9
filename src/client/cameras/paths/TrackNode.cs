using System.Numerics;
using Engine;

namespace Model;

/// <summary>A place that a path runs through.</summary>
public sealed class TrackNode : Component
{
    /// <summary>Pulls the section after this node.</summary>
    public TrackCtrlPoint? CtrlPoint1;

    /// <summary>Pulls the section before this node.</summary>
    public TrackCtrlPoint? CtrlPoint2;

    public Vector3 Position => Transform.Position;
}
