/// <summary>The time during which the surroundings of one skill cover the scene.</summary>
public sealed class SkillEnvAnimData(int effectIndex, int envType, float delayTm, float liveTm, uint unitid, int timelineId) : SkillTrack(unitid, timelineId)
{
    public int envType { get; } = envType;

    public bool IsStarted => Elapsed >= delayTm;

    public bool IsEnd => Elapsed < 0 || Elapsed > liveTm;

    public override void Dispose()
    {
        base.Dispose();
        SkillEnvAnim.RemoveEffect?.Invoke(effectIndex);
    }
}
