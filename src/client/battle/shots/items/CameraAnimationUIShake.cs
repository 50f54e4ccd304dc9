using System.Numerics;

namespace zub;

/// <summary>Shakes marked parts of the interface around their place.</summary>
public sealed class CameraAnimationUIShake : CameraAnimationUIItemBase
{
    /// <summary>The widest swing, in pixels of the interface and in degrees.</summary>
    public Vector3 position, rotation;

    public int cycleCount;

    /// <summary>By this share each swing is weaker than the one before.</summary>
    public float decay;

    public bool noise;
}
