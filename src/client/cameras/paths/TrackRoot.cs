using System.Numerics;
using Engine;

namespace Model;

/// <summary>A path of curved sections through authored nodes, with turns and fields of view along it. Places on it run from 0 to 1.</summary>
public sealed class TrackRoot : Component
{
    /// <summary>Measures the path anew.</summary>
    public void ReCalLength()
    {
    }

    public Vector3 GetPosition(float t) => default;

    public bool TryGetRot(float t, out Quaternion rot)
    {
        rot = Quaternion.Identity;
        return false;
    }

    public bool TryGetFov(float t, out float fov)
    {
        fov = 0;
        return false;
    }
}
