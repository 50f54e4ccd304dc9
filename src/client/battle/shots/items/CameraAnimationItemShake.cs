using System.Numerics;

namespace zub;

/// <summary>Shakes the camera along its parent's axes.</summary>
public sealed class CameraAnimationItemShake : CameraAnimationItemShakeBase
{
    /// <summary>The widest swing, in units of the world and in degrees.</summary>
    public Vector3 position, rotation;

    public int cycleCount;

    /// <summary>By this share each swing is weaker than the one before.</summary>
    public float decay;

    public bool noise;
}
