using zub.battlescene;

namespace zub.skill;

/// <summary>Shows what a skill did to a unit.</summary>
public interface ISkillResultHandler
{
    IBattleScene? Scene { set; }

    void OnSkillResult(SkillResult result);
}
