/// <summary>One change of units during a skill. Units are named by their ids.</summary>
public sealed class SkillRoleEffectData
{
    /// <summary>When it is due, in seconds of the skill's timeline.</summary>
    public float disappeartime { get; init; }

    /// <summary>0 changes slowly, others at once.</summary>
    public int disappearType { get; init; }

    public bool mark { get; set; }

    public required List<int> disappearTargets { get; init; }

    /// <summary>Those that change back.</summary>
    public required List<int> disappearTargets1 { get; init; }

    /// <summary>Those whose effects hide, and those whose effects come back.</summary>
    public required List<int> disappeareffectIn { get; init; }

    public required List<int> disappeareffectOut { get; init; }
}
