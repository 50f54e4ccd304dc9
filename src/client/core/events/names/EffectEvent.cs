namespace zub.evt;

/// <summary>Names of the events about camera effects.</summary>
public static class EffectEvent
{
    public const string EFFECT_EVENT_CAMERA_SHAKE = "effect.evt.camera.shake";
}
