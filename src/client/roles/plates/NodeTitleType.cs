namespace zub.view;

/// <summary>Over whose head a plate stands.</summary>
public enum NodeTitleType
{
    PLAYER,
    NPC,
    BOSS,
    PET,
}
