using System.Numerics;

namespace Model;

public sealed class TrackRotSaveNode
{
    public float Percent;
    public Vector3 Rotation;
}
