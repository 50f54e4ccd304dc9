namespace zub.evt;

/// <summary>Names of the events about effects and how they are drawn.</summary>
public static class EffectEvent
{
    public const string EFFECT_EVENT_CAMERA_SHAKE = "effect.evt.camera.shake"; // CameraShakeData shake
    public const string QUALITY_CHANGE = "quality.change"; // int level
    public const string SCREEN_SPLIT_END = "loading.ScreenSplit.end";
    public const string PREPARE_STAGE_FINISH = "prepare.stage.finish";
}
