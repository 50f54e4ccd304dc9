using Engine;

namespace zub.model;

/// <summary>How an effect shakes the camera. Times are seconds.</summary>
[Stored]
public sealed class CameraShakeData
{
    public float totalTime = 0.4f;

    /// <summary>The length of half a swing.</summary>
    public float onceTime = 0.1f;

    public float rangeMin = 0.2f;
    public float rangeMax = 0.5f;
}
