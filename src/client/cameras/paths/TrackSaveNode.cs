using System.Numerics;

namespace Model;

/// <summary>A node of a path, as its text has it.</summary>
public sealed class TrackSaveNode
{
    public Vector3 Position;

    /// <summary>Nodes are never turned.</summary>
    public Vector3 Rotation;

    public TrackSaveCtrlPoint CtrlPoint1 = new(), CtrlPoint2 = new();
}
