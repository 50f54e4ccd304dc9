/// <summary>
/// The picture of a battle: it darkens what stands behind the units of a skill, and lets a skill's surroundings cover the
/// scene but not those units.
/// </summary>
public sealed partial class CameraEffect : CameraEffectBase
{
    /// <summary>Lifts the running effects above the darkness or the surroundings of a skill; the effects fill this place.</summary>
    public static Action<bool, bool>? MarkEffects { get; set; }

    public bool isDark { get; set; }

    public bool isEnvSkill { get; set; }

    /// <summary>How dark it is, from 0 to 1.</summary>
    public float alpha { get; set; }

    public float darkChangeValue { get; set; } = 10;

    /// <summary>Whether units of a skill are drawn above the darkness at this moment.</summary>
    public bool IsCameraDark => false;

    public void ClearDark(bool b)
    {
    }

    public void normalDark(bool b, int animtype, int skillid)
    {
    }

    public void ShowSkillBlack(SkillBlackAnimFrames frames, int skillid, uint unitid, int timelineId, Action<uint, bool>? onEndCb)
    {
    }

    public void PauseSkillBlack(bool pause, uint unitid)
    {
    }

    public void RemoveBlack(uint unitid, int skillid)
    {
    }

    public void ShowSkillEvn(int effectIndex, int envType, float delayTm, float liveTm, uint unitid, int timelineId, Action<uint>? onEndCb)
    {
    }

    public void PauseSkillEvn(bool pause, uint unitid)
    {
    }

    public void RemoveEvn(uint unitid)
    {
    }

    public void RemoveAllEvn(uint unitid)
    {
    }

    public void RemoveByTimeline(int timelineId)
    {
    }

    public void RemoveEnvByType(int envType)
    {
    }

    public void ClearEvn()
    {
    }
}
