using Engine;
using zub.model;

namespace zub.service;

/// <summary>One shake of the camera, and the seconds after which an effect brings it.</summary>
[Stored]
public sealed class EffectToCameraShakeData
{
    public float shakeTimePoint;
    public CameraShakeData cameraShakeData = new();
}
