using System.Numerics;

namespace zub;

/// <summary>
/// Where the battle's camera is in this frame: after the moves, and at last with what shakes it. Places are in the space of
/// its parent, angles in degrees.
/// </summary>
public sealed class CameraAnimationResult
{
    public Vector3 CurPos { get; set; }

    public Vector3 CurRot { get; set; }

    public Vector3 FinalPos { get; set; }

    public Vector3 FinalRot { get; set; }
}
