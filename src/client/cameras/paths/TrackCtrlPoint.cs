using System.Numerics;
using Engine;

namespace Model;

/// <summary>Pulls the curve that leaves or reaches a node of a path.</summary>
public sealed class TrackCtrlPoint : Component
{
    public Vector3 Position { get => Transform.Position; set => Transform.Position = value; }

    public Vector3 LocalPosition { get => Transform.LocalPosition; set => Transform.LocalPosition = value; }
}
