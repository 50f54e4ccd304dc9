using Engine;
using zub.battlescene;

namespace zub.skill;

/// <summary>Shows what a skill did to a unit.</summary>
public interface ISkillResultHandler
{
    IBattleScene? Scene { set; }

    void OnSkillResult(uint attackerid, uint targetid, int skillid, int result, uint param0, uint param1, int timelineId, int currentCount);
}
