namespace zub.util;

/// <summary>On which layers the things of a battle lie. Its cameras choose by them what they draw.</summary>
public static class BattleLayers
{
    /// <summary>Surroundings that a skill brings, behind its units.</summary>
    public const int Surroundings = 8;
    public const int SuperSkill = 9;

    /// <summary>What takes part in a skill, and is drawn above the darkness.</summary>
    public const int Skill = 10;

    /// <summary>Units and effects, as long as no skill changes that.</summary>
    public const int Units = 13;

    public const int Ground = 14;

    /// <summary>No camera of a battle shows it.</summary>
    public const int Hidden = 19;
}
