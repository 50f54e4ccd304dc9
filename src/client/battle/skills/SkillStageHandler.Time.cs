using zub.config;
using zub.model;

namespace zub.skill;

/// <summary>Lets skills slow the game down or speed it up.</summary>
public sealed partial class SkillStageHandler
{
    public bool checkSkillTimeAnim(SkillConfig skillCfg, battleSide roleType) => false;

    public void showSkillHitEffectTimeAnim(SkillShowConfig cfg, SkillConfig skillCfg, uint unitid, int timelineId)
    {
    }
}
