using System.Numerics;

namespace zub;

/// <summary>Goes to a fixed place.</summary>
public sealed class CameraAnimationItem_MoveToPoint : CameraAnimationItemBase
{
    public Vector3 toPoint;
}
