/// <summary>The time during which the surroundings of one skill cover the scene.</summary>
public sealed class SkillEnvAnimData(int effectIndex, int envType, float delayTm, float liveTm, uint unitid, int timelineId) : SkillTrack(unitid, timelineId)
{
    public int envType { get; } = envType;

    protected override float Delay => delayTm;

    public override bool IsEnd(float tm) => Elapsed(tm) < 0 || Elapsed(tm) > liveTm;

    public override void Dispose()
    {
        base.Dispose();
        SkillEnvAnim.RemoveEffect?.Invoke(effectIndex);
    }
}
