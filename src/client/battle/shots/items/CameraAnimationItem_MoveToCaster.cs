using System.Numerics;

namespace zub;

/// <summary>Goes a share of the way to the caster.</summary>
public sealed class CameraAnimationItem_MoveToCaster : CameraAnimationItemBase
{
    /// <summary>The way begins at the camera; with <see cref="fixedDistance"/> at its resting place.</summary>
    public bool sampleMove;

    /// <summary>The way begins as far from the caster as the resting place is.</summary>
    public bool fixedDistance;

    public float distanceScale = 1;

    /// <summary>0 stays at the beginning of the way, 1 ends at the caster.</summary>
    public float percent;

    public Vector3 finalOffset;
}
