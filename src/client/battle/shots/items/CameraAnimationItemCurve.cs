using System.Numerics;
using Model;
using zub;

namespace CameraReform;

/// <summary>Leads the camera along an authored path.</summary>
public sealed class CameraAnimationItemCurve : CameraAnimationDataBase
{
    public TrackRoot? curveRoot;

    public TargetType targetType;

    /// <summary>From the anchor to the path.</summary>
    public Vector3 targetOffset;

    public ReadyToStart homingType;

    /// <summary>Seconds until the camera is at the beginning of the path.</summary>
    public float homeDuration;

    /// <summary>The number of an ease.</summary>
    public int homeCurve;

    public override float Length
    {
        get => length + homeDuration;
        set => length = value;
    }

    /// <summary>Where the path lies.</summary>
    public enum TargetType
    {
        Point = 0,
        Caster = 1,
        Injured = 2,
    }

    /// <summary>How the camera gets to the beginning of the path.</summary>
    public enum ReadyToStart
    {
        Lerp = 0,
        Cut = 1,
        Curve = 2,
    }
}
