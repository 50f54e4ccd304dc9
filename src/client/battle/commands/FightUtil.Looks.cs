/*
 * Lets scripts drive the animation, materials, visibility and head bar of single units, found by
 * id in the current scene. The work is handed to the unit's Role, or to the RoleCtrl behind it,
 * and no state is kept here. The plain animation calls use null-conditional lookups and so do
 * nothing for an unknown unit, while most others run in OnRole with a label for errors. RoleToTurn
 * decides whether a change of visibility has work to do, and Everybody gives the loops a list that
 * stays fixed while they run.
 */
using System.Numerics;
using Engine;

namespace zub.BattleScene;

/// <summary>How single units move their limbs, what they look like, and what hangs over their heads.</summary>
public static partial class FightUtil
{
    /// <param name="status">One of <see cref="eRoleAnimaState"/>.</param>
    [Lua]
    public static void SetRoleAnim(uint unitid, int status) => curScene?.GetRoleById(unitid)?.PlayAnimation(status);

    [Lua]
    public static void StopRoleAnim(uint unitid, int status) => curScene?.GetRoleById(unitid)?.StopAnimation(status);

    [Lua]
    public static void SetRoleIdleParam(uint unitid, float param) => curScene?.GetRoleById(unitid)?.SetIdleParam(param);

    [Lua]
    public static void SetRoleAnimBool(uint unitid, string name, bool val) => curScene?.GetRoleById(unitid)?.SetAnimBool(name, val);

    [Lua]
    public static void SetRoleAnimTrigger(uint unitid, string name) => curScene?.GetRoleById(unitid)?.SetAnimTrigger(name);

    [Lua]
    public static void ResetRoleAnims(uint unitid) => OnRole("reset role error:", unitid, static role => role.ResetAnim());

    [Lua]
    public static void ResetAllAnims()
    {
        foreach (var role in Everybody()) role.ResetAnim();
    }

    /// <summary>
    /// The returned vector is zero whatever the hit does, so scripts learn nothing from it; the
    /// movement itself is left to the RoleCtrl.
    /// </summary>
    [Lua]
    public static Vector3 DoHitAnim(uint unitid, uint srcUnitid, string animName, float duration, float dist, float height)
    {
        // NeedCtrl throws if the unit has no model, unlike the calls for the bars, which skip such
        // a unit.
        OnRole("DoHitAnim error:", unitid, role => NeedCtrl(role).DoHitAnim(curScene!.GetRoleById(srcUnitid), animName, duration, dist, height));
        return Vector3.Zero;
    }

    /// <summary>
    /// True starts HITFLY and false stops that one state; other animations are not touched. Both
    /// ways need a model.
    /// </summary>
    [Lua]
    public static void ChangeRoleWhenDebar(uint unitid, bool fly) => OnRole("MoveRole2 error:", unitid, role =>
    {
        if (fly) NeedCtrl(role).PlayAnimation(eRoleAnimaState.HITFLY, null);
        else NeedCtrl(role).StopAnimation(eRoleAnimaState.HITFLY);
    });

    /// <summary>
    /// A unit without a model is passed over silently, since there is no action of its own to stop.
    /// </summary>
    [Lua]
    public static void OnUnitStopKeepSkillAction(uint unitid) => OnRole("Hide unit hbar  error:", unitid, static role => role.ctrl?.stopKeepSkillAction());

    /// <summary>Units whose move was held go on with it.</summary>
    [Lua]
    public static void ShowTimeLinEnd() => Try("ShowTimeLinEnd error:", static () =>
    {
        foreach (var role in Everybody()) role.moveHelperOnPause(false);
    });

    [Lua]
    public static void ShowPetrifaction(uint unitid, bool isShow) =>
        OnRole("ShowPetrifaction error:", unitid, role => role.UpdateMatrialForPetrifaction(isShow));

    [Lua]
    public static void ShowSpecialBuff(uint unitid, bool isShow, int buffMec, string materialAb, string materialName) =>
        OnRole("UpdateMatrialForSpecialBuff error:", unitid, role => role.UpdateMatrialForSpecialBuff(isShow, buffMec, materialAb, materialName));

    [Lua]
    public static void ShowInvincibilityBuff(uint unitid, bool isShow) =>
        OnRole("UpdateMatrialForSpecialBuff error:", unitid, role => role.UpdateMatrialForInvincibilityBuff(isShow));

    [Lua]
    public static void ChangeBody(uint unitid, bool isShow) => OnRole("ChangeBody error:", unitid, role => role.UpdateMaterialForChangeBody(isShow));

    [Lua]
    public static void SkillHideRole(uint unitid, bool show) => OnRole("ShowPetrifaction error:", unitid, role => role.SkillHideRole(show));

    /// <summary>
    /// Switches the engine's object directly. It does not go through RoleToTurn, so it acts even if
    /// the unit already has the wanted state, and it gives no answer.
    /// </summary>
    [Lua]
    public static void ChangeRoleActive(uint unitid, bool active) => OnRole("MoveRole2 error:", unitid, role => role.body?.Object.SetActive(active));

    /// <summary>Shows or hides a unit with its bar, at once; false if nothing changed.</summary>
    [Lua]
    public static bool ShowRoleObjVisible(int roleId, bool show) => Try("ShowRoleObjVisible  error:", () =>
    {
        // Null covers four cases: no scene, an unknown unit, a unit without a body, and one that
        // is already as wanted.
        if (RoleToTurn(roleId, show) is not { } role) return false;
        role.ShowRoleObjVisible(show);
        return true;
    });

    /// <summary>Shows or hides a unit, within a time for type 0 and at once for others; false if nothing changed.</summary>
    public static bool SetRoleAlpha(int roleId, bool show, float time, int type)
    {
        // The same test as in ShowRoleObjVisible, so asking for the state the unit already has
        // starts no new fade.
        if (RoleToTurn(roleId, show) is not { } role) return false;
        // The time counts for type 0 alone: with show false, time 0.5 and type 1 the unit vanishes
        // at once. True means that the change was started, not that a fade has ended.
        if (type == 0) role.SetRoleAlpha(show, time);
        else role.ShowRoleObjVisible(show);
        return true;
    }

    /// <summary>
    /// Unlike SetRoleAlpha this makes no comparison with the present state, so a repeated call
    /// reaches the role again. A unit without a body is skipped.
    /// </summary>
    public static void setRoleGrey(int roleId, bool gray, float t)
    {
        if (curScene?.GetRoleById((uint)roleId) is { body: not null } role) role.SetRoleGray(gray, t);
    }

    [Lua]
    public static void OnRoleShadowTweenScale(uint unitid, float scale, float time) =>
        OnRole("reset role error:", unitid, role => role.ShadowTweenScale(scale, time));

    /// <summary>
    /// With the id alone the bar is suppressed; pass false to lift that. This only sets a flag on
    /// the RoleCtrl, whereas HideRoleHbar calls for the hiding itself.
    /// </summary>
    [Lua]
    public static void NoShowRoleHbar(uint unitid, bool noShow = true) => OnRole($"HideUnitHbarError error:{unitid}  ", unitid, role =>
    {
        if (role.ctrl is { } ctrl) ctrl.noShowHbar = noShow;
    });

    [Lua]
    public static void HideRoleHbar(uint unitid) => OnRole("Hide unit hbar  error:", unitid, static role => role.ctrl?.HideHBar());

    [Lua]
    public static void OnUnitAngerAshing(uint unitid, bool isAsh) => OnRole("Hide unit hbar  error:", unitid, role => role.ctrl?.AshingAngerBar(isAsh));

    /// <summary>Shows over one unit who has set off its skill.</summary>
    [Lua]
    public static void ShowTriggerFlag(uint fromid, uint toid, int triggerSkillID) =>
        OnRole("OnDelayUnitRemove error:", toid, role => role.ctrl?.showTriggerHeroIcon(fromid, triggerSkillID));

    /// <summary>
    /// The body is checked first because both ways of showing a unit work on its model. Callers
    /// read null as "nothing changed", not as an error.
    /// </summary>
    private static Role? RoleToTurn(int roleId, bool show) =>
        curScene?.GetRoleById((uint)roleId) is { body: not null } role && role.IsShown != show ? role : null;

    /// <summary>In a list of their own, since an animation that ends can make scripts add or remove units.</summary>
    private static Role[] Everybody() => curScene is { } scene ? [.. scene.allRoles.Values] : [];

    /// <summary>
    /// For steps that cannot go on without a model. Call it inside an OnRole callback, as the
    /// methods above do, so that the exception arises there with the unit's id in its text.
    /// </summary>
    private static RoleCtrl NeedCtrl(Role role) => role.ctrl ?? throw new InvalidOperationException($"the unit {role.unitInfo?.unitID} has no model");
}
