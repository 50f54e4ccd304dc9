/*
 * Passes commands from scripts about darkening and surroundings on to the effect component of the
 * battle camera, and those about role effects to a second component on the same object. Nothing is
 * stored here: both are looked up through the camera rig at each call, so a command reaches the
 * camera that is current then. Without one, calls do nothing and return normally.
 */
using Engine;
using zub;
using zub.battlescene;
using zub.config;
using zub.skill;

/// <summary>How skills darken the picture and cover it with their surroundings.</summary>
public static partial class EffectUtil
{
    private static CameraEffect? Picture => cameraCtrl?.cameraEffect;

    /// <summary>
    /// Reading this has a side effect: it adds the component if the camera's object has none, even
    /// when the caller only wants to end an effect.
    /// </summary>
    private static SkillRoleEffect? RoleEffect => Picture?.Object.GetOrAddComponent<SkillRoleEffect>();

    [Lua]
    public static void ClearDark(bool b) => Picture?.ClearDark(b);

    [Lua]
    public static void ResetDark(float value)
    {
        // The test also puts the role effect component in place before the picture changes; a
        // non-null result means a picture was found, on which the "!" relies.
        if (RoleEffect != null) Picture!.ResetDark(value);
    }

    [Lua]
    public static void ShowNormalSkillBlack(bool b, int animtype, int skillid)
    {
        if (RoleEffect != null) Picture!.normalDark(b, animtype, skillid);
    }

    /// <summary>
    /// Without a picture onEndCb is dropped, not called, so a script must not depend on it to go
    /// on.
    /// </summary>
    [Lua]
    public static void ShowSkillBlack(SkillBlackAnimFrames frames, int skillid, uint unitid, int timelineId, Action<uint, bool>? onEndCb) =>
        Picture?.ShowSkillBlack(frames, skillid, unitid, timelineId, onEndCb);

    [Lua]
    public static void PauseSkillBlack(bool pause, uint unitid) => Picture?.PauseSkillBlack(pause, unitid);

    [Lua]
    public static void RemoveBlack(uint unitid, int skillid) => Picture?.RemoveBlack(unitid, skillid);

    [Lua]
    public static void ShowSkillEnv(int effectIndex, int envType, float delayTm, float liveTm, uint unitid, int timelineId, Action<uint>? onEndCb) =>
        Picture?.ShowSkillEvn(effectIndex, envType, delayTm, liveTm, unitid, timelineId, onEndCb);

    [Lua]
    public static void PauseSkillEnv(bool pause, uint unitid) => Picture?.PauseSkillEvn(pause, unitid);

    [Lua]
    public static void RemoveEnv(uint unitid) => Picture?.RemoveEvn(unitid);

    [Lua]
    public static void RemoveAllEvn(uint unitid) => Picture?.RemoveAllEvn(unitid);

    [Lua]
    public static void RemoveEnvByTimeline(int timelineId) => Picture?.RemoveByTimeline(timelineId);

    [Lua]
    public static void RemoveEnvByType(int envType) => Picture?.RemoveEnvByType(envType);

    [Lua]
    public static void ClearEnv() => Picture?.ClearEvn();

    [Lua]
    public static void SetRoleEffect(SkillShowConfig cfg, SkillActionData data, IBattleScene scene, int timelineId) =>
        RoleEffect?.Show(cfg, data, scene, timelineId);

    [Lua]
    public static void OnRoleEffectBreak(SkillActionData data) => RoleEffect?.OnInterrupt(data);

    [Lua]
    public static void OnRoleEffectEnd() => RoleEffect?.OnSkillEnd();

    public static void EndRoleEffects() => RoleEffect?.OnStageEnd();
}
