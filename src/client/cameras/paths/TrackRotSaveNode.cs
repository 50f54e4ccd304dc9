using System.Numerics;

namespace Model;

/// <summary>Which way to look at a place of a path, as its text has it.</summary>
public sealed class TrackRotSaveNode
{
    public float Percent;
    public Vector3 Rotation;
}
