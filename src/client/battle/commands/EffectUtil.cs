using Engine;
using zub;
using zub.battlescene;
using zub.config;
using zub.skill;
using zub.view;

/// <summary>The battle's camera and picture as scripts and skills command them; without a battle camera nothing happens.</summary>
public static partial class EffectUtil
{
    public static UICameraEffect? uiCameraEffect => UICameraEffect.Instance;

    public static CameraCtrl? cameraCtrl => CameraCtrl.Current.Alive() ? CameraCtrl.Current : null;

    public static Transform? GetCameraTrans() => cameraCtrl?.Transform;

    public static void StopCustomAnim()
    {
    }

    public static void CustomAnimBreak(int skillid)
    {
    }

    public static void ClearDark(bool b)
    {
    }

    public static void ResetDark(float value)
    {
    }

    public static void ShowNormalSkillBlack(bool b, int animtype, int skillid)
    {
    }

    public static void ShowSkillBlack(SkillBlackAnimFrames frames, int skillid, uint unitid, int timelineId, Action<uint, bool>? onEndCb)
    {
    }

    public static void PauseSkillBlack(bool pause, uint unitid)
    {
    }

    public static void RemoveBlack(uint unitid, int skillid)
    {
    }

    public static void ShowSkillEnv(int effectIndex, int envType, float delayTm, float liveTm, uint unitid, int timelineId, Action<uint>? onEndCb)
    {
    }

    public static void PauseSkillEnv(bool pause, uint unitid)
    {
    }

    public static void RemoveEnv(uint unitid)
    {
    }

    public static void RemoveAllEvn(uint unitid)
    {
    }

    public static void RemoveEnvByTimeline(int timelineId)
    {
    }

    public static void RemoveEnvByType(int envType)
    {
    }

    public static void ClearEnv()
    {
    }

    public static void SetRoleEffect(SkillShowConfig cfg, SkillActionData data, IBattleScene scene, int timelineId)
    {
        if (cameraCtrl?.Object is { } rig && rig.Get<CameraEffect>() != null) rig.GetOrAddComponent<SkillRoleEffect>().Show(cfg, data, scene, timelineId);
    }

    public static void OnRoleEffectBreak(SkillActionData data) => cameraCtrl?.Object.Get<SkillRoleEffect>()?.OnInterrupt(data);

    public static void OnRoleEffectEnd() => cameraCtrl?.Object.Get<SkillRoleEffect>()?.OnSkillEnd();
}
