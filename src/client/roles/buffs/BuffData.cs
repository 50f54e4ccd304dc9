namespace zub.model;

/// <summary>A buff that a unit gains, keeps or loses.</summary>
public sealed class BuffData
{
    public int m_nBuffID { get; set; }

    /// <summary>The skill it came from; 0 for none.</summary>
    public int m_SkillID { get; set; }

    /// <summary>How often it lies on the unit.</summary>
    public int layers { get; set; }

    /// <summary>How many buffs share its effects.</summary>
    public int count { get; set; } = 1;

    /// <summary>Losing it leaves its looks.</summary>
    public bool noRemoveEffect { get; set; }

    /// <summary>What it does to the unit, by the ids of these mechanisms.</summary>
    public List<int> m_listMecIds { get; set; } = [];

    /// <summary>The effects that show it.</summary>
    public List<int> m_nEffectIndex { get; } = [];
}
