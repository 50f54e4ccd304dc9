using Engine;

/// <summary>Darkens the scene while skills are shown, each on the time of its battle timeline.</summary>
public sealed class SkillBlackAnim : Component
{
    public void Show(SkillBlackAnimFrames frames, int skillid, uint unitid, int timelineId, Action<uint, bool>? onEndCb)
    {
    }

    public void RemoveBlack(uint unitid, int skillid)
    {
    }

    public void PauseSkillBlack(bool pause, uint unitid)
    {
    }

    public void Clear()
    {
    }
}
