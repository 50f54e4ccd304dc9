using System.Numerics;

namespace zub;

/// <summary>How far a shaking thing is off its place, from the start (0) to the end (1) of the shake.</summary>
public static class ShakeHelper
{
    public static Vector3 GetPos(float percent, Vector3 positionShake, bool noise, int cycleCount, float decay) => default;

    public static Vector3 GetRot(float percent, Vector3 angleShake, bool noise, int cycleCount, float decay) => default;
}
