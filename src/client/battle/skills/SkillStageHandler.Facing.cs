/*
 * Turns the caster at the start of a skill, towards a unit, the middle of the targets or a side,
 * as skilldir says; without a match it keeps its direction.
 */
using zub.config;
using zub.model;

namespace zub.skill;

/// <summary>Where casters look.</summary>
public sealed partial class SkillStageHandler
{
    public void adjustAttackerDir(SkillActionData info, SkillConfig skillCfg, Role attacker, Role target)
    {
        if (attacker.ctrl is not { } ctrl) return;
        switch (info.NoShowEffect ? 1 : skillCfg.skilldir)
        {
            // Whom scripts name goes before the target.
            case 0 or 3 when info.normalSkillTargetID != 0 && Shown(info.normalSkillTargetID) is { } chosen && chosen != attacker:
                ctrl.LookAt(chosen);
                break;
            case 0 when target != attacker:
                ctrl.LookAt(target);
                break;
            case 1:
                // The player's units look right if keepDir is 1, otherwise left; for all others it
                // is the reverse.
                if (attacker.roleType == battleSide.SELF == (info.keepDir == 1)) ctrl.lookAtRight();
                else ctrl.lookAtLeft();
                break;
            case 2 when info.realTargets is { Count: > 0 } targets:
                ctrl.LookAt2(getEffectCentrePos(targets));
                break;
        }
    }
}
