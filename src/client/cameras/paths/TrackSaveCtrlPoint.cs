using System.Numerics;

namespace Model;

/// <summary>A point that pulls a path, as its text has it.</summary>
public sealed class TrackSaveCtrlPoint
{
    public Vector3 Position;
}
