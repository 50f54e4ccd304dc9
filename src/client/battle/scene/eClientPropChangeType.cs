using ProtoCmd;

namespace zub.battlescene;

/// <summary>Which of a unit's values a script changes; the server's messages count them alike.</summary>
public static class eClientPropChangeType
{
    public const int CHANGE_HP = ePropChangeType.CHANGE_HP;
    public const int CHANGE_MP = ePropChangeType.CHANGE_MP;
    public const int CHANGE_ANGER = ePropChangeType.CHANGE_ANGER;
    public const int CHANGE_ENERGY = ePropChangeType.CHANGE_ENERGY;
    public const int CHANGE_SHIELD = ePropChangeType.CHANGE_SHIELD;
    public const int CHANGE_MAXHP = ePropChangeType.CHANGE_MAXHP;
}
