namespace zub;

/// <summary>The effects that end with one of its skills or with itself, by their index.</summary>
public sealed partial class Role
{
    public List<int> m_listTagEffect { get; set; } = [];

    public void SaveEffect(int effectIndex)
    {
    }

    public void RemoveTagEffect()
    {
    }

    public void SaveInterruptEffect(int effectID)
    {
    }

    public void SaveInterruptEffect_unvisable(int effectID)
    {
    }

    public void RemoveInterruptEffect(int effectID)
    {
    }

    public void SavemInterruptDelMapEffect(int effectID)
    {
    }

    public void ClearInterruptDelMapEffect()
    {
    }

    public void SaveClassifyMapEffect(int classify, int effectID)
    {
    }

    public void OnSkillStageInterruptByClassify(int classify)
    {
    }

    public void ClearInterruptClassifyMapEffect()
    {
    }

    public void OnSkillStageStart()
    {
    }

    public void OnSkillStageSuspend()
    {
    }

    public void OnSkillStageInterrupt()
    {
    }
}
