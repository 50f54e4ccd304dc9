using Engine;

/// <summary>Lets the surroundings that skills bring cover the scene for a while.</summary>
public sealed class SkillEnvAnim : Component
{
    /// <summary>Ends the effect that showed the surroundings; the effects fill this place.</summary>
    public static Action<int>? RemoveEffect { get; set; }

    public void Show(int effectIndex, int envType, float delayTm, float liveTm, uint unitid, int timelineId, Action<uint>? onEndCb)
    {
    }

    public void Pause(bool pause, uint unitid)
    {
    }

    public void Remove(uint unitid)
    {
    }

    public void RemoveAll(uint unitid)
    {
    }

    public void RemoveByTimeline(int timelineId)
    {
    }

    public void RemoveByType(int envType)
    {
    }

    public void Clear()
    {
    }
}
