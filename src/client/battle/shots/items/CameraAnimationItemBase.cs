using System.Numerics;

namespace zub;

/// <summary>Moves the battle's camera. Places are in the space of the camera's parent, angles in degrees.</summary>
public abstract class CameraAnimationItemBase : CameraAnimationDataBase
{
    /// <summary>It also turns the camera to <see cref="rotation"/>.</summary>
    public bool rotationEnable;

    public Vector3 rotation;

    public Vector3 positionOffset;

    /// <summary>One for each axis.</summary>
    public CameraItemLockType[] lockTypes = new CameraItemLockType[3];
}
