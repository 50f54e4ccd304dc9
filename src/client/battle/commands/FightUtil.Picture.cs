/*
 * Passes script calls for floating texts, effects and camera work to the scene, the EffectManager
 * and the CameraAnimationManager. Text calls exist with and without a uid, and their shorter forms
 * fill in a placeholder header. PlayEffect and CreateDeBarOverEffect both end in CreateEffect and
 * return its number, with 0 for a missing unit. The clearing calls differ in reach, from the whole
 * scene down to the skill stage of one unit.
 */
using System.Numerics;
using Engine;
using zub.config;
using zub.game.service.effect;
using zub.skill;
using zub.util;

namespace zub.BattleScene;

/// <summary>Texts, effects and cameras of the battle.</summary>
public static partial class FightUtil
{
    /// <summary>
    /// Passed by the overloads that take no header, so that the scene gets a header argument in
    /// either form.
    /// </summary>
    private const string NoHeader = "_";

    /// <param name="cfgid">The text's style.</param>
    [Lua]
    public static void ShowPopText(string uid, uint unitID, string txt, int cfgid) => ShowPopText(uid, unitID, NoHeader, txt, cfgid);

    [Lua]
    public static void ShowPopText(uint unitID, string txt, int cfgid) => ShowPopText(unitID, NoHeader, txt, cfgid);

    [Lua]
    public static void ShowPopText(string uid, uint unitID, string header, string txt, int cfgid) =>
        OnScene("ShowPopText error:", scene => scene.ShowPopText(uid, unitID, header, txt, cfgid));

    [Lua]
    public static void ShowPopText(uint unitID, string header, string txt, int cfgid) =>
        OnScene("ShowPopText error:", scene => scene.ShowPopText(unitID, header, txt, cfgid));

    /// <summary>Empty by design: scripts call it.</summary>
    [Lua]
    public static void SetPoptextShowIds(string s)
    {
    }

    /// <summary>
    /// A scene can be without a text player, and then there is nothing to dispose.
    /// </summary>
    [Lua]
    public static void DisposeAllText() => OnScene("ShowWinRoleAndCamera error:", static scene => scene.popTextPlayer?.DisposeAllText());

    [Lua]
    public static void ShowBloodAndPopTextRoot(bool isShow) =>
        OnScene("ShowBloodAndPopTextRoot  error:", scene => scene.ShowBloodAndPopTextRoot(isShow));

    [Lua]
    public static void ClearAllEffect() => OnScene("reset role error:", static scene => scene.ClearAllEffect());

    [Lua]
    public static void ClearAllEffectExceptKiller(LuaTable unitTable) =>
        OnScene("ClearAllEffect  error:", scene => scene.ClearEffectExceptKiller(unitTable));

    [Lua]
    public static void ClearWireData() => OnScene("ClearWireData error:", static scene => scene.ClearWireData());

    /// <summary>
    /// Tells the role that its skill stage was interrupted instead of removing effects by number,
    /// so whatever else the role does on an interruption happens too.
    /// </summary>
    [Lua]
    public static void CleanSkillEffect(uint unitid) => OnRole("CleanSkillEffect error:", unitid, static role => role.OnSkillStageInterrupt());

    [Lua]
    public static void CleanSkillEffectByClassify(uint unitid, int classify) =>
        OnRole("CleanSkillEffectByClassify error:", unitid, role => role.OnSkillStageInterruptByClassify(classify));

    /// <summary>Plays an effect on a unit, or at a place in thousandths where the effect has no bone; gives its number or 0.</summary>
    [Lua]
    public static int PlayEffect(string effectId, uint targetId, int ownId, float x, float y, float liveTime, float delayTime, float speed) =>
        Try("PlayEffect error:", () =>
        {
            // No battle and no row in EffectConfig are errors and throw, while an unknown target
            // is an ordinary case and gives 0. The target is checked first, so a wrong effectId
            // shows up only when the target exists.
            var scene = curScene ?? throw new InvalidOperationException("no battle is shown");
            if (scene.GetRoleById(targetId) is not { } target) return 0;
            var effect = ConfigAsset.Instance.GetById<EffectConfig>(effectId) ?? throw new ArgumentException($"EffectConfig has no row {effectId}");
            // Thousandths become units of the world, and the script's y becomes depth: x 1500 and
            // y -250 give (1.5, 0, -0.25). The division is done in floats, so fractions survive.
            return EffectManager.GetInst().CreateEffect(
                effect.id!, target.GetBone(effect.bind ?? ""), new Vector3(x / 1000, 0, y / 1000), Vector3.Zero, speed, ownId, CombatTime.NULL_TIMELINEID,
                liveTime, delayTime, null, BattleLayers.Units, true, null, eEffectRenderLayer.Skill);
        });

    /// <summary>Plays an effect where a unit stands, turned as it is; gives its number or 0.</summary>
    [Lua]
    public static int CreateDeBarOverEffect(uint unitid, string effectID, uint target) => Try("CreateDeBarOverEffect error:", () =>
    {
        // Both units must be present, although the caster gives only its speed and its id as
        // owner. The second lookup needs no null check on curScene, because the first one fails
        // when there is no scene.
        if (curScene?.GetRoleById(unitid) is not { } caster || curScene.GetRoleById(target) is not { } hit) return 0;
        // Place and direction are read from the model, so a unit without one cannot be served and
        // throws instead of giving 0.
        var body = hit.body ?? throw new InvalidOperationException($"the unit {target} has no model");
        // No bone is passed, only the place and direction the body has at this moment. PlayEffect
        // differs: it hangs the effect on a bone and takes speed and owner from its arguments.
        return EffectManager.GetInst().CreateEffect(
            effectID, null, body.LocalPosition, body.Forward, caster.GetSpeed(), (int)unitid, CombatTime.NULL_TIMELINEID, 0, 0, null,
            BattleLayers.Units, true, null, eEffectRenderLayer.Skill);
    });

    [Lua]
    public static void RemoveEffect(int idx) => EffectManager.GetInst().RemoveEffect(idx);

    [Lua]
    public static void UpDateAllEffectLayer(int lay) => EffectManager.GetInst().UpDateAllEffectLayer(lay);

    /// <summary>
    /// Only sets a switch on the manager; it neither creates nor removes an effect here.
    /// </summary>
    [Lua]
    public static void ShowSkillEffect(bool show) => Try("EndMainSkillPause error:", () => EffectManager.GetInst().showSkillEffect = show);

    [Lua]
    public static void ShowNormalSkillBlack(bool b, int animtype, int skillid) => EffectUtil.ShowNormalSkillBlack(b, animtype, skillid);

    /// <summary>Plays the camera's part of a stage, also where the kind of battle has none.</summary>
    [Lua]
    public static void OnSkillStartOnlyCamera(LuaTable action) => Try("OnSkillAction error:", () =>
    {
        // The stage is filled from the table and disposed at the end of this statement, before the
        // table itself. The table is used up by this call, so scripts must not hand it on
        // afterwards.
        using (var stage = Stage(action)) CameraAnimationManager.Instance.OnSkillStart(stage, true);
        action.Dispose();
    });

    [Lua]
    public static void DisposeCameraAnimation() => Try("DisposeCameraAnimation  error:", static () => CameraAnimationManager.Instance.Dispose());

    [Lua]
    public static void ResetCameraAnimation() => Try("ResetCameraAnimation  error:", static () => CameraAnimationManager.Instance.ResetCamera());

    /// <summary>Empty by design, as the next two: scripts call them.</summary>
    [Lua]
    public static void shakeCamera()
    {
    }

    [Lua]
    public static void shakeCamera2()
    {
    }

    [Lua]
    public static void removeShakeCamera(bool isAllEnd)
    {
    }
}
