/*
 * Takes units through death, removal and revival. A state change or a removal sets the unit's
 * remaining time in curDestroyTm and stores up to three destroy actions on its Role: Burn, Vanish
 * and Hide. The methods here store these actions without calling them. Each action therefore gets
 * a unit id and looks the unit up again, since it may be gone or alive by then. Reviving clears
 * the actions.
 */
using System.Globalization;
using System.Numerics;
using zub.game.service.effect;
using zub.model;
using zub.util;

namespace zub.battlescene;

/// <summary>How units die and go.</summary>
public sealed partial class PVEScene
{
    private const float BurnSeconds = 0.5f;

    /// <summary>The ids of enemies, without their last eight bits.</summary>
    private const uint RightUnits = 2;

    public override void OnUnitStateChange(uint unitd, int state, bool bDestroy, bool isBornFx, bool bShowHBar)
    {
        if (GetRoleById(unitd) is not { } role) return;
        switch ((RoleState)state)
        {
            case RoleState.ALIVE:
                Revive(role);
                break;
            case RoleState.DIE:
                Die(role, bShowHBar);
                if (bDestroy)
                {
                    CreateDeathFx(role);
                    (role.destroyAction1, role.destroyAction2) = (Burn, Vanish);
                }
                else
                {
                    // The model is kept and merely hidden, so Revive can switch it on again.
                    HideAfter(role, ROLE_DESTROY_TIME);
                }
                superMainSkillRoles.GetValueOrDefault(unitd)?.ctrl?.SetRoleState(RoleState.DIE, true, true);
                // The list shrinks with each effect that goes.
                foreach (var effect in m_skillStageHandler.GetRoleSkillEffect((int)unitd)?.ToArray() ?? []) EffectManager.GetInst().RemoveEffect(effect);
                EffectUtil.RemoveAllEvn(unitd);
                break;
            case RoleState.HIDE:
                HideAfter(role, 0);
                break;
        }
    }

    /// <summary>A unit that is dead by then burns and goes; one that lives is only hidden.</summary>
    public override void OnUnitRemove(uint unitID, bool showDie, bool delayDestroy, bool bShowHBar)
    {
        if (GetRoleById(unitID) is not { } role) return;
        CreateDeathFx(role);
        // Has to follow CreateDeathFx, which has just set the hero's own time; 0 replaces it when
        // neither flag asks for a delay.
        if (!showDie && !delayDestroy) role.curDestroyTm = 0;
        (role.destroyAction1, role.destroyAction2, role.destroyAction3) = (Burn, Vanish, Hide);
        if (showDie) Die(role, bShowHBar);
    }

    public override void OnDelayUnitRemove(uint unitID, float delaytm)
    {
        if (GetRoleById(unitID) is not { body: not null } role) return;
        Later(() =>
        {
            // By now the id may belong to another unit, so the unit itself is compared and a
            // newcomer stays. A delaytm of 1500 hands 1.5 to Later.
            if (GetRoleById(unitID) == role) DestoryRole(unitID);
        }, delaytm / 1000);
    }

    public override void OnUnitSetActive(uint unitID, bool b) => GetRoleById(unitID)?.ctrl?.Object.SetActive(b);

    public override void BreakDestroyHero(uint unitID)
    {
        // Burn and Vanish are called off, but destroyAction3 stays, so a stored Hide still holds.
        if (GetRoleById(unitID) is { } role) role.destroyAction1 = role.destroyAction2 = null;
    }

    public override void ClearRightUnits()
    {
        // Shifting by eight bits leaves 2 for the ids 512 to 767. They are copied first, so that
        // DestoryRole may change allRoles during the loop.
        foreach (var id in allRoles.Keys.Where(static id => id >> 8 == RightUnits).ToArray()) DestoryRole(id);
    }

    /// <summary>Plays the effects of a hero's death, and gives the unit the time that the hero takes to go.</summary>
    private static void CreateDeathFx(Role role)
    {
        var hero = role.cfg;
        // A destroyTm of 1500 gives 1.5 seconds. Without a hero's row, or with 0 or less,
        // ROLE_DESTROY_TIME is taken.
        role.curDestroyTm = role.roleDestroyTime = hero?.destroyTm > 0 ? hero.destroyTm / 1000f : ROLE_DESTROY_TIME;
        for (var i = 0; i < hero?.deathFx?.Length; i++)
        {
            // Skipped entries still count for the place in deathFxTm: effects 7, 0, 9 with times
            // 200, 0 start 7 after 0.2 seconds and 9 without delay, as it has no time.
            if (hero.deathFx[i] <= 0) continue;
            var delay = i < hero.deathFxTm?.Length ? hero.deathFxTm[i] / 1000f : 0;
            EffectManager.GetInst().CreateEffect(
                hero.deathFx[i].ToString(CultureInfo.InvariantCulture), null, role.Position, Vector3.UnitZ, 1, (int)role.unitInfo!.unitID, 0, 0, delay,
                null, BattleLayers.Units, true, null, eEffectRenderLayer.Skill);
        }
    }

    /// <summary>A unit whose model is still on its way arrives as it is by then.</summary>
    private static void Die(Role role, bool showBar)
    {
        if (role.ctrl is { } ctrl)
        {
            ctrl.SetRoleState(RoleState.DIE, true, showBar);
            return;
        }
        // No controller can take the state yet, so it is written to the role directly.
        role.m_eRoleState = RoleState.DIE;
        role.StopRun();
    }

    private static void Revive(Role role)
    {
        if (role.isDispose) return;
        if (role.ctrl is { } ctrl)
        {
            ctrl.Object.SetActive(true);
            ctrl.SetRoleState(RoleState.ALIVE, true, true);
            ctrl.EndBurnEffect();
        }
        else role.m_eRoleState = RoleState.ALIVE;
        // Hide does not ask whether a unit is dead, so an action left here could hide one that
        // lives again.
        role.destroyAction1 = role.destroyAction2 = role.destroyAction3 = null;
    }

    /// <summary>
    /// Sets the third action alone; the first two stay as they were.
    /// </summary>
    private void HideAfter(Role role, float seconds)
    {
        role.curDestroyTm = role.roleDestroyTime = seconds;
        role.destroyAction3 = Hide;
    }

    private void Burn(uint unitId)
    {
        if (GetRoleById(unitId) is { isDead: true } role) role.ctrl?.StartBurnEffect(BurnSeconds);
    }

    /// <summary>Gives the model back; the unit stays known until it is removed.</summary>
    private void Vanish(uint unitId)
    {
        if (GetRoleById(unitId) is not { } role) return;
        // The burn ends for a living unit too, while the model is given back for a dead one only.
        // This comes before Dispose, while the controller is still at hand.
        role.ctrl?.EndBurnEffect();
        if (role is { isDead: true, body: not null }) role.Dispose();
    }

    private void Hide(uint unitId)
    {
        if (GetRoleById(unitId)?.ctrl is not { } ctrl) return;
        ctrl.EndBurnEffect();
        ctrl.Object.SetActive(false);
    }
}
