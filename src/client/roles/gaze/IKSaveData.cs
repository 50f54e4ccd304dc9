using System.Numerics;

namespace zub;

/// <summary>How models look around, or how they shake; one file for each of both.</summary>
public sealed class IKSaveData
{
    public Vector2 DefaultRangeX, DefaultRangeY;

    public float DefaultBodyWeight, DefaultHeadWeight;

    public IKShakeData? DefaultShake;

    public IKObj[]? Objs;

    public IKShakeObj[]? ShakeObjs;
}
