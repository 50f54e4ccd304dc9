using System.Numerics;

namespace zub;

/// <summary>Shakes the camera along the line from the caster to the target.</summary>
public sealed class CameraAnimationItemShakeInline : CameraAnimationItemShakeBase
{
    public int cycleCount;

    /// <summary>By this share each swing is weaker than the one before.</summary>
    public float decay;

    /// <summary>Degrees by which the line is turned.</summary>
    public Vector3 offset;

    /// <summary>The widest swing.</summary>
    public float scale;
}
