using Engine;
using zub.battlescene;
using zub.config;
using zub.skill;

/// <summary>Hides or greys units during a skill, so that the others stand out.</summary>
public sealed class SkillRoleEffect : Component
{
    public void Show(SkillShowConfig cfg, SkillActionData info, IBattleScene scene, int timelineId)
    {
    }

    public void OnInterrupt(SkillActionData data)
    {
    }

    public void OnSkillEnd()
    {
    }
}
