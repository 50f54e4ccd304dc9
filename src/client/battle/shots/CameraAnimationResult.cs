using System.Numerics;

namespace zub;

/// <summary>
/// Where the shots have the battle's camera in this frame: after the moves, and at last with what shakes it. Places are in
/// the space of its parent, angles in degrees.
/// </summary>
public static class CameraAnimationResult
{
    public static Vector3 CurPos { get; internal set; }

    public static Vector3 CurRot { get; internal set; }

    public static Vector3 FinalPos { get; internal set; }

    public static Vector3 FinalRot { get; internal set; }
}
