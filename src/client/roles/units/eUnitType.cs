namespace zub.model;

/// <summary>The kinds of unit.</summary>
public enum eUnitType
{
    UNITTYPE_HERO = 0,
    UNITTYPE_NPC = 1,
    UNTTTYPE_NPC_HELPER = 2,
    UNITTYPE_GUARDIAN = 4,
}
