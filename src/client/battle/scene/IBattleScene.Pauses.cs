using zub.evt;
using zub.game.service.effect;

namespace zub.battlescene;

/// <summary>What holds the fight up: pauses, and skills cast by hand.</summary>
public abstract partial class IBattleScene
{
    public void OnBattlePause(bool pause)
    {
        if (pause == sceneStatus.pause) return;
        sceneStatus.pause = sceneStatus.IsAllPaused = pause;
        EffectManager.GetInst().OnBattlePause(pause);
        m_skillStageHandler.OnBattlePause(pause);
        // Who rests for a skill still does after a pause.
        if (!pause && sceneStatus.OthersRest) EffectManager.GetInst().PauseAllEffect(curMainSkillRoles);
        foreach (var (id, role) in allRoles) role.OnPause(Rests(id, role));
        CameraAnimationManager.Instance.Pause(pause);
        popTextPlayer?.OnPause(pause);
        Messenger.Tell(pause ? BattleEventType.BATTLE_PAUSE : BattleEventType.BATTLE_CONTINUE);
    }

    /// <summary>Pauses one unit. While it is paused, the whole battle can't be; its end also ends a pause of the whole battle.</summary>
    public void OnBattlePauseUnit(bool pause, uint UnitId)
    {
        if (pause == sceneStatus.pause) return;
        if (sceneStatus.IsAllPaused)
        {
            OnBattlePause(false);
            return;
        }
        sceneStatus.pause = pause;
        popTextPlayer?.OnPause(pause);
        CameraAnimationManager.Instance.Pause(pause);
        GetRoleById(UnitId)?.OnPause(pause);
    }

    public void PauseAllRole(bool pause)
    {
        foreach (var role in allRoles.Values) role.OnPause(pause);
    }

    public void OnMainSkill(bool on, int unitID)
    {
        if (on) curMainSkillRoles[unitID] = 1;
        else curMainSkillRoles.Clear();
        sceneStatus.mainSkill = on;
        EffectManager.GetInst().OnMainSkill(on, curMainSkillRoles);
        m_skillStageHandler.OnMainSkill(on, unitID);
        PauseOnMainSkill(on);
    }

    /// <summary>Holds all living units but those that cast, or lets all go on. Whoever has fallen goes meanwhile.</summary>
    public virtual void PauseOnMainSkill(bool pause)
    {
        sceneStatus.OthersRest = pause;
        foreach (var (id, role) in allRoles)
        {
            var isHeld = RestsForSkill(id, role);
            if (isHeld || !pause) EffectUtil.PauseSkillBlack(isHeld, id);
            if (!pause) role.curUseDaZhao = false;
            role.OnPause(isHeld);
        }
    }

    public void OnSuperMainSkill(bool on)
    {
        if (on == sceneStatus.superSkill) return;
        sceneStatus.superSkill = on;
        EffectManager.GetInst().OnSuperMainSkill(on);
        PauseAllRole(on);
        m_skillStageHandler.OnSuperMainSkill(on);
    }

    /// <summary>
    /// Walks end when a super skill begins, and whoever waited for them may ask for other units. Its end lets go also those
    /// whom it has killed, or they would never leave the field.
    /// </summary>
    public void OnBattleReleasesuperMainSkill(bool bIs)
    {
        m_bSuperSkilling = bIs;
        foreach (var role in allRoles.Values.ToArray())
        {
            if (role.ctrl is not { } ctrl || bIs && role.isDead) continue;
            if (bIs) ctrl.StopMove();
            ctrl.m_bPauseCtrl = bIs;
        }
    }

    public void OnBattleReleaseCaptainSkill(bool bIs)
    {
        foreach (var role in allRoles.Values)
        {
            if (role.ctrl is not { } ctrl || bIs && role.isDead) continue;
            if (bIs) ctrl.OnPause();
            else ctrl.OnContinue();
        }
    }

    /// <summary>Whether a unit that comes now has to rest. The pause of one unit holds nobody else.</summary>
    protected bool Rests(uint unitId, Role role) => sceneStatus.IsAllPaused || sceneStatus.superSkill || RestsForSkill(unitId, role);

    private bool RestsForSkill(uint unitId, Role role) => sceneStatus.OthersRest && !role.isDead && !IsCasting(unitId);

    private bool IsCasting(uint unitId) => curMainSkillRoles.ContainsKey((int)unitId);
}
