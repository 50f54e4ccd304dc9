using Engine;
using zub.game.service.effect;
using zub.game.service.ModelRes;
using zub.util;

namespace zub.skill;

/// <summary>
/// What is drawn above the darkness. Units and objects are listed by the skill's row, effects by the skill without its level.
/// </summary>
public sealed partial class SkillStageHandler
{
    /// <summary>The skills for which the scene is dark, by their rows.</summary>
    private readonly HashSet<uint> darkening = [];

    private readonly LiftedThings<Role> skillCamRoles = new(static role => role.SetRoleObjLayer(BattleLayers.Units));
    private readonly LiftedThings<int> skillCamEffects = new(static effect => EffectManager.GetInst().SetEffectLayer(effect, BattleLayers.Units));

    private readonly LiftedThings<ModelUse> skillCamObjs = new(static model =>
    {
        if (model.GoesOn) GameObjectUtil.ChangeObjLayer(model.Target, BattleLayers.Units);
    });

    public void AddSkillCamObj(Role role, uint skillid)
    {
        if (skillCamRoles.Add(role, skillid) && role.roleLay != BattleLayers.Hidden) role.SetLayer(BattleLayers.Skill);
    }

    public void AddSkillCamEffect(int effectIndex, uint skillid) => skillCamEffects.Add(effectIndex, skillid);

    /// <summary>Lifts an object along with the units of a skill; without those there is no darkness.</summary>
    private void OnAddToCameraObj(Transform go, int skillid)
    {
        var use = new ModelUse(go);
        if (!skillCamRoles.HasAnyOf((uint)skillid) || skillCamObjs.Has(use)) return;
        skillCamObjs.Add(use, (uint)skillid);
        GameObjectUtil.ChangeObjLayer(go, BattleLayers.Skill);
    }

    private void RestoreSkillCamObjs(uint skillid, bool clearALl)
    {
        skillCamObjs.Restore(skillid, clearALl);
        skillCamRoles.Restore(skillid, clearALl);
    }

    private void RestoreSkillCamEffects(uint skillid, bool clearALl) => skillCamEffects.Restore(skillid, clearALl);

    /// <summary>The darkness of a skill is over; the flag says that it was the last one.</summary>
    internal void onBlackEnd(uint skillid, bool clearALl)
    {
        if (clearALl) darkening.Clear();
        else darkening.Remove(skillid);
        Restore(skillid, clearALl);
    }

    private void Restore(uint skillid, bool clearALl)
    {
        RestoreSkillCamObjs(skillid, clearALl);
        RestoreSkillCamEffects(skillid, clearALl);
    }
}
