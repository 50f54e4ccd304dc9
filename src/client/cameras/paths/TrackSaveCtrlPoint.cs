using System.Numerics;

namespace Model;

public sealed class TrackSaveCtrlPoint
{
    public Vector3 Position;
}
