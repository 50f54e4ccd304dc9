namespace zub.battlescene;

/// <summary>Which of a unit's values a script changes.</summary>
public static class eClientPropChangeType
{
    public const int CHANGE_HP = 1;
    public const int CHANGE_MP = 2;
    public const int CHANGE_ANGER = 3;
    public const int CHANGE_ENERGY = 4;
    public const int CHANGE_SHIELD = 5;
    public const int CHANGE_MAXHP = 6;
}
