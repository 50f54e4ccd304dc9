using zub.config;

namespace zub;

/// <summary>An icon over a unit's head; buffs with the same looks share it.</summary>
public sealed class BuffIconData : IComparable<BuffIconData>
{
    public int buffid { get; set; }

    public int buffeffect { get; set; }

    public int showbuffid { get; set; }

    public BuffShowConfig? buffShow { get; set; }

    /// <summary>How many buffs share it.</summary>
    public int count { get; set; }

    public int CompareTo(BuffIconData? other) => (buffShow?.buffui ?? 0).CompareTo(other?.buffShow?.buffui ?? 0);
}
