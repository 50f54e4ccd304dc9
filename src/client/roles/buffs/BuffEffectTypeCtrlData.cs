namespace zub.model;

/// <summary>Buffs of one type, which share an effect.</summary>
public sealed class BuffEffectTypeCtrlData
{
    public int m_effectType { get; init; }

    /// <summary>On the effect, once it shows.</summary>
    public BuffEffectTypeCtrl? ctrl { get; set; }

    /// <summary>The parts of the effect that are wanted, counted from 1.</summary>
    public List<int> showchildIdx { get; } = [];
}
