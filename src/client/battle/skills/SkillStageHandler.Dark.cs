namespace zub.skill;

/// <summary>Darkens the scene behind a main skill and lifts its units and effects above the darkness.</summary>
public sealed partial class SkillStageHandler
{
    public void AddSkillCamObj(Role role, uint skillid)
    {
    }

    public void AddSkillCamEffect(int effectIndex, uint skillid)
    {
    }
}
