namespace zub.skill;

/// <summary>How a skill is used.</summary>
public static class SkillType
{
    public const int USESKILL_COMMON = 1;
    public const int USESKILL_CIRCLE = 2;
    public const int USESKILL_AUTO = 3;
    public const int USESKILL_TRIGGER = 4;

    /// <summary>Cast by hand.</summary>
    public const int USESKILL_MAIN = 5;

    public const int USESKILL_START = 6;
    public const int USESKILL_SPECIAL = 11;
    public const int USESKILL_SETTING = 12;

    /// <summary>Cast by hand with other heroes.</summary>
    public const int USESKILL_COMBO = 14;

    public const int USESKILL_CHILD = 16;
    public const int USESKILL_ACTION_SPECIAL = 17;
}
