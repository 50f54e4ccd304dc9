namespace zub.model;

/// <summary>Whether a unit lives.</summary>
public enum RoleState
{
    ALIVE,
    DIE,
    HIDE,
}
