namespace zub.model;

/// <summary>The sides of a battle, as the player sees them.</summary>
public enum battleSide
{
    SELF,
    ENEMY,
}
