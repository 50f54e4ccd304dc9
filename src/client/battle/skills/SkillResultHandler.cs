using Engine;
using zub.battlescene;

namespace zub.skill;

/// <summary>Shows what a skill did to a unit: a number or a word over its head.</summary>
public sealed class SkillResultHandler : ISkillResultHandler
{
    public IBattleScene? Scene { get; set; }

    public void OnSkillResult(uint attackerid, uint targetid, int skillid, int result, uint param0, uint param1, int timelineId, int currentCount)
    {
    }
}
